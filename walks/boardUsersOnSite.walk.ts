/*
 * Drives the app in a browser against a simulated board, cloud and phone, to check how board users
 * are managed while the phone is on the KEY and what reaches the cloud afterwards. A test opens
 * the automation through the KEY, changes board users in the app or directly in
 * `board.boardUsers`, and then compares the screen with the board's memory. Faults and holds on
 * `app.world.boardLink` have to be set before the tap that sends the command, because they apply
 * to the next command of that name. Uploads can only be checked after `leaveSite`, which ends the
 * local connection, and `uploaded` then reads the result from the cloud.
 */
import type { Route } from 'playwright-core';
import { createBoardUser } from '../simulator/boardMemory';
import { changeFromOtherPhone } from '../simulator/cloud/otherPhone';
import type { Board } from '../simulator/equipment';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { holdButton, isListening, NEW_REMOTE } from '../simulator/radio';
import {
  BOARD_USERS_CARD,
  confirmDeletion,
  expectNoCodeInLogs,
  FIELD,
  save,
  saveAndGoOn,
  seesList,
  selectButton,
  startAdding,
  switchButton,
  withCode,
} from './boardUsers';
import { button, choose, dismissError, untilIdle, untilSynchronised } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { openAutomationOnKey } from './openAutomation';

let app: WalkedApp;
// One test skips minutes with `page.clock.fastForward`, so the app is opened with a clock that can
// be moved.
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
});
afterEach(() => app.close());

const LEARNT = 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.RADIO_LOCAL_SUBTITLE';
const NOT_CONNECTED = 'GLOBAL.ERRORS_MESSAGE.ERROR NO CONNECTED TO LOCAL SITE';

/**
 * Goes from the list of board users back to the installations, where the upload starts. The KEY is left last: without it
 * the automation is offline, and a drawer soon covers its screens.
 */
const leaveSite = async () => {
  // The titles are in the order in which the screens appear on the way back. Waiting for one
  // before tapping matters, because the same arrow icon is on the screen before, and an early tap
  // would go there.
  for (const title of ['TRANSMITTER_LIST.TITLE', 'AUTOMATION_DETAILS.SUBDESCRIPTION', 'Barn gate']) {
    await app.sees(title);
    await app.tapIcon('arrow-left');
  }
  app.leaveKey();
};

/**
 * Reads the cloud anew on every call, so that `app.until` can poll it. It looks at the first
 * device only, and gives an empty list while the installation or its device list is absent.
 */
const uploaded = () => app.cloud.localSites.find(({ Id }) => Id === 201)?.LocalDevices?.[0].Boardusers ?? [];

test('on the QIRO KEY board users are learnt, scanned, typed, changed and deleted, and uploaded later', async () => {
  const board = await openAutomationOnKey(app);
  await app.tap(BOARD_USERS_CARD);
  await seesList(app, board, ['Farm']);

  // The code ends in 52D6A10C like the Tractor's and differs in its first two digits, so the board
  // gets a second button of a remote control it already knows. This is why only a button name is
  // typed here, and no group name.
  holdButton(board, { Type: 64, Code: '020000000052D6A10C' });
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  await app.type(FIELD.buttonName, 'Harvester');
  await choose(app, 'Function', 'Open');
  await save(app);
  await app.tap('Add another');

  // Of this text, the middle part 71AD08B6 comes back below as the end of the stored code
  // 000000000071AD08B6.
  app.phone.codeInView = '40_71AD08B6_2_VEX42DWL';
  await app.tap('Remote control');
  await app.tap('QR code');
  await app.type(FIELD.groupName, 'Vet');
  await app.type(FIELD.buttonName, 'Van');
  await choose(app, 'Function', 'Open');
  await save(app);
  await app.tap('Add another');

  await app.tap('Keypad code');
  await app.tap('Manual');
  await app.tap('GLOBAL.ADD');
  await app.type(FIELD.name, 'Milk lorry');
  await choose(app, 'Function', 'Open');
  await app.page.getByLabel('Code 1', { exact: true }).click();
  await app.page.keyboard.type('90');
  await saveAndGoOn(app);
  await seesList(app, board, ['Farm', 'Vet', 'Milk lorry']);
  // The three new board users were added with the function Open and have mode 2, while the Tractor
  // keeps its 9. The keypad code 90 is stored with one byte per digit: 9 becomes 09 and 0 becomes
  // 0A.
  expect(board.boardUsers.map(({ Code, Mode }) => `${Code} ${Mode}`)).toEqual([
    '000000000052D6A10C 9',
    '020000000052D6A10C 2',
    '000000000071AD08B6 2',
    '00000000000000090A 2',
  ]);

  // The first try deletes the old button, but can't add the new one. The second try adds the new button at the freed
  // position, and must not delete it again.
  await app.tap('Farm');
  await app.tap('Tractor');
  await switchButton(app);
  await selectButton(app, 2);
  await switchButton(app);
  await app.type(FIELD.buttonName, 'Quad');
  await choose(app, 'Function', 'Close');
  // Only adding is refused. The deletion that the app sends before it goes through, which leaves
  // the board between the two states.
  app.world.boardLink.refuseNext('addBoardUser');
  await save(app);
  await app.sees('Command not executed');
  await app.tap('GLOBAL.RETRY');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('Quad');
  // The second digit of the code tells the button, counted from 0. The Tractor's 0 has gone,
  // button 2 of the Quad gives 1, and the Harvester still has 2.
  expect(withCode(board, '52D6A10C').map(({ Code }) => Code[1])).toEqual(['1', '2']);

  await button(app, 'Delete Harvester').click();
  await confirmDeletion(app);
  await app.tap('GLOBAL.CONTINUE');
  await app.tapIcon('arrow-left');
  await seesList(app, board, ['Farm']);
  expectNoCodeInLogs(app, '52D6A10C', '71AD08B6');

  await leaveSite();
  // Four board users were on the board, the Quad replaced the Tractor, and the Harvester was
  // deleted, so three are left to upload.
  await app.until(() => uploaded().length === 3);
  expect(uploaded().map(({ Name }) => Name)).toEqual(['Quad', 'Van', 'Milk lorry']);
  // The keypad code was added without a group name, so only the first two are compared.
  expect(
    uploaded()
      .map(({ GroupName }) => GroupName)
      .slice(0, 2),
  ).toEqual(['Farm', 'Vet']);
}, 120_000);

