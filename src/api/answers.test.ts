/*
 * Checks how the API functions judge the body of an answer. Changes succeed on a bare 'OK' but
 * fail on a web page or a refusal, fetches of lists fail on 'OK' too, and a logout ignores the
 * body. Each test has its own test cloud and sets the next answer through `faults` before it makes
 * the call.
 */
import { startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createAuthApi } from './auth.api';
import { createBackupConfigurationApi } from './backupConfiguration.api';
import { createDevicesApi } from './devices.api';
import { createInstallationsApi } from './installations.api';

let served: TestCloud;
beforeEach(async () => {
  served = await startTestCloud();
});
afterEach(async () => {
  await served.stop();
  // Runs after every test, so a recorded complaint fails a test whose own expectations were met.
  expect(served.world.complaints).toEqual([]);
});

const apiOf = (cloud: TestCloud) => ({
  ...createAuthApi(cloud),
  ...createBackupConfigurationApi(cloud),
  ...createDevicesApi(cloud),
  ...createInstallationsApi(cloud),
});
type Api = ReturnType<typeof apiOf>;

const SITE = { Name: 'Kiosk', Description: '', Address: '', Latitude: 0, Longitude: 0, Timezone: '', Version: 'a41f' };
const CONTACT = { Email: '', FirstName: 'Ida', LastName: 'Moser', Phone: '', Address: '', Version: '1' };
const NAME = { Name: 'New name', Version: '1' };

/**
 * The compiler checks that the name exists in the API, but not that the function beside it calls
 * the same one.
 */
const CHANGES: [name: keyof Api, change: (api: Api) => Promise<{ success: boolean }>][] = [
  ['editContact', (api) => api.editContact(301, CONTACT)],
  ['deleteContact', (api) => api.deleteContact(301, '1')],
  ['editLocalInstallation', (api) => api.editLocalInstallation(201, SITE)],
  ['deleteLocalInstallation', (api) => api.deleteLocalInstallation(201, 'a41f')],
  ['removeAssociateContactToLocalInstallation', (api) => api.removeAssociateContactToLocalInstallation(201, 'a41f')],
  ['startLocalDataMigration', (api) => api.startLocalDataMigration()],
  ['renameBackup', (api) => api.renameBackup(801, { Name: 'New name' })],
  ['deleteBackup', (api) => api.deleteBackup(801)],
  ['renameTemplate', (api) => api.renameTemplate(851, NAME)],
  ['deleteTemplate', (api) => api.deleteTemplate(851, '1')],
  ['editExportedBuList', (api) => api.editExportedBuList(601, NAME)],
  ['deleteExportedBuList', (api) => api.deleteExportedBuList(601, '1')],
];

const PAGE = '<html>Please sign in</html>';

test.each(CHANGES)(
  '%s succeeds when the cloud answers only "OK", and fails when a proxy answers',
  async (_, change) => {
    const { faults } = served.cloud;
    for (const said of ['OK', 'null', '']) {
      // Set anew for each call, because it replaces just the next answer.
      faults.answerNextWith('/', 200, said);
      expect(await change(apiOf(served))).toMatchObject({ success: true });
    }
    // The page has status 200 like the answers above, so only its body can show the failure.
    faults.answerNextWith('/', 200, PAGE);
    await expect(change(apiOf(served))).rejects.toMatchObject({ error: { success: false } });
    // The cloud's own code has to reach the caller.
    faults.refuseNext('/', 330);
    await expect(change(apiOf(served))).rejects.toMatchObject({ error: { errorCode: 330 } });
  },
);

test.each(['OK', PAGE])('a logout succeeds whatever the body of the answer says: %s', async (said) => {
  served.cloud.faults.answerNextWith('/oauth/revoke', 200, said);
  // The result is the HTTP status and not something read from the body.
  expect(await apiOf(served).logout('token=1', 'credential')).toBe(200);
});

test.each(['OK', PAGE])('the fetch of a list fails when the answer is %s', async (said) => {
  // The functions are taken off their object and called alone, so they must work without `this`.
  for (const ask of [apiOf(served).getContactsList, apiOf(served).getTemplates]) {
    served.cloud.faults.answerNextWith('/', 200, said);
    await expect(ask()).rejects.toMatchObject({ error: { success: false } });
  }
});
