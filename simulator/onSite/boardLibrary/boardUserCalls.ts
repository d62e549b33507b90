/*
 * Lets the app read, add, change, remove, learn and import the board users of one simulated board.
 * The route first parses the order with the schema beside a handler, then runs the handler on
 * `board.boardUsers`. A cloud device may hold the same board object, so changes made here show up
 * there too, and `onBoard` keeps the cloud's fields out of the answers. Expected failures are
 * returned as refusals with an error code, not thrown.
 */
import { z } from 'zod';
import { boardUsersInfo, clashOf, createBoardUser, isLestra, type Refusal, refusalOf, store } from '../../boardMemory';
import type { BoardUser } from '../../equipment';
import { learn } from '../../radio';
import { removeFrom } from '../../removeFrom';
import { type CallContext, call, done, nothing, refusal } from './call';

/** How long a board takes for each part of an imported list, in milliseconds */
const IMPORT_STEP = 100;

const optionalCommand = z.int().nullish();

/**
 * Strict, so an unknown field fails the parse, which the route records as a complaint and answers
 * with error 121. A code needs whole pairs of hexadecimal digits: "0A1B" passes, "0A1" and an
 * empty code do not.
 */
const record = z.strictObject({
  Code: z.string().regex(/^([\dA-F]{2})+$/i),
  Type: z.int(),
  Mode: z.int(),
  State: z.int(),
  Autom1Cmd: optionalCommand,
  Autom2Cmd: optionalCommand,
  Autom3Cmd: optionalCommand,
  Autom4Cmd: optionalCommand,
  DateFrom: z.string().nullish(),
  DateTo: z.string().nullish(),
});

const connected = z.array(z.strictObject({ Class: z.int(), BoardId: z.int(), BvqAddress: z.int() })).optional();

/** Removes the fields that only the cloud stores. */
const onBoard = ({ Name, GroupName, TypeDescription, Used, isOnlyOnBoard, ...kept }: Omit<BoardUser, 'Position'>) =>
  kept;

const refusedBy = (reason: Refusal) => ({ Success: false, ...reason });

/**
 * A board user added while the board is also behind a gateway is marked as not yet known to that
 * cloud device.
 */
const add = ({ board, device }: CallContext, sent: z.infer<typeof record>) =>
  store<BoardUser>(board.boardUsers, createBoardUser({ ...sent, ...(device && { isOnlyOnBoard: true }) }));

const NOBODY_THERE = refusal(64, 'no board user there');

export const BOARD_USER_CALLS = {
  getBoardUsers: call(nothing, (_, { board }) => done({ Items: board.boardUsers.map(onBoard) })),
  getBoardUsersInfo: call(nothing, (_, { board, say }) => done(boardUsersInfo(board, say))),

  addBoardUser: call(z.strictObject({ boardUser: record, connected }), ({ boardUser }, context) => {
    const reason = refusalOf(context.board, boardUser.Code);
    return reason ? refusedBy(reason) : done({ Position: add(context, boardUser).Position });
  }),
  modifyBoardUser: call(
    z.strictObject({ boardUser: record.extend({ Position: z.int() }), connected }),
    ({ boardUser }, { board }) => {
      const held = board.boardUsers.find(({ Position }) => Position === boardUser.Position);
      if (!held) return NOBODY_THERE;
      const clash = clashOf(board, boardUser.Code, boardUser.Position);
      if (clash) return refusedBy(clash);
      // Copies only the board's own fields, so the name, group and description that the cloud
      // stores in the same entry survive the change, as does its `isOnlyOnBoard` mark.
      Object.assign(held, onBoard(createBoardUser(boardUser)));
      return done();
    },
  ),
  removeBoardUsers: call(z.strictObject({ position: z.int().min(0).optional() }), ({ position }, { board }) => {
    // Position 0 is valid, hence the comparison with `undefined`. Without a position everyone is
    // removed, which succeeds even on an empty list.
    if (position !== undefined && !board.boardUsers.some(({ Position }) => Position === position)) return NOBODY_THERE;
    removeFrom(board.boardUsers, ({ Position }) => position === undefined || Position === position);
    return done();
  }),
  removeAllBoardUsersButLestra: call(nothing, (_, { board }) => {
    removeFrom(board.boardUsers, (boardUser) => !isLestra(boardUser));
    return done();
  }),

  acquireBoardUser: call(
    z.strictObject({ mode: z.int(), seconds: z.int().positive() }),
    async (order, { board, clock, device, signal }) => {
      const learned = await learn(clock, board, { ...order, signal });
      if ('ErrorCode' in learned) return refusedBy(learned);
      // The mark goes on the learned entry itself, while the answer is a copy without it.
      if (device) learned.isOnlyOnBoard = true;
      return done(onBoard(learned));
    },
  ),

  /** Imports a part of a list. Codes that the board already knows stay unchanged. */
  importBoardUsersList: call(
    z.strictObject({
      boardClass: z.int().optional(),
      boardId: z.int().optional(),
      boardUsers: z.array(record),
      connected,
      clearsFirst: z.boolean(),
    }),
    async ({ boardClass, boardUsers, clearsFirst }, context) => {
      const { board, clock } = context;
      // Checked before anything is cleared, so a list for another class leaves the board
      // untouched. A missing class is refused as well.
      if (boardClass !== board.class) return refusal(66, 'the list is for another class of boards');
      await clock.wait(IMPORT_STEP);
      if (clearsFirst) removeFrom(board.boardUsers, (boardUser) => !isLestra(boardUser));
      for (const boardUser of boardUsers) {
        // Known codes are skipped before `refusalOf` is asked, so they cannot end the import.
        if (clashOf(board, boardUser.Code)) continue;
        const reason = refusalOf(board, boardUser.Code);
        // Entries stored before the refusal stay. If the third of five new codes is refused, the
        // first two remain and the last two are never tried.
        if (reason) return refusedBy(reason);
        add(context, boardUser);
      }
      return done();
    },
  ),
};
