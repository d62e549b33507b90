import { Directory, File, Paths } from 'expo-file-system';
import { getInfoAsync } from 'expo-file-system/legacy';
import { namesOf } from './filePaths';
import type { FileService } from './files.types';

// Android refuses an address with one of these characters. The library escapes only some of them.
const INVALID_IN_ADDRESSES = /[^\w\-.~:/?#@!$&'()*+,;=%]+/g;
const escaped = (address: string) => address.replace(INVALID_IN_ADDRESSES, encodeURIComponent);

// The documents folder is the only persistent place that expo-file-system can write to on iOS.
const addressOf = (path: string) => escaped(Paths.join(Paths.document, ...namesOf(path)));
const file = (path: string) => new File(addressOf(path));
const folder = (path: string) => new Directory(addressOf(path));

// The library reports the status of a refused download only in the text of its error.
const REFUSED_DOWNLOAD = /response has status:? (\d{3})/;

export const files: FileService = {
  exists: async (path) => file(path).exists || folder(path).exists,
  makeFolder: async (path) => folder(path).create({ intermediates: true, idempotent: true }),
  list: async (path) =>
    folder(path)
      .list()
      .map((entry) => ({ name: entry.name, isFolder: entry instanceof Directory })),
  readText: async (path) => file(path).text(),
  readBytes: async (path) => file(path).bytes(),
  readBase64: async (path) => file(path).base64(),
  readAsset: async (path) => new File(Paths.bundle, ...namesOf(path)).bytes(),
  write: async (path, content) => file(path).write(content),
  rename: async (from, to) => file(from).move(file(to), { overwrite: true }),

  delete: async (path) => {
    [file(path), folder(path)].find((entry) => entry.exists)?.delete();
  },

  md5: async (path) => {
    // The library's newer API computes the digest on the JavaScript thread, which would block the app.
    const info = await getInfoAsync(file(path).uri, { md5: true });
    const md5 = info.exists && info.md5;
    if (!md5) throw new Error(`Cannot read ${path}`);
    return md5.toLowerCase();
  },

  download: async ({ fromUrl, toFile, headers, onProgress, signal }) => {
    try {
      await File.downloadFileAsync(escaped(fromUrl), file(toFile), {
        headers,
        signal,
        idempotent: true,
        onProgress: ({ bytesWritten, totalBytes }) =>
          onProgress?.({ bytesWritten, contentLength: totalBytes > 0 ? totalBytes : undefined }),
      });
      return { statusCode: 200 };
    } catch (failure) {
      const status = REFUSED_DOWNLOAD.exec(String(failure))?.[1];
      if (!status) throw failure;
      return { statusCode: Number(status) };
    }
  },
};
