import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import type { Installation, LocalSiteDataUploadPayload } from '../domain/records/installations';
import { createInstallationsApi } from './installations.api';

let cloud: TestCloud;
let api: ReturnType<typeof createInstallationsApi>;
beforeEach(async () => {
  cloud = await startTestCloud();
  api = createInstallationsApi(cloud);
});
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

const place = { Name: 'Kiosk', Description: '', Address: 'Am Markt 1', Latitude: 50.9, Longitude: 6.9, Timezone: '' };
const outdated = { error: { success: false, errorCode: 330 } };

/** The installation in the list, whose version has to match the list of versions. */
const held = async (siteId: number) => {
  const { localInstallation, localSiteVersion } = (await api.getLocalInstallations()).data;
  const site = localInstallation.find(({ id }) => id === siteId);
  expect(localSiteVersion.find((version) => version.siteId === siteId)?.version).toBe(site?.version);
  return site;
};

test('the list has the address, the technician and the version of each installation', async () => {
  const { success, data } = await api.getLocalInstallations();
  expect(success).toBe(true);
  expect(data.localInstallation[0]).toEqual({
    id: 201,
    name: 'Schmitz Farm',
    description: 'Sliding gate at the barn',
    address: 'Feldweg 2, 50997 Köln',
    latitude: 50.854,
    longitude: 6.942,
    timezone: 'Europe/Berlin',
    technicianId: 1,
    localUserId: 302,
    version: 'a41f',
    updatedAt: '2025-10-06T07:30:00.000Z',
    isLocal: true,
  });
  expect(data.localSiteVersion.map(({ siteId }) => siteId)).toEqual([201, 202]);

  expect((await api.getLocalInstallations(2)).data.localInstallation.map(({ id }) => id)).toEqual([203]);
});

test('each change of a local installation needs the version that the previous change returned', async () => {
  const { data: created } = await api.createNewLocalInstallation(place);
  const { siteId, version = '' } = created;
  expect(await held(siteId)).toMatchObject({ name: 'Kiosk', version });

  const edited = await api.editLocalInstallation(siteId, { ...place, Name: 'New kiosk', Version: version });
  expect(edited).toMatchObject({ success: true, data: { updatedAt: expect.any(String) } });
  expect(await held(siteId)).toMatchObject({ name: 'New kiosk', version: edited.data.version });

  const contact = { LocalsiteId: siteId, LocaluserId: 301 };
  await expect(api.associateContactToLocalInstallation({ ...contact, Version: version })).rejects.toMatchObject(
    outdated,
  );
  const associated = await api.associateContactToLocalInstallation({ ...contact, Version: edited.data.version ?? '' });
  expect(await held(siteId)).toMatchObject({ localUserId: 301, version: associated.data.version });

  const removed = await api.removeAssociateContactToLocalInstallation(siteId, associated.data.version ?? '');
  expect((await held(siteId))?.localUserId).toBeUndefined();

  await expect(api.deleteLocalInstallation(siteId, version)).rejects.toMatchObject(outdated);
  expect(await api.deleteLocalInstallation(siteId, removed.data.version ?? '')).toMatchObject({ success: true });
  expect(await held(siteId)).toBeUndefined();
});

