/*
 * Checks that an operation on one automation never ends up at the board of another. A simulated
 * phone holds a local farm and a cloud villa, has joined a KEY and is connected to the barn gate.
 * Two tables of operations run through four situations in which neither road is open, and then
 * once with the right board connected, which shows that the silence before was not due to a broken
 * operation. `run` empties the records of board and cloud right before it dispatches, so what they
 * contain afterwards comes from the operation. The last tests cover networks whose name is
 * unknown, outdated or never told.
 */
import { AxiosError } from 'axios';
import { FACTORY_PASSWORD } from '../../simulator/onSite/wifiDevice';
import { qiroHttpClient } from '../api/httpClients';
import { installRequestHooks } from '../app/requests/requestHooks';
import { settingsActions } from '../app/settings';
import { AutomationCommandsEnum } from '../domain/enumerations/automations';
import { installationsActions } from '../domain/installations';
import type { Installation } from '../domain/records/installations';
import { timersAsync } from '../features/timers';
import { technicianQiroKeyAsync } from '../local/qiroKey';
import { wifi } from '../platform/wifi';
import { startTestPhone, type TestPhone } from '../testing/testPhone';
import { installationsAsync } from './installations';
import { updateBoardFirmware } from './installations/boardFirmware';

// The board behind the QIRO KEY answers every operation, even one that was meant for another automation.

const BARN_GATE = 7;
/**
 * In the same local installation as the barn gate but never connected, so an operation on it fails
 * the check of the selected board.
 */
const BARRIER = 8;
/**
 * Belongs to the villa, which is not local, so `roadTo` would choose the cloud and refuses while
 * the phone is on a KEY.
 */
const FRONT_GATE = 1002;
const FARM: Installation = {
  id: 201,
  name: 'Schmitz Farm',
  isLocal: true,
  devices: [{ id: BARN_GATE }, { id: BARRIER }],
};
const VILLA: Installation = { id: 101, name: 'Villa Brandt', devices: [{ id: FRONT_GATE }] };

/**
 * Started anew for each test, because the tests change the store, the network and the records of
 * the board.
 */
let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  phone.hold(FARM, VILLA);
  await phone.joinKey();
  phone.connect(BARN_GATE);
});
afterEach(() => phone.stop());

/**
 * Each entry brings the phone into its situation and returns the automation to operate on. They
 * all start from the barn gate being connected.
 */
const SITUATIONS = {
  'on a KEY, for an automation of the cloud,': () => FRONT_GATE,
  'for an automation while another one is connected,': () => BARRIER,
  'for an automation that was connected through another KEY,': () => {
    // Changes just the name in the store. The barn gate stays selected, but the `keySsid` noted at
    // its connection no longer matches.
    phone.dispatch(settingsActions.setCurrentWifiSsid('QIRO_KEY_0042'));
    return BARN_GATE;
  },
  'away from the KEY, for an automation that was connected,': () => {
    // The barn gate is still the selected board here, so the selection alone must not be enough to
    // reach it.
    phone.leaveKey();
    return BARN_GATE;
  },
};

const boardUser = { code: '00A1', mode: 9, name: 'Tractor', type: 64, position: 0 };
const TIMER = { State: 1, Mode: 2, WeekMask: 3, StartHour: 8, StartMinute: 0, EndHour: 9, EndMinute: 0 };
const DAY = { Mode: 1, Year: 2027, Month: 5, Day: 1, StartHour: 8, StartMinute: 0, EndHour: 9, EndMinute: 0 };
/**
 * Used by the template row. `editSetting` prepares the same register and value for the row that
 * writes settings.
 */
const settings = [{ regId: 30, value: 40 }];
const buList = { id: 5, boardClass: 1, boardId: 1, boardusers: [boardUser] };
const info = { controlItem: { items: [{ value: 9, description: '' }] } };

const siteOf = (automationId: number) => (automationId === FRONT_GATE ? VILLA.id : FARM.id);

/**
 * Puts a setting marked as edited into the store by dispatching the fulfilled action of a read, so
 * that no board is asked. The row that writes settings passes only the automation, so the values
 * have to be in the store.
 */
const editSetting = (automationId: number) => {
  const setting = { id: 30, name: 'speed', value: 40, edited: true };
  const read = { automationId, data: [{ category: 'outputs', description: '', settings: [setting] }] };
  phone.dispatch(technicianQiroKeyAsync.fetchAutomationSettings.fulfilled(read as never, '', { automationId }));
};

const { fetchAutomationSettings, writeAutomationSettings } = technicianQiroKeyAsync;
const operations = installationsAsync;