// These tests start with one board user on the board, the form for a new remote control open, and
// no button pressed yet.
describe('a remote control that the user leaves unfinished', () => {
  let board: Board;
  beforeEach(async () => {
    board = await openAutomationOnKey(app);
    await app.tap(BOARD_USERS_CARD);
    await seesList(app, board, ['Farm']);
    await startAdding(app, 'Remote control');
    await app.tap('GLOBAL.ADD');
    // The open form alone doesn't show that the board is ready. The tests hold the button
    // themselves, and one cuts the app off first, so the board must already be listening.
    await app.until(() => isListening(board));
  });

  const goToList = async () => {
    await app.tapIcon('arrow-left');
    await app.tapIcon('arrow-left');
    await app.sees('TRANSMITTER_LIST.TITLE');
  };

  test('is deleted at once', async () => {
    holdButton(board);
    await app.sees(LEARNT);
    // Makes sure that the remote control was stored beside the Tractor. Otherwise the single board
    // user expected below could also mean that nothing had been learnt.
    expect(board.boardUsers).toHaveLength(2);
    await app.tapIcon('arrow-left');
    await app.until(() => board.boardUsers.length === 1);
  }, 60_000);

  test('stays on the board if it was saved and only the answer was lost', async () => {
    holdButton(board);
    await app.sees(LEARNT);
    await app.type(FIELD.buttonName, 'Quad');
    // `fetch` lets the request through, so the board carries out the change. `abort` then drops
    // the answer, and to the app this looks like a failed request. With `times: 1`, the second
    // save gets its answer.
    const loseAnswer = async (route: Route) => {
      await route.fetch();
      await route.abort();
    };
    await app.page.route('**/board/modifyBoardUser', loseAnswer, { times: 1 });
    await save(app);
    await dismissError(app, 'GLOBAL.GENERIC_ERROR_TOAST');
    // This time the board itself refuses. A clear refusal of the second save says nothing about
    // the first one, so going back must still not delete the remote control.
    app.world.boardLink.refuseNext('modifyBoardUser');
    await save(app);
    await dismissError(app, 'GLOBAL.GENERIC_ERROR_TOAST');
    await app.tapIcon('arrow-left');
    await app.sees('GLOBAL.ADD');
    // The board should keep two board users, so there is no change to wait for. Once the busy
    // overlay has gone, a deletion started by going back would have shown in the count.
    await untilIdle(app);
    expect(board.boardUsers).toHaveLength(2);
  }, 60_000);

  test('stays in the list if the board learns it without the KEY, and can be deleted there', async () => {
    // The phone stays on the KEY's network but can't read its name any more, so the app treats the
    // automation as offline while the board goes on listening.
    app.phone.isSsidReadable = false;
    await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');
    await app.sees('Barn gate');
    holdButton(board);
    await dismissError(app, NOT_CONNECTED);
    app.phone.isSsidReadable = true;
    await app.sees(KEY_SSID);
    await app.tap('Barn gate');
    await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
    await app.tap(BOARD_USERS_CARD);
    // The board learnt the code, but the form was never saved, so the list has to make do with a
    // substitute name.
    await seesList(app, board, ['Farm', 'Unnamed remote control']);
    expect(board.boardUsers).toHaveLength(2);
    await app.tap('Unnamed remote control');
    await button(app, 'Delete Unnamed button').click();
    await confirmDeletion(app);
    await app.until(() => board.boardUsers.length === 1);
  }, 60_000);

  test('is not looked for on another gate that the KEY was plugged into meanwhile', async () => {
    holdButton(board);
    await app.sees(LEARNT);
    // The copy has an array of its own, so a change to one gate's board users doesn't show in the
    // other's. Its single board user is built from `NEW_REMOTE`, to give a deletion sent to the
    // wrong gate something to hit.
    const other = { ...board, boardUsers: [{ ...createBoardUser({ ...NEW_REMOTE, Mode: 2 }), Position: 0 }] };
    app.joinKey(other);
    await app.tapIcon('arrow-left');
    await dismissError(app, NOT_CONNECTED);
    expect(other.boardUsers).toHaveLength(1);
    await goToList();
    // These are the two board users of the first gate, as the app has stored them: the Tractor in
    // its group Farm, and the remote control learnt before the KEY was moved. The other gate has
    // only one.
    await app.sees('2 stored');
    await app.sees('Farm');
    await app.sees('Unnamed remote control');
  }, 60_000);
});

