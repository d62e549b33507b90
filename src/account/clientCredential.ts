import type { QIRO_ENV } from '../app/environment';
import { settings } from '../platform/settings';

export const getQiroClientId = (env: QIRO_ENV) => settings.clouds[env].clientId;
export const getQiroClientSecret = (env: QIRO_ENV) => settings.clouds[env].clientSecret;

/** By which the cloud knows the app, not its user. */
export const basicCredential = (env: QIRO_ENV) => btoa(`${getQiroClientId(env)}:${getQiroClientSecret(env)}`);

/** The fields in the given order, a blank as "%20". */
export const formText = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
