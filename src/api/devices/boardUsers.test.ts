/*
 * Runs the board user calls against a simulated cloud, whose boards the tests can inspect and
 * change directly. A fresh cloud starts before each test and is stopped after it, so changes to
 * `served` don't carry over. Time in the simulation moves only when a test advances its clock, so
 * calls that wait for a button go through `inTime`. The tests cover reading, changing and
 * acquiring board users, then refusals that resolve with `success: false` and failures that
 * reject.
 */
import { setTimeout as pause } from 'node:timers/promises';
import type { Automation } from '../../../simulator/cloud/access';
import { holdButton } from '../../../simulator/radio';
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { QIRO_DEVICES_API } from '../paths';
import { createBoardUsersApi } from './boardUsers';

/**
 * The ids must exist in the simulated cloud, and the tests rely on what each board holds at the
 * start. `GARAGE_DOOR`, for example, has two board users, and `BARRIER` is offline.
 */
const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;
const BARRIER = 1013;
const YARD_CONTROL = 1015;

/**
 * The body for a creation, which has no `Position` because the board assigns one. The edit below
 * adds the position and the four command fields.
 */
const POSTMAN = {
  Code: '000000000001020304',
  Type: 4,
  TypeDescription: '',
  Mode: 9,
  State: 170,
  Name: 'Postman',
  DateFrom: null,
  DateTo: null,
};

/**
 * Both variables are set anew before each test, so code that runs while the file loads must not
 * read them.
 */
let served: TestCloud;
let api: ReturnType<typeof createBoardUsersApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createBoardUsersApi(served);
});
// The cloud is stopped first, so complaints made until then count too. One complaint fails a test
// even if its own expectations were met.
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * Returns the live board, not a copy: tests read it to see what was really stored, and write to it
 * to set up a case. An unknown id throws.
 */
const boardOf = (automationId: number) =>
  (served.cloud.devices.find(({ id }) => id === automationId) as Automation).board;

/** Moves the world's clock on until the cloud answers. */
const inTime = async <Answer>(request: Promise<Answer>) => {
  let isSettled = false;
  const settle = () => {
    isSettled = true;
  };
  // The same handler is given for success and failure. A rejection thus ends the loop too, and
  // this side branch leaves no unhandled rejection behind.
  request.then(settle, settle);
  while (!isSettled) {
    // Each round moves the simulated clock by one second and waits five real milliseconds. A wait
    // of 20 simulated seconds therefore takes about 20 rounds, or a tenth of a second.
    served.world.clock.advance(1_000);
    // The real pause lets the network and the promise handlers run. Without it the loop would
    // never yield, and `isSettled` could not change.
    await pause(5);
  }
  // Returns the original promise, so its value or its rejection reaches the test unchanged.
  return request;
};

// The garage door's board holds two users, as the next test shows with `used: 2`, but the list has
// just the one counted in `usedDb`.
test('the list has the board users that the cloud knows', async () => {
  expect(await api.getTransmitters(GARAGE_DOOR)).toEqual({
    success: true,
    errorCode: 0,
    errorMessage: '',
    data: {
      paging: { totalCount: 1, totalPages: 1, pageNumber: 1, pageSize: 1 },
      items: [
        {
          code: '00000000005C1E07A3',
          name: 'Otto',
          mode: 9,
          type: 64,
          used: true,
          state: 170,
          position: 0,
          typeDescription: 'VEX42DWL',
          groupName: 'Otto Brandt',
          autom1Cmd: null,
          autom2Cmd: null,
          autom3Cmd: null,
          autom4Cmd: null,
          dateFrom: null,
          dateTo: null,
        },
      ],
    },
  });
});

