/*
 * Tests the installations reducer and its selectors by replaying lists of actions and comparing
 * the resulting state with expected values. Asynchronous operations are imitated by hand-made
 * pending, fulfilled and rejected actions, so no thunk runs and no board or cloud is needed. A
 * state built once is often the starting point of several tests, which works only while the
 * reducer leaves its input unchanged. Many checks use `toBe` instead of `toEqual`: they demand
 * that unchanged data remain the same object, so that code comparing by reference sees no change.
 */
import type { RootState } from '../../app/store';
import { i18n } from '../../i18n/i18n';
import { BVQDefines } from '../../platform/boardServices';
import { UserStates } from '../enumerations/boardUsers';
import { CategoryDevice } from '../enumerations/devices';
import { TaskState } from '../enumerations/tasks';
import type { RadioControlButton, Transmitter } from '../records/boardUsers';
import type { DeviceStatus } from '../records/devices';
import type { Installation } from '../records/installations';
import type { CloudTask } from '../records/tasks';
import {
  type InstallationsState,
  installationsActions,
  installationsSelectors,
  installationsInitialState as reducer,
} from '.';
import { INSTALLATION_ACTIONS } from './installations.actionTypes';
import { operationReducers } from './installations.operationReducers';
import type { OperationResults } from './installations.results';

type Key = keyof OperationResults;
/**
 * The export named `installationsInitialState` is the reducer function itself, hence the alias in
 * the import; its second parameter gives the type of action that it accepts.
 */
type Action = Parameters<typeof reducer>[1];

/**
 * These actions have no `meta`, so a reducer cannot find the arguments of the request there;
 * whatever identifiers it needs must be in the payload.
 */
const start = (key: Key) => ({ type: `${INSTALLATION_ACTIONS[key]}/pending` });
/**
 * The type parameter ties the payload to the result type of the same key. Leaving the payload out
 * imitates an operation that ends well but returns nothing.
 */
const success = <K extends Key>(key: K, payload?: OperationResults[K]) => ({
  type: `${INSTALLATION_ACTIONS[key]}/fulfilled`,
  payload,
});
/**
 * The error travels in `payload`, not in `error`, and is expected in the store as it was sent, for
 * example as `error: { code: 1 }`.
 */
const failure = (key: Key, code = 1) => ({ type: `${INSTALLATION_ACTIONS[key]}/rejected`, payload: { code } });

/**
 * Passing undefined as the state makes the reducer supply its own initial state; the actions are
 * then applied from left to right.
 */
const stateAfter = (...actions: Action[]) =>
  actions.reduce<InstallationsState>(reducer, reducer(undefined, { type: '' }));
/**
 * Continues from an existing state and returns the new one, so that a test can still compare it
 * with the state it started from.
 */
const then = (state: InstallationsState, ...actions: Action[]) => actions.reduce(reducer, state);

/**
 * `more` is spread last and can replace even the generated name. Two calls with the same arguments
 * give equal but distinct objects, on which the identity checks rely.
 */
const site = (id: number, more: Partial<Installation> = {}): Installation => ({ id, name: `site ${id}`, ...more });
const status = (id: number, online = true) => ({ id, online, state: { general: {} }, error: {} }) as DeviceStatus;
/**
 * By default a task has not ended and has no status. A `siteId` of null makes it a task without an
 * installation.
 */
const task = (id: number, siteId: number | null, more: Partial<CloudTask> = {}): CloudTask => ({
  id,
  siteId,
  progress: 0,
  endedAt: null,
  ...more,
});

