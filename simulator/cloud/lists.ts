/*
 * Serves the routes for lists of board users: reading them, creating them from a device or from
 * data sent by the app, renaming, deleting and importing them into a board. Each request first
 * settles whose lists are meant through `ownerMeant`, so the owner may be someone other than the
 * account. Lists hold board users in the stored form; `kept` converts from the board's form and
 * `unpacked` converts back during an import. Changes share one path: compare the sent version,
 * alter `boardUserLists`, then let `changed` renew the owner's version and answer with it.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { clashOf, createBoardUser, refusalOf, store } from '../boardMemory';
import type { AccountId, Board, BoardUser } from '../equipment';
import { removeFrom } from '../removeFrom';
import { BVQDefines } from '../wire/boardLibrary';
import {
  CodeBoardusersFromName as BoardUserType,
  ExportedBuListCompatibility as Compatibility,
  UserStates,
} from '../wire/boardUsers';
import { TaskType } from '../wire/tasks';
import { managesDevice, needsBoard, ownerMeant } from './access';
import { answerWith, forCustomer, numeric, outdated, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { type KeptBoardUser, keptBoardUser } from './localSites';
import { findModel, MODELS } from './models';
import { startTask } from './tasks';

/** Board users exported from one board, to be imported into others */
type BoardUserList = {
  id: number;
  ownerId: AccountId;
  name: string;
  createdAt: string;
  updatedAt: string;
  boardClass?: number;
  boardId?: number;
  boardUsers: KeptBoardUser[];
};

/**
 * Fills in what the rolling-code remotes of the seed have in common. The name also serves as the
 * group name.
 */
const remote = (Position: number, Code: string, Name: string): KeptBoardUser => ({
  Position,
  Code,
  Name,
  Type: BoardUserType['Rolling code'],
  TypeDesc: 'VEX44DWL',
  Mode: 9,
  State: UserStates.STATE_ACTIVE,
  GroupName: Name,
});

/** One list that belongs to the technician, and one that belongs to a customer */
export const seedBoardUserLists = (): { boardUserLists: BoardUserList[] } => ({
  boardUserLists: [
    {
      id: 601,
      ownerId: 1,
      name: 'Caretakers',
      createdAt: '2025-01-19T07:30:00.000Z',
      updatedAt: '2025-01-19T07:30:00.000Z',
      boardClass: BVQDefines.AutomationClass.SLIDING_GATE,
      boardId: BVQDefines.SlidingGatesBoardId.SLG24,
      boardUsers: [
        remote(0, '000000000031C07E54', 'Karl Busch'),
        remote(1, '0000000000A90B62F8', 'Ines Roth'),
        {
          Position: 2,
          Code: '000000000004070101',
          Name: 'Cleaning',
          Type: BoardUserType.Keyboard,
          TypeDesc: '',
          Mode: 2,
          State: UserStates.STATE_ACTIVE,
        },
      ],
    },
    {
      id: 602,
      ownerId: 2,
      name: 'Family',
      createdAt: '2025-02-02T18:05:00.000Z',
      updatedAt: '2025-02-02T18:05:00.000Z',
      boardClass: BVQDefines.AutomationClass.SLIDING_GATE,
      boardId: BVQDefines.SlidingGatesBoardId.SLG24F,
      boardUsers: [remote(0, '00000000005C1E07A3', 'Otto Brandt')],
    },
  ],
});

/**
 * Leaves out `isOnlyOnBoard`, which only has a meaning on the board, and renames `TypeDescription`
 * to the stored `TypeDesc`. `unpacked` reverses the renaming.
 */
const kept = ({ isOnlyOnBoard, TypeDescription, ...boardUser }: BoardUser): KeptBoardUser => ({
  ...boardUser,
  TypeDesc: TypeDescription,
});

const unpacked = ({ Code, Type, TypeDesc, ...more }: KeptBoardUser) => {
  // The stored form allows null, for example in `DateFrom`. Such fields are dropped so that
  // `createBoardUser` doesn't receive them, while 0, false and an empty text stay.
  const given = Object.fromEntries(Object.entries(more).filter(([, value]) => value !== undefined && value !== null));
  return createBoardUser({ ...given, Code, Type, TypeDescription: TypeDesc ?? '' });
};

