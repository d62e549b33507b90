import { files } from '../../platform/files';
import { describeFailure, error, info } from '../../platform/logger';
import { writeFile } from '../../platform/textFiles';

// Backup files and list files each contain one record as JSON.

export const FILE = 'local-files-utils';

/** Logs a failure after the given text, and returns false. */
export const logFailure = (functionName: string, text: string, failure: unknown) => {
  error({ file: FILE, functionName, message: `${text}: ${describeFailure(failure)}` });
  return false;
};

const createFolder = (path: string) =>
  files.makeFolder(path).then(
    () => true,
    (failure) => logFailure('createFolder', `Error createFolder: ${path}`, failure),
  );

export const saveData = (path: string, record: object) =>
  writeFile({ path, data: JSON.stringify(record) }).then(
    () => true,
    (failure) => logFailure('saveData', `Error saveData: ${path}`, failure),
  );

export const createRecordFile = async (folder: string, name: string, record: object) => {
  const hasFolder = await createFolder(folder);
  return (await saveData(`${folder}/${name}`, record)) && hasFolder;
};

const deleteEntry = async (path: string, kind: 'File' | 'Directory') => {
  const functionName = `delete${kind}`;
  try {
    const isThere = await files.exists(path);
    if (isThere) await files.delete(path);
    info({ file: FILE, functionName, message: `${kind} ${isThere ? 'deleted' : 'not found'}: ${path}` });
    return true;
  } catch (failure) {
    return logFailure(functionName, `Error ${functionName}: ${path}`, failure);
  }
};

export const deleteFile = (path: string) => deleteEntry(path, 'File');
export const deleteDirectory = (path: string) => deleteEntry(path, 'Directory');

/** Empty if the folder does not exist. */
export const namesIn = async (folder: string) =>
  (await files.exists(folder)) ? (await files.list(folder)).map(({ name }) => name) : [];

export const recordNamesIn = async (folder: string) => (await namesIn(folder)).filter((name) => name.endsWith('.json'));

/** "17" for bulist.17.json */
export const idInName = (name: string) => name.split('.')[1];

/** Throws if the text is not a record with an identifier. */
export const parseRecord = <Stored extends { id: number }>(text: string): Stored => {
  let record: Stored | undefined;
  try {
    record = JSON.parse(text);
  } catch {
    // The parser's own error must not be logged: it quotes the text, which has codes that open gates.
  }
  if (typeof record?.id !== 'number') throw new Error('The file is damaged');
  return record;
};