test('nothing can be pressed while a deletion first reads the long list of a board that somebody has changed', async () => {
  const board = await openAutomationOnKey(app);
  await app.tap(BOARD_USERS_CARD);
  await seesList(app, board, ['Farm']);
  // Changes the board behind the app's back, so the list that the app has just read is out of date
  // when the deletion begins.
  board.boardUsers.push({ ...createBoardUser({ Code: '000000000000000909', Type: 4, Mode: 9 }), Position: 1 });
  await app.tap('Farm');
  // Holds for the same command are used up in order: the first catches the reading before the
  // deletion, the other the reading after it. Both must be in place before the deletion is
  // confirmed.
  const reading = app.world.boardLink.holdNext('getBoardUsers');
  const removing = app.world.boardLink.holdNext('removeBoardUsers');
  const readingAgain = app.world.boardLink.holdNext('getBoardUsers');
  await button(app, 'Delete Tractor').click();
  await confirmDeletion(app);
  await reading.arrived;
  await app.page.clock.fastForward(125_000);
  // The order matters: the app sends the removal only after the first reading has been answered,
  // so `removing` can't arrive before `reading` is released. The overlay is checked while the
  // answer is still held.
  for (const { arrived, release } of [reading, removing]) {
    await arrived;
    expect(await app.page.getByTestId('loader').isVisible()).toBe(true);
    release();
  }
  await readingAgain.arrived;
  await app.tap('GLOBAL.CONTINUE');
  // The result of the deletion can be closed while the second reading is still held. After that
  // the overlay has to be back, and it must outlast another 100 seconds.
  await app.page.getByTestId('loader').waitFor();
  await app.page.clock.fastForward(100_000);
  expect(await app.page.getByTestId('loader').isVisible()).toBe(true);
  readingAgain.release();
  await seesList(app, board, ['Unnamed keypad code']);
}, 60_000);

test('the board users of a partly failed import are uploaded with their names', async () => {
  // This is the cloud's own list, so the helpers pushed here are part of what the app later offers
  // for import. The position goes into the code too, which keeps the four codes different:
  // position 3 gives 000000000013C07E00.
  const { boardUsers } = app.cloud.boardUserLists[0];
  for (let Position = 3; Position < 7; Position += 1) {
    boardUsers.push({ ...boardUsers[0], Position, Name: `Helper ${Position}`, Code: `00000000001${Position}C07E00` });
  }
  const board = await openAutomationOnKey(app);
  await app.tap(BOARD_USERS_CARD);
  await seesList(app, board, ['Farm']);
  await app.tapIcon('more');
  await app.tap('GLOBAL.IMPORT_BU_LIST');
  await choose(app, 'IMPORT_EXPORT_BU_LIST.PLACEHOLDER_BU_LIST', 'Caretakers');
  await app.sees('IMPORT_EXPORT_BU_LIST.COMPATIBLE');
  // The app sends the list in several commands. The first one passes and the second is refused, so
  // the import stops halfway with some board users already on the board.
  app.world.boardLink.passNext('importBoardUsersList');
  app.world.boardLink.refuseNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await dismissError(app, 'GLOBAL.ERRORS.126');
  await app.tapIcon('arrow-left');
  await seesList(app, board, ['Farm']);

  await leaveSite();
  await app.until(() => uploaded().length > 1);
  // The Tractor was there before, and the command that passed carried the first five entries of
  // the list. The rest must not appear in the cloud, because the board never got them.
  expect(uploaded().map(({ Name }) => Name)).toEqual(['Tractor', ...boardUsers.slice(0, 5).map(({ Name }) => Name)]);
}, 90_000);

