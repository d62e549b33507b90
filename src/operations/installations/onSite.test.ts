/*
 * Runs the store operations against a simulated board and checks both sides: what an operation
 * returns or stores, and what the board holds afterwards. Before each test a new phone starts,
 * joins the KEY and connects to automation 7; the groups then put an installation with that
 * automation into the store, so that the operations find their device. Refusals, exceptions and
 * held answers are set up on the board link shortly before the operation that is to meet them.
 * After each test the phone must not have sent any request to the cloud.
 */
import { boardOfModel } from '../../../simulator/cloud/models';
import type { Board } from '../../../simulator/equipment';
import { holdButton, isListening } from '../../../simulator/radio';
import { authAsync } from '../../account';
import { abortAllRequests } from '../../devicelibs';
import { AutomationCommandsEnum } from '../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Installation, SiteDevice } from '../../domain/records/installations';
import { boardServices } from '../../platform/boardServices';
import { type Place, startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync as operations } from '.';

// The operations on a board, with the phone joined to the QIRO KEY.

const automationId = 7;
const siteId = 201;
/**
 * `device` is spread last, so it replaces the defaults: the groups below use it to turn model 210
 * into 314 or to add connected automations.
 */
const siteWith = (device: Partial<SiteDevice> = {}): Installation => ({
  id: siteId,
  name: 'Schmitz Farm',
  isLocal: true,
  devices: [{ id: automationId, siteId, modelId: 210, ...device }],
});

let phone: TestPhone;
let board: Board;
beforeEach(async () => {
  phone = await startTestPhone();
  board = await phone.joinKey();
  phone.connect(automationId);
});
// This check belongs to each test above all others: an operation that asks the cloud while the
// phone is on the board fails here, even if its result was right.
afterEach(async () => {
  expect(phone.sent).toEqual([]);
  await phone.stop();
});

/**
 * An installation that isn't in the store also counts as not marked, so `false` says something
 * only after `phone.hold`.
 */
const isMarked = () => phone.held(siteId)?.editedOffline ?? false;