describe('the list of installations', () => {
  const [local, cloud, other] = [site(1, { isLocal: true, version: 'a' }), site(2), site(3)];
  // The local installation is in the middle here, so a result that begins with it shows that the
  // reducer moved it to the front.
  const held = [cloud, local, other];

  // In the second row the store holds 2, 1, 3 and the answer is 9, 3, 2. The result is 1, 2, 3, 9:
  // the local one first, known ones in the order of the store and not of the answer, then the new
  // one. In the third row the fetched 1 does not replace the local 1, and 3 goes because the
  // answer lacks it.
  test.each([
    { label: 'keeps the local ones after an empty answer', fetched: [], result: [local] },
    {
      label: 'keeps the order of known ones, and adds new ones at the end',
      fetched: [site(9), other, site(2, { name: 'renamed' })],
      result: [local, site(2, { name: 'renamed' }), other, site(9)],
    },
    { label: 'ignores one with the identifier of a local one', fetched: [site(1), cloud], result: [local, cloud] },
  ])('$label', ({ fetched, result }) => {
    const state = stateAfter(
      ...held.map(installationsActions.addInstallation),
      success('FETCH_INSTALLATIONS', fetched),
    );
    expect(state.installations.data).toEqual(result);
  });

  test('stays the same object after an identical answer', () => {
    const state = stateAfter(success('FETCH_INSTALLATIONS', [cloud, other]));
    // The answer contains newly built objects with equal values, so the array can stay the same
    // only if the reducer compares contents before it replaces anything.
    const next = then(state, start('FETCH_INSTALLATIONS'), success('FETCH_INSTALLATIONS', [site(2), site(3)]));
    expect(next.installations.data).toBe(state.installations.data);
  });

  // This installation is not in the fetched list, yet it must survive even with `removeAll`,
  // because it was created offline.
  const offline = site(4, { isLocal: true, createdOffline: true });
  const listed = [site(5, { isLocal: true }), site(1, { isLocal: true, version: 'b' })];
  // The store holds 1, 2, 6, 4, 3, and the answer is 5, 1 with a newer version of 1. With
  // `removeAll` the result is 2, 3, 5, 1, 4: cloud ones, the answer in its own order, then the one
  // created offline; 6 is dropped. Without it the result is 2, 3, 1, 6, 4, 5: local ones keep
  // their places, 1 is updated where it stands, and 5 is appended.
  test.each([
    { removeAll: true, result: [cloud, other, ...listed, offline] },
    { removeAll: false, result: [cloud, other, listed[1], site(6, { isLocal: true }), offline, listed[0]] },
  ])('takes the fetched local ones, and removes those missing in the answer: $removeAll', ({ removeAll, result }) => {
    const state = stateAfter(
      ...[local, cloud, site(6, { isLocal: true }), offline, other].map(installationsActions.addInstallation),
      success('GET_LOCAL_INSTALLATION_LIST', { data: { localInstallation: listed, localSiteVersion: [] }, removeAll }),
    );
    expect(state.installations.data).toEqual(result);
  });

  // A `siteId` of 0 counts as not given, so device 20 leads to installation 2. An unknown `siteId`
  // such as 99 does not fall back to the device, and an unknown device marks nothing.
  test.each([
    { where: { siteId: 3 }, edited: [3] },
    { where: { siteId: 0, deviceId: 20 }, edited: [2] },
    { where: { siteId: 99, deviceId: 20 }, edited: [] },
    { where: { deviceId: 99 }, edited: [] },
  ])('marks the installation that was edited offline: $where', ({ where, edited }) => {
    const state = stateAfter(
      ...[site(2, { devices: [{ id: 20 }] }), site(3)].map(installationsActions.addInstallation),
      installationsActions.setEditedOfflineInLocalInstallation(where),
    );
    expect(state.installations.data.filter(({ editedOffline }) => editedOffline).map(({ id }) => id)).toEqual(edited);
  });
});

