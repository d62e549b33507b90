import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { isEqual } from '../../domain/installations/installations.equality';
import {
  getAutomationSafetyCategoryListFromLocalSiteData,
  getBackupsFromLocalSiteData,
  getLocalInstallationFromLocalSiteData,
  getTransmittersListFromLocalSiteData,
} from '../../domain/installations/localSiteDocument';
import { generateRandomId } from '../../domain/installations/newInstallation';
import { baseVersionOf, deviceIdsOf, isMarked } from '../../domain/installations/offlineMarks';
import type { Transmitter } from '../../domain/records/boardUsers';
import type {
  Installation,
  LocalDevice,
  LocalSiteData,
  SentChange,
  SiteDevice,
} from '../../domain/records/installations';
import { technicianQiroKeyActions } from '../../local/qiroKey/qiroKey.slice';
import { backupFilesOf } from '../files/backupFiles';
import { accepted, type OperationContext, refuse } from '../operation';
import { boundToSession, inTurn } from '../session';
import { accountAction } from './accountAction';
import { deleteLocalDeviceFn, forgetLocalDevice } from './deleteLocalDevice';
import { installationsOperation } from './installationsOperation';
import { freeCloudId } from './localSiteIds';
import { backupIdsOf, NOT_WRITTEN, restoreBackups, settingsForSyncOf } from './localSiteInventory';
import { fetchDeviceModels } from './referenceData';
import { requireInstallation } from './requirements';
import { findOwnChange } from './sentChanges';

// A local installation is stored in three places, written one after the other: two slices of the store, and backup
// files. The next upload deletes in the cloud whatever is missing there. So the installation has a `version` only while
// all three are complete, even if the app is killed halfway. Without a version no upload is accepted, and the download
// is repeated.

const { getDeviceById, getInstallationById, getInstallations, getTransmitters, getTransmittersVersion } =
  installationsSelectors;

const NOT_SAVED = { message: 'ERROR ON SAVE INSTALLATION' };

/**
 * A device made on the phone has a random identifier, and its data is stored under it. If a device in the cloud's
 * document has the same identifier, the phone stores the cloud's device under a new one.
 */
const withFreeDeviceIds = (document: LocalSiteData, state: RootState): LocalSiteData => {
  const site = document.localSiteData;
  const withFreeId = (device: LocalDevice): LocalDevice => {
    const held = getDeviceById(state, device.id);
    if (!held || held.siteId === site.id) return device;
    const id = generateRandomId([...getInstallations(state), { ...site, devices: site.localDevices }]);
    return {
      ...device,
      id,
      connectedAutomations: device.connectedAutomations?.map((one) => ({ ...one, parentId: id })),
    };
  };
  return { ...document, localSiteData: { ...site, localDevices: site.localDevices?.map(withFreeId) } };
};

const writeBackups = async (
  document: LocalSiteData,
  isDue: (deviceId: number) => boolean,
  { getState }: OperationContext,
) => {
  for (const { deviceId, backups = [] } of getBackupsFromLocalSiteData(document)) {
    if (!isDue(deviceId)) continue;
    let isWhole = await backupFilesOf(getState()).deleteAllBackups(deviceId);
    for (const backup of backups) isWhole &&= await backupFilesOf(getState()).createBackupFile(deviceId, backup);
    if (!isWhole) refuse(NOT_WRITTEN);
  }
};

const holdSettings = (document: LocalSiteData, { dispatch }: OperationContext, isDue = (_deviceId: number) => true) =>
  dispatch(
    technicianQiroKeyActions.addSettingsDataForSyncAct(
      settingsForSyncOf(document).filter(({ deviceId }) => isDue(deviceId)),
    ),
  );

const holdBoardData = (
  document: LocalSiteData,
  { dispatch }: OperationContext,
  boardUsers = getTransmittersListFromLocalSiteData(document),
) => {
  dispatch(
    installationsActions.addAutomationSafetyInputAct(getAutomationSafetyCategoryListFromLocalSiteData(document)),
  );
  dispatch(installationsActions.addTransmittersAct(boardUsers));
};