describe('an automation', () => {
  beforeEach(() => phone.hold(siteWith()));

  // Asks for 7 and 8, but only 7 is in the store. The expected lists have one entry and
  // `toMatchObject` compares the length of arrays, so an unknown id must not produce an entry.
  const status = async () =>
    (await phone.dispatch(operations.fetchAllStatesForAllInstallations([7, 8])).unwrap()) ?? [];
  const command = (commandId: number) => operations.executeAutomationCommand({ automationId, commandId });

  test('moves at a command, and counts as offline when it does not answer', async () => {
    await phone.dispatch(command(AutomationCommandsEnum.OPEN)).unwrap();
    const opening = { id: 7, online: true, state: { state: 2, description: 'Opening' }, maneuvers: { opening: 1521 } };
    expect(await status()).toMatchObject([opening]);
    // The general state is a second way to read the same movement; both must agree while the gate
    // is opening.
    const general = operations.fetchAutomationStateGeneral({ automationId });
    expect((await phone.dispatch(general).unwrap()).data).toMatchObject({ automationMoving: true });
    // This command is refused with code 127. Neither it nor the one that was carried out changes
    // the data of the installation, so the mark stays off.
    expect(await phone.outcomeOf(command(AutomationCommandsEnum.OUT1))).toMatchObject({ code: 127 });
    expect(isMarked()).toBe(false);

    // The board changes its address after the phone has connected, so it no longer answers. The
    // operation still has to fulfil, with an entry that is offline, because a rejection would hide
    // the states of other automations in the same request.
    board.bvqAddress = 2;
    expect(await status()).toMatchObject([{ id: 7, online: false, state: {} }]);
  });

  test('lists its errors with the descriptions of the board library, and clears them', async () => {
    // 2 is in the table of the library and 99 is not. An unknown number must still give an entry,
    // with the name 'unknown' and level 0, so that no error of the board gets lost.
    board.errors = [2, 99];
    await phone.dispatch(operations.fetchAutomationErrors()).unwrap();
    const list = operations.fetchAutomationErrorsList({ automationId });
    expect((await phone.dispatch(list).unwrap()).data).toMatchObject([
      { id: 2, description: 'Obstacle detected' },
      { id: 99, name: 'unknown', errorLevel: 0 },
    ]);
    await phone.dispatch(operations.deleteAutomationErrorsList({ automationId })).unwrap();
    expect(board.errors).toEqual([]);
    // On a local connection the table of states comes from the board library too, so no request is
    // needed for it.
    expect(await phone.dispatch(operations.fetchAutomationStates()).unwrap()).toContainEqual(
      expect.objectContaining({ id: 1, description: 'Closed' }),
    );
  });

  test('has its features also away from the board, and its commands only for a user with an e-mail', async () => {
    const { data } = await phone.dispatch(operations.fetchAutomationCommands(automationId)).unwrap();
    expect(data).toContainEqual(expect.objectContaining({ id: 2, description: 'Open' }));
    // Dispatching the fulfilled action by hand replaces the user in the store without a request.
    // An empty e-mail counts like a missing one.
    phone.dispatch(authAsync.fetchUserInfo.fulfilled({ id: 1, email: '' }, '', ''));
    expect((await phone.dispatch(operations.fetchAutomationCommands(automationId))).meta.requestStatus).toBe(
      'rejected',
    );

    // Without the KEY there is no board to ask, and the check after each test rules out the cloud,
    // so the features must come from what the phone has itself.
    phone.leaveKey();
    const features = operations.fetchAutomationFeatures({ automationId, isLocalInstallation: true });
    expect((await phone.dispatch(features).unwrap()).data).toContainEqual(expect.objectContaining({ name: 'timers' }));
  });

  test.each([
    { name: 'features', read: () => operations.fetchAutomationFeatures({ automationId, isLocalInstallation: true }) },
    { name: 'commands', read: () => operations.fetchAutomationCommands(automationId) },
  ])('fails to read its $name when the board library reports a success without data', async ({ read }) => {
    // Both calls are prepared in both cases, whichever of them the operation uses. An answer that
    // isn't consumed would reach a later test, which is why the mocks are restored at the end.
    jest.spyOn(boardServices, 'getFeatures').mockReturnValueOnce({ Success: true });
    jest.spyOn(boardServices, 'getCommands').mockReturnValueOnce({ Success: true });
    expect(await phone.outcomeOf(read())).toMatchObject({ message: 'INCOMPLETE ANSWER' });
    jest.restoreAllMocks();
  });

  test('keeps the names of its safety inputs in the app', async () => {
    const names = async () => {
      const { data } = await phone.dispatch(operations.fetchAutomationSafetyInputs(automationId)).unwrap();
      return data[0].safetyInputs.map(({ name }) => name);
    };
    // The operation gets only the automation and the new name. Which input is meant comes from the
    // selection in the store, so the selection has to be dispatched first.
    const rename = (position: number, inputName: string) => {
      const input = { position, name: '', enabled: 1, state: 0 };
      phone.dispatch(installationsActions.setAutomationSelectedSafetyinput({ category: 'wired', input }));
      return phone.dispatch(operations.editAutomationSafetyInput({ automationId, inputName })).unwrap();
    };
    await rename(0, 'Driveway');
    await rename(1, 'Leaf');
    expect(await names()).toEqual(['Driveway', 'Leaf']);
    // An empty name takes the user's own name away: input 0 goes back to 'Photocells'. Input 1
    // keeps 'Leaf', as the names are held by position.
    await rename(0, '');
    expect(await names()).toEqual(['Photocells', 'Leaf']);
    expect(isMarked()).toBe(true);
  });

  test('gets a password, which may be 0 and can be removed', async () => {
    const read = () => operations.readAutomationPassword({ siteId, automationId });
    // Leaving out `passwordNew` removes the password. 0 is a valid password, so the operation has
    // to test for undefined and not for a falsy value.
    const write = (passwordNew?: number) => operations.writeAutomationPassword({ siteId, automationId, passwordNew });
    await phone.dispatch(write(0)).unwrap();
    expect((await phone.dispatch(read()).unwrap()).localResponse?.Data).toEqual({ Enabled: true, Password: 0 });
    await phone.dispatch(write()).unwrap();
    expect(board.password).toBeUndefined();

    // Each refusal waits for the call that it names, so both can be set before the read and the
    // write.
    phone.world.boardLink.refuseNext('readPassword');
    phone.world.boardLink.refuseNext('writePassword');
    expect(await phone.outcomeOf(read())).toEqual({ message: 'ERROR ON READ PASSWORD' });
    expect(await phone.outcomeOf(write(1))).toEqual({ message: 'ERROR WRITE PASSWORD' });
  });
});

