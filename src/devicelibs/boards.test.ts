import { boardOfModel } from '../../simulator/cloud/models';
import type { Board } from '../../simulator/equipment';
import { firmwareFiles } from '../../simulator/onSite/boardLibrary/firmwareCalls';
import { boardServices } from '../platform/boardServices';
import { files } from '../platform/files';
import { startTestPhone, type TestPhone } from '../testing/testPhone';
import {
  abortFwUpdate,
  autodetectAutomation,
  checkExportedLocalBuList,
  editGroup,
  getAutomationState,
  getAvailableAutomationClassesfn,
  readSettings,
  readSettingsStructure,
  setAutomationData,
  updatedFirmware,
  writeSettings,
} from '.';

let phone: TestPhone;
let board: Board;
beforeEach(async () => {
  phone = await startTestPhone();
  board = await phone.joinKey();
});
afterEach(() => phone.stop());

test('a board is found only at its own address, and refuses settings when another board is selected', async () => {
  board.bvqAddress = 2;
  expect(await autodetectAutomation()).toEqual({ success: false, errorMessage: 'no reply from the board' });
  expect(await autodetectAutomation(2)).toEqual({ success: true, data: { BoardClass: 1, BoardId: 1 } });

  setAutomationData({ automationClass: 2, automationBoardId: 1, bvqAddress: 2 });
  expect(await getAutomationState(2)).toMatchObject({ Success: true, BoardClass: 1, BoardId: 1 });
  await expect(writeSettings([{ id: 30, value: 50 }])).rejects.toMatchObject({ Success: false });
  expect(board.settings[30]).toBe(70);
});

test('settings are read one by one or all at once, and their structure even without a board', async () => {
  const values = ([answer]: Awaited<ReturnType<typeof readSettings>>) =>
    answer.Data?.SettingsCategories.flatMap(({ Settings }) => Settings.map(({ Value }) => Value));
  expect(values(await readSettings(30))).toEqual([70]);
  expect(values(await readSettings(0))).toHaveLength(Object.keys(board.settings).length);
  phone.leaveKey();
  expect(values(await readSettingsStructure(30))).toEqual([null]);
});

test('the board library answers in the language that was set last', async () => {
  boardServices.setLanguage('de-de');
  await getAutomationState(1);
  expect(getAvailableAutomationClassesfn().Data?.Classes).toContainEqual({ Id: 4, Description: 'Schranke' });
  boardServices.setLanguage('en-us');
});

test.each([
  { list: { boardClass: 1, boardId: 1 }, level: 1 },
  { list: { boardClass: 1, boardId: 2 }, level: 2 },
  { list: { boardClass: 2, boardId: 1 }, level: 3 },
  { list: {}, answer: { Success: true }, level: -1 },
  { list: {}, answer: { Success: false, Data: 1 }, level: undefined },
])('the list $list has the compatibility $level with the board', ({ list, answer, level }) => {
  if (answer) jest.spyOn(boardServices, 'checkBoardUsersImportCompatibility').mockReturnValueOnce(answer);
  expect(checkExportedLocalBuList(list)).toBe(level);
});

test('a renamed group has the buttons with its code base; the model is set for all board users', () => {
  const list = [
    { type: 128, code: '00a1b2c3d7' },
    { type: 64, code: '01a1b2c3d4' },
    { type: 17, code: '00A1B2C3D7' },
    { type: 5, code: '00A1B2C3D4' },
  ];
  expect(editGroup(list, 'A1B2C3D4', 'Otto', 'VEX44DWL').data).toEqual(list.slice(0, 2));
  expect(list).toMatchObject(Array(4).fill({ typeDescription: 'VEX44DWL' }));
});

describe('a firmware file', () => {
  const PATH = 'FW_SLG24_2.5.0.bin';
  const CONTENT = PATH.repeat(500);
  beforeEach(async () => {
    board = await phone.joinKey(boardOfModel(210));
    await files.write(PATH, CONTENT);
  });

  test.each([
    { end: 'an abort', atProgress: abortFwUpdate, failure: { errorCode: 41, errorMessage: 'request aborted' } },
    {
      end: 'a refusal',
      atProgress: () => phone.world.boardLink.refuseNext('doFwUpgrade'),
      failure: { errorCode: 126, errorMessage: 'not executed' },
    },
    {
      end: 'a lost link',
      atProgress: () => phone.leaveKey(),
      failure: { errorMessage: 'no reply from the board' },
    },
  ])('does not change the board after $end, and is installed by the next attempt', async ({ atProgress, failure }) => {
    const outcome = await updatedFirmware(PATH, '2.4.0', (progress) => progress > 0 && atProgress());
    expect(outcome).toEqual({ success: false, ...failure });
    expect([board.versions.firmware, phone.world.phone.isKeptAwake]).toEqual(['2.4.0', false]);

    await phone.joinKey();
    const seen: [number, boolean][] = [];
    const watch = (progress: number) => progress > 0 && seen.push([progress, phone.world.phone.isKeptAwake]);
    expect(await updatedFirmware(PATH, '', watch)).toEqual({ success: true, data: true });
    expect(seen).toEqual([45, 91, 100].map((progress) => [progress, true]));
    expect(firmwareFiles.get(board)?.toString()).toBe(CONTENT);
    expect([board.versions.firmware, phone.world.phone.isKeptAwake]).toEqual(['2.5.0', false]);
  });

  test('that is missing fails before anything is sent to the board', async () => {
    expect(await updatedFirmware('none.bin', '', () => {})).toMatchObject({ success: false });
    expect(phone.world.boardLink.received).toEqual([]);
  });
});
