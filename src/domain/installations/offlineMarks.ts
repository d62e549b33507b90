import type { Installation } from '../records/installations';

export const IN_STEP_WITH_CLOUD = { createdOffline: false, editedOffline: false, deletedOffline: false };

/** Whether the phone has changes to the installation that the cloud does not know yet. */
export const isMarked = (installation?: Installation) =>
  !!(installation?.createdOffline || installation?.editedOffline || installation?.deletedOffline);

/**
 * Whether the cloud knows the installation's devices by the identifiers that the phone uses. Devices that were created
 * or uploaded on the phone get the cloud's identifiers with the next download.
 */
export const areDevicesKnownToCloud = (installation: Installation) =>
  !isMarked(installation) && !installation.awaitsDownload;

/** The cloud's version that the phone's copy is based on, even while the copy lacks backups. */
export const baseVersionOf = ({ version, forgottenVersion }: Installation) => version ?? forgottenVersion;

export const deviceIdsOf = (installation?: Installation) => installation?.devices?.map(({ id }) => id) ?? [];