describe('polled answers', () => {
  // Task 2 belongs to installation 6 while 5 is being polled, so it is not stored. That is why a
  // later answer without it counts as unchanged.
  const polled = stateAfter(
    success('FETCH_ALL_DEVICES_STATUS', [status(1), status(2)]),
    success('FETCH_AUTOMATION_STATE_GENERAL', { id: 1, data: { automationMoving: true } }),
    success('GET_TASKS', { siteId: 5, tasks: [task(1, 5), task(2, 6), task(3, null)] }),
  );

  test('keep every object in the store when nothing has changed', () => {
    // The statuses come in another order and one has a new `lastSeen`. Neither counts as a change;
    // otherwise a device that merely reports again would replace the stored record.
    const next = then(
      polled,
      start('FETCH_ALL_DEVICES_STATUS'),
      success('FETCH_ALL_DEVICES_STATUS', [status(2), { ...status(1), lastSeen: '2026-12-26T10:01:00.000Z' }]),
      success('FETCH_AUTOMATION_STATE_GENERAL', { id: 1, data: { automationMoving: true } }),
      success('GET_TASKS', { siteId: 5, tasks: [task(1, 5), task(3, null)] }),
    );
    expect(next.installationsDevicesStatus.allStatus).toBe(polled.installationsDevicesStatus.allStatus);
    expect(next.standaloneAutomationsStateGeneral.states).toBe(polled.standaloneAutomationsStateGeneral.states);
    expect(next.syncTask).toBe(polled.syncTask);
  });

  test('replace only what has changed, and keep the status of a device that they lack', () => {
    const { installationsDevicesStatus, syncTask } = then(
      polled,
      success('FETCH_ALL_DEVICES_STATUS', [status(1, false), status(3)]),
      success('GET_TASKS', { siteId: 5, tasks: [task(1, 5, { progress: 50 }), task(3, null)] }),
    );
    // Device 2 is missing from the second answer but keeps its status, so an answer adds and
    // updates entries without removing others.
    expect(installationsDevicesStatus.allStatus).toEqual({ 1: status(1, false), 2: status(2), 3: status(3) });
    // Even when the surrounding record is replaced, an entry that has not changed must remain the
    // same object; the same holds for task 3 below.
    expect(installationsDevicesStatus.allStatus[2]).toBe(polled.installationsDevicesStatus.allStatus[2]);
    expect(syncTask.map(({ id, progress }) => [id, progress])).toEqual([
      [1, 50],
      [3, 0],
    ]);
    expect(syncTask[1]).toBe(polled.syncTask[1]);
  });
});

