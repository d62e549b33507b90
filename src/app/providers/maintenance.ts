/*
 * Asks the status host whether the stored environment is under maintenance, and answers false
 * whenever that cannot be found out.
 */
import { error } from '../../platform/logger';
import { settings } from '../../platform/settings';
import { QIRO_ENV } from '../environment/qiroEnv';
import { readQiroEnvFromSecureStore } from '../environment/secureStoreFunctions';

const STATUS_DOCUMENTS: Record<QIRO_ENV, string> = {
  [QIRO_ENV.DEV2]: 'develop2',
  [QIRO_ENV.DEV]: 'develop',
  [QIRO_ENV.STAGING]: 'staging',
  [QIRO_ENV.PROD]: 'prod',
};

/** Reads the stored environment, because the store does not have it yet when the app starts. */
export const isMaintenanceMode = async () => {
  try {
    const name = STATUS_DOCUMENTS[await readQiroEnvFromSecureStore()];
    const answer = await fetch(`${settings.serviceStatusHost}/servicestatus/gates/${name}.json`, {
      headers: { 'Cache-Control': 'no-store' },
    });
    // The HTTP status is not looked at, so an error page with valid JSON still counts. A body of
    // null or without JSON throws and ends as false.
    return (await answer.json()).Status === 1;
  } catch (failure) {
    error({ file: 'maintenance-screen', functionName: 'fetchJson' }, failure);
    return false;
  }
};