// The numbers belong together: 500 places less 2 used leave 498. After one deletion `used` is 1,
// and the version is only compared with the earlier one, so its format doesn't matter.
test('the information has the capacity and the functions of a board, and a new version after a deletion', async () => {
  const before = await api.getTransmittersInfo(GARAGE_DOOR, 'it-IT');
  expect(before.data).toMatchObject({
    language: 'it-IT',
    name: 'BoardUsers',
    minFwVer: '1.0.0',
    reverseTransponder: false,
    accessRights: 'RW',
    max: 500,
    used: 2,
    usedDb: 1,
    avail: 498,
    controlItem: { type: 'combo', description: 'Funzione' },
  });
  expect(before.data.controlItem.items).toContainEqual({ value: 2, description: 'Apri' });
  expect(before.data.types).toContainEqual({ id: 64, name: 'Rolling code', items: ['VEX44DWL', 'VEX42DWL'] });

  await api.deleteTransmitter(GARAGE_DOOR, 0, '00000000005C1E07A3');
  const after = await api.getTransmittersInfo(GARAGE_DOOR, 'it-IT');
  expect(after.data.used).toBe(1);
  expect(after.data.version).not.toBe(before.data.version);
});

// Deleting position 1 leaves a gap below later entries. The new user must land in that gap, not at
// the end, which the expected position 1 proves.
test('a new board user gets the first free position, and an edited one keeps its position', async () => {
  await api.deleteTransmitter(FRONT_GATE, 1, '01000000005C1E07A3');
  const created = await api.createTransmitter(FRONT_GATE, POSTMAN);
  expect(created).toMatchObject({ success: true, data: { position: 1, name: 'Postman' } });

  const commands = { Autom1Cmd: null, Autom2Cmd: null, Autom3Cmd: null, Autom4Cmd: null };
  const edited = await api.editTransmitter(FRONT_GATE, { ...POSTMAN, ...commands, Position: 1, Name: 'Post' });
  expect(edited).toMatchObject({ success: true, data: { position: 1, name: 'Post', code: POSTMAN.Code } });
  // Reads the board itself, because the answer alone would not show that the edit was stored. The
  // code and mode must have survived the change of name.
  expect(boardOf(FRONT_GATE).boardUsers[1]).toMatchObject({ Name: 'Post', Code: POSTMAN.Code, Mode: 9 });
});

test('a deletion of all board users keeps those of Lestra', async () => {
  expect(await api.deleteAllTransmitters(YARD_CONTROL)).toMatchObject({ success: true });
  // Comparing the full list of names checks both halves: the other users are gone, and the
  // protected one is still there.
  expect(boardOf(YARD_CONTROL).boardUsers.map(({ Name }) => Name)).toEqual(['Fire brigade']);
});

// The group adds its name and type description to board users that already exist. Their own names
// stay, and both buttons must be found under the new group.
test('a group names all buttons of one remote control', async () => {
  const group = { CodeBase: '000000007D20B410', GroupName: 'Neighbour', Type: 128, TypeDescription: 'VEX44MOJ' };
  expect(await api.createTransmitterGroup(FRONT_GATE, group)).toMatchObject({ success: true, data: group });
  const named = boardOf(FRONT_GATE).boardUsers.filter(({ GroupName }) => GroupName === 'Neighbour');
  expect(named.map(({ Name, TypeDescription }) => [Name, TypeDescription])).toEqual([
    ['Left button', 'VEX44MOJ'],
    ['Right button', 'VEX44MOJ'],
  ]);
});

