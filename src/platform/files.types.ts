type FolderEntry = { name: string; isFolder: boolean };

export type DownloadProgress = {
  bytesWritten: number;
  /** Absent when the server does not tell. */
  contentLength?: number;
};

export type Download = {
  fromUrl: string;
  toFile: string;
  headers?: Record<string, string>;
  /** Called as often as the phone likes. */
  onProgress?(progress: DownloadProgress): void;
  /** Stops the download, which then raises. */
  signal?: AbortSignal;
};

/**
 * The files of the app. A path starts in the folder that the phone gives the app and has "/" between its names; one that
 * could leave that folder is refused. Whatever fails raises.
 */
export interface FileService {
  /** Whether there is a file or a folder. */
  exists(path: string): Promise<boolean>;
  /** With its parents. A folder that is there already stays as it is. */
  makeFolder(path: string): Promise<void>;
  list(folder: string): Promise<FolderEntry[]>;
  readText(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array>;
  readBase64(path: string): Promise<string>;
  /** Of a file that came with the app. Its path starts among the app's own assets. */
  readAsset(path: string): Promise<Uint8Array>;
  /** Replaces a file that is there. Its folder has to exist. A text is written as UTF-8. */
  write(path: string, content: string | Uint8Array): Promise<void>;
  /** Of a file. Replaces a file that is there, but not in one step: a phone deletes that first. */
  rename(from: string, to: string): Promise<void>;
  /** A file, or a folder with all that it holds. What is not there counts as deleted. */
  delete(path: string): Promise<void>;
  /** In lower-case hexadecimal digits. */
  md5(path: string): Promise<string>;
  /**
   * Replaces a file that is there; its folder has to exist. An answer outside 2xx is no failure here: it writes nothing,
   * and its status is given. A phone tells every 2xx as 200.
   */
  download(download: Download): Promise<{ statusCode: number }>;
}
