/*
 * Signs the user in with a password or a refresh token, signs out, and loads the stored data that
 * belong to the last user. Both logins send a form with the client credential of the current
 * environment and accept an answer only if it has an access token and its lifetime. A login with a
 * password also stores the credentials before it loads that user's data.
 */
import { authApi } from '../../api';
import { envSelectors } from '../../app/environment';
import { isTokenExpired, SECURE_KEY, saveInfoInSecureStore } from '../../app/environment/secureStoreFunctions';
import { settingsSelectors } from '../../app/settings';
import { changeAppLanguage } from '../../i18n/translationManager';
import type { OperationContext } from '../../operations/operation';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { getLoginData } from '../auth.selectors';
import type { LoginData } from '../auth.types';
import { basicCredential, formText, getQiroClientId, getQiroClientSecret } from '../clientCredential';
import { operation } from './authOperation';
import { deleteSynchronisedFiles } from './synchronisedFiles';

export const normalizeUsername = (typed: string) => typed.trim().toLowerCase();

/** Loads the stored data of the user who signed in last, and switches to the language that this user has chosen. */
const holdDataOfOwner = async (hasSignedIn: boolean, { getState, extra }: OperationContext) => {
  // Read before the data are loaded, because loading can replace the settings; the texts are
  // switched only if the language differs afterwards.
  const language = settingsSelectors.getAppLanguageCode(getState());
  await extra.followOwner(hasSignedIn);
  const chosen = settingsSelectors.getAppLanguageCode(getState());
  if (chosen !== language) await changeAppLanguage(chosen);
};

export const loginWithCredentials = operation<LoginData, { username: string; password: string }>(
  AUTH_ACTIONS.SEND_LOGIN_WITH_CREDENTIALS,
  'loginWithCredentials',
  async ({ username: typed, password }, context) => {
    const env = envSelectors.getCurrentQiroEnv(context.getState());
    const username = normalizeUsername(typed);
    const form = formText({
      username,
      password,
      grant_type: 'password',
      scope: 'offline',
      client_id: getQiroClientId(env),
      client_secret: getQiroClientSecret(env),
    });
    const { status, data } = await authApi.login(form, basicCredential(env));
    if (status !== 200 || !data.accessToken || !data.expiresIn) {
      return context.rejectWithValue({ message: 'LOGIN_NOT_VALID', code: status });
    }

    // Reached only after the cloud has accepted the login, so a refused attempt leaves the stored
    // credentials as they were.
    await saveInfoInSecureStore({ key: SECURE_KEY.LAST_USERNAME, data: username, env });
    await saveInfoInSecureStore({ key: SECURE_KEY.LAST_PASS, data: password, env });
    // Must follow the saving of the username, as it loads the data of whoever signed in last.
    await holdDataOfOwner(true, context);
    return { ...data, username };
  },
);

/** Refreshes the access token. Without a valid refresh token, the session is over and the result is undefined. */
export const loginWithToken = operation<LoginData | undefined>(
  AUTH_ACTIONS.SEND_LOGIN_WITH_TOKEN,
  'loginWithToken',
  async (_, { getState, rejectWithValue }) => {
    const held = getLoginData(getState());
    if (!held?.refreshToken || isTokenExpired(Date.now(), held.expirationRefreshToken)) return undefined;

    const env = envSelectors.getCurrentQiroEnv(getState());
    const form = formText({ refresh_token: held.refreshToken, grant_type: 'refresh_token' });
    const { status, data } = await authApi.login(form, basicCredential(env));
    if (status !== 200) return rejectWithValue({ message: 'LOGIN_NOT_VALID', code: status });
    // Status 200 without a usable token is reported as 401, apart from the refusals above, which
    // keep their own status.
    if (!data.accessToken || !data.expiresIn) return rejectWithValue({ message: 'UNAUTHORIZED', code: 401 });
    // The cloud may leave out the refresh token. The held one then stays in use, or the next
    // refresh would have nothing to send.
    return { ...data, refreshToken: data.refreshToken || held.refreshToken, username: held.username };
  },
);

/** The root reducer empties the store when this is fulfilled. */
export const sendLogout = operation<void>(AUTH_ACTIONS.SEND_LOGOUT, 'sendLogout', async (_, context) => {
  const { getState, rejectWithValue } = context;
  const token = getLoginData(getState())?.refreshToken ?? '';
  const form = formText({ token, token_type_hint: 'refresh_token' });
  const status = await authApi.logout(form, basicCredential(envSelectors.getCurrentQiroEnv(getState())));
  // A refused logout ends here with all files still on the phone.
  if (status !== 200) return rejectWithValue({ message: 'SOMETHING_WHENT_WRONG', code: 400 });
  // Must finish before the operation is fulfilled: it reads the installations and lists from the
  // store, which is emptied then.
  await deleteSynchronisedFiles(context);
});

/** Loads the stored data of the user who signed in last in the environment that was just chosen. */
export const followOwner = operation<void>(AUTH_ACTIONS.FOLLOW_OWNER, 'followOwner', (_, context) =>
  holdDataOfOwner(false, context),
);
