/*
 * Serves the users that an automation's board stores, such as the buttons of remote controls. The
 * routes take the automation from the context, which must be set before they run, and work
 * directly on `board.boardUsers`, where the position identifies an entry. A code is checked before
 * it is stored or changed, and `refusedBy` passes on a refusal. Entries marked isOnlyOnBoard stay
 * out of the list until the sync task clears the mark.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { boardUsersInfo, clashOf, createBoardUser, isLestra, type Refusal, refusalOf, store } from '../boardMemory';
import type { BoardUser } from '../equipment';
import { learn } from '../radio';
import { removeFrom } from '../removeFrom';
import { sayIn } from '../texts';
import { TaskType } from '../wire/tasks';
import { needsBoard } from './access';
import { accepted, answerWith, cloudLanguage, numeric, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { startTask } from './tasks';

/**
 * Null is a value of its own here. Whether the key may be missing is decided by each schema.
 */
const command = z.int().nullable();

/**
 * The code consists of whole bytes in hexadecimal, in capitals or not: A1b2 is accepted, A1b is
 * not. The dates may be null but must be present.
 */
const newBoardUser = z.strictObject({
  Code: z.string().regex(/^([\dA-F]{2})+$/i),
  Type: z.int(),
  TypeDescription: z.string(),
  Mode: z.int(),
  State: z.int(),
  Name: z.string(),
  Autom1Cmd: command.optional(),
  Autom2Cmd: command.optional(),
  Autom3Cmd: command.optional(),
  Autom4Cmd: command.optional(),
  DateFrom: z.string().nullable(),
  DateTo: z.string().nullable(),
});
/** A change must have all four commands, even if they are null. */
const changedBoardUser = newBoardUser.extend({
  Position: z.int(),
  Autom1Cmd: command,
  Autom2Cmd: command,
  Autom3Cmd: command,
  Autom4Cmd: command,
});

/**
 * The base of a group is a complete code of 16 hexadecimal digits, from which `remoteOf` uses the
 * last eight.
 */
const group = z.strictObject({
  CodeBase: z.string().regex(/^[\dA-F]{16}$/i),
  GroupName: z.string(),
  Type: z.int(),
  TypeDescription: z.string(),
});

/** The codes of one remote control's buttons end alike. In some types, the end also contains the button's number. */
const remoteOf = (type: number, code: string) => {
  // For types other than 64 the end is rounded down to a multiple of four. Codes ending in
  // 00000005 and 00000006 both give 4 and so belong together, while for type 64 they stay 5 and 6.
  const end = Number.parseInt(code.slice(-8), 16);
  return type === 64 ? end : end - (end % 4);
};

/**
 * Sent with status 200, so the client recognises the refusal by Success and the code.
 */
const refusedBy = (refusal: Refusal) => answerWith({ Success: false, ...refusal });

const wholeList = z.strictObject({ nopagination: z.literal('true') });

/**
 * Both shapes are strict, so position and code come together or not at all. A query with just one
 * of them is a Complaint and cannot be mistaken for a request to delete everything.
 */
const oneOrAll = z.union([z.strictObject({}), z.strictObject({ position: numeric, code: z.string() })]);

