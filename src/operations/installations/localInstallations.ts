import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import {
  getAutomationParamsFromLocalSiteData,
  getAutomationSafetyCategoryListFromLocalSiteData,
  getBackupsFromLocalSiteData,
  getLocalInstallationFromLocalSiteData,
  getPayloadLocalSiteDataToUpload,
  getTransmittersListFromLocalSiteData,
} from '../../domain/installations/localSiteDocument';
import type { Installation, SiteRequest } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import { technicianQiroKeyActions } from '../../local/qiroKey/qiroKey.slice';
import { createBackupFile, getBackups } from '../backupFiles';
import { accepted, type OperationContext, refuse } from '../operation';
import { accountAction } from './accountAction';
import { deleteLocalDeviceFn } from './deleteLocalDevice';
import { installationsOperation } from './installationsOperation';
import { fetchDeviceModels } from './referenceData';
import { requireCloud, requireInstallation } from './requirements';
import { toSiteRequest } from './siteRequest';

const { isOffline } = settingsSelectors;

const IN_STEP_WITH_CLOUD = { createdOffline: false, editedOffline: false, deletedOffline: false };

/** A version that the cloud does not tell is held as an empty text. */
const heldVersion = ({ version = '', updatedAt = '' }: DataVersion) => ({ version, updatedAt });

const requireLocalInstallation = (state: RootState, siteId: number, text = 'Installation with siteId ') => {
  const installation = requireInstallation(state, siteId);
  return installation.isLocal ? installation : refuse({ message: `${text}${siteId} is not local` });
};

// Two operations have always said it with a second blank.
const WITH_TWO_BLANKS = 'Installation with siteId  ';

/** The installation under the identifier that the cloud gave it, which its devices need to lead to it. */
const withCloudId = ({ devices, devicesTree, ...installation }: Installation, id: number): Installation => ({
  ...installation,
  id,
  devices: devices?.map((device) => ({ ...device, siteId: id, parentId: id, rootId: id })),
  devicesTree: devicesTree && {
    ...devicesTree,
    Children: devicesTree.Children?.map((node) => ({ ...node, SiteId: id, ParentId: id })),
  },
});

const deleteDevicesData = async ({ devices = [] }: Installation, context: OperationContext) => {
  for (const { id } of devices) await deleteLocalDeviceFn(id, context);
};

export const createLocalInstallation = installationsOperation(
  'CREATE_LOCAL_INSTALLATION',
  'createLocalInstallation',
  async (previousId: number, { dispatch, getState }) => {
    const held = requireLocalInstallation(getState(), previousId, WITH_TWO_BLANKS);
    const answer = await installationsApi.createNewLocalInstallation(toSiteRequest(held));
    const { data } = accepted(answer, { message: answer.errorMessage });

    const installation = {
      ...withCloudId(held, data.siteId ?? previousId),
      ...heldVersion(data),
      ...IN_STEP_WITH_CLOUD,
    };
    dispatch(installationsActions.updateInstallationAndId({ previousId, installation }));
    dispatch(accountAction('updateLocalSiteVersionByCloud', data));
    return data;
  },
);

export const editLocalInstallation = installationsOperation(
  'EDIT_LOCAL_INSTALLATION',
  'editLocalInstallation',
  async (
    { siteId, payload }: { siteId: number; payload: SiteRequest & { Version: string } },
    { dispatch, getState },
  ) => {
    const state = getState();
    const held = requireLocalInstallation(state, siteId);
    const changed: Installation = {
      ...held,
      name: payload.Name,
      description: payload.Description,
      latitude: payload.Latitude,
      longitude: payload.Longitude,
      address: payload.Address,
      timezone: payload.Timezone,
    };
    if (isOffline(state) || held.createdOffline) {
      dispatch(installationsActions.updateInstallation({ ...changed, editedOffline: true }));
      return { version: held.version, updatedAt: held.updatedAt };
    }

    const answer = await installationsApi.editLocalInstallation(siteId, payload);
    const { data } = accepted(answer, { message: answer.errorMessage });
    dispatch(
      installationsActions.updateInstallation({
        ...changed,
        ...heldVersion(data),
        ...IN_STEP_WITH_CLOUD,
        // Changes of its devices may still wait for their upload.
        editedOffline: held.editedOffline,
      }),
    );
    dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, ...data }));
    return data;
  },
);

export const deleteLocalInstallation = installationsOperation(
  'DELETE_LOCAL_INSTALLATION',
  'deleteLocalInstallation',
  async ({ siteId, version }: { siteId: number; version: string }, context) => {
    const { dispatch, getState } = context;
    const held = requireLocalInstallation(getState(), siteId);
    if (!held.createdOffline) {
      if (isOffline(getState())) {
        dispatch(installationsActions.deleteInstallationOfflineAct(siteId));
        return;
      }
      const answer = await installationsApi.deleteLocalInstallation(siteId, version);
      accepted(answer, { message: answer.errorMessage });
    }
    await deleteDevicesData(held, context);
    dispatch(installationsActions.deleteInstallationAct(siteId));
    dispatch(accountAction('removeLocalSiteVersionByCloud', siteId));
  },
);