describe('board users', () => {
  // Gives automation 7 a known list of board users, the one that `usersOf` reads back.
  const having = (...transmitters: Transmitter[]) =>
    stateAfter(installationsActions.addTransmittersAct([{ deviceId: 7, transmitters }]));
  const usersOf = (state: InstallationsState) => state.allTransmittersData.transmitters.data[7];

  test('without a name are named after their type', () => {
    // The generated names are translated when the list is stored, so the language must be set
    // before the reducer runs.
    i18n.changeLanguage('en');
    // An empty, missing or null name is replaced if the type is a known one. Type 0 yields no
    // generated name, and a user who has a name keeps it even without a type.
    const data = [{ type: 4, name: '' }, { type: 5 }, { type: 64, name: null }, { type: 0, name: '' }, { name: 'Ann' }];
    const users = usersOf(stateAfter(success('GET_BOARDUSERS', { automationId: 7, data })));
    expect(users.map(({ name }) => name)).toEqual([
      'Unnamed keypad code',
      'Unnamed transponder keycard',
      'Unnamed button',
      '',
      'Ann',
    ]);
    expect(users.every(({ automationId }) => automationId === 7)).toBe(true);
  });

  test('keep their type, position and group when they are edited', () => {
    // The edit finds this user although its code is in capitals. Type 64 and position 3 survive
    // the zeros in the edit, while `autom1Cmd` disappears because the edit lacks it: the entry is
    // replaced, apart from the fields that are carried over. A missing mode becomes -1.
    const held = { code: 'ab', type: 64, position: 3, groupName: 'G', typeDescription: 'M', autom1Cmd: 5, name: 'old' };
    const state = then(
      having(held, { code: 'cd', name: 'other' }),
      success('EDIT_TRANSMITTER', { automationId: 7, data: { code: 'AB', type: 0, position: 0, name: 'new' } }),
    );
    expect(usersOf(state)).toEqual([
      {
        code: 'AB',
        type: 64,
        position: 3,
        groupName: 'G',
        typeDescription: 'M',
        name: 'new',
        mode: -1,
        automationId: 7,
      },
      { code: 'cd', name: 'other' },
    ]);
  });

  // The stored users all have type 17, so it is `Type` in the result that decides how codes are
  // compared.
  test.each([
    { label: 'rolling code', Type: 64, renamed: ['00ABCDEF04', '01abcdef04'] },
    { label: 'fixed code', Type: 128, renamed: ['00ABCDEF04', '01abcdef04', '00ABCDEF07'] },
  ])('with the same $label are renamed as a group', ({ Type, renamed }) => {
    // The code base ends in ABCDEF04. Case and the first two characters of a stored code do not
    // matter, so 01abcdef04 belongs to the group. For a fixed code, 07 belongs too, as it differs
    // from 04 only in the lowest two bits, whereas 08 differs in a higher one. A user without a
    // code must neither match nor cause an error.
    const codes = ['00ABCDEF04', '01abcdef04', '00ABCDEF07', '00ABCDEF08', undefined];
    const state = then(
      having(...codes.map((code) => ({ code, type: 17 }))),
      success('EDIT_TRANSMITTER_GROUP', {
        automationId: 7,
        data: { CodeBase: '00000000ABCDEF04', GroupName: 'G', Type },
      }),
    );
    expect(usersOf(state).flatMap(({ code, groupName }) => (groupName === 'G' ? [code] : []))).toEqual(renamed);
  });

  // The automation has no list at first, so the first addition must create it and the second must
  // append to it.
  test('are added to the list of their automation, and an acquired one is also the new accessory', () => {
    const state = stateAfter(
      success('CREATE_TRANSMITTER', { automationId: 7, data: { code: '1' } }),
      success('ACQUIRE_LOCAL_TRANSMITTER', { automationId: 7, data: { code: '2' } }),
    );
    expect(usersOf(state)).toEqual([
      { code: '1', automationId: 7 },
      { code: '2', automationId: 7 },
    ]);
    // The accessory is the data as received, without the `automationId` that is added in the list.
    expect(state.addAccessory.accessory).toEqual({ code: '2' });
  });

  test('have their information stored without the types that are no longer sold', () => {
    const [old, current] = [
      { id: 1, name: 'Qonet' },
      { id: 2, name: 'Vex' },
    ];
    const state = stateAfter(
      success('FETCH_TRANSMITTERS_INFO', { automationId: 7, data: { max: 9, types: [old, current] } }),
    );
    expect(state.allTransmittersData.transmittersInfo.data).toEqual({ 7: { max: 9, types: [current] } });
    // An answer without types clears the entry of the automation instead of leaving the earlier
    // one in place.
    const next = then(state, success('FETCH_TRANSMITTERS_INFO', { automationId: 7, data: {} }));
    expect(next.allTransmittersData.transmittersInfo.data[7]).toBeUndefined();
  });

  // The stored user has a command of 0, a null date and a code in capitals, while the button below
  // omits the first two and has a lower-case code. The first row of the table shows that none of
  // this counts as an edit.
  const held: Transmitter = { code: 'AB', name: 'Gate', mode: 2, autom1Cmd: 0, dateFrom: null };
  const button: RadioControlButton = {
    id: 1,
    activated: true,
    edited: true,
    state: UserStates.STATE_ACTIVE,
    code: 'ab',
    name: 'Gate',
    mode: 2,
  };
  // An empty name against a stored null is an edit in one row, but not in the next, where the
  // button is switched off and repeats the command and date exactly as stored. Treating the two
  // names as always alike, or as always different, would break one of these rows. A button whose
  // code is not on the board keeps the `edited` flag that it came with.
  test.each([
    { label: 'nothing set on either side', change: {}, edited: false },
    { label: 'a new name', change: { name: 'Door' }, edited: true },
    { label: 'another mode', change: { mode: 3 }, edited: true },
    { label: 'a command', change: { autom1Cmd: 5 }, edited: true },
    { label: 'a date taken away', stored: { dateTo: '2025-01-01' }, change: {}, edited: true },
    { label: 'a button switched off', change: { activated: false }, edited: true },
    { label: 'an empty name for none', stored: { name: null }, change: { name: '' }, edited: true },
    {
      label: 'an empty name for none, all else identical, switched off',
      stored: { name: null },
      change: { name: '', autom1Cmd: 0, dateFrom: null, activated: false },
      edited: false,
    },
    { label: 'a button that is not on the board', change: { code: 'EF', name: 'Door' }, edited: true },
    { label: 'an unedited one that is not there', change: { code: 'EF', name: 'Door', edited: false }, edited: false },
  ])('marks edited buttons: $label', ({ stored, change, edited }) => {
    const data = [{ ...button, ...change }];
    const state = then(
      having({ ...held, ...stored }),
      installationsActions.setRadioControlInfo({ automationId: 7, data }),
    );
    // Only `edited` is worked out anew; the other fields are stored as given, and the list
    // replaces the initial four buttons.
    expect(state.addAccessory.radioControl.buttons).toEqual([{ ...data[0], edited }]);
  });

  test('are replaced by a restored backup, as are the names of the safety inputs', () => {
    const inputs = (...names: string[]) => names.map((name, position) => ({ name, position, enabled: 1, state: 0 }));
    // The first backup has no safety inputs and must leave their names alone. The second replaces
    // the board users again, so the user of the first is gone.
    const state = then(
      having({ code: 'old' }),
      installationsActions.addAutomationSafetyInputAct([
        {
          deviceId: 7,
          safetyInputsCategory: [
            { category: 'wired', safetyInputs: inputs('a', 'b') },
            { category: 'bus', safetyInputs: inputs('c') },
          ],
        },
      ]),
      installationsActions.writeLocalBackupfn({ id: 1, date: 1, localdeviceId: 7, boardusersData: [{ code: 'lost' }] }),
      installationsActions.writeLocalBackupfn({
        id: 1,
        date: 1,
        localdeviceId: 7,
        boardusersData: [{ code: 'new' }],
        safetyinputsData: { wired: ['front'] },
      }),
    );
    expect(usersOf(state)).toEqual([{ code: 'new', automationId: 7 }]);
    // The backup has one name for two wired inputs, so the second one ends up with an empty name.
    // The category `bus` is absent from the backup and keeps its names.
    expect(state.automationSafetyInputs.data[7].map(({ safetyInputs }) => safetyInputs)).toEqual([
      inputs('front', ''),
      inputs('c'),
    ]);
  });
});

