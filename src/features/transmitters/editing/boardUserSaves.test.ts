/*
 * Runs saves of board users on a test phone and checks which requests they send, in which order,
 * and what the board holds afterwards. Before each test, the board users are read into the store,
 * from which `saves` copies the state at the opening of the form. Tests that save twice reuse the
 * same `saves`, because it remembers which steps have succeeded.
 */
import { searchGroup } from '../../../domain/boardUsers/transmitterHelpers';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { Transmitter } from '../../../domain/records/boardUsers';
import { installationsAsync } from '../../../operations/installations';
import { startTestPhone, type TestPhone } from '../../../testing/testPhone';
import { createBoardUserSaves, runSteps, type Step } from './boardUserSaves';

const GATE = 1002;
/**
 * Its code ends in the same eight digits as the stored buttons, so it belongs to their remote
 * control.
 */
const THIRD = { code: '02000000005C1E07A3', name: 'Third', type: 64, mode: 2, state: 170 };

let phone: TestPhone;
let saves: ReturnType<typeof createBoardUserSaves>;
let first: Transmitter;
let second: Transmitter;

beforeEach(async () => {
  phone = await startTestPhone();
  await phone.dispatch(installationsAsync.getBoardusers({ automationId: GATE, data: [] }));
  const group = searchGroup('5C1E07A3', 64, installationsSelectors.getTransmitters(phone.getState(), GATE));
  phone.dispatch(installationsActions.setSelectedTransmitterGroup(group));
  [first, second] = group?.items ?? [];
  saves = createBoardUserSaves(phone, GATE, group);
  // Drops the requests of this setup, so that `sent` tells only those of the save.
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

const sent = () => phone.sent.map((request) => (request.endsWith('/groups') ? 'rename' : request.split(' ')[0]));

// `steps` are functions because the table is built before `beforeEach` sets `saves`, `first` and
// `second`. No rename follows if all buttons of the group are deleted, or if there is no group.
test.each<{ order: string; steps: () => Step[] }>([
  {
    order: 'get patch post rename delete',
    steps: () => saves.editAndCreateMultiTransmitter([THIRD], [first], [second]),
  },
  { order: 'delete get patch rename', steps: () => saves.editMultiTransmitter([first], [second]) },
  { order: 'post rename', steps: () => saves.createMultiTransmitterInExistingGroup([THIRD]) },
  { order: 'delete rename', steps: () => saves.deleteMultiTransmitter([first]) },
  { order: 'delete delete', steps: () => saves.deleteMultiTransmitter([first, second]) },
  { order: '', steps: () => createBoardUserSaves(phone, GATE).editOnlyGroupName('Otto') },
])('a save sends the requests "$order" in this order', async ({ order, steps }) => {
  expect(await runSteps(steps(), () => {})).toBe(true);
  expect(sent().join(' ')).toBe(order);
});

// The form was opened with mode 9 and no dates. If only the name is edited, mode 5 and the dates
// come from the cloud. If the mode is edited, the form's dates go with it, so `DateTo` becomes
// null, but the new name "Lost" stays.
test.each([
  {
    edited: 'the name',
    change: () => ({ ...first, name: 'Car' }),
    stored: { Name: 'Car', Mode: 5, DateTo: '2027-01-31T00:00:00.000Z' },
  },
  {
    edited: 'the function',
    change: () => ({ ...first, mode: 2 }),
    stored: { Name: 'Lost', Mode: 2, DateTo: null },
  },
  {
    edited: 'the name of a code that was typed in small letters',
    // The code must still match the opened board user, or nothing would be merged and mode 9 would
    // overwrite 5.
    change: () => ({ ...first, code: first.code?.toLowerCase(), name: 'Car' }),
    stored: { Name: 'Car', Mode: 5 },
  },
])('$edited is changed, and others keep what they changed meanwhile', async ({ change, stored }) => {
  const [held] = phone.boardOf(GATE).boardUsers;
  const window = { DateFrom: '2027-01-01T00:00:00.000Z', DateTo: '2027-01-31T00:00:00.000Z' };
  Object.assign(held, { Name: 'Lost', Mode: 5, ...window });
  expect(await runSteps(saves.editTransmitter(change()), () => {})).toBe(true);
  expect(phone.boardOf(GATE).boardUsers[0]).toMatchObject(stored);
});

// The refused deletion leaves "On foot" on the board, while the edit after it still stores "Car".
test('a failed step does not stop the others, and each failure is reported', async () => {
  phone.cloud.faults.refuseNext('?position=', 120, 'no reply');
  phone.cloud.faults.refuseNext('/groups', 53, 'invalid parameter');
  const codes: unknown[] = [];
  const steps = saves.editMultiTransmitter([{ ...first, name: 'Car' }], [second], 'Otto');
  expect(await runSteps(steps, ({ code }) => codes.push(code))).toBe(false);
  expect(codes).toEqual([120, 53]);
  expect(phone.boardOf(GATE).boardUsers.slice(0, 2)).toMatchObject([{ Name: 'Car' }, { Name: 'On foot' }]);
});

// The first save puts "Car" at the front of the opened board users. Otherwise the second save
// would find the old name unedited and keep "Car" as somebody else's change.
test('after a failed step the user can take back a change that was saved', async () => {
  const save = (name: Transmitter['name']) =>
    runSteps(saves.editMultiTransmitter([{ ...first, name }], [second]), () => {});
  phone.cloud.faults.refuseNext('?position=', 120, 'no reply');
  expect(await save('Car')).toBe(false);
  expect(await save(first.name)).toBe(true);
  expect(phone.boardOf(GATE).boardUsers[0]).toMatchObject({ Name: first.name });
});

describe('saving again on site after a failure', () => {
  const buttonsOnBoard = () =>
    phone
      .boardOf(GATE)
      .boardUsers.filter(({ Code }) => Code.endsWith('5C1E07A3'))
      .map(({ Code, Mode }) => `${Code[1]}:${Mode}`)
      .sort();
  const run = (steps: Step[]) => runSteps(steps, () => {});

  beforeEach(async () => {
    phone.hold({ id: 201, name: 'Schmitz Farm', isLocal: true, devices: [{ id: GATE }] });
    await phone.joinKey(phone.boardOf(GATE));
    phone.connect(GATE);
  });

  // The first save deletes `first` but fails to create `THIRD`. The second creates it, possibly at
  // the freed position, so repeating the deletion by position could remove `THIRD`.
  test('does not delete the button that has taken a freed position', async () => {
    phone.world.boardLink.refuseNext('addBoardUser');
    expect(await run(saves.editAndCreateMultiTransmitter([THIRD], [], [first]))).toBe(false);
    expect(await run(saves.editAndCreateMultiTransmitter([THIRD], [], [first]))).toBe(true);
    expect(buttonsOnBoard()).toEqual(['1:4', '2:2']);
  });

  // Only the first creation, that of `car`, is refused. The second save no longer wants `foot`, so
  // it deletes it at the position that its creation returned.
  test('deletes a button that the first save has created and that was switched off since', async () => {
    const [car, foot] = [9, 4].map((mode, at) => ({ ...THIRD, code: `0${at}00000000AB12CD34`, mode }));
    phone.dispatch(installationsActions.setAccessoryData({ ...car, typeDescription: 'VEX44DWL' }));
    phone.world.boardLink.refuseNext('addBoardUser');
    expect(await run(saves.createMultiTransmitter([car, foot, THIRD]))).toBe(false);
    expect(await run(saves.createMultiTransmitter([car, THIRD]))).toBe(true);
    const codes = phone.boardOf(GATE).boardUsers.map(({ Code }) => Code);
    expect(codes).toEqual(expect.arrayContaining([car.code, THIRD.code]));
    expect(codes).not.toContain(foot.code);
  });

  // The first save creates `THIRD` and deletes `first`. In the second, creating `THIRD` turns into
  // an edit (2:5), and editing `first` turns into a creation (0:9).
  test('changes the button that the first save has created, and restores the one that it has deleted', async () => {
    phone.world.boardLink.refuseNext('modifyBoardUser');
    expect(await run(saves.editAndCreateMultiTransmitter([THIRD], [second], [first]))).toBe(false);
    expect(await run(saves.editAndCreateMultiTransmitter([{ ...THIRD, mode: 5 }], [first, second], []))).toBe(true);
    expect(buttonsOnBoard()).toEqual(['0:9', '1:4', '2:5']);
  });
});
