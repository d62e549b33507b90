/*
 * Lists, edits, deletes and runs scenarios, which are stored sets of device commands. A scenario
 * has no owner of its own: access follows from its site, which the sender must manage. Running one
 * notes its identifier in `scenarioRuns` and then hands each command to the device's board or
 * terminals, with the shared `clock`.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { carryOut } from '../boards';
import { removeFrom } from '../removeFrom';
import { switchTerminal } from '../terminals';
import { AutomationCommandsEnum as Command } from '../wire/automations';
import { managesSite, ownerMeant } from './access';
import { accepted, numeric, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';

/** Commands that are run together. Scenarios are created on the cloud's web site. */
export type Scenario = {
  id: number;
  siteId: number;
  name: string;
  description: string;
  /** The command for each device, by the device's identifier */
  commands: Record<number, number>;
};

/**
 * The seeded scenario 503 sends this to device 1014, which has terminals and no board, so the
 * number ends up in `switchTerminal`.
 */
const SWITCH_OUTPUT_1_ON = 11;

export const seedScenarios = (): { scenarios: Scenario[]; scenarioRuns: number[] } => ({
  scenarios: [
    {
      id: 501,
      siteId: 101,
      name: 'Coming home',
      description: 'Opens the front gate and the garage door',
      commands: { 1002: Command.OPEN, 1003: Command.OPEN },
    },
    {
      id: 502,
      siteId: 101,
      name: 'Good night',
      description: 'Closes everything',
      commands: { 1002: Command.CLOSE, 1003: Command.CLOSE, 1004: Command.CLOSE },
    },
    {
      id: 503,
      siteId: 102,
      name: 'Opening hours',
      description: 'Raises the barrier and lights the yard',
      commands: { 1013: Command.OPEN, 1014: SWITCH_OUTPUT_1_ON },
    },
  ],
  /** The scenarios that were run, in order */
  scenarioRuns: [],
});

const scenarioRequest = z.strictObject({ SiteId: z.int(), Description: z.string(), Name: z.string().min(1) });

export const scenarioRoutes = (cloud: Cloud) => {
  const { clock, devices, scenarioRuns, scenarios, sites } = cloud;
  // Returns the site itself and not just a yes or no, because the list route goes on to read its
  // `ownerId`.
  const siteInReach = ({ var: { account } }: Context, siteId: number) =>
    sites.find((site) => site.id === siteId && managesSite(account, site));
  // A scenario on a site that the sender does not manage looks the same as one that does not
  // exist.
  const find = (context: Context) =>
    scenarios.find(({ id, siteId }) => id === Number(context.req.param('scenarioId')) && siteInReach(context, siteId));
  const notFound = () => refused(64, 'scenario not found');
  const run = ({ id, commands }: Scenario) => {
    // The run is noted before any device is looked at, so it counts even if every device is
    // offline.
    scenarioRuns.push(id);
    // Devices act in the order of the `devices` list, not in that of the commands. In the seeded
    // world, scenario 503 skips device 1013, which is offline, and still switches 1014.
    for (const { id: deviceId, isOnline, board, terminals } of devices) {
      const command = commands[deviceId];
      // A device that the scenario does not mention has no command here. A command of 0 would be
      // skipped as well.
      if (!command || !isOnline) continue;
      if (board) carryOut(clock, board, command);
      if (terminals) switchTerminal(clock, terminals, command);
    }
  };

  return new Hono()
    .get('/sceneries', (context) => {
      const { userId } = readQuery(context, z.strictObject({ userId: numeric.optional() }));
      // A technician can name a customer here. The list then holds only sites that belong to this
      // owner and that the sender manages.
      const owner = ownerMeant(cloud, context.var.account, userId);
      if (!owner) return refused(63, 'not your customer', 403);
      return accepted(
        scenarios
          .filter(({ siteId }) => siteInReach(context, siteId)?.ownerId === owner)
          .map(({ id, siteId, name, description }) => ({
            Id: id,
            SiteId: siteId,
            Name: name,
            Description: description,
          })),
      );
    })
    .put('/sceneries/:scenarioId{[0-9]+}', async (context) => {
      const { SiteId, Name, Description } = await readBody(context, scenarioRequest);
      const scenario = find(context);
      // The scenario may move to another site, so the sender must manage both the present site and
      // the one in the request.
      if (!scenario || !siteInReach(context, SiteId)) return notFound();
      Object.assign(scenario, { siteId: SiteId, name: Name, description: Description });
      return accepted();
    })
    .delete('/sceneries/:scenarioId{[0-9]+}', (context) => {
      const scenario = find(context);
      if (!scenario) return notFound();
      removeFrom(scenarios, ({ id }) => id === scenario.id);
      return accepted();
    })
    .get('/schedule/scenery/:scenarioId{[0-9]+}', (context) => {
      const scenario = find(context);
      if (!scenario) return notFound();
      run(scenario);
      return accepted();
    });
};