describe('the users of a shared gateway', () => {
  // An invited person has no identifier yet, so a withdrawn invitation can be matched only by its
  // address.
  const [ann, guest] = [
    { id: 1, email: 'ann@x.it' },
    { id: null, email: 'a+b@x.it' },
  ];
  // Gateway 8 is fetched first and must leave no trace once 7 has been fetched; the comparison
  // with the whole record below checks that.
  const shared = stateAfter(
    success('GET_FINAL_USERS', { deviceId: 8, users: [ann] }),
    success('GET_FINAL_USERS', { deviceId: 7, users: [ann] }),
    success('SHARE_DEVICE_TO_FINAL_USER', { deviceId: 7, user: guest }),
  );

  // The address may arrive percent-encoded, with `%2B` for a plus sign and `%40` for the at sign.
  // In the form that is not encoded, the plus sign must stay one and not be read as a space.
  test.each([
    { label: 'are stored only for the last gateway fetched', actions: [], users: [ann, guest] },
    {
      label: 'lose a withdrawn invitation whose address is encoded',
      actions: [success('DELETE_PENDING_SHARE_DEVICE_REQUEST', { deviceId: 7, email: 'a%2Bb%40x.it' })],
      users: [ann],
    },
    {
      label: 'lose a withdrawn invitation whose address is not encoded',
      actions: [success('DELETE_PENDING_SHARE_DEVICE_REQUEST', { deviceId: 7, email: 'a+b@x.it' })],
      users: [ann],
    },
    {
      label: 'lose a removed user',
      actions: [success('DELETE_SHARE_DEVICE_TO_FINAL_USER', { deviceId: 7, userId: 1 })],
      users: [guest],
    },
  ])('$label', ({ actions, users }) => {
    expect(then(shared, ...actions).sharedUsersOnDevice).toEqual({ 7: users });
  });
});

