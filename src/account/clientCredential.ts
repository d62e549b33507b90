import type { QIRO_ENV } from '../app/environment';
import { settings } from '../platform/settings';

export const getQiroClientId = (env: QIRO_ENV) => settings.clouds[env].clientId;
export const getQiroClientSecret = (env: QIRO_ENV) => settings.clouds[env].clientSecret;

/** Identifies the app to the cloud, not its user. */
export const basicCredential = (env: QIRO_ENV) => btoa(`${getQiroClientId(env)}:${getQiroClientSecret(env)}`);

/** Encodes form fields in the given order, with a space as "%20". */
export const formText = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
