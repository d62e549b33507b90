/*
 * Keeps each exported board user list as one JSON file, in a folder for each owner below the
 * folder of the signed-in user, such as users/prod.1/exports/owner. Reads check the record before
 * they hand it out. Failures are logged and become an empty list, undefined or false, so callers
 * look at the result instead of catching errors.
 */
import type { RootState } from '../../app/store';
import type { ExportedBuList } from '../../domain/records/boardUsers';
import { files } from '../../platform/files';
import { error, info } from '../../platform/logger';
import { readFiles } from '../../platform/textFiles';
import {
  createRecordFile,
  deleteDirectory,
  deleteFile,
  FILE,
  idInName,
  logFailure,
  parseRecord,
  recordNamesIn,
  saveData,
} from './recordFiles';
import { userFolderOf } from './userFolder';

type ListId = number | string;

/**
 * The number 17 and the text "17" name the same file, bulist.17.json. `idInName` takes the part
 * between the first two dots, so an id with a dot in it would not come back whole.
 */
const fileName = (listId: ListId) => `bulist.${listId}.json`;

const readList = async (path: string) => {
  const list = parseRecord<ExportedBuList>(await readFiles(path));
  // `parseRecord` checks the id only, so the list of users needs its own check.
  if (!Array.isArray(list.boardusers)) throw new Error('The file is damaged');
  return list;
};

/** The exported board user lists of the user in the store. Without an `owner`, the user's own lists. */
export const listFilesOf = (state: RootState, owner?: string) => {
  // An empty name counts as no owner too.
  const ownerName = owner || 'owner';
  const folder = `${userFolderOf(state)}/exports/${ownerName}`;
  const pathOf = (listId: ListId) => `${folder}/${fileName(listId)}`;

  /** Undefined if the reading fails. */
  const attempt = <Read>(functionName: string, reading: Promise<Read>) =>
    reading.catch((failure) => void logFailure(functionName, `Error on ${ownerName}`, failure));

  const readIfThere = async (functionName: string, listId: ListId) => {
    // A missing file gives undefined, while a damaged one rejects, which the callers turn into a
    // logged failure.
    if (await files.exists(pathOf(listId))) return readList(pathOf(listId));
    error({ file: FILE, functionName, message: `Exported bulist not found: ${listId}` });
    return undefined;
  };

  // One list that can't be read makes the whole reading fail, and `getExportedbuList` is then
  // empty.
  const readAll = async () => Promise.all((await recordNamesIn(folder)).map((name) => readList(`${folder}/${name}`)));

  return {
    /** Whether the list was written. */
    createExportedBuList: (list: ExportedBuList) => createRecordFile(folder, fileName(list.id), list),

    getExportedbuList: async () => (await attempt('getExportedbuList', readAll())) ?? [],

    getSingleExportedbuList: (listId: ListId) =>
      attempt('getSingleExportedbuList', readIfThere('getSingleExportedbuList', listId)),

    /** The identifiers of the lists that have a file. */
    getExportedbuListFileName: async () =>
      ((await attempt('getExportedbuListFileName', recordNamesIn(folder))) ?? []).map(idInName),

    renameBuListName: async (listId: ListId, name: string) => {
      const functionName = 'renameBuListName';
      try {
        const list = await readIfThere(functionName, listId);
        // The missing file has already been logged by `readIfThere`.
        if (!list) return false;
        const renamed = { ...list, name, updatedAt: new Date().toISOString() };
        // `saveData` reports a failure as false, so it is thrown to end in the same `catch` as a
        // failed read.
        if (!(await saveData(pathOf(listId), renamed))) throw new Error('The file was not written');
        info({ file: FILE, functionName, message: `Exported bulist name updated: ${listId} -> ${name}` });
        return true;
      } catch (failure) {
        return logFailure(functionName, `Error rename bulist ${listId} `, failure);
      }
    },

    /** A list without a file counts as deleted. */
    deleteExportedBuListFile: (listId: ListId) => deleteFile(pathOf(listId)),

    // Lists of other owners lie in folders beside this one and stay.
    deleteAllExportedBuLists: () => deleteDirectory(folder),
  };
};
