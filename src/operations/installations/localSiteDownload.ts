import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import {
  getAutomationSafetyCategoryListFromLocalSiteData,
  getBackupsFromLocalSiteData,
  getLocalInstallationFromLocalSiteData,
  getTransmittersListFromLocalSiteData,
} from '../../domain/installations/localSiteDocument';
import { generateRandomId } from '../../domain/installations/newInstallation';
import { baseVersionOf, deviceIdsOf, isMarked } from '../../domain/installations/offlineMarks';
import type { Installation, LocalDevice, LocalSiteData } from '../../domain/records/installations';
import { technicianQiroKeyActions } from '../../local/qiroKey/qiroKey.slice';
import { backupFilesOf } from '../files/backupFiles';
import { accepted, type OperationContext, refuse } from '../operation';
import { boundToSession, inTurn } from '../session';
import { accountAction } from './accountAction';
import { forgetLocalDevice } from './deleteLocalDevice';
import { installationsOperation } from './installationsOperation';
import { freeCloudId } from './localSiteIds';
import { NOT_WRITTEN, restoreBackups, settingsForSyncOf } from './localSiteInventory';
import { fetchDeviceModels } from './referenceData';
import { requireInstallation } from './requirements';

// An installation lies in three places that are written one after the other: two slices of the store, and files. The next
// upload deletes in the cloud whatever is missing there. So the version, without which no upload is accepted and the
// download is made again, is held only while all three are whole, at whatever moment the app is ended.

const { getDeviceById, getInstallationById, getInstallations } = installationsSelectors;

const NOT_SAVED = { message: 'ERROR ON SAVE INSTALLATION' };

/** A device made on the phone may have drawn the identifier that one of the cloud arrives with, and keeps its data under it. */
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

const holdSettings = (document: LocalSiteData, { dispatch }: OperationContext) =>
  dispatch(technicianQiroKeyActions.addSettingsDataForSyncAct(settingsForSyncOf(document)));

const holdBoardData = (document: LocalSiteData, { dispatch }: OperationContext) => {
  dispatch(
    installationsActions.addAutomationSafetyInputAct(getAutomationSafetyCategoryListFromLocalSiteData(document)),
  );
  dispatch(installationsActions.addTransmittersAct(getTransmittersListFromLocalSiteData(document)));
};

const addSite = async (document: LocalSiteData, context: OperationContext) => {
  const { dispatch, getState, extra } = context;
  holdSettings(document, context);
  // Saving all installations for each that arrives would take minutes on a new phone. Settings that the user has changed,
  // though, are never saved without the mark on their installation.
  const hasOfflineWork = getInstallations(getState()).some(isMarked);
  if (!(await extra.save(hasOfflineWork ? undefined : 'technician_qiro_key'))) refuse(NOT_SAVED);
  await writeBackups(document, () => true, context);

  freeCloudId(document.localSiteData.id, context);
  holdBoardData(document, context);
  dispatch(installationsActions.addInstallation(getLocalInstallationFromLocalSiteData(document, getState())));
};

const replaceSite = async (before: Installation, document: LocalSiteData, context: OperationContext) => {
  const { dispatch, getState, extra } = context;
  const backups = backupFilesOf(getState());
  const held = () => requireInstallation(getState(), before.id);
  const setVersion = (version?: string) => dispatch(installationsActions.updateInstallation({ ...held(), version }));
  const isAheadOfCloud = () => isMarked(held()) && document.version === before.version;
  if (isAheadOfCloud()) return;

  const isNewDevice = (deviceId: number) => !deviceIdsOf(before).includes(deviceId);
  await writeBackups(document, isNewDevice, context);
  setVersion(undefined);
  const isSaved = await extra.save();
  const arriving = getLocalInstallationFromLocalSiteData(document, getState());
  if (!isSaved || isAheadOfCloud()) {
    setVersion(before.version);
    await extra.save();
    for (const deviceId of deviceIdsOf(arriving).filter(isNewDevice)) await backups.deleteAllBackups(deviceId);
    return isSaved ? undefined : refuse(NOT_SAVED);
  }

  const oldDeviceIds = deviceIdsOf(held());
  for (const deviceId of oldDeviceIds) forgetLocalDevice(deviceId, context);
  holdSettings(document, context);
  holdBoardData(document, context);
  dispatch(installationsActions.updateInstallation({ ...arriving, version: undefined }));

  await writeBackups(document, (deviceId) => !isNewDevice(deviceId), context);
  if (!(await extra.save())) refuse(NOT_SAVED);
  setVersion(document.version);
  for (const id of oldDeviceIds) if (!deviceIdsOf(arriving).includes(id)) await backups.deleteAllBackups(id);
};

/** After a logout an unchanged installation lacks only its backups. What the user has done to it since the login stays. */
const bringBackupsBack = async (document: LocalSiteData, context: OperationContext) => {
  await restoreBackups(document, context);
  const held = requireInstallation(context.getState(), document.localSiteData.id);
  context.dispatch(
    installationsActions.updateInstallation({ ...held, version: document.version, forgottenVersion: undefined }),
  );
};

const download = async (siteId: number, context: OperationContext) => {
  const { dispatch, getState } = context;
  if (settingsSelectors.isOffline(getState())) return undefined;
  // The boards of its automations are read from the catalogue, and only now.
  if (!installationsSelectors.getDeviceModels(getState())) await dispatch(fetchDeviceModels()).unwrap();

  const { data } = accepted(await installationsApi.getLocalSiteData(siteId, getInstallations(getState())));
  const { version, updatedAt } = data;
  if (data.localSiteData.id !== siteId) refuse({ message: 'ERROR ON FETCH LOCAL SITE' });
  dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, version, updatedAt }));

  freeCloudId(siteId, context);
  const document = withFreeDeviceIds(data, getState());
  const held = getInstallationById(getState(), siteId);
  if (!held) await addSite(document, context);
  else if (held.forgottenVersion && baseVersionOf(held) === version) await bringBackupsBack(data, context);
  else await replaceSite(held, document, context);
  return document.localSiteData;
};

/** The cloud's copy takes the place of the phone's, unless that is the same version with work of the user's on top. */
export const getLocalInstallationDataById = installationsOperation(
  'GET_LOCAL_INSTALLATION_DATA',
  'getLocalInstallationDataById',
  (siteId: number, unbound) => {
    const context = boundToSession(unbound);
    return inTurn(context, () => download(siteId, context));
  },
);
