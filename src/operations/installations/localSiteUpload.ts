import { installationsApi } from '../../api';
import { INCOMPLETE_ANSWER } from '../../api/answers';
import { KEY_ERROR_CODE } from '../../api/responseCodes';
import { settingsSelectors } from '../../app/settings';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import {
  fingerprintOfDevices,
  getPayloadLocalSiteDataToUpload,
  inventoryOf,
} from '../../domain/installations/localSiteDocument';
import { deviceIdsOf } from '../../domain/installations/offlineMarks';
import type { LocalBackup } from '../../domain/records/backups';
import type { Installation } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import { error } from '../../platform/logger';
import { backupFilesOf } from '../files/backupFiles';
import { logFailure } from '../files/recordFiles';
import { accepted, type OperationContext, refuse } from '../operation';
import { boundToSession, inTurn } from '../session';
import { accountAction } from './accountAction';
import { FILE, installationsOperation } from './installationsOperation';
import { freeCloudId, holdUnderId } from './localSiteIds';
import {
  backupIdsOf,
  changeInventory,
  gapsInStore,
  restoreBackups,
  restoreBoardData,
  withBackupsListed,
} from './localSiteInventory';
import { requireLocalInstallation, requireStorage, WITH_TWO_BLANKS } from './requirements';
import { noteSentChange } from './sentChanges';

export const NOT_READABLE = 'ERROR ON READ LOCAL DATA';

const readBackups = (deviceId: number, { getState }: OperationContext) =>
  backupFilesOf(getState())
    .readAllBackups(deviceId)
    .catch((failure) => {
      logFailure('getBackups', `Error getBackups for ${deviceId}`, failure);
      return refuse({ message: NOT_READABLE });
    });

/** Prepares the upload of the phone's copy, and finds out what the phone lacks of the installation's inventory. */
const assemble = async (siteId: number, context: OperationContext) => {
  const state = context.getState();
  const sent = requireLocalInstallation(state, siteId, WITH_TWO_BLANKS);
  const deviceIds = deviceIdsOf(sent);
  // If the app could not read its stored settings, they must not be replaced by the cloud's: the stored ones may be
  // newer, and the next start of the app may be able to read them.
  const lacksSettings = deviceIds.some((deviceId) => gapsInStore(state, deviceId).settings);
  if (lacksSettings && !context.extra.hasRead('technician_qiro_key')) refuse({ message: NOT_READABLE });

  const devices: { deviceId: number; backups: LocalBackup[] }[] = [];
  const payload = await getPayloadLocalSiteDataToUpload(sent, state, async (deviceId) => {
    const backups = await readBackups(deviceId, context);
    devices.push({ deviceId, backups });
    return backups;
  });
  const lackingBackups = devices.filter(({ deviceId, backups }) =>
    backupIdsOf(sent, deviceId).some((expected) => !backups.some(({ id }) => id === expected)),
  );
  const cloudHasMore = devices.some(
    (device) =>
      sent.inventory?.[device.deviceId]?.placeInCloud !== undefined &&
      (lackingBackups.includes(device) || Object.values(gapsInStore(state, device.deviceId)).includes(true)),
  );
  return { sent, payload, inventory: inventoryOf(devices), lackingBackups, cloudHasMore };
};

/**
 * The upload would delete in the cloud whatever it lacks. So data that the phone has lost is first restored from the
 * cloud.
 */
const assembleWhole = async (siteId: number, context: OperationContext) => {
  let assembled = await assemble(siteId, context);
  if (assembled.cloudHasMore) {
    const held = installationsSelectors.getInstallations(context.getState());
    const { data: document } = accepted(await installationsApi.getLocalSiteData(siteId, held));
    if (document.localSiteData.id !== siteId) refuse({ message: INCOMPLETE_ANSWER });
    if (document.version !== assembled.sent.version) refuse({ code: KEY_ERROR_CODE.NEWER_VERSION_ON_CLOUD });
    await restoreBackups(document, context);
    restoreBoardData(document, context);
    assembled = await assemble(siteId, context);
  }
  if (!assembled.lackingBackups.length) return assembled;

  // The cloud never had these backups. This upload fails so that the user sees the loss; the retry goes without them.
  for (const { deviceId, backups } of assembled.lackingBackups) {
    error({ file: FILE, functionName: 'uploadLocalSiteData', message: `A backup of device ${deviceId} is lost` });
    changeInventory(siteId, deviceId, (held) => ({ ...held, backupIds: backups.map(({ id }) => id) }), context);
  }
  return refuse({ message: NOT_READABLE });
};

/** The user may have edited or deleted the installation during the upload. */
const takeAnswer = (
  { sent, inCloud }: { sent: Installation; inCloud: Pick<Installation, 'inventory' | 'devicesInCloud'> },
  { id, ...version }: { id: number } & DataVersion,
  context: OperationContext,
) => {
  const { dispatch, getState } = context;
  if (id !== sent.id) freeCloudId(id, context);
  dispatch(accountAction('removeLocalSiteVersionByCloud', sent.id));
  dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId: id, ...version }));

  const held = installationsSelectors.getInstallationById(getState(), sent.id);
  if (!held) {
    const copyToDelete = { id, name: sent.name, isLocal: true, ...version, deletedOffline: true };
    dispatch(installationsActions.addInstallation(copyToDelete));
    return;
  }
  // If the user deleted the installation before the upload began, the deletion still has to be sent.
  const marks = { createdOffline: false, editedOffline: held !== sent, deletedOffline: !!held.deletedOffline };
  holdUnderId(
    { ...held, ...version, ...marks, ...inCloud, forgottenVersion: undefined, awaitsDownload: true },
    id,
    context,
  );
};

const upload = async (previousId: number, context: OperationContext) => {
  const { getState, extra } = context;
  requireLocalInstallation(getState(), previousId, WITH_TWO_BLANKS);
  if (settingsSelectors.isOffline(getState())) return undefined;

  const { sent, payload, inventory } = await assembleWhole(previousId, context);
  if (sent.createdOffline) await requireStorage(context);
  // `held` refuses if the installation was deleted or the user logged out while the files were read.
  const held = () => requireLocalInstallation(getState(), previousId, WITH_TWO_BLANKS);
  const isUnchanged = held() === sent;
  const { Localdevices, LocaluserId: localUserId } = payload.Localsite;
  const inCloud = { inventory, devicesInCloud: fingerprintOfDevices(Localdevices) };
  const changed = { ...sent, ...inCloud, localUserId };
  noteSentChange(withBackupsListed(held(), inventory), changed, context, deviceIdsOf(sent));
  const noted = isUnchanged ? held() : sent;
  await extra.save();

  const { data } = accepted(await installationsApi.uploadLocalSiteData(payload));
  takeAnswer({ sent: noted, inCloud }, data, context);
  // If the app is killed before this save, its next start creates the installation in the cloud a second time.
  if (sent.createdOffline) await extra.save();
  return data;
};

export const uploadLocalInstallationData = installationsOperation(
  'UPLOAD_LOCAL_INSTALLATION_DATA',
  'uploadLocalSiteData',
  (previousId: number, unbound) => {
    const context = boundToSession(unbound);
    return inTurn(context, () => upload(previousId, context));
  },
);