describe('the automations behind a board', () => {
  // An entry as the board reports it: `bvqItemId` tells the place of the automation, and `boardId`
  // which kind of board is found there.
  const wired = (bvqItemId: number, boardId: number) => ({
    bvqItemId,
    boardId,
    class: 1,
    name: '',
    state: 1,
    error: 0,
  });
  // These fit the reports below: board 1 of class 1 is an 'SLG24', and board 2 an 'SLG24F'. So
  // `wired(1, 1)` is the known yard gate, while `wired(1, 2)` is another board in its place, which
  // must not take over the name 'Yard gate' and becomes 'Automation A'.
  const YARD = { id: 31, name: 'Yard gate', bvqItemId: 1, bvqClassName: 'SLG24' };
  const NEW_B = { name: 'Automation B', parentId: automationId, bvqClassName: 'SLG24F', class: 1, boardId: 2 };

  test.each([
    { label: 'no change', found: [wired(1, 1)], held: [YARD], isChanged: false },
    { label: 'a new one', found: [wired(1, 1), wired(2, 2)], held: [YARD, NEW_B], isChanged: true },
    { label: 'one removed', found: [], held: [], isChanged: true },
    { label: 'another board', found: [wired(1, 2)], held: [{ name: 'Automation A' }], isChanged: true },
  ])('match what the board reports: $label', async ({ found, held, isChanged }) => {
    phone.hold(siteWith({ modelId: 314, connectedAutomations: [YARD] }));
    // Joining again replaces the board that the outer `beforeEach` has set up. The installation is
    // held with model 314 as well, so that the store and the board agree.
    await phone.joinKey(boardOfModel(314, { connected: found }));
    const { data } = await phone.dispatch(operations.fetchAdditionalAutomationInfo(automationId)).unwrap();
    expect(data).toMatchObject({ fwVersion: '2.4.0', hwVersion: 0, bvqAddress: 1 });
    expect(phone.held(siteId)?.devices?.[0].connectedAutomations).toMatchObject(held);
    // Reading alone must not mark the installation: with `wired(1, 1)` the list stays as it was,
    // while an added, removed or replaced automation is a change.
    expect(isMarked()).toBe(isChanged);
  });

  test('have commands once a search has found them', async () => {
    phone.hold(siteWith({ modelId: 314 }));
    // The board doesn't report these automations until a search has run.
    await phone.joinKey(boardOfModel(314, { notYetFound: [wired(2, 1)] }));
    await phone.dispatch(operations.connectedAutomationsDiscover(automationId)).unwrap();
    // The first call fulfils before the search is over: a second one right after it is refused
    // with 126, and the simulated clock has to move on before the result can be read.
    expect(await phone.outcomeOf(operations.connectedAutomationsDiscover(automationId))).toMatchObject({ code: 126 });
    phone.world.clock.advance(60_000);
    // This read takes the automation that was found into the store. Without it the commands below
    // would not include any for item 2.
    await phone.dispatch(operations.fetchAdditionalAutomationInfo(automationId)).unwrap();
    const { data } = await phone.dispatch(operations.fetchAutomationCommands(automationId)).unwrap();
    expect(data.filter(({ bvqItemId }) => bvqItemId === 2).map(({ id }) => id)).toEqual([260, 261, 262, 263]);
  });
});

