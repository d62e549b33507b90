/*
 * Fetches, creates, renames and deletes exported lists of board users, and keeps files of the
 * user's own lists on the phone. Offline, the user's own lists are answered from the store, and a
 * new one is created as a local entry with a file. The operations for a customer require the cloud
 * and leave the files alone. After a change, the lists are usually fetched again, so that the
 * phone follows the versions in the cloud.
 */
import { devicesApi } from '../../api';
import { readBoardUser } from '../../api/devices/boardUsers.transformers';
import type { NewListRequest } from '../../api/devices/lists';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import type { ExportedBuList } from '../../domain/records/boardUsers';
import type { DataVersion } from '../../domain/records/versions';
import { listFilesOf } from '../../operations/files/listFiles';
import { requireCloud } from '../../operations/installations/requirements';
import { accepted, type OperationContext, refuse } from '../../operations/operation';
import { boundToSession } from '../../operations/session';
import { warning } from '../../platform/logger';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { getBoardusersList, getBoardusersListsVersion } from '../auth.selectors';
import { FILE, operation } from './authOperation';
import {
  changesOf,
  entryCreatedOffline,
  isUnknownToCloud,
  listVersionChanged,
  offlineEntryRemoved,
  sendChange,
  staysOnPhone,
} from './versionedLists';

const { isOffline } = settingsSelectors;

/**
 * `offline` marks an answer that was taken from the store and not from the cloud.
 */
type Lists = { boardusersLists: ExportedBuList[]; offline?: boolean } & DataVersion;

/**
 * Each list has a file of its own, because lists are also imported into boards on site, where the cloud is out of
 * reach.
 */
const saveMissingLists = async (lists: ExportedBuList[], saved: string[], { getState }: OperationContext) => {
  // File names are strings, so the IDs are converted before the comparison. The lists are fetched
  // one after the other, and one that fails leaves a warning without stopping the rest.
  for (const { id } of lists.filter((list) => !saved.includes(String(list.id)))) {
    try {
      // Chosen from the state before the request, whereas the check below reads the store again
      // after it.
      const files = listFilesOf(getState());
      const { data } = accepted(await devicesApi.getSingleExportedBuList(id));
      // The list may have been deleted meanwhile.
      if (getBoardusersList(getState())?.some((held) => held.id === id)) await files.createExportedBuList(data);
    } catch (failure) {
      warning({ file: FILE, functionName: 'saveMissingLists', message: `List ${id} could not be saved` }, failure);
    }
  }
};

/**
 * Expects the full answer of the cloud: the file of a list that is missing from `lists` is
 * deleted, unless the list was created offline.
 */
const deleteStaleFiles = async (lists: ExportedBuList[], saved: string[], { getState }: OperationContext) => {
  const files = listFilesOf(getState());
  // The cloud does not know these lists yet, so its answer cannot contain them, and without this
  // exception their files would be lost. With lists 1 and 2 in the cloud, list 99 created offline
  // and files for 1, 3 and 99, only file 3 is deleted.
  const offlineLists = getBoardusersList(getState())?.filter(({ createdOffline }) => createdOffline) ?? [];
  const kept = new Set([...lists, ...offlineLists].map(({ id }) => String(id)));
  for (const id of saved) if (!kept.has(id)) await files.deleteExportedBuListFile(id);
};

export const getAllExportedBoardusersList = operation<Lists, boolean | undefined>(
  AUTH_ACTIONS.GET_ALL_EXPORTED_BU_LIST,
  'getAllExportedBoardusersList',
  async (removesStaleFiles, unbound) => {
    const context = boundToSession(unbound);
    const state = context.getState();
    // Returns the held lists with their held version, and neither writes nor deletes files.
    if (isOffline(state)) {
      return {
        boardusersLists: getBoardusersList(state) ?? [],
        version: getBoardusersListsVersion(state),
        offline: true,
      };
    }
    const { data } = accepted(await devicesApi.getAllExportedBuList());
    const saved = await listFilesOf(state).getExportedbuListFileName();
    // The request is overtaken when the store no longer names it among the fetches of these lists.
    // Its answer may then be out of date, and deleting by it could remove the file of a list that
    // was added meanwhile.
    const isOvertaken = !context.getState().auth.listFetches.boardusersLists.includes(context.requestId);
    if (removesStaleFiles && !isOvertaken) await deleteStaleFiles(data.boardusersLists, saved, context);
    // Not awaited, so the lists are returned without waiting for a download of each missing one.
    // The deletion above is awaited and has ended by the time files are written.
    saveMissingLists(data.boardusersLists, saved, context);
    return data;
  },
);