test('notices stay read when they are fetched again', () => {
  // Marking a notice before the list has been fetched must do no harm and has no later effect. The
  // second mark is carried over by identifier, since the fetched notices have no `read` field;
  // notice 2 goes because the new answer lacks it.
  const state = stateAfter(
    installationsActions.setNotificationRead(1),
    success('GET_NOTIFICATION', [{ notificationId: 1 }, { notificationId: 2 }]),
    installationsActions.setNotificationRead(1),
    success('GET_NOTIFICATION', [{ notificationId: 3 }, { notificationId: 1, title: 'new' }]),
  );
  expect(state.notifications.data).toEqual([{ notificationId: 3 }, { notificationId: 1, title: 'new', read: true }]);
});

test('data to migrate are no longer announced once the cloud has none', () => {
  const state = stateAfter(success('CHECK_LOCAL_DATA_TO_MIGRATE', true), failure('CHECK_LOCAL_DATA_TO_MIGRATE'));
  // A failed check says nothing about the cloud, so the earlier finding stays beside the error.
  // The next start clears the error but still not the finding; only a success without a result
  // removes it.
  expect(state.checkLocalDataToMigrate).toEqual({ loader: false, newUpdates: true, error: { code: 1 } });
  const asked = then(state, start('CHECK_LOCAL_DATA_TO_MIGRATE'));
  expect(asked.checkLocalDataToMigrate).toEqual({ loader: true, newUpdates: true });
  expect(then(asked, success('CHECK_LOCAL_DATA_TO_MIGRATE')).checkLocalDataToMigrate).toEqual({ loader: false });
});

test('a discovery of connected automations ends when the board says so', () => {
  const discover = 'START_CONNECTED_AUTOMATIONS_DISCOVER';
  // Success of the operation means only that the discovery has begun, so `done` stays false.
  // Starting also clears the error of the failed attempt before it.
  const running = stateAfter(failure(discover), start(discover), success(discover, true));
  expect(running.connectedAutomationsDiscover).toEqual({ loader: false, inProgress: true, done: false });
  // A failure that arrives after the end adds its error but does not undo `done`.
  const ended = then(running, installationsActions.connectedAutomationsDiscoverCompleted(), failure(discover));
  expect(ended.connectedAutomationsDiscover).toMatchObject({ inProgress: false, done: true, error: { code: 1 } });
});

// These operations share one error with the creation of a transmitter. The first two leave an
// earlier error standing, while the other two clear it, so a screen that reads the error after
// them sees a different outcome.
test.each<{ key: Key; kept: boolean }>([
  { key: 'CREATE_GATEWAY', kept: true },
  { key: 'ASSINGN_TECHNICIAN_TO_INSTALLATION', kept: true },
  { key: 'CREATE_SUB_GATEWAY', kept: false },
  { key: 'CREATE_TRANSMITTER_GROUP', kept: false },
])('the error of an earlier creation is kept after $key: $kept', ({ key, kept }) => {
  const state = { installations: stateAfter(failure('CREATE_TRANSMITTER'), start(key), success(key)) } as RootState;
  expect(installationsSelectors.getCreatedDeviceError(state)).toBe(kept);
});

