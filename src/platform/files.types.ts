type FolderEntry = { name: string; isFolder: boolean };

export type DownloadProgress = {
  bytesWritten: number;
  /** Missing if the server doesn't send it. */
  contentLength?: number;
};

export type Download = {
  fromUrl: string;
  toFile: string;
  headers?: Record<string, string>;
  /** The phone decides how often this is called. */
  onProgress?(progress: DownloadProgress): void;
  /** Aborts the download, which then rejects. */
  signal?: AbortSignal;
};

/**
 * The app's files. A path is relative to the folder that the phone gives the app, with "/" between its names. A path
 * that could leave this folder is refused. Every failure rejects.
 */
export interface FileService {
  /** Whether there is a file or a folder. */
  exists(path: string): Promise<boolean>;
  /** Creates the parent folders too. An existing folder stays as it is. */
  makeFolder(path: string): Promise<void>;
  list(folder: string): Promise<FolderEntry[]>;
  readText(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array>;
  readBase64(path: string): Promise<string>;
  /** Reads a file that was delivered with the app. The path is relative to the app's assets. */
  readAsset(path: string): Promise<Uint8Array>;
  /** Replaces an existing file. The folder must exist. A text is written as UTF-8. */
  write(path: string, content: string | Uint8Array): Promise<void>;
  /** Renames a file. An existing file is replaced, but not atomically: a phone deletes it first. */
  rename(from: string, to: string): Promise<void>;
  /** Deletes a file, or a folder with all its content. A missing one is no failure. */
  delete(path: string): Promise<void>;
  /** The digest in lower-case hexadecimal digits. */
  md5(path: string): Promise<string>;
  /**
   * Replaces an existing file; its folder must exist. A status outside 2xx doesn't reject: nothing is written, and the
   * status is returned. A phone returns 200 for every 2xx.
   */
  download(download: Download): Promise<{ statusCode: number }>;
}
