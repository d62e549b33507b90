import axios from 'axios';
import { settings } from '../platform/settings';

export const REQUEST_SHORT_TIMEOUT = 20_000;
export const REQUEST_MEDIUM_TIMEOUT = 60_000;

/** Identifies a running request, so that a screen can cancel its own requests. */
export const HTTP_REQUEST_ID = 'X-Request-Id';

export const qiroHttpClient = axios.create({
  baseURL: settings.clouds.prod.apiBaseUrl,
  timeout: REQUEST_SHORT_TIMEOUT,
});

/** For gateways and the QIRO KEY on their own access point. */
export const qiroLocalHttpClient = axios.create({
  baseURL: 'http://192.168.1.10',
  timeout: REQUEST_SHORT_TIMEOUT,
});
