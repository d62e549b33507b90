import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';

const { getDeviceById, getInstallationById, getSingleDeviceModel } = installationsSelectors;

export const installationOf = (state: RootState, deviceId: number) => {
  const siteId = getDeviceById(state, deviceId)?.siteId;
  return siteId ? getInstallationById(state, siteId) : undefined;
};

/** It alone decides between the cloud and the phone's files, never the network that the phone is on. */
export const isInLocalInstallation = (state: RootState, deviceId: number) => !!installationOf(state, deviceId)?.isLocal;

export const automationNameOf = (state: RootState, deviceId: number) => getDeviceById(state, deviceId)?.name ?? '';

/** Empty for a model that the catalogue lacks. */
export const boardNameOf = (state: RootState, deviceId: number) =>
  getSingleDeviceModel(state, getDeviceById(state, deviceId)?.modelId)?.boardName ?? '';