describe('board users', () => {
  beforeEach(() => phone.hold(siteWith()));

  // This code is on the board from the start, at position 0 and with type 64. A created user
  // therefore gets position 1, unless the test empties the list first.
  const TRACTOR = '000000000052D6A10C';
  const KEYPAD = { code: '00000000000205080A', type: 4, mode: 2, name: 'Postman' };
  const held = () => installationsSelectors.getTransmitters(phone.getState(), automationId);
  // Without `data` the operation takes the accessory that was put in the store with
  // `setAccessoryData`.
  const create = (data?: object) => operations.createTransmitter({ automationId, data });
  // The chosen value 9 becomes the `mode` of the user that is acquired.
  const acquire = () =>
    operations.acquireLocalTransmitter({
      automationId,
      info: { controlItem: { items: [{ value: 9, description: '' }] } },
    });

  test('are read from the board, with the names that the app knows', async () => {
    await phone.dispatch(create(KEYPAD)).unwrap();
    // The board may write the code in lower case. It still has to match the known entry, and the
    // result has it in upper case.
    board.boardUsers[0].Code = TRACTOR.toLowerCase();
    // Name and group come from this list, but the mode comes from the board: 9 wins over the 1
    // given here. The known empty name stays empty, whereas the keypad code, which is not in this
    // list, gets a default name.
    const known = [{ code: TRACTOR, name: '', groupName: 'Farm', mode: 1 }];
    const { data } = await phone.dispatch(operations.getBoardusers({ automationId, data: known })).unwrap();
    expect(data).toMatchObject([
      { code: TRACTOR, name: '', groupName: 'Farm', mode: 9, typeDescription: 'VEX44DWL', automationId },
      { code: KEYPAD.code, name: 'Unnamed keypad code', state: 170, position: 1 },
    ]);
  });

  test('keep their names although the list of another board was read in between', async () => {
    const readList = () => phone.dispatch(operations.getBoardusers({ automationId, data: held() })).unwrap();
    await phone.dispatch(create(KEYPAD)).unwrap();
    const own = board.boardUsers;
    // The first pass reads a list with one foreign code, the second the own list again. `held()`
    // is evaluated anew for each read, so the second one passes on what the first has left. The
    // spread copies the user, so `own` keeps its code.
    for (const list of [[{ ...own[0], Code: '000000000011111111' }], own]) {
      board.boardUsers = list;
      await readList();
    }
    expect(held()).toMatchObject([{ code: TRACTOR }, { code: KEYPAD.code, name: 'Postman' }]);
  });

  // The three refusals arise in different places: a mode of 0 is no function and gives 400; a
  // stored code gives the position and type of the user that has it, 0 and 64, not the type 4 of
  // the new one; a conflict thrown by the library gives those of its error parameters, 3 and 5.
  test.each([
    { why: 'without a function', data: { ...KEYPAD, mode: 0 }, refusal: { message: 'No data', code: 400 } },
    { why: 'with a stored code', data: { ...KEYPAD, code: TRACTOR }, refusal: { code: 132, position: 0, type: 64 } },
    { why: 'after a library conflict', data: KEYPAD, isThrown: true, refusal: { code: 132, position: 3, type: 5 } },
  ])('are not added $why, and the code is not logged', async ({ data, isThrown, refusal }) => {
    const log = jest.spyOn(console, 'log');
    // The error itself contains the code, so logging it as a whole would reveal the code to anyone
    // who reads the log.
    const clash = { ErrorParams: { Position: 3, Type: 5 }, Data: { Code: data.code } };
    if (isThrown) phone.world.boardLink.throwNext('addBoardUser', 132, 'stored', clash);
    expect(await phone.outcomeOf(create(data))).toMatchObject(refusal);
    // The list in the store is empty because this test hasn't read it, and the one user on the
    // board is the tractor from the start.
    expect([held(), board.boardUsers.length, isMarked()]).toEqual([[], 1, false]);
    expect(JSON.stringify(log.mock.calls)).not.toContain(data.code);
    log.mockRestore();
  });

  test('are created from the accessory that is being added, changed and deleted', async () => {
    phone.dispatch(installationsActions.setAccessoryData(KEYPAD));
    const { data } = await phone.dispatch(create()).unwrap();
    await phone.dispatch(operations.editTransmitter({ ...data, name: 'Baker', mode: 5 })).unwrap();
    expect(held()).toMatchObject([{ code: TRACTOR }, { name: 'Baker', mode: 5, position: 1 }]);
    // The mode goes to the board, but the name doesn't: it is kept in the app alone.
    expect(board.boardUsers[1]).toMatchObject({ Mode: 5, Name: '' });

    await phone.dispatch(operations.deleteTransmitter({ automationId, code: TRACTOR, position: 0 })).unwrap();
    expect(board.boardUsers).toMatchObject([{ Code: KEYPAD.code }]);
    expect(isMarked()).toBe(true);
  });

  test('are marked as read, also from a board that gives its list no version', async () => {
    board.hasVersions = false;
    await phone.dispatch(operations.getBoardusers({ automationId, data: [] })).unwrap();
    // Without versions the list is stored under 0. A check for a falsy version would take it for a
    // list that was never read.
    expect(installationsSelectors.getTransmittersVersion(phone.getState(), automationId)).toBe(0);
  });

  describe('at positions that have changed since the list was read', () => {
    const FARMER = '000000000011111111';
    const DISMISSED = '000000000022222222';
    const readList = () => phone.dispatch(operations.getBoardusers({ automationId, data: held() })).unwrap();
    const remove = (code: string, position: number) => operations.deleteTransmitter({ automationId, code, position });
    const codes = () => board.boardUsers.map(({ Code }) => Code);
    const readsOfList = () => phone.world.boardLink.received.filter(({ call }) => call === 'getBoardUsers').length;
    // The positions are 1 and 2, so 3 minus the position swaps them, and a second call restores
    // them. The order of the array stays the same, which is why the expectations keep the farmer
    // first.
    const swapPlaces = () => {
      for (const boardUser of board.boardUsers) boardUser.Position = 3 - boardUser.Position;
    };

    // The two users are created at 0 and 1 and then moved to 1 and 2, so that a position is never
    // equal to the index in the array. The list is read last, so the store knows 1 and 2 until a
    // test moves the users.
    beforeEach(async () => {
      board.boardUsers.length = 0;
      for (const code of [FARMER, DISMISSED]) await phone.dispatch(create({ ...KEYPAD, code })).unwrap();
      for (const boardUser of board.boardUsers) boardUser.Position += 1;
      await readList();
    });

    test('are changed and deleted by their code, and a missing one is refused', async () => {
      swapPlaces();
      // The farmer is now at 2, yet the request still says 1, where the dismissed user is. An edit
      // by position would change the wrong user; the second entry must keep its mode.
      const farmer = { ...KEYPAD, automationId, code: FARMER, position: 1, mode: 5 };
      await phone.dispatch(operations.editTransmitter(farmer)).unwrap();
      expect(board.boardUsers).toMatchObject([{ Code: FARMER, Mode: 5 }, { Mode: KEYPAD.mode }]);
      swapPlaces();
      // After the second swap the dismissed user is at 2 and the farmer at 1, so the position is
      // outdated again. When the same request is repeated, the code is gone, and the farmer at 1
      // must not be deleted in its place.
      await phone.dispatch(remove(DISMISSED, 1)).unwrap();
      expect(codes()).toEqual([FARMER]);
      expect(await phone.outcomeOf(remove(DISMISSED, 1))).toMatchObject({ message: 'BOARD_USER_GONE' });
      expect(codes()).toEqual([FARMER]);
    });

    test('are not deleted when the list cannot be read again', async () => {
      swapPlaces();
      await phone.dispatch(operations.fetchTransmitterInfo(automationId)).unwrap();
      // The refusal is set after the info was fetched, so it meets the read that the deletion
      // needs. Position 2 now belongs to the farmer, so going on without a new list could delete
      // the wrong user.
      phone.world.boardLink.refuseNext('getBoardUsers');
      expect(await phone.outcomeOf(remove(DISMISSED, 2))).toMatchObject({ code: 126 });
      expect(codes()).toEqual([FARMER, DISMISSED]);
    });

    test.each<{ place: Place; left: string[] }>([
      { place: 'on a pocket device', left: [FARMER, DISMISSED] },
      // The phone is still on the KEY, but can't tell the name of its network.
      { place: 'online', left: [FARMER] },
    ])('are only kept if the phone joins another KEY while the list is read: $place', async ({ place, left }) => {
      swapPlaces();
      // Holds the answer back so that the change of place falls between the start of the read and
      // the deletion. `outcome` must not be awaited before `release`, or the test would wait for
      // ever.
      const reading = phone.world.boardLink.holdNext('getBoardUsers');
      const outcome = phone.outcomeOf(remove(DISMISSED, 2));
      await reading.arrived;
      phone.goTo(place);
      reading.release();
      await outcome;
      // Only the board counts here: after a move to another KEY nothing may be deleted, but a
      // network name that can't be read is no such move, and the deletion goes on.
      expect(codes()).toEqual(left);
    });

    test.each([true, false])('are not read again after own changes, with versions: %s', async (hasVersions) => {
      board.hasVersions = hasVersions;
      await readList();
      await phone.dispatch(remove(FARMER, 1)).unwrap();
      await phone.dispatch(create({ ...KEYPAD, code: FARMER })).unwrap();
      // The count is taken after a deletion and a creation by the app itself. The app knows their
      // effect on the list, so the next deletion has no reason to read it again, even when the
      // board gives no versions.
      const before = readsOfList();
      await phone.dispatch(remove(DISMISSED, 2)).unwrap();
      expect(readsOfList()).toBe(before);
    });
  });

  test('are acquired, unless the request is aborted or the code is already stored', async () => {
    const givenUp = phone.outcomeOf(acquire());
    // The request is aborted only once the board listens for a button, so that the abort meets an
    // acquisition in progress. `setImmediate` lets the pending steps run between two looks.
    while (!isListening(board)) await new Promise(setImmediate);
    abortAllRequests();
    expect(await givenUp).toMatchObject({ code: 41 });
    // The board must have stopped listening, or the button held next could still serve the request
    // that was given up.
    while (isListening(board)) await new Promise(setImmediate);

    holdButton(board, { Code: TRACTOR, Type: 64 });
    expect(await phone.outcomeOf(acquire())).toMatchObject({ code: 132, position: 0, type: 64 });
    expect(isMarked()).toBe(false);

    holdButton(board);
    // The new user gets position 1, as the tractor has 0, and its mode 9 is the value chosen in
    // `acquire`.
    const learnt = { code: '00000000009C3F51E2', position: 1, type: 64, mode: 9, state: 170 };
    expect((await phone.dispatch(acquire()).unwrap()).data).toEqual(learnt);
    expect(isMarked()).toBe(true);
  });

  test.each([
    { removeAllButLestra: true, left: 1 },
    { removeAllButLestra: undefined, left: 0 },
  ])('are all deleted, but for those of Lestra: $removeAllButLestra', async ({ removeAllButLestra, left }) => {
    // 0x01aa is 0x0100 added to 170, the state of the other users here. With the flag, one of the
    // two users on the board stays; without it, both are deleted.
    await phone.dispatch(create({ ...KEYPAD, state: 0x01aa })).unwrap();
    await phone.dispatch(operations.deleteAllTransmitters({ automationId, removeAllButLestra })).unwrap();
    expect(board.boardUsers).toHaveLength(left);
  });
});
