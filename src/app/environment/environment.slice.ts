/*
 * Holds the current cloud environment in the store, PROD until an action picks another. One
 * factory builds the reducers, and each of them points the HTTP client and the board library at
 * the environment that it writes to the state, so that the three change together.
 */
import { createSlice } from '@reduxjs/toolkit';
import { qiroHttpClient } from '../../api/httpClients';
import { STORE_KEY } from '../../domain/storeKey';
import { BVQDefines, boardServices } from '../../platform/boardServices';
import { settings } from '../../platform/settings';
import { QIRO_ENV } from './qiroEnv';

const { CloudEnvironment } = BVQDefines;

type EnvironmentState = { qiro_env: QIRO_ENV };

const initialState: EnvironmentState = { qiro_env: QIRO_ENV.PROD };

// The reducer also switches the HTTP clients, so that every request after the action goes to the new cloud.
const switchTo =
  (environment: QIRO_ENV, libraryEnvironment: (typeof CloudEnvironment)[keyof typeof CloudEnvironment]) =>
  (state: EnvironmentState) => {
    qiroHttpClient.defaults.baseURL = settings.clouds[environment].apiBaseUrl;
    state.qiro_env = environment;
    // DEV and DEV2 both pass DEVELOP here, so the library cannot tell them apart; only the base
    // URL and the state can differ.
    boardServices.setCloudEnvironment(libraryEnvironment);
  };

export const environmentSlice = createSlice({
  name: STORE_KEY.STATE_ENV,
  initialState,
  reducers: {
    setProdEnvState: switchTo(QIRO_ENV.PROD, CloudEnvironment.PRODUCTION),
    setStagingEnvState: switchTo(QIRO_ENV.STAGING, CloudEnvironment.STAGING),
    setDevEnvState: switchTo(QIRO_ENV.DEV, CloudEnvironment.DEVELOP),
    setDev2EnvState: switchTo(QIRO_ENV.DEV2, CloudEnvironment.DEVELOP),
  },
});
