/*
 * Builds the state of a simulated cloud and the HTTP interface that works on it. `createCloud`
 * merges the seeds into one object, which all route groups share and change in place. In
 * `cloudRoutes` a request passes the planned faults, the check for ignored input and the
 * authentication, in that order, before it reaches a route. Whatever no route answers ends in the
 * catch-all. Misuse by the app is passed to `complain`, either directly or by throwing a
 * `Complaint`.
 */
import { Hono } from 'hono';
import type { Clock } from '../clock';
import { automationAccess } from './access';
import { accessControlRoutes } from './accessControl';
import { accountRoutes, createSessions } from './accounts';
import { addressBookRoutes, seedAddressBook } from './addressBook';
import { Complaint } from './answers';
import { automationRoutes } from './automations';
import { backupRoutes, seedBackups } from './backups';
import { boardUserRoutes } from './boardUsers';
import { catalogueRoutes } from './catalogue';
import { dataxmlRoutes } from './dataxml';
import { deviceRoutes } from './devices';
import { createFaults } from './faults';
import { firmwareRoutes } from './firmware';
import { gatewayRoutes } from './gateways';
import { listRoutes, seedBoardUserLists } from './lists';
import { localSiteRoutes, seedLocalSites } from './localSites';
import { noticeRoutes } from './notices';
import { seedPanels } from './panels';
import { peopleRoutes } from './people';
import { type Mail, registrationRoutes } from './registration';
import { seedRegistry } from './registry';
import { remoteClientRoutes, seedRemoteClients } from './remoteClients';
import { scenarioRoutes, seedScenarios } from './scenarios';
import { type Account, generateInstallations, seedAccounts, seedInstallations } from './seed';
import { seedShares, sharingRoutes } from './sharing';
import { seedTransfers, siteRoutes } from './sites';
import { seedTasks, taskRoutes } from './tasks';
import { seedTemplates, templateRoutes } from './templates';
import { seedTickets, ticketRoutes } from './tickets';
import { timerRoutes } from './timers';
import { createListVersions } from './versions';

/**
 * Types `context.var.account` for all handlers. It is declared as always present, but paths open
 * to all run without it.
 */
declare module 'hono' {
  interface ContextVariableMap {
    /** The sender of the request */
    account: Account;
  }
}

/** Numbers for everything that is created later. Sites and devices never have the same number. */
const createIds = () => {
  // Counts up before returning, so the first number is 10001. Seeded numbers have to stay at or
  // below 10000 to avoid a clash.
  let last = 10_000;
  return () => ++last;
};

/** The seeded installations first, then generated ones up to the number asked for. */
const installationsOf = (count: number) => {
  const { sites, devices } = seedInstallations();
  // The count refers to sites. If 5 are asked for and 3 are seeded, 2 are generated. With the
  // default of 0 the difference is not positive, and the seeded sites remain.
  const generated = generateInstallations(count - sites.length);
  return { sites: [...sites, ...generated.sites], devices: [...devices, ...generated.devices] };
};

/** One of the four clouds: its data, and the functions with which a test changes it */
export const createCloud = (clock: Clock, { installations = 0 } = {}) => ({
  clock,
  faults: createFaults(clock),
  accounts: seedAccounts(),
  sessions: createSessions(clock),
  isInMaintenance: false,
  newId: createIds(),
  listVersions: createListVersions(clock),
  /** The e-mails that the cloud has sent */
  mails: [] as Mail[],
  /** The numbers of the commands sent to automations */
  commandsReceived: [] as number[],
  ...installationsOf(installations),
  ...seedAddressBook(),
  ...seedLocalSites(),
  ...seedScenarios(),
  ...seedTickets(clock),
  ...seedTransfers(),
  ...seedRegistry(),
  ...seedPanels(clock),
  ...seedRemoteClients(),
  ...seedBackups(),
  ...seedTemplates(),
  ...seedShares(),
  ...seedBoardUserLists(),
  ...seedTasks(),
});

/**
 * Derived from the function, so a field that a seed adds is part of the type without a second
 * declaration.
 */
export type Cloud = ReturnType<typeof createCloud>;

/**
 * Matched anywhere in the path, so a prefix under which the interface is mounted does no harm. A
 * new route whose path contains one of these texts would also be open.
 */
const OPEN_TO_ALL = ['/oauth/token', '/oauth/revoke', '/oauth/signup/', '/oauth/password/reset', '/users/headquarters'];

