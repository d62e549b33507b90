import axios from 'axios';
import { settings } from '../platform/settings';

export const REQUEST_SHORT_TIMEOUT = 20_000;
export const REQUEST_MEDIUM_TIMEOUT = 60_000;

/** The header that names a request while it runs, so that a screen can cancel what it started. */
export const HTTP_REQUEST_ID = 'X-Request-Id';

export const qiroHttpClient = axios.create({
  baseURL: settings.clouds.prod.apiBaseUrl,
  timeout: REQUEST_SHORT_TIMEOUT,
});

/** A gateway or the QIRO KEY on its own access point. */
export const qiroLocalHttpClient = axios.create({
  baseURL: 'http://192.168.1.10',
  timeout: REQUEST_SHORT_TIMEOUT,
});
