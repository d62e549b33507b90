import type { ExportedBuList } from '../../domain/records/boardUsers';

// Stands where the files of a user will be. Until then the lists last as long as the app runs.

const lists = new Map<string, ExportedBuList>();

/** Whether the list was written. */
export const createExportedBuList = async (list: ExportedBuList) => {
  lists.set(String(list.id), list);
  return true;
};

/** The identifiers of the lists that have a file. */
export const getExportedbuListFileName = async () => [...lists.keys()];

/** A list without a file counts as deleted. */
export const deleteExportedBuListFile = async (listId: number | string) => {
  lists.delete(String(listId));
  return true;
};

export const deleteAllExportedBuLists = async () => {
  lists.clear();
  return true;
};

/** Deletes the backups of all automations. */
export const deleteBackupsDirectory = async () => true;