describe('an acquisition', () => {
  test('adds the remote control whose button is pressed', async () => {
    // The button is held before the request starts. No remote control is named, so the simulator's
    // default one is used, whose code is expected below.
    holdButton(boardOf(GARAGE_DOOR));
    const { data } = await inTime(api.createLocalTransmitter(GARAGE_DOOR, 9));
    expect(data).toEqual({
      code: '00000000009C3F51E2',
      position: 2,
      type: 64,
      mode: 9,
      state: 170,
      typeDescription: 'VEX44DWL',
    });
    // Positions 0 and 1 are taken at the start, so the new user is stored at index 2, the same
    // position as in the answer.
    expect(boardOf(GARAGE_DOOR).boardUsers[2].Code).toBe('00000000009C3F51E2');
  });

  test('can be cancelled by its path, and then adds no board user', async () => {
    const cancel = new AbortController();
    // The interceptor attaches the abort signal by comparing paths. The arguments must produce
    // exactly the URL that `createLocalTransmitter` requests, or the signal is not attached and
    // the abort has no effect.
    served.client.interceptors.request.use((request) => {
      if (request.url === QIRO_DEVICES_API.LOCAL_ACQUISITION(GARAGE_DOOR, 9, 20)) request.signal = cancel.signal;
      return request;
    });
    // Not wrapped in `inTime`: the clock stands still, so the request stays open until it is
    // cancelled.
    const acquisition = api.createLocalTransmitter(GARAGE_DOOR, 9);
    // Gives the request real time to reach the cloud, so that a running acquisition is cancelled
    // and not one that has yet to start.
    await pause(50);
    cancel.abort();
    await expect(acquisition).rejects.toMatchObject({
      error: { success: false, errorCode: 999, errorMessage: 'Operation canceled by the user.' },
    });
    await pause(50);
    // Moves the clock on after the cancellation, so that an acquisition still running in the cloud
    // would get the chance to end. The count of two below is the one from the start.
    served.world.clock.advance(20_000);
    await pause(50);
    expect(boardOf(GARAGE_DOOR).boardUsers).toHaveLength(2);
  });
});

// Each `call` is a function because the table is built while the file loads, before `beforeEach`
// has set `api` and `served`.
test.each([
  {
    why: 'the code is already stored',
    // The refusal describes the stored user: its type is 5, although the request sends 4, and its
    // position is 7.
    call: () => api.createTransmitter(FRONT_GATE, { ...POSTMAN, Code: '0000000004a7719c3e' }),
    refusal: { errorCode: 132, type: 5, position: 7, data: {} },
  },
  {
    why: 'the board is full',
    // Lowering the number of places makes the board full at once, without adding users up to its
    // real capacity.
    call: () => {
      boardOf(FRONT_GATE).boardUserPlaces = 8;
      return api.createTransmitter(FRONT_GATE, POSTMAN);
    },
    refusal: { errorCode: 131 },
  },
  {
    why: 'the pressed remote control is already stored',
    call: () => {
      // This is the code that the garage door already has at position 0, so the acquisition finds
      // a known remote control and reports that position.
      holdButton(boardOf(GARAGE_DOOR), { Type: 64, Code: '00000000005C1E07A3' });
      return api.createLocalTransmitter(GARAGE_DOOR, 9);
    },
    refusal: { errorCode: 132, type: 64, position: 0, data: {} },
  },
  {
    why: 'no button is pressed in time',
    // No button is held, so the call ends only because `inTime` keeps moving the clock.
    call: () => api.createLocalTransmitter(GARAGE_DOOR, 9),
    refusal: { errorCode: 130 },
  },
  { why: 'the gate is offline', call: () => api.deleteAllTransmitters(BARRIER), refusal: { errorCode: 120 } },
])('a change of board users is refused when $why', async ({ call, refusal }) => {
  // A refusal resolves with `success: false` and does not reject. `toMatchObject` ignores further
  // fields, so a case can list just the code that matters.
  expect(await inTime<object>(call())).toMatchObject({ success: false, ...refusal });
});

test('an answer whose items are no list fails the call', async () => {
  // The status is 200 and `Success` is true, so the failure can only come from reading `Items`,
  // which is a text here instead of a list.
  served.cloud.faults.answerNextWith('/boardusers', 200, '{"Success":true,"Data":{"Items":"many"}}');
  await expect(api.getTransmitters(FRONT_GATE)).rejects.toMatchObject({ error: { success: false } });
});

test('only those who manage a site change its board users', async () => {
  // A second cloud with another user signed in, separate from `served`. Unlike the refusals above,
  // the missing right makes the call reject.
  const strangers = await startTestCloud({ username: 'marco@example.com' });
  const call = createBoardUsersApi(strangers).deleteAllTransmitters(FRONT_GATE);
  await expect(call).rejects.toMatchObject({ error: { errorCode: 64 } });
  // `afterEach` stops `served` alone, so this cloud has to be stopped here.
  await strangers.stop();
});