/**
 * Remote controls are what remains after keyboards and transponders. List 601 has 3 board users, 1
 * keyboard and no transponder, so it reports 3 - 1 - 0 = 2 remote controls.
 */
const summary = ({ boardUsers, ...list }: BoardUserList) => {
  const count = (type: number) => boardUsers.filter(({ Type }) => Type === type).length;
  const keyboards = count(BoardUserType.Keyboard);
  const transponders = count(BoardUserType.Transponder);
  return {
    Id: list.id,
    Name: list.name,
    CreatedAt: list.createdAt,
    UpdatedAt: list.updatedAt,
    BvqClassId: list.boardClass,
    BvqBoardId: list.boardId,
    RemoteControls: boardUsers.length - keyboards - transponders,
    Keyboards: keyboards,
    Transponders: transponders,
  };
};

/**
 * The class has to match, the board within the class only decides between full and partial
 * compatibility. List 601 comes from an SLG24: it is compatible with model 210, which has that
 * board, and incompatible with model 220, a swing gate. An unknown model is incompatible.
 */
const compatibility = (list: BoardUserList, modelId: number) => {
  const model = findModel(modelId);
  if (!model || model.BoardClass !== list.boardClass) return Compatibility.INCOMPATIBLE;
  return model.BoardId === list.boardId ? Compatibility.COMPATIBLE : Compatibility.ALMOST;
};

/** Imports the board users. Codes that the board already knows stay unchanged. */
const bringTo = (board: Board, boardUsers: KeptBoardUser[]) => {
  // The known code is skipped before `refusalOf` is asked, so it can't stop the import. The first
  // refusal ends the loop and is returned with the board user concerned; those stored before it
  // stay on the board. Undefined means that the whole list went through.
  for (const boardUser of boardUsers.map(unpacked)) {
    if (clashOf(board, boardUser.Code)) continue;
    const refusal = refusalOf(board, boardUser.Code);
    if (refusal) return { ...refusal, boardUser };
    store<BoardUser>(board.boardUsers, boardUser);
  }
  return undefined;
};

const common = { Name: z.string().min(1), Version: z.string() };
const change = z.strictObject(common);
const madeOffline = z.strictObject({
  ...common,
  LocalsiteId: z.int(),
  BvqClassName: z.string(),
  Boardusers: z.array(keptBoardUser),
});
/**
 * The objects are strict, so the fields decide which form applies. Data made offline carries
 * either all three of `LocaldeviceId`, `BvqClassId` and `BvqBoardId` or none of them, and
 * `DeviceId` can't be mixed with either.
 */
const newList = z.union([
  z.strictObject({ ...common, DeviceId: z.int() }),
  madeOffline,
  madeOffline.extend({ LocaldeviceId: z.int(), BvqClassId: z.int(), BvqBoardId: z.int() }),
]);