describe('the document of an installation', () => {
  test('is read with all data of its devices', async () => {
    const { success, data } = await api.getLocalSiteData(201, []);
    expect(success).toBe(true);
    expect(data).toMatchObject({ version: 'a41f', localSiteData: { id: 201, ownerId: 1, localUserId: 302 } });
    expect(data.localSiteData.localDevices).toEqual([
      {
        id: 2001,
        name: 'Barn gate',
        modelId: 210,
        categoryId: 7,
        // The cloud sends the address 0, which is no valid one.
        bvqAddress: 1,
        flags: 0,
        connectedAutomations: [
          { id: expect.any(Number), parentId: 2001, name: 'Side door', bvqClassName: 'SLG24F', bvqItemId: 1 },
        ],
        boardusers: [
          {
            code: '000000000052D6A10C',
            name: 'Tractor',
            mode: 9,
            type: 64,
            used: true,
            state: 170,
            position: 0,
            typeDescription: 'VEX44DWL',
            groupName: 'Farm',
            autom1Cmd: null,
            autom2Cmd: null,
            autom3Cmd: null,
            autom4Cmd: null,
            dateFrom: null,
            dateTo: null,
          },
        ],
        safetyInputsData: [
          { category: 'wired', safetyInputsLabel: ['Photocell', 'Edge'] },
          { category: 'bus', safetyInputsLabel: [] },
          { category: 'rio', safetyInputsLabel: [] },
        ],
        settingsData: [{ regId: 11, value: 3 }],
        backups: [
          {
            id: Date.UTC(2025, 9, 6, 7, 29),
            date: Date.UTC(2025, 9, 6, 7, 29),
            name: 'After the repair',
            note: 'New photocell',
            boardusersData: [],
            safetyinputsData: { bus: [], rio: [], wired: ['Photocell', 'Edge'] },
            settingsData: [{ regId: 11, value: 2 }],
          },
        ],
      },
    ]);
  });

  test('is read without a name, and with null for the lists of a device', async () => {
    const lists = { ConnectedAutomations: null, Boardusers: null, Safetyinputs: null, Settings: null, Backups: null };
    const document = { LocalSite: { Id: 201, LocalDevices: [{ Id: 2001, ModelId: 210, ...lists }] } };
    cloud.cloud.faults.answerNextWith('/v1/local/sites/201', 200, JSON.stringify(document));
    const { data } = await api.getLocalSiteData(201, []);
    expect(data.localSiteData.name).toBe('');
    expect(data.localSiteData.localDevices).toMatchObject([{ id: 2001, bvqAddress: 1, safetyInputsData: [] }]);
  });

  test('keeps its intercoms exactly as received, for the next upload', async () => {
    const intercom = { Name: null, ModelId: 900, CategoryId: 6, Boardusers: [null], Note: 7, Backups: null };
    const document = { LocalSite: { Id: 201, Name: null, LocalDevices: [{ Id: 2002, Flags: 1, ...intercom }] } };
    cloud.cloud.faults.answerNextWith('/v1/local/sites/201', 200, JSON.stringify(document));
    const { localSiteData } = (await api.getLocalSiteData(201, [])).data;
    expect(localSiteData).toMatchObject({ name: '', localDevices: [{ id: 2002, asReceived: intercom }] });
  });

  test('gives connected automations identifiers that nothing else has', async () => {
    const installations: Installation[] = [{ id: 42, name: 'Held', devices: [{ id: 43 }] }];
    const drawn = [42, 43, 201, 2001, 44];
    const random = jest.spyOn(Math, 'random').mockImplementation(() => ((drawn.shift() ?? 1) - 0.5) / 100_000);
    const { data } = await api.getLocalSiteData(201, installations).finally(() => random.mockRestore());
    expect(data.localSiteData.localDevices?.[0].connectedAutomations?.[0].id).toBe(44);
  });

  test('is uploaded without identifiers, and gets them from the cloud', async () => {
    const labels = { BusLabels: [], RioLabels: [], WiredLabels: ['Edge'] };
    const payload: LocalSiteDataUploadPayload = {
      Force: false,
      Version: '',
      Localsite: {
        ...place,
        LocaluserId: 303,
        Localdevices: [
          {
            Name: 'Shutter',
            Description: '',
            ModelId: 300,
            CategoryId: 7,
            BvqAddress: 5,
            ConnectedAutomations: [],
            Boardusers: [{ Code: '0A', Name: null, Type: 64, Position: 0 }],
            Safetyinputs: labels,
            Settings: [{ RegId: 4, Value: 1 }],
            Backups: [{ CreatedAt: '1970-01-01T00:00:01.000Z', BoardusersData: [], SafetyinputsData: labels }],
          },
        ],
      },
    };
    const { success, data: uploaded } = await api.uploadLocalSiteData(payload);
    expect(success).toBe(true);
    const read = async () => (await api.getLocalSiteData(uploaded.id, [])).data;
    const first = await read();
    expect(first).toMatchObject({
      version: uploaded.version,
      localSiteData: {
        name: 'Kiosk',
        localUserId: 303,
        localDevices: [{ name: 'Shutter', bvqAddress: 5, backups: [{ id: 1000 }] }],
      },
    });

    const again = { ...payload, Localsite: { ...payload.Localsite, Id: uploaded.id } };
    await expect(api.uploadLocalSiteData(again)).rejects.toMatchObject(outdated);
    const second = await api.uploadLocalSiteData({ ...again, Version: uploaded.version ?? '' });
    expect(second.data.id).toBe(uploaded.id);
    expect((await read()).localSiteData.localDevices?.[0].id).not.toBe(first.localSiteData.localDevices?.[0].id);
  });
});

test('the local data of the older app are migrated once', async () => {
  cloud.cloud.olderLocalSites[0].OwnerId = 1;
  expect(await api.checkLocalDataToMigrate()).toMatchObject({ success: true, newUpdates: true });
  expect(await api.startLocalDataMigration()).toMatchObject({ success: true });
  expect(await api.checkLocalDataToMigrate()).toMatchObject({ success: true, newUpdates: false });
  expect(await held(204)).toMatchObject({ name: 'Cantina Rossi' });
});

test('the versions of local installations, contacts, templates and board user lists are fetched', async () => {
  const version = { version: expect.any(String), updatedAt: expect.any(String) };
  expect(await api.getLocalDataVersioning()).toMatchObject({
    success: true,
    data: {
      localSiteVersions: [
        { siteId: 201, version: 'a41f', updatedAt: '2025-10-06T07:30:00.000Z' },
        { siteId: 202, version: 'b09c' },
      ],
      localUsersVersion: version,
      templatesVersion: version,
      boardusersListsVersion: version,
    },
  });
});

test('only the status 200 is a success', async () => {
  cloud.cloud.faults.answerNextWith('/v1/local/sites', 202, '{}');
  const edited = await api.editLocalInstallation(202, { ...place, Version: 'b09c' });
  expect(edited).toMatchObject({ success: false, data: { version: undefined } });
});

test.each(['', 'null'])('a list that is sent as "%s" is empty', async (answer) => {
  cloud.cloud.faults.answerNextWith('/v1/local/sites', 200, answer);
  expect(await api.getLocalInstallations()).toEqual({
    success: true,
    data: { localInstallation: [], localSiteVersion: [] },
  });
});

test.each(FAILURES)('the list cannot be read when the request is $failure', async ({ cause, error }) => {
  cause(cloud, '/v1/local/sites');
  await expect(api.getLocalInstallations()).rejects.toMatchObject({ error });
});
