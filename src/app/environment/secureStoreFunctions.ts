/*
 * Keeps login data and the last chosen environment in the secure store. Login entries exist once
 * per environment, because the environment is part of their key, while the last environment has
 * one fixed key, as it is read before an environment is known. Failed reads and removals count as
 * nothing stored, but a failed write rejects and reaches the caller.
 */
import type { LoginData } from '../../account/auth.types';
import { debug } from '../../platform/logger';
import { secureStore } from '../../platform/secureStore';
import { QIRO_ENV } from './qiroEnv';

const file = 'secure-store-functions';

export enum SECURE_KEY {
  LAST_USERNAME = 'last_username_login',
  LAST_PASS = 'last_pass_login',
  LAST_QIRO_ENV = 'last_qiro_env',
}

/**
 * LAST_PASS in STAGING becomes last_pass_login_test, so a changed enum value would leave stored
 * entries behind under the old key.
 */
const entry = (key: SECURE_KEY, env: QIRO_ENV) => `${key}_${env}`;

const isEnvironment = (text?: string): text is QIRO_ENV => Object.values(QIRO_ENV).some((known) => known === text);

export const saveInfoInSecureStore = async ({ key, data, env }: { key: SECURE_KEY; data: string; env: QIRO_ENV }) => {
  await secureStore.setItem(entry(key, env), data);
  debug({ file, functionName: 'saveInfoInSecureStore', message: 'Saved info in secure store' });
};

// A secure store that cannot be read counts as empty.
export const readInfoFromSecureStore = (key: SECURE_KEY, env: QIRO_ENV) =>
  secureStore.getItem(entry(key, env)).catch(() => undefined);

export const removeInfoFromSecureStore = (key: SECURE_KEY, env: QIRO_ENV) =>
  secureStore.removeItem(entry(key, env)).catch(() => undefined);

export const saveQiroEnvInSecureStore = async (env: QIRO_ENV) => {
  await secureStore.setItem(SECURE_KEY.LAST_QIRO_ENV, env);
  debug({ file, functionName: 'saveQiroEnvInSecureStore', message: 'Saved qiro env in secure store' });
};

export const readQiroEnvFromSecureStore = async () => {
  const stored = await secureStore.getItem(SECURE_KEY.LAST_QIRO_ENV).catch(() => undefined);
  // A missing entry, a failed read and an unknown text all end up as PROD.
  return isEnvironment(stored) ? stored : QIRO_ENV.PROD;
};

/** The login form's initial values; empty unless the user wants to be remembered and has logged in before. */
export const readUserCredentials = async (
  remember: boolean,
  env: QIRO_ENV,
  loginData?: Pick<LoginData, 'username'>,
) => {
  if (!remember || !loginData?.username) return { username: '', password: '' };
  return {
    username: loginData.username,
    password: (await readInfoFromSecureStore(SECURE_KEY.LAST_PASS, env)) ?? '',
  };
};

/**
 * Each removal swallows its own failure, so the username is removed even if the password could not
 * be.
 */
export const removeUserCredentials = async (env: QIRO_ENV) => {
  await removeInfoFromSecureStore(SECURE_KEY.LAST_PASS, env);
  await removeInfoFromSecureStore(SECURE_KEY.LAST_USERNAME, env);
};

/**
 * Both times need the same unit. At the exact moment of expiration the token still counts as
 * valid.
 */
export const isTokenExpired = (nowTimestamp: number, expirationTimestamp: number) => nowTimestamp > expirationTimestamp;
