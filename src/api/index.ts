import { expo } from '../../app.json';
import { createAuthApi } from './auth.api';
import { createBackupConfigurationApi } from './backupConfiguration.api';
import { createDevicesApi } from './devices.api';
import { createFirmwaresApi } from './firmwares.api';
import { createGatewaysApi } from './gateways.api';
import { createGenericApi } from './generic.api';
import { qiroHttpClient, qiroLocalHttpClient } from './httpClients';
import { createInstallationsApi } from './installations.api';
import { createLocalApi } from './local.api';
import { createScenariosApi } from './scenarios.api';
import { createTicketsApi } from './tickets.api';
import { createTimersApi } from './timers.api';
import { createUserApi } from './users.api';
import { createVykaApi } from './vyka.api';

const cloud = { client: qiroHttpClient };

export const authApi = createAuthApi(cloud);
export const userApi = createUserApi(cloud);
export const installationsApi = createInstallationsApi(cloud);
export const devicesApi = createDevicesApi(cloud);
export const gatewaysApi = createGatewaysApi(cloud);
export const genericApi = createGenericApi(cloud);
export const ticketsApi = createTicketsApi(cloud);
export const firmwaresApi = createFirmwaresApi(cloud);
export const backupConfigurationApi = createBackupConfigurationApi(cloud);
export const scenariosApi = createScenariosApi(cloud);
export const timersApi = createTimersApi(cloud);
export const vykaApi = createVykaApi(cloud);
export const localApi = createLocalApi({ client: qiroLocalHttpClient });

export const setUserAgent = () => {
  qiroHttpClient.defaults.headers.common['User-Agent'] = `QiroNewApp/${expo.version}`;
};
