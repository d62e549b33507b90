import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expo } from '../../app.json';
import { startTestCloud } from '../../simulator/testCloud';
import * as api from '.';
import { qiroHttpClient, qiroLocalHttpClient } from './httpClients';

test('every API object calls the selected cloud, with the User-Agent of the app', async () => {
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

test('a request to equipment that never answers times out', async () => {
  const device = createServer(() => {}).listen(0, '127.0.0.1');
  await new Promise((resolve) => device.once('listening', resolve));
  const url = `http://127.0.0.1:${(device.address() as AddressInfo).port}`;
  // A thousandth of the real time-out, so that the test is short
  const timeout = (qiroLocalHttpClient.defaults.timeout ?? 0) / 1000;
  await expect(qiroLocalHttpClient.get(url, { timeout })).rejects.toMatchObject({ code: 'ECONNABORTED' });
  device.closeAllConnections();
  device.close();
});
