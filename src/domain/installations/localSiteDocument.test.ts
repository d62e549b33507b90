/*
 * Exercises both directions of the conversion with one shared device, `automation`, and one
 * partial store state. The reading tests wrap devices in a document with `documentWith` and
 * compare the installation, board users, backups and safety inputs taken from it. The upload tests
 * start from an `Installation` instead, so the device's details must come from `state` and from a
 * stub that returns backups by device id. The payload passes through JSON before it is compared,
 * because fields that are undefined must disappear on that way.
 */
import type { RootState } from '../../app/store';
import { CategoryDevice } from '../enumerations/devices';
import type { LocalBackup } from '../records/backups';
import type { Installation, LocalDevice, LocalSiteData } from '../records/installations';
import {
  getAutomationSafetyCategoryListFromLocalSiteData,
  getBackupsFromLocalSiteData,
  getLocalInstallationFromLocalSiteData,
  getPayloadLocalSiteDataToUpload,
  getTransmittersListFromLocalSiteData,
} from './localSiteDocument';

/**
 * This id links the fixtures: it is the device's id in the document and the key of its board
 * users, safety inputs, settings and backups.
 */
const DEVICE = 11;

/**
 * Holds just the slices that the conversion reads, hence the cast. Model 200 describes the device
 * itself and model 201 the board connected to it, which is found by its name. The address book
 * contains contact 7 alone, so an installation of contact 8 counts as having no contact.
 */
const state = {
  installations: {
    deviceModels: {
      data: {
        200: { id: 200, categoryId: 7, boardClass: 1, boardId: 4, boardName: 'SLG24' },
        201: { id: 201, categoryId: 7, boardClass: 2, boardId: 5, boardName: 'SWG24' },
      },
    },
    allTransmittersData: {
      transmitters: {
        data: { [DEVICE]: [{ code: 'A1', name: 'Anna', typeDescription: 'VEX44DWL', automationId: DEVICE }] },
      },
    },
    automationSafetyInputs: {
      data: {
        [DEVICE]: [
          { category: 'wired', safetyInputs: [{ name: 'Photocell' }, { name: 'Edge' }] },
          { category: 'bus', safetyInputs: [{ name: 'Loop' }] },
        ],
      },
    },
  },
  technician_qiro_key: {
    automationParams: { settingsDataForSync: { [DEVICE]: [{ regId: 3, value: 0, edited: false }] } },
  },
  auth: { user: { data: { contacts: [{ id: 7 }] } } },
} as unknown as RootState;

/**
 * The document's safety inputs are of category rio, while the store has wired and bus ones for the
 * same device. A mix-up of the two sources would therefore show in the expected labels.
 */
const automation: LocalDevice = {
  id: DEVICE,
  name: 'Gate',
  modelId: 200,
  categoryId: CategoryDevice.Automation,
  bvqAddress: 1,
  connectedAutomations: [{ id: 5, parentId: DEVICE, bvqClassName: 'SWG24', bvqItemId: 2 }],
  boardusers: [{ code: 'A1' }],
  safetyInputsData: [{ category: 'rio', safetyInputsLabel: ['Left', 'Right'] }],
  backups: [{ id: 1000, date: 1000 }],
};

/**
 * Called without an argument, it gives a document whose `localDevices` is undefined, which the
 * reading functions must accept like an empty list.
 */
const documentWith = (localDevices?: LocalDevice[]): LocalSiteData => ({
  version: 'v1',
  updatedAt: '2024-05-10T07:05:00.000Z',
  localSiteData: { id: 1, name: 'Home', ownerId: 9, localUserId: 7, localDevices },
});

/**
 * Differs from `automation` in id and category alone, so its category must be the reason when it
 * is missing from a result.
 */
const intercom = { ...automation, id: 12, categoryId: CategoryDevice.IntercomSystem };
/**
 * Model 999 is not in the catalogue and category 4 is not the automation category. Board users and
 * backups are absent, whereas the safety inputs are an empty list, so the tests can tell the two
 * cases apart.
 */
const unknown: LocalDevice = { id: 13, modelId: 999, categoryId: 4, bvqAddress: 2, safetyInputsData: [] };