/**
 * The entries are functions because the automation is known only once a situation is arranged, and
 * because a row may have to prepare the store first.
 */
const WRITES: Record<string, (automationId: number) => Parameters<TestPhone['outcomeOf']>[0]> = {
  command: (automationId) =>
    operations.executeAutomationCommand({ automationId, commandId: AutomationCommandsEnum.OPEN }),
  'deletion of errors': (automationId) => operations.deleteAutomationErrorsList({ automationId }),
  settings: (automationId) => {
    editSetting(automationId);
    return writeAutomationSettings(automationId);
  },
  'name of a safety input': (automationId) =>
    operations.editAutomationSafetyInput({ automationId, inputName: 'Driveway' }),
  password: (automationId) =>
    operations.writeAutomationPassword({ siteId: siteOf(automationId), automationId, passwordNew: 1 }),
  template: (automationId) => operations.writeLocalSettings({ automationId, settings }),
  // A backup names its automation `localdeviceId`, not `automationId`.
  backup: (localdeviceId) =>
    operations.writeLocalBackup({ id: 1, date: 1, localdeviceId, boardusersData: [boardUser], settingsData: [] }),
  'list of board users': (automationId) =>
    operations.importBoardusersList({ automationId, buList, isLocalInstallation: true }),
  'new board user': (automationId) => operations.createTransmitter({ automationId, data: boardUser }),
  acquisition: (automationId) => operations.acquireLocalTransmitter({ automationId, info }),
  'changed board user': (automationId) => operations.editTransmitter({ automationId, ...boardUser }),
  'deletion of a board user': (automationId) => operations.deleteTransmitter({ automationId, position: 0 }),
  'deletion of all board users': (automationId) => operations.deleteAllTransmitters({ automationId }),
  'search for connected automations': (automationId) => operations.connectedAutomationsDiscover(automationId),
  timer: (automationId) => timersAsync.addTimer({ automationId, payload: TIMER }),
  'changed timer': (automationId) => timersAsync.modifyTimer({ automationId, payload: { ...TIMER, Position: 0 } }),
  'deletion of timers': (automationId) => timersAsync.removeTimers({ automationId }),
  'special day': (automationId) => timersAsync.addTimersSpecialDay({ automationId, payload: DAY }),
  'changed special day': (automationId) =>
    timersAsync.modifyTimersSpecialDay({ automationId, payload: { ...DAY, Position: 0 } }),
  'deletion of special days': (automationId) => timersAsync.removeTimersSpecialDays({ automationId }),
  clock: (automationId) => timersAsync.setCurrentClock(automationId),
};

/** The data that these operations read replaces the data in the store, and the next upload sends it to the cloud. */
const READS: typeof WRITES = {
  information: (automationId) => operations.fetchAdditionalAutomationInfo(automationId),
  settings: (automationId) => fetchAutomationSettings({ automationId }),
  'safety inputs': (automationId) => operations.fetchAutomationSafetyInputs(automationId),
  'board users': (automationId) => operations.getBoardusers({ automationId, data: [] }),
  capacity: (automationId) => operations.fetchTransmitterInfo(automationId),
  errors: (automationId) => operations.fetchAutomationErrorsList({ automationId }),
  timers: (automationId) => timersAsync.getTimers(automationId),
};

/**
 * Joined as lists, not as one object: both tables have a row called 'settings', and the second
 * would replace the first. The 21 writes and 7 reads make 28 rows, which run in four situations,
 * so 112 tests.
 */
const rows = [...Object.entries(WRITES), ...Object.entries(READS)];
const run = (operation: (typeof WRITES)[string], automationId: number) => {
  const input = { enabled: 1, name: 'Photocells', position: 0, state: 0 };
  // The row for the name of a safety input passes a new name but no input, so one is selected in
  // the store beforehand.
  phone.dispatch(installationsActions.setAutomationSelectedSafetyinput({ category: 'wired', input }));
  // Must come before the records are emptied, since building the operation may itself dispatch
  // something.
  const toRun = operation(automationId);
  // Emptied in place, because the simulation goes on writing to this same array.
  phone.world.boardLink.received.length = 0;
  phone.sent.length = 0;
  return phone.dispatch(toRun);
};