/** Each list contains its compatibility with the boards of the model. */
export const getAllExportedBoardusersListWithModelId = operation<Lists, number>(
  AUTH_ACTIONS.GET_ALL_EXPORTED_BU_LIST_WITH_MODELID,
  'getAllExportedBoardusersListWithModelId',
  async (modelId, { getState }) => {
    // Unlike the fetch above, this one has no answer from the store to fall back on, and it saves
    // no files.
    requireCloud(getState());
    return accepted(await devicesApi.getAllExportedBuList(undefined, modelId)).data;
  },
);

/** `userId` is the customer on whose behalf a technician works, `modelId` the model of the automation. */
type OfCustomer = { userId: number; modelId: number };

export const getAllExportedBoardusersListAsUser = operation<Lists, OfCustomer>(
  AUTH_ACTIONS.GET_ALL_EXPORTED_BU_LIST_AS_USER,
  'getAllExportedBoardusersListAsUser',
  async ({ userId, modelId }, { getState }) => {
    requireCloud(getState());
    return accepted(await devicesApi.getAllExportedBuList(userId, modelId)).data;
  },
);

/**
 * Serves the user's own lists, and is given their fetch. `changeAsUser` is the counterpart for the
 * lists of a customer.
 */
const change = changesOf('boardusersLists', getAllExportedBoardusersList);

/**
 * Takes a function and not a running request, so that nothing is sent before `requireCloud` has
 * passed. `fetchAgain` is handed to `sendChange` and also called after it, for the same customer
 * and model. If `sendChange` throws, that last fetch is skipped.
 */
const changeAsUser = async (
  send: () => Parameters<typeof sendChange>[0],
  { userId, modelId }: OfCustomer,
  { dispatch, getState }: OperationContext,
) => {
  requireCloud(getState());
  const fetchAgain = () => dispatch(getAllExportedBoardusersListAsUser({ userId, modelId }));
  await sendChange(send(), fetchAgain);
  await fetchAgain();
};

/**
 * Builds the entry that stands for a new list until it is uploaded. It needs the board users in
 * the payload, and a device and a model that the store knows; if one of them is missing, it
 * refuses.
 */
const offlineList = (state: RootState, payload: NewListRequest): ExportedBuList => {
  const local = 'Boardusers' in payload ? payload : undefined;
  const device = installationsSelectors.getDeviceById(state, local?.LocaldeviceId ?? 0);
  const model = installationsSelectors.getSingleDeviceModel(state, device?.modelId);
  if (!local || !device || !model) return refuse({ message: 'error localdevice or deviceModels are undefined' });

  const now = new Date();
  // The ID is provisional: it is the current time in milliseconds, and an upload replaces it. For
  // the board's class and ID, the payload comes first, then the model, then 0. As `??` skips only
  // null and undefined, a 0 in the payload is kept. The board users are renamed from `TypeDesc` to
  // `TypeDescription`, the field that `readBoardUser` is given.
  return {
    id: now.getTime(),
    name: local.Name,
    localdeviceId: device.id,
    localSiteId: local.LocalsiteId ?? device.siteId ?? undefined,
    boardClass: local.BvqClassId ?? model.boardClass ?? 0,
    boardId: local.BvqBoardId ?? model.boardId ?? 0,
    localBoardName: local.BvqClassName,
    createdAt: now.toISOString(),
    updatedAt: now.toISOString(),
    createdOffline: true,
    boardusers: local.Boardusers.map(({ TypeDesc, ...boardUser }) =>
      readBoardUser({ ...boardUser, TypeDescription: TypeDesc }),
    ),
  };
};

/**
 * Runs after the list was created in the cloud, so a failed download must not make the creation
 * look failed. It ends as `false` with a warning, and the caller decides what follows.
 */
const saveList = async (listId: number, { getState }: OperationContext) => {
  const files = listFilesOf(getState());
  const answer = await devicesApi.getSingleExportedBuList(listId).catch(() => undefined);
  const isSaved = !!answer?.success && (await files.createExportedBuList(answer.data));
  if (!isSaved) warning({ file: FILE, functionName: 'saveList', message: `List ${listId} could not be saved` });
  return isSaved;
};

type NewList = {
  payload: NewListRequest;
  /**
   * Requires the cloud for the user's own list too, instead of creating a local entry while
   * offline.
   */
  onlyOnlineMode: boolean;
  /** The customer that the list is for. Without it, the list is the user's own. */
  userId?: number;
};

