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

/** Whether the cloud that the phone remembers says so itself: at the start the store does not know yet which it is. */
export const isMaintenanceMode = async () => {
  try {
    const name = STATUS_DOCUMENTS[await readQiroEnvFromSecureStore()];
    const answer = await fetch(`${settings.serviceStatusHost}/servicestatus/gates/${name}.json`, {
      headers: { 'Cache-Control': 'no-store' },
    });
    return (await answer.json()).Status === 1;
  } catch (failure) {
    error({ file: 'maintenance-screen', functionName: 'fetchJson' }, failure);
    return false;
  }
};
