/*
 * Plays the login of the cloud: it exchanges a password or a refresh token for a new pair of
 * tokens, and revokes them. createSessions holds the sessions in a closure, and accountRoutes
 * opens and closes them as requests come in. accountOf leads from an access token back to its
 * account for as long as the token lasts. The counters and the token lifetime are in the shared
 * state object, where code outside can read or change them.
 */
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import type { Clock } from '../clock';
import { answerWith, Complaint } from './answers';
import type { Cloud } from './cloud';
import type { Account } from './seed';

const CLIENT = { id: 'simulated-client', secret: 'simulated-secret' };
const BASIC = `Basic ${Buffer.from(`${CLIENT.id}:${CLIENT.secret}`).toString('base64')}`;

type Session = { account: Account; accessToken: string; refreshToken: string; expiresAt: number };

const refusedGrant = (status: 400 | 401, description: string) =>
  answerWith({ error: 'invalid_grant', error_description: description }, status);

/** The sessions of one cloud, and how many logins and refreshes there were */
export const createSessions = (clock: Clock) => {
  let sessions: Session[] = [];
  const state = { tokenLifetimeSeconds: 3600, refreshes: 0, logins: 0 };

  return {
    state,
    open: (account: Account) => {
      // The expiry is fixed here, so a changed lifetime applies to later sessions only. It is
      // measured on the simulated clock: advancing that by 3600 seconds ends a token with the
      // initial lifetime.
      const session: Session = {
        account,
        accessToken: randomUUID(),
        refreshToken: randomUUID(),
        expiresAt: clock.now() + state.tokenLifetimeSeconds * 1000,
      };
      sessions.push(session);
      return session;
    },
    byRefreshToken: (token: string) => sessions.find(({ refreshToken }) => refreshToken === token),
    accountOf: (accessToken: string) =>
      sessions.find((session) => session.accessToken === accessToken && session.expiresAt > clock.now())?.account,
    close: (refreshToken: string) => {
      sessions = sessions.filter((session) => session.refreshToken !== refreshToken);
    },
    closeAllOf: (account: Account) => {
      sessions = sessions.filter((session) => session.account !== account);
    },
    /** The access tokens expire now. The refresh tokens remain valid. */
    expireAll: () => {
      for (const session of sessions) session.expiresAt = 0;
    },
    /** No session can be refreshed any more. */
    revokeAll: () => {
      sessions = [];
    },
  };
};

const readForm = async ({ req }: Context, names: string[]) => {
  if (req.header('Authorization') !== BASIC) throw new Complaint(`${req.path} without the client's Basic credential`);
  if (!req.header('Content-Type')?.startsWith('application/x-www-form-urlencoded')) {
    throw new Complaint(`${req.path} does not call its body a form`);
  }
  const form = new URLSearchParams(await req.text());
  // The joined names must match in number and order too: grant_type before refresh_token is
  // refused, and so is a repeated field.
  if ([...form.keys()].join() !== names.join())
    throw new Complaint(`${req.path} takes ${names}, not ${[...form.keys()]}`);
  return Object.fromEntries(form);
};

const PASSWORD_GRANT = ['username', 'password', 'grant_type', 'scope', 'client_id', 'client_secret'];

export const accountRoutes = ({ accounts, sessions }: Cloud) => {
  const token = ({ accessToken, refreshToken }: Session) =>
    answerWith({
      access_token: accessToken,
      expires_in: sessions.state.tokenLifetimeSeconds,
      refresh_token: refreshToken,
      token_type: 'bearer',
      scope: 'offline',
    });

  return new Hono()
    .post('/oauth/token', async (context) => {
      // The first field tells the two grants apart. A clone is read because a request's body can
      // be consumed only once, and readForm still needs it.
      const isRefresh = (await context.req.raw.clone().text()).startsWith('refresh_token=');
      if (isRefresh) {
        const { refresh_token } = await readForm(context, ['refresh_token', 'grant_type']);
        const session = sessions.byRefreshToken(refresh_token);
        if (!session) return refusedGrant(401, 'The refresh token is not valid');
        sessions.state.refreshes += 1;
        // A refresh token works once. Closing its session also ends the access token that was
        // issued with it.
        sessions.close(refresh_token);
        return token(sessions.open(session.account));
      }

      const { username, password } = await readForm(context, PASSWORD_GRANT);
      const account = accounts.find((held) => held.username === username);
      // An unknown name, an unconfirmed account and a wrong password all get the same answer.
      if (!account?.isConfirmed || account.password !== password)
        return refusedGrant(400, 'Wrong user name or password');
      sessions.state.logins += 1;
      return token(sessions.open(account));
    })
    .post('/oauth/revoke', async (context) => {
      const form = await readForm(context, ['token', 'token_type_hint']);
      // Sessions are matched by refresh token. A token that matches none closes nothing, and the
      // answer is still 200.
      sessions.close(form.token);
      return new Response(null, { status: 200 });
    });
};