export const fetchLocalInstallationsList = installationsOperation(
  'GET_LOCAL_INSTALLATION_LIST',
  'fetchLocalInstallationsList',
  async ({ userId, sites = [] }: { userId?: number; sites?: number[] }, { dispatch }) => {
    const answer = await installationsApi.getLocalInstallations(userId);
    const { data } = accepted(answer, { message: answer.errorMessage });
    const removeAll = sites.length === 0;
    const list = {
      data: removeAll
        ? data
        : {
            localInstallation: data.localInstallation.filter(({ id }) => sites.includes(id)),
            localSiteVersion: data.localSiteVersion.filter(({ siteId }) => sites.includes(siteId)),
          },
      removeAll,
    };
    dispatch(accountAction('setLocalSitesVersionByCloud', list));
    return list;
  },
);

export const getLocalInstallationDataById = installationsOperation(
  'GET_LOCAL_INSTALLATION_DATA',
  'getLocalInstallationDataById',
  async (siteId: number, context) => {
    const { dispatch, getState } = context;
    if (isOffline(getState())) return undefined;
    // The boards of its automations are read from the catalogue, and only now.
    if (!installationsSelectors.getDeviceModels(getState())) await dispatch(fetchDeviceModels()).unwrap();

    const installations = installationsSelectors.getInstallations(getState());
    const { data: document } = accepted(await installationsApi.getLocalSiteData(siteId, installations));
    const { version, updatedAt, localSiteData } = document;
    dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, version, updatedAt }));

    // The version comes last: without it a download that ended early is made again, and no upload can replace what is
    // missing here.
    const installation = { ...getLocalInstallationFromLocalSiteData(document, getState()), version: undefined };
    const held = installationsSelectors.getInstallationById(getState(), siteId);
    if (held) {
      await deleteDevicesData(held, context);
      // After a deletion or a logout meanwhile, nothing of it may come back.
      requireInstallation(getState(), siteId);
      dispatch(installationsActions.updateInstallation(installation));
    } else dispatch(installationsActions.addInstallation(installation));

    dispatch(
      installationsActions.addAutomationSafetyInputAct(getAutomationSafetyCategoryListFromLocalSiteData(document)),
    );
    dispatch(installationsActions.addTransmittersAct(getTransmittersListFromLocalSiteData(document)));
    dispatch(
      technicianQiroKeyActions.addSettingsDataForSyncAct(
        getAutomationParamsFromLocalSiteData(document).map(({ deviceId, setting = [] }) => ({
          deviceId,
          setting: setting.map(({ regId, value }) => ({ regId, value: Number(value) })),
        })),
      ),
    );
    for (const { deviceId, backups = [] } of getBackupsFromLocalSiteData(document))
      for (const backup of backups)
        if (!(await createBackupFile(deviceId, backup))) refuse({ message: 'ERROR ON WRITE BACKUP FILE' });

    dispatch(installationsActions.updateInstallation({ ...requireInstallation(getState(), siteId), version }));
    return localSiteData;
  },
);

export const uploadLocalInstallationData = installationsOperation(
  'UPLOAD_LOCAL_INSTALLATION_DATA',
  'uploadLocalSiteData',
  async (previousId: number, { dispatch, getState }) => {
    const state = getState();
    const held = requireLocalInstallation(state, previousId, WITH_TWO_BLANKS);
    if (isOffline(state)) return undefined;

    const payload = await getPayloadLocalSiteDataToUpload(held, state, getBackups);
    const { data } = accepted(await installationsApi.uploadLocalSiteData(payload));
    const { id: siteId, ...version } = data;
    dispatch(accountAction('removeLocalSiteVersionByCloud', previousId));
    dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, ...version }));
    const installation = { ...withCloudId(held, siteId), ...version, ...IN_STEP_WITH_CLOUD };
    dispatch(installationsActions.updateInstallationAndId({ previousId, installation }));
    return data;
  },
);

// The cloud itself takes over what the older installer app has recorded; the phone only asks and starts.

export const checkLocalDataToMigrate = installationsOperation(
  'CHECK_LOCAL_DATA_TO_MIGRATE',
  'checkLocalDataToMigrate',
  async (_, { getState }) => {
    requireCloud(getState());
    return accepted(await installationsApi.checkLocalDataToMigrate()).newUpdates;
  },
);

export const startLocalDataMigration = installationsOperation(
  'START_LOCAL_DATA_MIGRATION',
  'startLocalDataMigration',
  async (_, { getState }) => {
    requireCloud(getState());
    accepted(await installationsApi.startLocalDataMigration());
    return true as const;
  },
);