export const boardUserRoutes = (cloud: Cloud) => {
  const { clock } = cloud;

  return new Hono()
    .get('/automations/:automationId/boardusers', (context) => {
      readQuery(context, wholeList);
      const Items = context.var.automation.board.boardUsers.filter(({ isOnlyOnBoard }) => !isOnlyOnBoard);
      // Describes the complete list as a single page, so the page size equals the number of
      // entries, even if that is 0.
      const Paging = { TotalCount: Items.length, TotalPages: 1, PageNumber: 1, PageSize: Items.length };
      return accepted({ Items, Paging });
    })
    .post('/automations/:automationId/boardusers', needsBoard, async (context) => {
      readQuery(context, wholeList);
      const sent = await readBody(context, newBoardUser);
      const { board } = context.var.automation;
      const refusal = refusalOf(board, sent.Code);
      // The refusal is decided before `store` runs, so a refused code leaves the list as it was.
      return refusal ? refusedBy(refusal) : accepted(store<BoardUser>(board.boardUsers, createBoardUser(sent)));
    })
    .patch('/automations/:automationId/boardusers', needsBoard, async (context) => {
      readQuery(context, wholeList);
      const sent = await readBody(context, changedBoardUser);
      const { board } = context.var.automation;
      // The position finds the entry, so a change can replace the code but cannot move the entry.
      const held = board.boardUsers.find(({ Position }) => Position === sent.Position);
      if (!held) return refused(64, 'no board user there');
      // The check gets the position too, since the list still contains the entry that is being
      // changed.
      const clash = clashOf(board, sent.Code, sent.Position);
      // Values that the schema does not know, such as GroupName, keep what they had.
      return clash ? refusedBy(clash) : accepted(Object.assign(held, sent));
    })
    .delete('/automations/:automationId/boardusers', needsBoard, (context) => {
      const { boardUsers } = context.var.automation.board;
      const which = readQuery(context, oneOrAll);
      // Without a position the request means the whole list, except for the entries that
      // `isLestra` picks out, which stay.
      if (!('position' in which)) {
        removeFrom(boardUsers, (boardUser) => !isLestra(boardUser));
        return accepted();
      }
      // Both must match, so a position that meanwhile holds another code is not deleted by
      // mistake.
      const held = boardUsers.find(({ Position, Code }) => Position === which.position && Code === which.code);
      if (!held) return refused(64, 'no such board user there');
      removeFrom(boardUsers, (boardUser) => boardUser === held);
      return accepted();
    })
    .patch('/automations/:automationId/boardusers/groups', async (context) => {
      const { CodeBase, GroupName, Type, TypeDescription } = await readBody(context, group);
      // The type is compared as well, because it decides how `remoteOf` reads the codes. Entries
      // marked isOnlyOnBoard are included, although the list does not show them.
      const members = context.var.automation.board.boardUsers.filter(
        (boardUser) => boardUser.Type === Type && remoteOf(Type, boardUser.Code) === remoteOf(Type, CodeBase),
      );
      if (members.length === 0) return refused(64, 'no board user of this group');
      for (const member of members) Object.assign(member, { GroupName, TypeDescription });
      return accepted({ CodeBase, GroupName, Type, TypeDescription });
    })
    .get('/automations/:automationId/boardusers/info', needsBoard, (context) => {
      const { language } = readQuery(context, z.strictObject({ language: cloudLanguage }));
      const { board } = context.var.automation;
      // UsedDb leaves out the same entries as the list route, so it equals the TotalCount there.
      return accepted({
        ...boardUsersInfo(board, sayIn(language)),
        Language: language,
        UsedDb: board.boardUsers.filter(({ isOnlyOnBoard }) => !isOnlyOnBoard).length,
      });
    })
    .get('/automations/:automationId/boardusers/acquire', needsBoard, async (context) => {
      const { mode, timeout } = readQuery(context, z.strictObject({ mode: numeric, timeout: numeric }));
      const { board } = context.var.automation;
      // The answer waits until learning ends. The request's abort signal goes along so that
      // learning can notice when the client gives up.
      const learned = await learn(clock, board, { mode, seconds: timeout, signal: context.req.raw.signal });
      // Only a refusal has an ErrorCode, which tells it apart from a learned user.
      if ('ErrorCode' in learned) return refusedBy(learned);
      const { Code, Position, Type, Mode, State, TypeDescription } = learned;
      return accepted({ Code, Position, Type, Mode, State, TypeDescription });
    })
    .get('/automations/:automationId/boardusers/synctask', ({ var: { account, automation } }) =>
      startTask(cloud, { account, device: automation, type: TaskType.SYNC_BOARDUSERS }, () => {
        // Once the mark is gone, the list route shows these entries too. Returning undefined means
        // that there is no refusal, as in `writeSettings`.
        for (const boardUser of automation.board.boardUsers) boardUser.isOnlyOnBoard = undefined;
        return undefined;
      }),
    );
};
