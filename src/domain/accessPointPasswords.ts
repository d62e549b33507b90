import { settings } from '../platform/settings';
import { HYL_PREFIX, type QIRO_GW_WIFI_PREFIX, type QIRO_KEY_LOCAL_PREFIX } from './accessPoints';

/** The factory password of QIRO KEYs and Wi-Fi gateways. */
export const DEFAULT_QIRO_KEY_PASSWORD = settings.defaultAccessPointPassword;

type AccessPointCredentials = { type: 'open' } | { type: 'password'; password: string };

/** The credentials for a new access point whose name begins with the prefix. */
export const getDefaultPassword = (
  prefix: QIRO_KEY_LOCAL_PREFIX | QIRO_GW_WIFI_PREFIX | HYL_PREFIX,
): AccessPointCredentials =>
  prefix === HYL_PREFIX.HYL ? { type: 'open' } : { type: 'password', password: DEFAULT_QIRO_KEY_PASSWORD };
