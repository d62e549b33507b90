import { files } from '../../../platform/files';

export const getFwUpgradeFileData = (path: string, fromAssets = false) =>
  fromAssets ? files.readAsset(path) : files.readBytes(path);