describe('with data in the store', () => {
  // The store is filled so that an operation which wrongly empties a list is noticed; with empty
  // lists it would pass. Device 1 occurs in two installations, and three models share board class
  // 3 and board 1, which forces the lookups to choose.
  const full = stateAfter(
    installationsActions.addInstallation(
      site(1, {
        devices: [{ id: 1, connectedAutomations: [{ id: 4, bvqItemId: 2 }], automationClass: 3, automationBoardId: 1 }],
      }),
    ),
    installationsActions.addInstallation(site(2)),
    installationsActions.addInstallation(site(3, { devices: [{ id: 5 }, { id: 1, name: 'a second one' }] })),
    success('FETCH_DEVICE_MODELS', {
      900: { id: 900, categoryId: CategoryDevice.Automation, boardClass: 3, boardId: 1 },
      300: { id: 300, categoryId: CategoryDevice.Automation, boardClass: 3, boardId: 1 },
      20: { id: 20, categoryId: CategoryDevice.Support, boardClass: 3, boardId: 1 },
    }),
    success('FETCH_ALL_DEVICES_STATUS', [status(1)]),
    success('FETCH_AUTOMATION_STATE_GENERAL', { id: 1, data: {} }),
    success('FETCH_ADDITIONAL_GATEWAY_INFO', { id: 1 }),
    success('FETCH_ADDITIONAL_AUTOMATION_INFO', { id: 1, data: {} }),
    success('FETCH_AUTOMATION_COMMANDS', { id: 1, data: [] }),
    success('FETCH_AUTOMATION_SAFETY_INPUTS', { id: 1, data: [] }),
    success('FETCH_AUTOMATION_ERRORS_LIST', { id: 1, data: [] }),
    success('FETCH_FEATURES', { id: 1, data: [{ name: 'password', size: 6 }] }),
    success('GET_BOARDUSERS', { automationId: 1, data: [{ code: 'AB', position: 0 }] }),
    success('GET_FINAL_USERS', { deviceId: 1, users: [{ id: 1 }] }),
    success('GET_TASKS', {
      siteId: 1,
      tasks: [
        task(1, 1, { deviceId: 1, status: TaskState.OK }),
        task(2, 1, { deviceId: 1, status: TaskState.ABORTING }),
        task(3, null, { deviceId: 1, status: TaskState.RUNNING }),
      ],
    }),
    success('GET_NOTIFICATION', [{ notificationId: 1 }]),
    success('FETCH_SCENARIOS_LIST', [{ id: 1 }]),
    success('FETCH_PENDING_TRANSFER_SITES', [{ id: 1 }]),
    success('FETCH_TASK_STATES', [{ id: 1, name: '', description: '' }]),
  );
  const root = (installations: InstallationsState) => ({ installations }) as RootState;

  // Expects the same full state under every key, so a failed comparison shows which operation
  // changed what.
  const asBefore = (keys: Key[]) => Object.fromEntries(keys.map((key) => [key, full]));

  test('an operation that succeeds without a result changes nothing', () => {
    // The keys come from the reducer table itself, so an operation added there is covered without
    // a change here.
    const keys = Object.keys(operationReducers) as Key[];
    const states = keys.map((key) => [key, then(full, start(key), success(key))]);
    expect(Object.fromEntries(states)).toEqual(asBefore(keys));
  });

  test('a result without its data changes nothing', () => {
    const keys: Key[] = [
      'GET_BOARDUSERS',
      'CREATE_TRANSMITTER',
      'ACQUIRE_LOCAL_TRANSMITTER',
      'EDIT_TRANSMITTER',
      'EDIT_TRANSMITTER_GROUP',
      'FETCH_ADDITIONAL_AUTOMATION_INFO',
      'FETCH_AUTOMATION_STATE_GENERAL',
      'FETCH_FEATURES',
      'FETCH_AUTOMATION_COMMANDS',
      'FETCH_AUTOMATION_SAFETY_INPUTS',
      'EDIT_AUTOMATION_SAFETY_INPUT',
      'FETCH_AUTOMATION_ERRORS_LIST',
      'GET_FINAL_USERS',
      'GET_TASKS',
    ];
    // It has every identifier that these operations look for but no data. The cast lets one object
    // serve as the payload of all of them.
    const damaged = { id: 1, automationId: 1, deviceId: 1, siteId: 1 } as never;
    const states = keys.map((key) => [key, then(full, start(key), success(key, damaged))]);
    expect(Object.fromEntries(states)).toEqual(asBefore(keys));
  });

  test('selectors give the same object until their own data change', () => {
    const { getCurrentState, ...selectors } = installationsSelectors;
    const next = then(full, start('EDIT_SCENARIO'), success('EDIT_SCENARIO'));
    const changing = Object.entries(selectors).filter(([, selector]) => {
      const read = selector as (state: RootState, id: number) => unknown;
      // Identifier 1 has data and 9 has none. The second catches selectors that return a new empty
      // array or object on each call when they find nothing.
      return [1, 9].some((id) => read(root(next), id) !== read(root(full), id));
    });
    expect(changing.map(([name]) => name)).toEqual([]);
  });

  test('selectors find devices in all installations', () => {
    const { getAllUserDevices, getDeviceById, getConnectedAutomationsData, getDeviceModelByAutomation } =
      installationsSelectors;
    const device = getDeviceById(root(full), 1);
    // A device that is in two installations is listed twice, while a lookup by identifier returns
    // the first one.
    expect(getAllUserDevices(root(full)).map(({ id }) => id)).toEqual([1, 5, 1]);
    expect(device).toBe(full.installations.data[0].devices?.[0]);
    // A connected automation without class and board is reported as unknown with board 0, and its
    // `bvqItemId` of 2 becomes the address. Device 5 has no such list and gives undefined, not an
    // empty array.
    expect(getConnectedAutomationsData(root(full), 1)).toEqual([
      { Class: BVQDefines.AutomationClass.UNKNOWN, BoardId: 0, BvqAddress: 2 },
    ]);
    expect(getConnectedAutomationsData(root(full), 5)).toBeUndefined();
    // Model 20 fits by class and board but has the wrong category. Of the other two, 300 comes
    // first, because JavaScript lists integer keys in ascending order however they were written.
    expect(getDeviceModelByAutomation(root(full), device ?? { automationClass: 0 })?.id).toBe(300);
  });

  test('selectors find running tasks', () => {
    const { getRunningTaskByDeviceId, getRunningTaskBySiteId, getRunningTasks } = installationsSelectors;
    // Tasks 2 and 3 both belong to device 1 and count as running, since aborting is not yet an
    // end; the first is returned. Task 3 has no installation and is therefore missing from the
    // list by site.
    expect(getRunningTaskByDeviceId(root(full), 1)?.id).toBe(2);
    expect(getRunningTaskBySiteId(root(full), 1).map(({ id }) => id)).toEqual([2]);
    expect(getRunningTasks(root(full)).map(({ id }) => id)).toEqual([2, 3]);
  });

  test('features of an unknown automation are undefined, and its password size is 4', () => {
    const { getAutomationFeatures, getAutomationPasswordSize } = installationsSelectors;
    // Without an identifier the result is an empty list, but for an unknown automation it is
    // undefined, so callers can tell the two apart.
    expect([getAutomationFeatures(root(full)), getAutomationFeatures(root(full), 9)]).toEqual([[], undefined]);
    // The size of 6 comes from the feature named `password`; 4 applies where no features are
    // stored.
    expect([1, 9].map((id) => getAutomationPasswordSize(root(full), id))).toEqual([6, 4]);
  });
});