/** All lists of a user have one version. A change based on an older version is refused. */
export const listRoutes = (cloud: Cloud) => {
  const { boardUserLists, clock, devices, listVersions } = cloud;
  const isOutdated = (ownerId: AccountId, version: string) =>
    version !== listVersions.current(ownerId, 'boardusersLists').Version;
  // Call this after the change. The renewed version goes into the answer, since the app has to
  // send it with its next change, and it is spread last so that `more` can't replace it.
  const changed = (ownerId: AccountId, more = {}) =>
    answerWith({ ...more, ...listVersions.renew(ownerId, 'boardusersLists') });
  // The owner has to match too. If `ownerMeant` gives no owner, no list matches and the routes
  // answer 404, without a separate check.
  const find = (listId: string, ownerId?: AccountId) =>
    boardUserLists.find((list) => list.id === Number(listId) && list.ownerId === ownerId);

  return new Hono()
    .get('/v1/devices/boardusers', (context) => {
      const { userId, modelId } = readQuery(context, forCustomer.extend({ modelId: numeric.optional() }));
      const ownerId = ownerMeant(cloud, context.var.account, userId);
      if (!ownerId) return refused(63, 'not your customer', 403);
      // An owner without lists gets an empty array together with the current version, which is
      // needed to create the first list.
      return answerWith({
        Lists: boardUserLists
          .filter((list) => list.ownerId === ownerId)
          .map((list) => ({
            ...summary(list),
            ...(modelId !== undefined && { Compatibility: compatibility(list, modelId) }),
          })),
        ...listVersions.current(ownerId, 'boardusersLists'),
      });
    })
    .get('/v1/devices/boardusers/:listId{[0-9]+}', (context) => {
      const { userId } = readQuery(context, forCustomer);
      const list = find(context.req.param('listId'), ownerMeant(cloud, context.var.account, userId));
      if (!list) return refused(64, 'list not found', 404);
      // Only this route sends the board users themselves; the route for all lists sends their
      // counts.
      return answerWith({ ...summary(list), Boardusers: list.boardUsers });
    })
    .post('/v1/devices/boardusers/export', async (context) => {
      const { userId } = readQuery(context, forCustomer);
      const sent = await readBody(context, newList);
      const { account } = context.var;
      const ownerId = ownerMeant(cloud, account, userId);
      if (!ownerId) return refused(63, 'not your customer', 403);
      // A new list changes the owner's version as well, so creating one needs the current version.
      if (isOutdated(ownerId, sent.Version)) return outdated();

      const now = clock.iso();
      const list = { id: cloud.newId(), ownerId, name: sent.Name, createdAt: now, updatedAt: now };
      if ('DeviceId' in sent) {
        const device = devices.find(({ id }) => id === sent.DeviceId);
        // The right to the device is checked for the account that asks, even when the list will
        // belong to a customer.
        if (!device?.board || !managesDevice(cloud, account, device)) return refused(64, 'device not found', 404);
        const { boardId, boardUsers, class: boardClass } = device.board;
        // `kept` makes a new object for each board user, so a later change to a field on the board
        // doesn't alter the list.
        boardUserLists.push({ ...list, boardClass, boardId, boardUsers: boardUsers.map(kept) });
      } else {
        // Several models can share a board: SLG24 belongs to 210 and 212. The first match is
        // enough, because class and board number are the same for both.
        const model = MODELS.find(({ BoardName }) => BoardName && BoardName === sent.BvqClassName);
        // Numbers sent by the app take precedence over those found by name. If the name is unknown
        // too, both stay undefined and the list is still stored.
        const [boardClass, boardId] =
          'BvqClassId' in sent ? [sent.BvqClassId, sent.BvqBoardId] : [model?.BoardClass, model?.BoardId];
        boardUserLists.push({ ...list, boardClass, boardId, boardUsers: sent.Boardusers });
      }
      return changed(ownerId, { Id: list.id });
    })
    .patch('/v1/devices/boardusers/:listId{[0-9]+}', async (context) => {
      const { userId } = readQuery(context, forCustomer);
      const { Name, Version } = await readBody(context, change);
      const list = find(context.req.param('listId'), ownerMeant(cloud, context.var.account, userId));
      if (!list) return refused(64, 'list not found', 404);
      // The list is looked up before the version is compared, so a deleted list gives 404 and not
      // the answer for an outdated version.
      if (isOutdated(list.ownerId, Version)) return outdated();
      list.name = Name;
      list.updatedAt = clock.iso();
      return changed(list.ownerId);
    })
    .delete('/v1/devices/boardusers/:listId{[0-9]+}', (context) => {
      const { userId, version } = readQuery(context, forCustomer.extend({ version: z.string() }));
      const list = find(context.req.param('listId'), ownerMeant(cloud, context.var.account, userId));
      if (!list) return refused(64, 'list not found', 404);
      if (isOutdated(list.ownerId, version)) return outdated();
      // Compares the object itself, so exactly the list found above is removed.
      removeFrom(boardUserLists, (held) => held === list);
      return changed(list.ownerId);
    })
    .post('/automations/:automationId/boardusers/:listId{[0-9]+}/import', needsBoard, (context) => {
      const { userId } = readQuery(context, forCustomer);
      const { account, automation } = context.var;
      const list = find(context.req.param('listId'), ownerMeant(cloud, account, userId));
      if (!list) return refused(64, 'list not found', 404);
      // The import runs as a task, and a refusal returned by `bringTo` becomes the result of the
      // callback. The list itself isn't changed, so its version stays.
      return startTask(cloud, { account, device: automation, type: TaskType.ADD_BOARDUSERS }, () =>
        bringTo(automation.board, list.boardUsers),
      );
    });
};
