import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { LocalBackup } from '../../domain/records/backups';
import type { Installation } from '../../domain/records/installations';
import { installationsAsync } from '.';
import { startTestPhone, type TestPhone } from './testPhone';

const { importBoardusersList, writeLocalBackup, writeLocalSettings } = installationsAsync;

// A board that answers as each test wants it to.
const mockImportBuList = jest.fn();
const mockWriteSettings = jest.fn();
jest.mock('../deviceLibraryMissing', () => ({
  importBuList: async (...list: unknown[]) => mockImportBuList(...list),
  writeSettingsWithErrorManagement: async (settings: unknown) => mockWriteSettings(settings),
}));

const GATE = 1002;
const BEHIND_GATE = { id: 1, bvqItemId: 1, class: 4, boardId: 2 };
const SITE: Installation = {
  id: 201,
  name: 'Schmitz Farm',
  isLocal: true,
  devices: [{ id: GATE, automationClass: 1, automationBoardId: 3, connectedAutomations: [BEHIND_GATE] }],
};
const CONNECTED = [{ Class: 4, BoardId: 2, BvqAddress: 1 }];

const TRACTOR = { code: '00A1', name: 'Tractor', position: 0 };
const HARVESTER = { code: '00A2', name: 'Harvester', position: 0 };
const BACKUP: LocalBackup = {
  id: 1,
  date: 1,
  localdeviceId: GATE,
  boardusersData: [HARVESTER],
  safetyinputsData: { wired: ['Barn door'] },
  settingsData: [{ regId: 11, value: '4' }],
};
const BUSY = { success: false, errorMessage: 'busy', errorCode: 120 };
const SETTING_REFUSED = { message: 'ERROR DURING WRITE SETTING', code: 400 };

let phone: TestPhone;
beforeEach(async () => {
  mockImportBuList.mockReset().mockReturnValue({ success: true });
  mockWriteSettings.mockReset().mockReturnValue(true);
  phone = await startTestPhone();
  phone.hold(SITE);
  phone.dispatch(installationsActions.addTransmittersAct([{ deviceId: GATE, transmitters: [TRACTOR] }]));
  const input = { enabled: 1, name: 'Photocells', position: 0, state: 0 };
  const safetyInputsCategory = [{ category: 'wired' as const, safetyInputs: [input] }];
  phone.dispatch(installationsActions.addAutomationSafetyInputAct([{ deviceId: GATE, safetyInputsCategory }]));
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

const held = () => ({
  boardUsers: installationsSelectors.getTransmitters(phone.getState(), GATE).map(({ name }) => name),
  safetyInput: installationsSelectors.getAutomationSafetyInputs(phone.getState(), GATE)?.[0].safetyInputs[0].name,
  isEdited: phone.held(201)?.editedOffline ?? false,
  isRefreshed: phone.sent.some((request) => request.includes('/boardusers/info')),
});
const UNTOUCHED = { boardUsers: ['Tractor'], safetyInput: 'Photocells', isEdited: false, isRefreshed: false };
const RESTORED = { boardUsers: ['Harvester'], safetyInput: 'Barn door', isEdited: true, isRefreshed: true };

describe('a backup', () => {
  test.each([
    { label: 'that the board takes is taken over here', outcome: undefined, left: RESTORED },
    {
      label: 'whose board users the board refuses leaves the held ones, and says so',
      imported: BUSY,
      outcome: { message: 'busy', code: 120 },
      left: { ...RESTORED, boardUsers: ['Tractor'] },
    },
    {
      label: 'with a setting that the board refuses changes nothing here',
      isWritten: false,
      outcome: SETTING_REFUSED,
      left: UNTOUCHED,
    },
  ])('$label', async ({ imported = { success: true }, isWritten = true, outcome, left }) => {
    mockImportBuList.mockReturnValue(imported);
    mockWriteSettings.mockReturnValue(isWritten);
    expect(await phone.outcomeOf(writeLocalBackup(BACKUP))).toEqual(outcome);
    expect(mockImportBuList.mock.calls).toEqual([[[HARVESTER], 1, 3, CONNECTED, true]]);
    expect(mockWriteSettings.mock.calls).toEqual([[[{ id: 11, value: 4 }]]]);
    expect(held()).toEqual(left);
  });

  test('of no device goes nowhere', async () => {
    await phone.dispatch(writeLocalBackup({ ...BACKUP, localdeviceId: undefined })).unwrap();
    expect(mockImportBuList).not.toHaveBeenCalled();
    expect(held()).toEqual(UNTOUCHED);
  });
});

test('settings of a template are written, or refused', async () => {
  await phone.dispatch(writeLocalSettings([{ regId: 11, value: 4 }])).unwrap();
  expect(mockWriteSettings.mock.calls).toEqual([[[{ id: 11, value: 4 }]]]);
  mockWriteSettings.mockReturnValue(false);
  expect(await phone.outcomeOf(writeLocalSettings([]))).toEqual(SETTING_REFUSED);
  expect(await phone.outcomeOf(writeLocalSettings(undefined))).toBeUndefined();
});

describe('a list of board users', () => {
  const buList = { id: 5, boardClass: 1, boardId: 2, boardusers: [HARVESTER] };
  const importList = (isLocalInstallation: boolean, progressCallback?: () => void) =>
    importBoardusersList({ automationId: GATE, buList, isLocalInstallation, progressCallback });

  test('goes straight to the board of a local installation', async () => {
    phone.goTo('on a pocket device');
    mockImportBuList.mockReturnValueOnce(BUSY);
    expect(await phone.outcomeOf(importList(true))).toEqual({ message: 'busy', code: 120 });
    expect(held().isEdited).toBe(false);

    const showProgress = () => {};
    expect(await phone.dispatch(importList(true, showProgress)).unwrap()).toBe(0);
    expect(mockImportBuList).toHaveBeenLastCalledWith([HARVESTER], 1, 2, CONNECTED, undefined, showProgress);
    expect(held().isEdited).toBe(true);
  });

  test.each([
    { place: 'online', isLocal: true },
    { place: 'offline', isLocal: true },
    { place: 'offline', isLocal: false },
    { place: 'on a pocket device', isLocal: false },
  ] as const)('has no way $place when the installation is local: $isLocal', async ({ place, isLocal }) => {
    phone.goTo(place);
    expect(await phone.outcomeOf(importList(isLocal))).toEqual({
      message: 'Request not available in offline',
      code: 0,
    });
    expect(mockImportBuList).not.toHaveBeenCalled();
    expect(phone.sent).toEqual([]);
  });
});
