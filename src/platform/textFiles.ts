import { files } from './files';
import { debug, error } from './logger';

const file = 'RNFS-functions';

/** Returned in place of a file that can't be read. It is neither JSON nor base64. */
const UNREADABLE = 'ERROR';

export const readFiles = (path: string) =>
  files.readText(path).catch(() => {
    error({ file, functionName: 'readFiles', message: `[ERROR] error on read file, probably not exist: ${path}` });
    return UNREADABLE;
  });

export const readFilesWithEconding = (path: string, encoding: 'base64' | 'utf8') =>
  (encoding === 'base64' ? files.readBase64(path) : files.readText(path)).catch(() => {
    error({ file, functionName: 'readFilesWithEconding', message: 'error on read file, probably not exist' });
    return UNREADABLE;
  });

export const DRAFT_ENDING = '.tmp';

/** Writes to a temporary file first, so that a full disk or an app that is ended never leaves half a file. */
export const writeFile = async ({ path, data }: { path: string; data: string }) => {
  const log = { file, functionName: 'writeFile' };
  const draft = `${path}${DRAFT_ENDING}`;
  try {
    await files.write(draft, data);
    await files.rename(draft, path);
    debug({ ...log, message: `[OK] successfully write file: ${path}` });
  } catch (failure) {
    error({ ...log, message: `[ERROR] error on write file: ${path}` }, failure);
    throw failure;
  }
};
