import type { RootState } from '../../app/store';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import {
  getAutomationParamsFromLocalSiteData,
  getAutomationSafetyCategoryListFromLocalSiteData,
  getBackupsFromLocalSiteData,
  getTransmittersListFromLocalSiteData,
} from '../../domain/installations/localSiteDocument';
import { deviceIdsOf } from '../../domain/installations/offlineMarks';
import type { DeviceInventory, Installation, LocalSiteData } from '../../domain/records/installations';
import { technicianQiroKeyActions } from '../../local/qiroKey/qiroKey.slice';
import { backupFilesOf } from '../files/backupFiles';
import { refuse, type StoreAccess } from '../operation';
import { requireInstallation } from './requirements';

// An upload deletes in the cloud whatever it lacks, but the phone may have lost a file or a stored slice. The inventory
// of an installation distinguishes such a loss from a deletion by the user, and says where the cloud has the lost data.

export const NOT_WRITTEN = { message: 'ERROR ON WRITE BACKUP FILE' };

export const backupIdsOf = ({ inventory }: Installation, deviceId: number) => inventory?.[deviceId]?.backupIds ?? [];

export const changeInventory = (
  siteId: number,
  deviceId: number,
  change: (held: DeviceInventory) => DeviceInventory,
  { dispatch, getState }: StoreAccess,
) => {
  const site = installationsSelectors.getInstallationById(getState(), siteId);
  if (!site) return;
  const inventory = { ...site.inventory, [deviceId]: change(site.inventory?.[deviceId] ?? { backupIds: [] }) };
  dispatch(installationsActions.updateInstallation({ ...site, inventory }));
};

/**
 * Lists the backups `found` on the phone. Some may be missing in the inventory because the app was killed before it
 * listed them.
 */
export const withBackupsListed = (site: Installation, found: Installation['inventory'] = {}): Installation => {
  const listed = Object.entries(found).map(([deviceId, { backupIds }]) => [
    deviceId,
    { ...site.inventory?.[Number(deviceId)], backupIds },
  ]);
  return { ...site, inventory: { ...site.inventory, ...Object.fromEntries(listed) } };
};

/** Which data the store lacks for a device. Data that the user has emptied still has an entry. */
export const gapsInStore = ({ installations, technician_qiro_key }: RootState, deviceId: number) => ({
  boardUsers: !installations.allTransmittersData.transmitters.data[deviceId],
  safetyInputs: !installations.automationSafetyInputs.data[deviceId],
  settings: !technician_qiro_key.automationParams.settingsDataForSync[deviceId],
});

/** The cloud's document with only the devices that are still on the phone, under the phone's identifiers */
const asHeld = (document: LocalSiteData, site: Installation): LocalSiteData => {
  const inCloud = document.localSiteData.localDevices?.filter(({ asReceived }) => !asReceived) ?? [];
  const localDevices = deviceIdsOf(site).flatMap((id) => {
    const place = site.inventory?.[id]?.placeInCloud;
    if (place === undefined) return [];
    // In the cloud a device has another identifier after an upload, or if the phone already used the cloud's
    // identifier.
    const device = (!site.awaitsDownload && inCloud.find((one) => one.id === id)) || inCloud[place];
    return device ? { ...device, id } : [];
  });
  return { ...document, localSiteData: { ...document.localSiteData, localDevices } };
};

/**
 * Writes the backups that are missing or damaged on the phone. `document` must have the version that the phone's copy
 * is based on.
 */
export const restoreBackups = async (document: LocalSiteData, { getState }: StoreAccess) => {
  const files = backupFilesOf(getState());
  const site = requireInstallation(getState(), document.localSiteData.id);
  for (const { deviceId, backups = [] } of getBackupsFromLocalSiteData(asHeld(document, site))) {
    const present = (await files.getBackups(deviceId)).map(({ id }) => id);
    for (const backup of backups) {
      const isMissing = backupIdsOf(site, deviceId).includes(backup.id) && !present.includes(backup.id);
      if (isMissing && !(await files.createBackupFile(deviceId, backup))) refuse(NOT_WRITTEN);
    }
  }
};

export const settingsForSyncOf = (document: LocalSiteData) =>
  getAutomationParamsFromLocalSiteData(document).map(({ deviceId, setting = [] }) => ({
    deviceId,
    setting: setting.map(({ regId, value }) => ({ regId, value: Number(value) })),
  }));

/**
 * Restores the board users, safety inputs and settings that the store has lost. `inCloud` must have the version that
 * the phone's copy is based on.
 */
export const restoreBoardData = (inCloud: LocalSiteData, { dispatch, getState }: StoreAccess) => {
  const state = getState();
  const document = asHeld(inCloud, requireInstallation(state, inCloud.localSiteData.id));
  const lacks =
    (part: keyof ReturnType<typeof gapsInStore>) =>
    ({ deviceId }: { deviceId: number }) =>
      gapsInStore(state, deviceId)[part];

  const boardUsers = getTransmittersListFromLocalSiteData(document).filter(lacks('boardUsers'));
  const safetyInputs = getAutomationSafetyCategoryListFromLocalSiteData(document).filter(lacks('safetyInputs'));
  dispatch(installationsActions.addTransmittersAct(boardUsers));
  dispatch(installationsActions.addAutomationSafetyInputAct(safetyInputs));
  dispatch(technicianQiroKeyActions.addSettingsDataForSyncAct(settingsForSyncOf(document).filter(lacks('settings'))));
};