describe('the document of a local installation', () => {
  // Reading the device of category 4 calls `warning`, so console output is muted during each test.
  beforeEach(() => jest.spyOn(console, 'log').mockImplementation());
  afterEach(() => jest.restoreAllMocks());

  test('gives the installation with its devices as a list and as a tree', () => {
    // The intercom comes first to show that dropping it does not disturb the order of the devices
    // after it.
    const installation = getLocalInstallationFromLocalSiteData(documentWith([intercom, automation, unknown]), state);
    // `userId` is the document's `ownerId` 9, not its `localUserId` 7.
    expect(installation).toMatchObject({ id: 1, userId: 9, version: 'v1', isLocal: true, editedOffline: false });
    // `toMatchObject` ignores extra properties but compares the length of arrays, so an intercom
    // left in the list would fail here.
    expect(installation.devices).toMatchObject([
      {
        id: DEVICE,
        siteId: 1,
        parentId: 1,
        categoryId: 7,
        automationClass: 1,
        automationBoardId: 4,
        connectedAutomations: [{ id: 5, bvqItemId: 2, class: 2, boardId: 5 }],
      },
      // The catalogue lacks this model, so the device is taken for an automation.
      { id: 13, categoryId: 7, automationClass: undefined },
    ]);
    // The root has id 0, yet the nodes below it name the site, 1, as their parent.
    expect(installation.devicesTree).toMatchObject({ Id: 0, Children: [{ Id: DEVICE, ParentId: 1 }, { Id: 13 }] });
  });

  // Jest wraps each entry as a single argument here because undefined is not an array. If all
  // entries were arrays, Jest would spread them into arguments, and `[]` would pass nothing.
  test.each([undefined, [], [intercom]])('gives an installation without devices', (devices) => {
    const installation = getLocalInstallationFromLocalSiteData(documentWith(devices), state);
    expect(installation).toMatchObject({ devices: [], devicesTree: undefined });
  });

  test('gives the board users, backups and safety inputs of each device', () => {
    // The second device shows how each function treats absent data: it is left out of the
    // transmitters, but keeps an entry with undefined backups and one with an empty list of safety
    // inputs.
    const document = documentWith([automation, unknown]);
    expect(getTransmittersListFromLocalSiteData(document)).toEqual([
      { deviceId: DEVICE, transmitters: [{ code: 'A1', automationId: DEVICE }], version: 0 },
    ]);
    expect(getBackupsFromLocalSiteData(document)).toEqual([
      { deviceId: DEVICE, backups: [{ id: 1000, date: 1000, localdeviceId: DEVICE }] },
      { deviceId: 13, backups: undefined },
    ]);
    expect(getAutomationSafetyCategoryListFromLocalSiteData(document)).toMatchObject([
      {
        deviceId: DEVICE,
        safetyInputsCategory: [{ category: 'rio', safetyInputs: [{ name: 'Left' }, { name: 'Right', position: 1 }] }],
      },
      { deviceId: 13, safetyInputsCategory: [] },
    ]);
  });
});

describe('the upload of a local installation', () => {
  const installation: Installation = { id: 1, name: 'Home', localUserId: 7, isLocal: true };
  // The stub used by `upload` returns an empty list for ids that are not in this record, as for
  // device 12.
  const backups: Record<number, LocalBackup[]> = {
    [DEVICE]: [{ id: 1000, date: 1000, name: 'First', safetyinputsData: { rio: ['Left'] } }],
  };
  // The JSON that the cloud receives, in which undefined values are left out
  const upload = async (changes: Partial<Installation>) =>
    JSON.parse(
      JSON.stringify(
        await getPayloadLocalSiteDataToUpload({ ...installation, ...changes }, state, async (id) => backups[id] ?? []),
      ),
    );

  test('contains all data of each device', async () => {
    // Device 12 has a name and nothing else, neither here nor in the store, so it shows which
    // lists are sent empty and which fields vanish.
    const devices = [
      {
        id: DEVICE,
        name: 'Gate',
        modelId: 200,
        categoryId: 7,
        bvqAddress: 1,
        connectedAutomations: [{ id: 5, bvqItemId: 2 }],
      },
      { id: 12, name: 'Door' },
    ];
    // `toEqual` on parsed JSON also proves what is not sent: the ids of the devices, of the
    // connected automation and of the backup, and the `edited` flag of the setting. The date 1000
    // is in milliseconds and becomes one second after the epoch. The device's labels come from the
    // store, those of the backup from the backup itself.
    expect(await upload({ version: 'v1', devices })).toEqual({
      Force: false,
      Version: 'v1',
      Localsite: {
        Id: 1,
        Name: 'Home',
        LocaluserId: 7,
        Localdevices: [
          {
            Name: 'Gate',
            ModelId: 200,
            CategoryId: 7,
            BvqAddress: 1,
            ConnectedAutomations: [{ BvqItemId: 2 }],
            Boardusers: [{ Code: 'A1', Name: 'Anna', TypeDesc: 'VEX44DWL' }],
            Safetyinputs: { BusLabels: ['Loop'], RioLabels: [], WiredLabels: ['Photocell', 'Edge'] },
            Settings: [{ RegId: 3, Value: 0 }],
            Backups: [
              {
                Name: 'First',
                CreatedAt: '1970-01-01T00:00:01.000Z',
                BoardusersData: [],
                SafetyinputsData: { BusLabels: [], RioLabels: ['Left'], WiredLabels: [] },
              },
            ],
          },
          {
            Name: 'Door',
            ConnectedAutomations: [],
            Boardusers: [],
            Safetyinputs: { BusLabels: [], RioLabels: [], WiredLabels: [] },
            Settings: [],
            Backups: [],
          },
        ],
      },
    });
  });

  test('has no identifier, version or devices while the installation has none', async () => {
    // Each gap has its own cause: `createdOffline` suppresses `Id`, contact 8 is not in the
    // address book, and the absent `devices` stays undefined and is dropped by JSON. The version
    // alone becomes an empty string.
    expect(await upload({ createdOffline: true, localUserId: 8 })).toEqual({
      Force: false,
      Version: '',
      Localsite: { Name: 'Home' },
    });
  });
});
