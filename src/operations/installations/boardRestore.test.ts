/*
 * Restores backups, writes templates of settings and imports lists of board users through a
 * simulated KEY, and compares the board with the store after each. The store is filled before each
 * test with a site, one board user and one safety input, while the KEY is joined only by the tests
 * that need a board. Refusals, delays and changes of place are set up on the phone or its
 * `boardLink` before the step they have to hit. Most checks go through `held`, which reduces the
 * store to the parts that these operations may change.
 */
import type { Board } from '../../../simulator/equipment';
import { abortImportBuList } from '../../devicelibs';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { LocalBackup, RegisterSetting } from '../../domain/records/backups';
import type { Installation } from '../../domain/records/installations';
import { technicianQiroKeySelectors } from '../../local/qiroKey';
import { type Place, startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const { importBoardusersList, writeLocalBackup, writeLocalSettings } = installationsAsync;

/**
 * The register that the tests write. The simulated board starts with 70 in it, so 40 shows a
 * successful write and 70 an untouched board.
 */
const SPEED = 30;
const GATE = 1002;
const BEHIND_GATE = { id: 1, bvqItemId: 1, class: 4, boardId: 2 };
const SITE: Installation = {
  id: 201,
  name: 'Schmitz Farm',
  isLocal: true,
  devices: [{ id: GATE, automationClass: 1, automationBoardId: 1, connectedAutomations: [BEHIND_GATE] }],
};
/**
 * BEHIND_GATE in the form that the order to the board must have: its `bvqItemId` 1 appears as
 * `BvqAddress` 1.
 */
const CONNECTED = [{ Class: 4, BoardId: 2, BvqAddress: 1 }];

/**
 * Already on the board and in the store before each test, so its presence or absence shows whether
 * an import has replaced the users.
 */
const TRACTOR = { code: '000000000052D6A10C', name: 'Tractor', position: 0 };
const HARVESTER = { code: '00A2', name: 'Harvester', position: 0, type: 64, mode: 9 };
/**
 * Differs from the initial state in all three parts: user, name of the safety input and speed. The
 * speed is the text "40" here and is stored as the number 40.
 */
const BACKUP: LocalBackup = {
  id: 1,
  date: 1,
  localdeviceId: GATE,
  boardusersData: [HARVESTER],
  safetyinputsData: { wired: ['Barn door'] },
  settingsData: [{ regId: SPEED, value: '40' }],
};
const SETTING_REFUSED = { message: 'ERROR DURING WRITE SETTING', code: 400 };

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  phone.hold(SITE);
  phone.dispatch(installationsActions.addTransmittersAct([{ deviceId: GATE, transmitters: [TRACTOR] }]));
  const input = { enabled: 1, name: 'Photocells', position: 0, state: 0 };
  const safetyInputsCategory = [{ category: 'wired' as const, safetyInputs: [input] }];
  phone.dispatch(installationsActions.addAutomationSafetyInputAct([{ deviceId: GATE, safetyInputsCategory }]));
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

/**
 * Not part of the set-up, because some tests need a phone without a KEY. The gate must be
 * connected after joining, as the operations look for a connection to this automation.
 */
const joinKey = async () => {
  const board = await phone.joinKey();
  phone.connect(GATE);
  return board;
};

/**
 * `isRefreshed` tells whether information about the kinds of board users has been stored, which is
 * not the case at the start.
 */
const held = () => ({
  boardUsers: installationsSelectors.getTransmitters(phone.getState(), GATE).map(({ name }) => name),
  safetyInput: installationsSelectors.getAutomationSafetyInputs(phone.getState(), GATE)?.[0].safetyInputs[0].name,
  isEdited: phone.held(201)?.editedOffline ?? false,
  isRefreshed: !!installationsSelectors.getTransmitterInfo(phone.getState(), GATE),
  settings: technicianQiroKeySelectors.getAutomationParamsSettingsDataForSync(phone.getState(), GATE),
});
/**
 * The form in which the store keeps a setting that the board has accepted.
 */
const accepted = (regId: number, value: number) => ({ regId, value, edited: true });
const codesOn = (board: Board) => board.boardUsers.map(({ Code }) => Code);
/**
 * Refuses only the next import, so a later one in the same test succeeds.
 */
const refuseImport = () => phone.world.boardLink.refuseNext('importBoardUsersList', 120, 'busy');
const UNTOUCHED = {
  boardUsers: ['Tractor'],
  safetyInput: 'Photocells',
  isEdited: false,
  isRefreshed: false,
  settings: [],
};
const RESTORED = {
  boardUsers: ['Harvester'],
  safetyInput: 'Barn door',
  isEdited: true,
  isRefreshed: true,
  settings: [accepted(SPEED, 40)],
};

describe('a backup', () => {
  // Users and settings succeed or fail independently: a refused import doesn't stop the settings.
  // If both fail, the outcome is that of the settings. The safety input gets the backup's name as
  // soon as one of the two is accepted, and keeps its old name if neither is.
  test.each([
    {
      label: 'that the board accepts replaces the board users and settings in the store',
      outcome: undefined,
      left: RESTORED,
    },
    {
      label: 'whose board users the board refuses fails, and the store keeps its board users',
      isImported: false,
      outcome: { message: 'busy', code: 120 },
      left: { ...RESTORED, boardUsers: ['Tractor'] },
    },
    {
      label: 'with a refused setting fails, but its board users are stored and marked for upload',
      isWritten: false,
      outcome: SETTING_REFUSED,
      left: { ...RESTORED, settings: [] },
    },
    {
      label: 'whose board users and settings the board refuses changes nothing in the store',
      isImported: false,
      isWritten: false,
      outcome: SETTING_REFUSED,
      left: UNTOUCHED,
    },
  ])('$label', async ({ isImported = true, isWritten = true, outcome, left }) => {
    const board = await joinKey();
    if (!isImported) refuseImport();
    // A locked register makes the board refuse this one setting, while the import of the users
    // still works.
    if (!isWritten) board.lockedSettings = [SPEED];
    expect(await phone.outcomeOf(writeLocalBackup(BACKUP))).toEqual(outcome);
    expect(codesOn(board)).toEqual([isImported ? HARVESTER.code : TRACTOR.code]);
    expect(board.settings[SPEED]).toBe(isWritten ? 40 : 70);
    // The first order must name the automations behind the gate, which come from the site in the
    // store and not from the backup.
    expect(phone.world.boardLink.received[0].order.connected).toEqual(CONNECTED);
    expect(held()).toEqual(left);
  });

  // The positions 0, 2 and 4 have gaps on purpose. The board assigns 0, 1 and 2, so a position
  // taken from the backup points to another user.
  const boardusersData = ['Tractor', 'Dismissed', 'Farmer'].map((name, index) => ({
    ...HARVESTER,
    name,
    code: `00B${index}`,
    position: index * 2,
  }));

  test('is stored with the positions that the board has assigned and the names of the backup', async () => {
    const board = await joinKey();
    await phone.dispatch(writeLocalBackup({ ...BACKUP, boardusersData })).unwrap();
    const places = installationsSelectors.getTransmitters(phone.getState(), GATE);
    expect(places.map(({ name, position }) => `${position} ${name}`)).toEqual(['0 Tractor', '1 Dismissed', '2 Farmer']);

    const { deleteTransmitter } = installationsAsync;
    // Passes the backup's position 2, which on the board belongs to "Farmer". That "Dismissed" is
    // the one removed shows that the position given here is not trusted blindly.
    await phone.dispatch(deleteTransmitter({ automationId: GATE, ...boardusersData[1] })).unwrap();
    expect(codesOn(board)).toEqual(['00B0', '00B2']);
  });

  test('gives an old board other positions than the backup has, also if they cannot be read back', async () => {
    const board = await joinKey();
    board.hasVersions = false;
    await phone.dispatch(installationsAsync.getBoardusers({ automationId: GATE, data: [] })).unwrap();
    // Armed after the first reading, so that it hits the one that follows the import.
    phone.world.boardLink.refuseNext('getBoardUsers');
    await phone.dispatch(writeLocalBackup({ ...BACKUP, boardusersData })).unwrap();
    // As above, the right user must go although the board's new positions could not be read.
    await phone.dispatch(installationsAsync.deleteTransmitter({ automationId: GATE, ...boardusersData[1] })).unwrap();
    expect(codesOn(board)).toEqual(['00B0', '00B2']);
  });

  test('replaces the board users in the store even if the KEY is lost before they are read back', async () => {
    await joinKey();
    // Leaves the KEY at the moment when the imported user appears in the store, which is before
    // the users are read back. The subscription ends first, because leaving can change the store
    // and would call this function again.
    const stopWatching = phone.subscribe(() => {
      if (held().boardUsers[0] !== HARVESTER.name) return;
      stopWatching();
      phone.leaveKey();
      phone.goTo('offline');
    });
    await phone.dispatch(writeLocalBackup(BACKUP)).unwrap();
    expect(held().boardUsers).toEqual([HARVESTER.name]);
  });

  test.each<{ place: Place; outcome: typeof SETTING_REFUSED | undefined; speed: number }>([
    { place: 'on a pocket device', outcome: SETTING_REFUSED, speed: 70 },
    // The phone is still on the KEY, but can't tell the name of its network.
    { place: 'online', outcome: undefined, speed: 40 },
  ])(
    'writes its settings unless the phone joins another KEY during the import: $place',
    async ({ place, outcome: expected, speed }) => {
      const board = await joinKey();
      // Must be set before the restore is dispatched. It stops the import halfway, so that the
      // place can change between the import and the settings.
      const importing = phone.world.boardLink.holdNext('importBoardUsersList');
      // Not awaited yet: the restore can't end until the import is released below.
      const outcome = phone.outcomeOf(writeLocalBackup(BACKUP));
      await importing.arrived;
      phone.goTo(place);
      importing.release();
      expect(await outcome).toEqual(expected);
      expect(board.settings[SPEED]).toBe(speed);
    },
  );

  test('without a device sends nothing to the board', async () => {
    await joinKey();
    // Without a device the restore succeeds and does nothing, so `unwrap` must not throw.
    await phone.dispatch(writeLocalBackup({ ...BACKUP, localdeviceId: undefined })).unwrap();
    expect(phone.world.boardLink.received).toEqual([]);
    expect(held()).toEqual(UNTOUCHED);
  });
});

test('the settings of a template are written to the board, and those that it accepts are stored', async () => {
  const board = await joinKey();
  const writeTemplate = (settings?: RegisterSetting[]) => writeLocalSettings({ automationId: GATE, settings });
  // The value -1 marks a setting without a value. It is skipped, so register 31 keeps its 45.
  const withoutValue = { regId: 31, value: -1 };
  await phone.dispatch(writeTemplate([{ regId: SPEED, value: 40 }, withoutValue])).unwrap();
  expect(board.settings).toMatchObject({ [SPEED]: 40, 31: 45 });
  // A template with nothing to write is a success, not a refusal.
  await phone.dispatch(writeTemplate([withoutValue])).unwrap();

  // The board refuses 400 but accepts 50. The operation fails as a whole, yet 50 is stored, and
  // the speed stays at the 40 written before.
  const oneTooHigh = [
    { regId: SPEED, value: 400 },
    { regId: 31, value: 50 },
  ];
  expect(await phone.outcomeOf(writeTemplate(oneTooHigh))).toEqual(SETTING_REFUSED);
  expect(held()).toMatchObject({ isEdited: true, settings: [accepted(SPEED, 40), accepted(31, 50)] });
  // None of these answers confirms a write: one is empty, one has no data and one reports a
  // failure. Each must end in a refusal, even for a template without settings.
  for (const answer of [[], [{ Success: true }], [{ Success: false, Data: { Settings: [] } }]]) {
    phone.world.boardLink.answerNextWith('writeSettings', answer);
    expect(await phone.outcomeOf(writeTemplate([]))).toEqual(SETTING_REFUSED);
  }
  // Missing settings differ from an empty list: nothing is asked from the board, and the operation
  // succeeds.
  expect(await phone.outcomeOf(writeTemplate(undefined))).toBeUndefined();
});

describe('a list of board users', () => {
  // Twelve users with the codes 0010 to 0021, enough for an import in several steps.
  const boardusers = Array.from({ length: 12 }, (_, index) => ({ ...HARVESTER, code: `00${index + 10}` }));
  const buList = { id: 5, boardClass: 1, boardId: 2, boardusers };
  const importList = (isLocalInstallation: boolean, progressCallback?: (progress: number) => void) =>
    importBoardusersList({ automationId: GATE, buList, isLocalInstallation, progressCallback });

  test('is imported into the board of a local installation, and reports its progress', async () => {
    const board = await joinKey();
    refuseImport();
    expect(await phone.outcomeOf(importList(true))).toEqual({ message: 'busy', code: 120 });
    expect(held().isEdited).toBe(false);

    const shown: number[] = [];
    expect(await phone.dispatch(importList(true, (progress) => shown.push(progress))).unwrap()).toBe(0);
    // The users go over in groups of five, and the percentage is rounded down: 5 of 12 is 41, 10
    // of 12 is 83. The 0 is reported before the first group.
    expect(shown).toEqual([0, 41, 83, 100]);
    // An imported list is added after the users already on the board, whereas a restored backup
    // replaces them.
    expect(codesOn(board)).toEqual([TRACTOR.code, ...boardusers.map(({ code }) => code)]);
    expect(held()).toMatchObject({ isEdited: true, boardUsers: [TRACTOR.name, ...boardusers.map(({ name }) => name)] });
  });

  test('can be stopped during the import, and imported again', async () => {
    const board = await joinKey();
    // Stops at the first progress above 0, that is at 41, when five users have been sent. With
    // "Tractor" the board then holds six.
    const stopped = importList(true, (progress) => progress > 0 && abortImportBuList());
    expect(await phone.outcomeOf(stopped)).toMatchObject({ code: 41 });
    expect(board.boardUsers).toHaveLength(6);
    await phone.dispatch(importList(true)).unwrap();
    // The second import sends all twelve again, and the five already there are not doubled: 1 and
    // 12 make 13.
    expect(board.boardUsers).toHaveLength(13);
  });

  // A local installation needs the KEY, so being online or offline makes no difference to its
  // message. Other installations need the internet, and a pocket device's network doesn't provide
  // it.
  test.each([
    { place: 'online', isLocal: true, message: 'ERROR NO CONNECTED TO LOCAL SITE' },
    { place: 'offline', isLocal: true, message: 'ERROR NO CONNECTED TO LOCAL SITE' },
    { place: 'offline', isLocal: false, message: 'ERROR NO CONNECTED TO INTERNET' },
    { place: 'on a pocket device', isLocal: false, message: 'ERROR NO CONNECTED TO INTERNET' },
  ] as const)('cannot be imported $place (local installation: $isLocal)', async ({ place, isLocal, message }) => {
    phone.goTo(place);
    expect(await phone.outcomeOf(importList(isLocal))).toMatchObject({ message });
    expect(phone.sent).toEqual([]);
  });
});
