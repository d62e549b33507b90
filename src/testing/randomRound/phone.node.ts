/*
 * Each start builds a new store and engine, while the HTTP client is shared by all starts and gets
 * its hooks replaced. Starting returns before the saved state is restored; signing in waits for
 * that, then fills the store with the account's data and finally sets the login flag.
 */
import { authActions, authAsync, authSelectors } from '../../account';
import { qiroHttpClient } from '../../api/httpClients';
import { chooseEnvironment, type QIRO_ENV } from '../../app/environment';
import { saveQiroEnvInSecureStore } from '../../app/environment/secureStoreFunctions';
import { installRequestHooks } from '../../app/requests/requestHooks';
import { settingsActions } from '../../app/settings';
import { createStore } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import { fetchDeviceModels } from '../../operations/installations/referenceData';
import { createSyncEngine } from '../../operations/sync/syncEngine';
import type { Tell } from '../../operations/sync/syncFields';

type Credentials = { env: QIRO_ENV; username: string; password: string };

/** Starts the app without its screens. */
export const startApp = (tell: Tell) => {
  const { store, persistence } = createStore();
  const { dispatch, getState } = store;
  const engine = createSyncEngine(store, tell);
  // Remove the interceptors of the app that ran before.
  qiroHttpClient.interceptors.request.clear();
  qiroHttpClient.interceptors.response.clear();
  // These hooks work with the store of this start; older ones would still use the previous store.
  installRequestHooks(qiroHttpClient, store);
  engine.start();
  // Not awaited here, so that the caller gets the app at once and can already watch its engine.
  const restored = persistence.start(store);

  /** The steps of a login that the synchronisation depends on */
  const signIn = async ({ env, username, password }: Credentials) => {
    await restored;
    dispatch(settingsActions.setAppLanguageCode('en'));
    dispatch(chooseEnvironment[env]());
    await saveQiroEnvInSecureStore(env);
    await dispatch(authAsync.followOwner());
    // Unwrapping turns a refused login into a rejection, which ends the sign-in here. The contact
    // list below is not unwrapped, so its failure does not.
    await dispatch(authAsync.loginWithCredentials({ username, password })).unwrap();
    await dispatch(authAsync.fetchUserInfo(username)).unwrap();
    if (!authSelectors.getContacts(getState())) await dispatch(authAsync.fetchContactsList());
    if (!installationsSelectors.getDeviceModels(getState())) await dispatch(fetchDeviceModels());
    // Marks this step as done without running its requests.
    dispatch(authAsync.fetchDataForElaboration.fulfilled(undefined, '', true));
    dispatch(authActions.setIsLoggedIn(true));
  };

  return { dispatch, getState, engine, signIn };
};

export type App = ReturnType<typeof startApp>;