/** The cloud's REST interface. `complain` is called for every request that the app should never send. */
export const cloudRoutes = (cloud: Cloud, complain: (message: string) => void) => {
  const api = new Hono();

  // Registered first and therefore outermost. A fault that answers by itself skips the
  // authentication and the checks below. Damage is applied after the next middleware has looked at
  // the answer, so that one still sees the real `Success`.
  api.use(cloud.faults.middleware, cloud.faults.damaging);
  api.use(async (context, proceed) => {
    // Only after the route has run is it known what it has read.
    await proceed();
    const { req, res } = context;
    const isQueryIgnored = req.url.includes('?') && !context.var.isQueryRead;
    // Hono keeps a body that was read in `bodyCache`, so an empty cache means that nobody read it.
    // Without a Content-Length the number is NaN, the comparison is false and nothing is reported.
    const isBodyIgnored = Number(req.header('Content-Length')) > 0 && !Object.keys(req.bodyCache).length;
    // Failed answers are left out. A thrown `Complaint` has already become a 400 here, so it is
    // not reported twice.
    if (!(isQueryIgnored || isBodyIgnored) || !res.ok) return;
    // A route may refuse a request before it reads the query or the body.
    const { Success } = await res.clone().json();
    // A missing `Success` counts as success. If both query and body were ignored, the message
    // names the query.
    if (Success !== false) complain(`${req.method} ${req.url} takes no ${isQueryIgnored ? 'query' : 'body'}`);
  });
  api.use(async (context, proceed) => {
    const { req } = context;
    const bearer = req.header('Authorization')?.match(/^Bearer (.*)$/)?.[1];
    const isOpen = OPEN_TO_ALL.some((path) => req.path.includes(path));
    // The pattern is narrower than `OPEN_TO_ALL`: a password reset or a request for the
    // headquarters may carry a token.
    if (bearer !== undefined && /oauth\/(token|revoke|signup)/.test(req.path)) {
      throw new Complaint(`${req.path} carries a bearer token`);
    }
    if (isOpen) return proceed();

    const account = cloud.sessions.accountOf(bearer ?? '');
    // A plain 401 without a complaint. It also comes before the catch-all, so an unknown path is
    // only reported for a sender who is signed in.
    if (!account) return new Response(null, { status: 401 });
    context.set('account', account);
    return proceed();
  });
  // Has to stand after the account is set and before the routes, because Hono runs matching
  // handlers in the order of registration.
  api.use('/automations/:automationId{[0-9]+}/*', automationAccess(cloud));
  api.route('/', accountRoutes(cloud));
  api.route('/', registrationRoutes(cloud));
  api.route('/', peopleRoutes(cloud));
  api.route('/', addressBookRoutes(cloud));
  api.route('/', siteRoutes(cloud));
  api.route('/', localSiteRoutes(cloud));
  api.route('/', ticketRoutes(cloud));
  api.route('/', noticeRoutes(cloud));
  api.route('/', scenarioRoutes(cloud));
  api.route('/', dataxmlRoutes());
  api.route('/', catalogueRoutes(cloud));
  api.route('/', deviceRoutes(cloud));
  api.route('/', automationRoutes(cloud));
  api.route('/', sharingRoutes(cloud));
  api.route('/', boardUserRoutes(cloud));
  api.route('/', listRoutes(cloud));
  api.route('/', taskRoutes(cloud));
  api.route('/', timerRoutes());
  api.route('/', accessControlRoutes(cloud));
  api.route('/', gatewayRoutes(cloud));
  api.route('/', remoteClientRoutes(cloud));
  api.route('/', backupRoutes(cloud));
  api.route('/', templateRoutes(cloud));
  api.route('/', firmwareRoutes(cloud));

  // Not `notFound`: it has no effect in an app that is mounted in another.
  api.all('*', ({ req }) => {
    // Works only as the last route. Registered earlier, it would answer in place of the routes
    // after it.
    complain(`${req.method} ${req.url} is no path of the cloud`);
    return new Response(null, { status: 404 });
  });
  api.onError((failure) => {
    // A `Complaint` explains itself. Any other failure is an error in the simulator, so its stack
    // is reported.
    complain(failure instanceof Complaint ? failure.message : String(failure.stack));
    return new Response(failure.message, { status: 400 });
  });
  return api;
};