describe.each(Object.entries(SITUATIONS))('%s', (_, arrange) => {
  test.each(rows)('neither the board nor the cloud receives: %s', async (_name, operation) => {
    const automationId = arrange();
    const outcome = await run(operation, automationId);
    // A rejection with a message alone is not enough: the code has to be a number.
    expect(outcome).toMatchObject({ meta: { requestStatus: 'rejected' }, payload: { code: expect.any(Number) } });
    expect(phone.world.boardLink.received).toEqual([]);
    expect(phone.sent).toEqual([]);
    // Guards against the reads above all: a refused read must leave both installations in the
    // store as they were.
    expect([phone.held(FARM.id), phone.held(VILLA.id)]).toEqual([FARM, VILLA]);
  });

  test('the board receives neither firmware nor a poll of its status', async () => {
    const automationId = arrange();
    phone.world.boardLink.received.length = 0;
    // Its outcome is not checked, since the test is about what the board receives. The update
    // below resolves with a failed answer instead of rejecting.
    await phone.dispatch(operations.fetchAllStatesForAllInstallations([automationId]));
    const file = { automationId, path: 'gate.bin', currentVersion: '' };
    expect(await updateBoardFirmware(file, () => {}, phone)).toMatchObject({ success: false, errorCode: 120 });
    expect(phone.world.boardLink.received).toEqual([]);
  });
});

test.each(rows)(
  'the board of the connected automation still receives, after the KEY was left and joined again: %s',
  async (_name, operation) => {
    // The gate is not connected again after this. The selection outlasts the absence, and the name
    // of the KEY matches once more when the phone is back.
    phone.leaveKey();
    await phone.joinKey();
    await run(operation, BARN_GATE);
    expect(phone.world.boardLink.received).not.toEqual([]);
    // The farm is local, so its operations must use the board alone, without a copy to the cloud.
    expect(phone.sent).toEqual([]);
  },
);

test('a board that was connected while the name of the KEY could not be read belongs to the next KEY', async () => {
  const state = () => operations.fetchAutomationStateGeneral({ automationId: BARN_GATE });
  // The gate is connected before the phone joins the KEY, so there is no KEY name to note at that
  // moment.
  phone.goTo('online');
  phone.connect(BARN_GATE);
  await phone.joinKey();
  // `unwrap` throws on a rejection, so this line is itself the check that the gate is usable on
  // the first KEY joined afterwards. On the next network it must be refused.
  await phone.dispatch(state()).unwrap();
  phone.goTo('on a pocket device');
  expect(await phone.outcomeOf(state())).toMatchObject({ message: 'ERROR NO CONNECTED TO LOCAL SITE' });
});

test('no command reaches the board of a KEY that the phone has joined unnoticed by the app', async () => {
  const open = operations.executeAutomationCommand({ automationId: BARN_GATE, commandId: AutomationCommandsEnum.OPEN });
  const { boardLink, phone: radio } = phone.world;
  const otherKey = radio.networks.find(({ ssid }) => ssid === 'QIRO_GEQ_0042');
  // Gives the other KEY the board of the first. A command sent there would then show up in
  // `received`; without a board, the empty list would prove nothing.
  Object.assign(otherKey?.host ?? {}, { board: radio.host?.board });
  // Joins through the radio and not through `phone.joinKey`, so the store keeps the old name. Only
  // asking the phone for its current network can reveal the change, as `refuseOnOtherNetwork`
  // does.
  radio.join('QIRO_GEQ_0042', FACTORY_PASSWORD);
  boardLink.received.length = 0;
  expect(await phone.outcomeOf(open)).toMatchObject({ message: 'ERROR NO CONNECTED TO LOCAL SITE' });
  expect(boardLink.received).toEqual([]);
});

test('a phone that never tells its network holds up neither a command nor the failure of a request', async () => {
  // This promise never settles. Code that awaits it without a time limit would hang, and the test
  // would time out.
  const read = jest.spyOn(wifi, 'getCurrentSsid').mockReturnValue(new Promise(() => {}));
  const open = operations.executeAutomationCommand({ automationId: BARN_GATE, commandId: AutomationCommandsEnum.OPEN });
  phone.world.boardLink.received.length = 0;
  await phone.dispatch(open).unwrap();
  expect(phone.world.boardLink.received).not.toEqual([]);

  phone.leaveKey();
  const removeHooks = installRequestHooks(qiroHttpClient, phone.store);
  // The adapter replaces the network and fails at once, so any delay would come from the hooks.
  // The error carries its `config`, as failures of axios do.
  const failed = qiroHttpClient.get('/tasks', {
    adapter: async (config) => Promise.reject(new AxiosError('', '', config)),
  });
  await expect(failed).rejects.toThrow(AxiosError);
  // One read for the command and one for the failed request: both asked for the name and went on
  // without it.
  expect(read).toHaveBeenCalledTimes(2);
  // The client is shared by the whole module, so hooks left on it would keep working with the
  // store of this phone.
  removeHooks();
  read.mockRestore();
});