test('board users that could not be read are read on the next visit, and are read-only without the KEY', async () => {
  const board = await openAutomationOnKey(app);
  board.boardUsers.push({ ...createBoardUser({ Code: '000000000000000909', Type: 4, Mode: 9 }), Position: 1 });
  // Only the first reading fails. The second visit has to ask the board again instead of showing
  // an empty or outdated list.
  app.world.boardLink.refuseNext('getBoardUsers');
  await app.tap(BOARD_USERS_CARD);
  await dismissError(app, 'GLOBAL.ERRORS.126');
  await app.tapIcon('arrow-left');
  await app.tap(BOARD_USERS_CARD);
  await seesList(app, board, ['Farm', 'Unnamed keypad code']);
  await app.tapIcon('arrow-left');
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await app.tapIcon('arrow-left');
  app.leaveKey();
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.tap(BOARD_USERS_CARD);
  await app.tap('Farm');
  await app.sees('Tractor');
  // `count` doesn't wait, so the Tractor must be on screen before this. Otherwise zero icons could
  // just mean that the screen hasn't been drawn yet.
  for (const icon of ['add', 'more', 'edit', 'delete']) {
    expect(await app.page.getByTestId(icon).filter({ visible: true }).count()).toBe(0);
  }
  await app.tap('Tractor');
  expect(await app.page.getByLabel('Button name', { exact: true }).isEditable()).toBe(false);
  expect(await button(app, 'Save and continue').isDisabled()).toBe(true);
}, 60_000);

test('after changes on site and on another phone, the board users can still be opened without the KEY', async () => {
  // Starts at the list of installations and ends at the installation's own screen, where the
  // caller can go on with the gate. Synchronising has to end first, or the installation can't be
  // opened.
  const seesWithoutKey = async (stored: string, ...names: string[]) => {
    await untilSynchronised(app);
    await app.tap('Schmitz Farm');
    await app.tap('Barn gate');
    await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
    await app.tap(BOARD_USERS_CARD);
    await app.sees(stored);
    for (const name of names) await app.sees(name);
    for (const title of ['TRANSMITTER_LIST.TITLE', 'AUTOMATION_DETAILS.SUBDESCRIPTION']) {
      await app.sees(title);
      await app.tapIcon('arrow-left');
    }
    await app.sees('Barn gate');
  };

  const board = await openAutomationOnKey(app);
  // The second round starts from the name that the first one has saved and uploaded: Tractor
  // becomes Harvester, then Harvester becomes Quad. So the way through KEY, upload and reading
  // without the KEY is also tested on data that has already made it once.
  for (const [name, newName] of [
    ['Tractor', 'Harvester'],
    ['Harvester', 'Quad'],
  ]) {
    await app.tap(BOARD_USERS_CARD);
    await seesList(app, board, ['Farm']);
    await app.tap('Farm');
    await app.tap(name);
    await app.type(FIELD.buttonName, newName);
    await saveAndGoOn(app);
    await app.sees(newName);
    await app.tapIcon('arrow-left');
    await leaveSite();
    await app.until(() => uploaded()[0]?.Name === newName);
    await seesWithoutKey('1 stored', 'Farm');
    app.joinKey();
    await app.sees(KEY_SSID);
    await app.tap('Barn gate');
    await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
  }

  // The upload of another phone gives the automation a new identifier.
  const [farm] = app.cloud.localSites;
  const LocalDevices = farm.LocalDevices?.map((gate) => {
    const vet = { ...gate.Boardusers[0], Code: '000000000071AD08B6', Position: 1, GroupName: 'Vet' };
    return { ...gate, Id: 990, Boardusers: [...gate.Boardusers, vet] };
  });
  changeFromOtherPhone(app.cloud, farm, { LocalDevices });
  // The app is still on the KEY and knows the gate by its old identifier. Only after leaving can
  // it fetch the gate with the identifier 990 and the second board user.
  await app.tap(BOARD_USERS_CARD);
  await leaveSite();
  await app.until(() => app.isStored('Vet'));
  await seesWithoutKey('2 stored', 'Farm', 'Vet');
}, 120_000);
