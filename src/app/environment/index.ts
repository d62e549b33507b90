/*
 * Wraps the environment slice into actions, selectors and a reducer, and maps each environment to
 * the action creator that switches to it.
 */
import type { RootState } from '../store';
import { environmentSlice } from './environment.slice';
import { QIRO_ENV } from './qiroEnv';

export { QIRO_ENV };

const { actions } = environmentSlice;
export const envActions = actions;
export const envSelectors = {
  getCurrentState: ({ env }: RootState) => env,
  getCurrentQiroEnv: ({ env }: RootState) => env.qiro_env,
};
/**
 * This is the slice's whole reducer, which also supplies the initial state.
 */
export const envInitialState = environmentSlice.reducer;

/**
 * The Record type makes a new environment without an action fail to compile.
 */
export const chooseEnvironment: Record<QIRO_ENV, () => ReturnType<(typeof actions)[keyof typeof actions]>> = {
  [QIRO_ENV.PROD]: actions.setProdEnvState,
  [QIRO_ENV.STAGING]: actions.setStagingEnvState,
  [QIRO_ENV.DEV]: actions.setDevEnvState,
  [QIRO_ENV.DEV2]: actions.setDev2EnvState,
};
