/*
 * Answers the calls that read a board's state, settings and password, and those that write
 * settings, run commands or search for connected automations. `getState` picks a reader from
 * `STATES` by category, while the other calls work on the board directly. The shape of an answer
 * depends on the call: settings and status come as a list, `getState` puts its fields beside
 * `Success`, and `autodetectAutomation` returns bare fields.
 */
import { z } from 'zod';
import { readSettings, writeSetting } from '../../boardSettings';
import { carryOut, errorsList, generalState, isIO, safetyInputsOf, search, statesOf } from '../../boards';
import { MODELS } from '../../cloud/models';
import type { Board } from '../../equipment';
import type { Say } from '../../texts';
import { BVQDefines } from '../../wire/boardLibrary';
import { type CallContext, call, done, NOT_SUPPORTED, nothing, refusal } from './call';

const { StateCategoryId: Category } = BVQDefines;

export const settingIds = z.strictObject({ ids: z.array(z.int()).optional() });

/**
 * Also used by the route for settings without a connected board, which passes a factory board with
 * no stored values. Without `ids` every setting is returned, whereas an empty list selects none
 * and still succeeds.
 */
export const settingsAnswer = (board: Board, say: Say, ids?: number[]) => {
  // Categories left without settings are dropped, so asking for one id held by a single category
  // returns just that category.
  const SettingsCategories = readSettings(board, say)
    .map((category) => ({ ...category, Settings: category.Settings.filter(({ Id }) => !ids || ids.includes(Id)) }))
    .filter(({ Settings }) => Settings.length);
  return [done({ SettingsCategories })];
};

/**
 * A reader returns `undefined` when the board lacks that state, which `getState` answers like an
 * unknown category, with error 62.
 */
const STATES: Record<number, (context: CallContext) => object | undefined> = {
  [Category.GENERAL]: ({ board }) => generalState(board),
  // Behind a gateway the device's firmware version takes precedence over the board's own.
  [Category.INFORMATION]: ({ board, device }) => ({
    BoardClass: board.class,
    BoardId: board.boardId,
    FwVersion: device?.firmwareVersion ?? board.versions.firmware,
    HwVersion: board.versions.hardware,
    GuiResVersion: board.versions.guiResources,
    LangResVersion: board.versions.languageResources,
  }),
  [Category.ERRORS_LIST]: ({ board }) => ({ ErrorsList: errorsList(board) }),
  [Category.SAFETY_INPUTS]: ({ board }) => ({ SafetyInputsCategories: safetyInputsOf(board) }),
  [Category.CONNECTED_AUTOMATIONS_LIST]: ({ board }) => ({
    ConnectedAutomations: board.connected.map(({ bvqItemId, class: Class, boardId }) => ({
      BvqItemId: bvqItemId,
      BvqClassName: MODELS.find(({ BoardClass, BoardId }) => BoardClass === Class && BoardId === boardId)?.BoardName,
      Class,
      BoardId: boardId,
    })),
  }),
  // A `clockError` of 60000 reports a time one minute ahead of the simulated clock.
  [Category.DATE_TIME]: ({ board, clock }) =>
    board.hasClock ? { DateTime: new Date(clock.now() + board.clockError).toISOString() } : undefined,
};

export const STATE_CALLS = {
  autodetectAutomation: call(z.strictObject({ bvqAddress: z.int() }), (_, { board }) => ({
    BoardClass: board.class,
    BoardId: board.boardId,
  })),
  scanConnectedAutomations: call(nothing, (_, { board, clock }) => {
    if (!isIO(board)) return NOT_SUPPORTED;
    if (board.isSearching) return refusal(126, 'still searching');
    // The answer does not wait for the search; the app reads the result later through `getState`,
    // and a second scan is refused while `isSearching` is set.
    search(clock, board);
    return done();
  }),

  readSettings: call(settingIds, ({ ids }, { board, say }) => settingsAnswer(board, say, ids)),
  writeSettings: call(
    z.strictObject({ settings: z.array(z.strictObject({ id: z.int(), value: z.int() })) }),
    ({ settings }, { board }) => [
      done({ Settings: settings.map(({ id, value }) => ({ Id: id, ResponseCode: writeSetting(board, id, value) })) }),
    ],
  ),

  getState: call(z.strictObject({ category: z.int() }), ({ category }, context) => {
    const state = STATES[category]?.(context);
    return state ? { Success: true, ...state } : refusal(62, 'no such state');
  }),
  getStatus: call(nothing, (_, { board, say }) => [{ States: statesOf(board, say) }]),
  executeCommand: call(
    z.strictObject({ command: z.int(), boardClass: z.int().optional(), boardId: z.int().optional() }),
    ({ command }, { board, clock }) => (carryOut(clock, board, command) ? done({ CommandId: command }) : NOT_SUPPORTED),
  ),

  readPassword: call(nothing, (_, { board }) =>
    isIO(board) ? NOT_SUPPORTED : done({ Enabled: board.password !== undefined, Password: board.password }),
  ),
  writePassword: call(
    z.union([
      z.strictObject({ isEnabled: z.literal(true), password: z.int().min(0).max(9999) }),
      z.strictObject({ isEnabled: z.literal(false) }),
    ]),
    (order, { board }) => {
      if (isIO(board)) return NOT_SUPPORTED;
      // `undefined` stands for a disabled password, because 0 is a valid one that `readPassword`
      // must still report as enabled.
      board.password = order.isEnabled ? order.password : undefined;
      return done();
    },
  ),
};
