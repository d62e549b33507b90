/*
 * Imitates a phone's file system in the browser's database. Files and folders are separate entries
 * in one flat table, so the tree exists only in their paths: a folder's content is found by the
 * start of the keys. Since the database knows nothing of folders, the functions here check that a
 * parent exists and that no entry of the other kind is in the way. Paths pass through `namesOf`
 * before they are used as keys.
 */
import { openBrowserDatabase } from './browserDatabase';
import { namesOf } from './filePaths';
import type { Download, FileService } from './files.types';

/**
 * Marks a folder. It differs from `undefined`, which the database returns for a missing entry.
 */
const FOLDER = null;

// One entry for each file and folder, with its path as the key.
const disk = openBrowserDatabase<string | Uint8Array | typeof FOLDER>('pavento-files');

const checked = (path: string) => namesOf(path).join('/');

/**
 * The slash at the end keeps "a/bc" out of the content of "a/b".
 */
const pathsWithin = (folder: string) => disk.keysStartingWith(`${checked(folder)}/`);

const requireFolder = async (path: string) => {
  if ((await disk.get(checked(path))) !== FOLDER) throw new Error(`No such folder: ${path}`);
};

const read = async (path: string) => {
  const content = await disk.get(checked(path));
  if (content === undefined || content === FOLDER) throw new Error(`No such file: ${path}`);
  return content;
};

const readBytes = async (path: string) => {
  const content = await read(path);
  return typeof content === 'string' ? new TextEncoder().encode(content) : Uint8Array.from(content);
};

const write = async (path: string, content: string | Uint8Array) => {
  // A file at the top level has no parent entry to look for. `namesOf` also refuses a bad path
  // here, so the lines below can use `path` as it is.
  const parent = namesOf(path).slice(0, -1).join('/');
  if (parent) await requireFolder(parent);
  if ((await disk.get(path)) === FOLDER) throw new Error(`A folder is in the way: ${path}`);
  await disk.set(path, content);
};

const receive = async (answer: Response, onProgress: Download['onProgress']) => {
  // A missing header gives `Number(null)`, which is 0 and becomes `undefined`.
  const contentLength = Number(answer.headers.get('Content-Length')) || undefined;
  const reader = answer.body?.getReader();
  const chunks: Uint8Array[] = [];
  let bytesWritten = 0;
  for (let next = await reader?.read(); next && !next.done; next = await reader?.read()) {
    chunks.push(next.value);
    bytesWritten += next.value.length;
    onProgress?.({ bytesWritten, contentLength });
  }

  const bytes = new Uint8Array(bytesWritten);
  let offset = 0;
  for (const chunk of chunks) {
    bytes.set(chunk, offset);
    offset += chunk.length;
  }
  return bytes;
};

export const files: FileService = {
  readBytes,
  write,
  exists: async (path) => (await disk.get(checked(path))) !== undefined,

  readAsset: async (path) => {
    const answer = await fetch(`/assets/${namesOf(path).map(encodeURIComponent).join('/')}`);
    if (!answer.ok) throw new Error(`No such asset: ${path}`);
    return new Uint8Array(await answer.arrayBuffer());
  },

  makeFolder: async (path) => {
    let folder = '';
    for (const name of namesOf(path)) {
      // For "a/b/c" this becomes "a", "a/b" and "a/b/c" in turn, so parents are created first.
      folder += folder ? `/${name}` : name;
      const entry = await disk.get(folder);
      if (entry === undefined) await disk.set(folder, FOLDER);
      else if (entry !== FOLDER) throw new Error(`A file is in the way: ${folder}`);
    }
  },

  list: async (folder) => {
    await requireFolder(folder);
    // Within "a", the key "a/b/c" becomes "b/c", which the filter below drops because it lies
    // deeper.
    const names = (await pathsWithin(folder)).map((path) => path.slice(folder.length + 1));
    return Promise.all(
      names
        .filter((name) => !name.includes('/'))
        .map(async (name) => ({ name, isFolder: (await disk.get(`${folder}/${name}`)) === FOLDER })),
    );
  },

  readText: async (path) => {
    const content = await read(path);
    return typeof content === 'string' ? content : new TextDecoder().decode(content);
  },

  // `btoa` takes one character per byte and throws on any above 255, so the text can't be passed
  // to it directly.
  readBase64: async (path) => btoa(Array.from(await readBytes(path), (byte) => String.fromCharCode(byte)).join('')),

  rename: async (from, to) => {
    // Writes before it deletes, so a failed write leaves the old file. With equal paths the
    // deletion would remove the file itself.
    await write(to, await read(from));
    if (from !== to) await disk.delete(from);
  },

  // The keys come in ascending order, so reversed "a/b/c" goes before "a/b".
  delete: async (path) => {
    // Deletes the deepest entries first, so that no file is ever left without its folder.
    for (const inner of (await pathsWithin(path)).reverse()) await disk.delete(inner);
    await disk.delete(path);
  },

  md5: async (path) => {
    const { md5 } = require('js-md5') as typeof import('js-md5');
    return md5(await readBytes(path));
  },

  download: async ({ fromUrl, toFile, headers, onProgress, signal }) => {
    const answer = await fetch(fromUrl, { headers, signal });
    if (answer.ok) {
      const bytes = await receive(answer, onProgress);
      // An abort after the last chunk must still keep the file from being written.
      signal?.throwIfAborted();
      await write(toFile, bytes);
    } else {
      await answer.body?.cancel();
    }
    return { statusCode: answer.status };
  },
};