type Arrival = {
  document: LocalSiteData;
  /** The installation read from `document` */
  arriving: Installation;
  /** The phone's own change that led to this document, if the cloud's answer to the change was lost */
  ownChange?: SentChange;
};

const addSite = async ({ document, arriving }: Arrival, context: OperationContext) => {
  const { dispatch, getState, extra } = context;
  holdSettings(document, context);
  // Saving all installations for each downloaded one would take minutes on a new phone, so only the settings are saved.
  // But settings that the user has changed must be saved together with the offline mark of their installation.
  const hasOfflineWork = getInstallations(getState()).some(isMarked);
  if (!(await extra.save(hasOfflineWork ? undefined : 'technician_qiro_key'))) refuse(NOT_SAVED);
  await writeBackups(document, () => true, context);

  freeCloudId(arriving.id, context);
  holdBoardData(document, context);
  dispatch(installationsActions.addInstallation(arriving));
};

/** Notes the order in which the cloud has the devices. They keep the phone's identifiers until the next download. */
const withDevicesInPlace = (site: Installation, deviceIds: number[]): Installation => {
  const sent = deviceIds.map((id, placeInCloud) => [id, { backupIds: backupIdsOf(site, id), placeInCloud }]);
  return { ...site, inventory: { ...site.inventory, ...Object.fromEntries(sent) }, awaitsDownload: true };
};

/**
 * For a document without changes from elsewhere: the user's later work on the phone stays. Only backups that are
 * missing after a logout or an interrupted download are restored.
 */
const keepSite = async ({ document, arriving, ownChange }: Arrival, context: OperationContext) => {
  const { dispatch, getState } = context;
  const held = () => requireInstallation(getState(), arriving.id);
  if (ownChange?.deviceIds) {
    dispatch(installationsActions.updateInstallation(withDevicesInPlace(held(), ownChange.deviceIds)));
  }
  await restoreBackups(document, context);
  const { version, updatedAt, devicesInCloud } = arriving;
  const inStep = { version, updatedAt, devicesInCloud, forgottenVersion: undefined };
  dispatch(installationsActions.updateInstallation({ ...held(), ...inStep }));
};

type Renumbered = { previousId: number; id: number };

/** The only device of the installation with the same name and model */
const lookalikeOf = ({ name, modelId }: SiteDevice, { devices = [] }: Installation) => {
  const alike = devices.filter((other) => other.name === name && other.modelId === modelId);
  return alike.length === 1 ? alike[0] : undefined;
};

/**
 * With each upload the cloud gives all devices new identifiers. After an upload of this phone, the inventory tells which
 * device is which. After one of another phone, only the name and the model do.
 */
const renumberedDevices = (replaced: Installation, arriving: Installation, isNews: boolean): Renumbered[] =>
  (replaced.devices ?? []).flatMap((device) => {
    const arrived = isNews
      ? lookalikeOf(device, replaced) && lookalikeOf(device, arriving)
      : arriving.devices?.[replaced.inventory?.[device.id]?.placeInCloud ?? -1];
    return arrived && arrived.id !== device.id ? { previousId: device.id, id: arrived.id } : [];
  });

const placesOf = (boardUsers: Transmitter[]) => boardUsers.map(({ code, position }) => `${position} ${code}`);

/** A list of board users that arrives as the phone had it need not be read again from the board. */
const withKnownVersions = (document: LocalSiteData, renumbered: Renumbered[], before: RootState) =>
  getTransmittersListFromLocalSiteData(document).map((list) => {
    const { previousId } = renumbered.find(({ id }) => id === list.deviceId) ?? { previousId: list.deviceId };
    const isUnchanged = isEqual(placesOf(list.transmitters), placesOf(getTransmitters(before, previousId)));
    return isUnchanged ? { ...list, version: getTransmittersVersion(before, previousId) } : list;
  });

