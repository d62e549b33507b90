import { expo } from '../../app.json';
import { startTestCloud } from '../../simulator/testCloud';
import * as api from '.';
import { qiroHttpClient } from './httpClients';

test('every object calls the cloud that is selected, under the name of the app', async () => {
  const cloud = await startTestCloud();
  const agents: unknown[] = [];
  qiroHttpClient.interceptors.request.use((config) => {
    agents.push(config.headers['User-Agent']);
    return config;
  });
  qiroHttpClient.defaults.baseURL = cloud.client.defaults.baseURL;
  qiroHttpClient.defaults.headers.Authorization = cloud.client.defaults.headers.Authorization;
  api.setUserAgent();

  const answers = await Promise.all([
    api.authApi.getContactsList(),
    api.userApi.getCostumers(),
    api.installationsApi.getInstallations(true),
    api.devicesApi.getDeviceCategories(),
    api.gatewaysApi.getGatewayInfo(1011),
    api.genericApi.getNotifications('com.example.app', 'en-EN'),
    api.ticketsApi.getTickets(),
    api.firmwaresApi.getFirmwares(false),
    api.backupConfigurationApi.getTemplates(),
    api.scenariosApi.getScenariosList(),
    api.vykaApi.getModulesConfig(),
  ]);
  await cloud.stop();
  expect(answers.map(({ success }) => success)).toEqual(answers.map(() => true));
  expect(new Set(agents)).toEqual(new Set([`QiroNewApp/${expo.version}`]));
  expect(cloud.world.complaints).toEqual([]);
  expect(api.timersApi).toEqual({});
});