/**
 * Takes one of three ways: a customer's list is created in the cloud and returned at once, the
 * user's own list is created in the cloud and saved as a file, or it becomes a local entry. The
 * local way is for a phone that is offline and for a device that the cloud does not know.
 */
export const createExportedBoardusersList = operation<{ id: number } & DataVersion, NewList>(
  AUTH_ACTIONS.CREATE_EXPORTED_BU_LIST,
  'createExportedBoardusersList',
  async ({ payload, onlyOnlineMode, userId }, unbound) => {
    const context = boundToSession(unbound);
    const state = context.getState();
    if (userId || onlyOnlineMode) requireCloud(state);
    if (userId) return accepted(await devicesApi.createBoardusersList(payload, userId)).data;

    // Even online, such a list cannot be sent yet, because it refers to a device that is still
    // unknown to the cloud. It is created on the phone, as if offline.
    const waitsForSite = 'LocaldeviceId' in payload && isUnknownToCloud(state, payload.LocaldeviceId);
    if (!isOffline(state) && !waitsForSite) {
      const fetchAgain = () => context.dispatch(getAllExportedBoardusersList());
      const { data } = await sendChange(devicesApi.createBoardusersList(payload), fetchAgain);
      // Without its file, the list's old version stays in the store, so that the next fetch brings the list.
      if (await saveList(data.id, context))
        context.dispatch(listVersionChanged({ list: 'boardusersLists', version: data }));
      return data;
    }

    const entry = offlineList(state, payload);
    // The file comes before the entry in the store: if it cannot be written, the operation refuses
    // and no entry without a file is left behind.
    if (!(await listFilesOf(state).createExportedBuList(entry)))
      refuse({ message: 'error on creating local boardusers list' });
    context.dispatch(entryCreatedOffline({ list: 'boardusersLists', entry }));
    // The cloud has not seen this list, so there is no new version, and the one from the request
    // is returned.
    return { id: entry.id, version: payload.Version, updatedAt: '' };
  },
);

type RenamedList = { name: string; buListId: number };
type Renaming = { buListId: number; payload: { Name: string; Version: string } };

export const renameExportedBuList = operation<RenamedList, Renaming>(
  AUTH_ACTIONS.EDIT_EXPORTED_BU_LIST,
  'renameExportedBuList',
  async ({ buListId, payload }, context) => {
    // A list that stays on the phone is renamed without a request. The result has the same form
    // either way.
    if (!staysOnPhone(context.getState(), 'boardusersLists', buListId))
      await change(devicesApi.editExportedBuList(buListId, payload), context);
    return { name: payload.Name, buListId };
  },
);

export const renameExportedBuListAsUser = operation<RenamedList, Renaming & OfCustomer>(
  AUTH_ACTIONS.EDIT_EXPORTED_BU_LIST_AS_USER,
  'renameExportedBuListAsUser',
  async ({ buListId, payload, ...customer }, context) => {
    // `customer` collects the remaining fields, `userId` and `modelId`. The request needs only the
    // first, the fetch afterwards needs both.
    await changeAsUser(() => devicesApi.editExportedBuList(buListId, payload, customer.userId), customer, context);
    return { name: payload.Name, buListId };
  },
);

type Deletion = { buListId: number; version: string };

export const deleteExportedBoardusersList = operation<number, Deletion>(
  AUTH_ACTIONS.DELETE_EXPORTED_BU_LIST,
  'deleteExportedBoardusersList',
  async ({ buListId, version }, context) => {
    const state = context.getState();
    if (staysOnPhone(state, 'boardusersLists', buListId)) {
      // Removed before the file: otherwise an upload that ends meanwhile would keep the list under another ID.
      context.dispatch(offlineEntryRemoved({ list: 'boardusersLists', id: buListId }));
    } else await change(devicesApi.deleteExportedBuList(buListId, version), context);
    // For a list in the cloud, this is reached only once `change` has succeeded. If it throws, the
    // file stays, like the list it belongs to.
    await listFilesOf(state).deleteExportedBuListFile(buListId);
    return buListId;
  },
);

export const deleteExportedBoardusersListAsUser = operation<number, Deletion & OfCustomer>(
  AUTH_ACTIONS.DELETE_EXPORTED_BU_LIST_AS_USER,
  'deleteExportedBoardusersListAsUser',
  async ({ buListId, version, ...customer }, context) => {
    // No file is deleted here, because the operations for a customer do not save any.
    await changeAsUser(() => devicesApi.deleteExportedBuList(buListId, version, customer.userId), customer, context);
    return buListId;
  },
);