const replaceSite = async (before: Installation, arrival: Arrival, isNews: boolean, context: OperationContext) => {
  const { document, arriving } = arrival;
  const { dispatch, getState, extra } = context;
  const backups = backupFilesOf(getState());
  const held = () => requireInstallation(getState(), before.id);
  const update = (site: Installation) => dispatch(installationsActions.updateInstallation(site));

  const isNewDevice = (deviceId: number) => !deviceIdsOf(before).includes(deviceId);
  await writeBackups(document, isNewDevice, context);
  update({ ...held(), version: undefined, forgottenVersion: baseVersionOf(before) });
  // The store saves installations before settings. The settings of new devices are saved first, so that no stored
  // device lacks its settings.
  holdSettings(document, context, isNewDevice);
  const isSaved = await extra.save();
  if (!isSaved || (!isNews && isMarked(held()))) {
    const { version, forgottenVersion } = before;
    update({ ...held(), version, forgottenVersion });
    for (const deviceId of deviceIdsOf(arriving).filter(isNewDevice)) await deleteLocalDeviceFn(deviceId, context);
    await extra.save();
    return isSaved ? keepSite(arrival, context) : refuse(NOT_SAVED);
  }

  const replaced = held();
  const oldDeviceIds = deviceIdsOf(replaced);
  const renumbered = renumberedDevices(replaced, arriving, isNews);
  const boardUsers = withKnownVersions(document, renumbered, getState());
  holdSettings(document, context);
  holdBoardData(document, context, boardUsers);
  update({ ...arriving, version: undefined, forgottenVersion: isNews ? undefined : document.version });
  // A device that stays keeps what only the phone has read from its board, also under a new identifier.
  for (const device of renumbered) dispatch(installationsActions.updateDeviceId(device));
  const goneIds = oldDeviceIds.filter((id) => !deviceIdsOf(arriving).includes(id));
  for (const id of goneIds) forgetLocalDevice(id, context);

  await writeBackups(document, (deviceId) => !isNewDevice(deviceId), context);
  if (!(await extra.save('technician_qiro_key'))) refuse(NOT_SAVED);
  // The copy is complete from here on. Should the app be killed now, this version shows the next download that the
  // user's later work is no conflict.
  update({ ...held(), forgottenVersion: document.version });
  if (!(await extra.save())) refuse(NOT_SAVED);
  update({ ...held(), version: document.version, forgottenVersion: undefined });
  for (const id of goneIds) await backups.deleteAllBackups(id);
};

const download = async (siteId: number, context: OperationContext) => {
  const { dispatch, getState } = context;
  if (settingsSelectors.isOffline(getState())) return undefined;
  // The boards of the automations come from the device models, and are only looked up during the download.
  if (!installationsSelectors.getDeviceModels(getState())) await dispatch(fetchDeviceModels()).unwrap();

  const { data } = accepted(await installationsApi.getLocalSiteData(siteId, getInstallations(getState())));
  const { version, updatedAt } = data;
  if (data.localSiteData.id !== siteId) refuse({ message: 'ERROR ON FETCH LOCAL SITE' });
  dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, version, updatedAt }));

  freeCloudId(siteId, context);
  const held = getInstallationById(getState(), siteId);
  const document = withFreeDeviceIds(data, getState());
  const arriving = getLocalInstallationFromLocalSiteData(document, getState());
  const ownChange = held && findOwnChange(held, arriving, getState());
  const arrival = { document, arriving, ownChange };
  const isBase = held && version === baseVersionOf(held);
  const isNews = !isBase && !ownChange;
  const lacksOnlyBackups = isBase && held.forgottenVersion && !held.awaitsDownload;

  if (!held) await addSite(arrival, context);
  else if (lacksOnlyBackups || (isMarked(held) && !isNews)) await keepSite({ ...arrival, document: data }, context);
  else await replaceSite(held, arrival, isNews, context);
  return document.localSiteData;
};

/** Replaces the phone's copy by the cloud's, unless the user has changed the phone's copy of the same version. */
export const getLocalInstallationDataById = installationsOperation(
  'GET_LOCAL_INSTALLATION_DATA',
  'getLocalInstallationDataById',
  (siteId: number, unbound) => {
    const context = boundToSession(unbound);
    return inTurn(context, () => download(siteId, context));
  },
);
