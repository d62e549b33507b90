import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import {
  getBackupsFromLocalSiteData,
  getPayloadLocalSiteDataToUpload,
} from '../../domain/installations/localSiteDocument';
import { IN_STEP_WITH_CLOUD } from '../../domain/installations/offlineMarks';
import type { Installation } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import { backupFilesOf } from '../files/backupFiles';
import { logFailure } from '../files/recordFiles';
import { accepted, type OperationContext, refuse } from '../operation';
import { boundToSession, inTurn } from '../session';
import { accountAction } from './accountAction';
import { installationsOperation } from './installationsOperation';
import { freeCloudId, holdUnderId } from './localSiteIds';
import { requireLocalInstallation, WITH_TWO_BLANKS } from './requirements';

export const BACKUPS_UNREADABLE = 'ERROR ON READ BACKUP FILES';

/** An upload deletes in the cloud whatever it lacks. In place of a damaged file it therefore carries the cloud's own copy. */
const backupsToUpload = async (site: Installation, deviceId: number, { getState }: OperationContext) => {
  const { backups, damagedIds } = await backupFilesOf(getState())
    .readAllBackups(deviceId)
    .catch((failure) => {
      logFailure('getBackups', `Error getBackups for ${deviceId}`, failure);
      return refuse({ message: BACKUPS_UNREADABLE });
    });
  if (!damagedIds.length || site.createdOffline) return backups;

  const held = installationsSelectors.getInstallations(getState());
  const { data: document } = accepted(await installationsApi.getLocalSiteData(site.id, held));
  const inCloud = getBackupsFromLocalSiteData(document).flatMap((device) => device.backups ?? []);
  return [...backups, ...inCloud.filter(({ id }) => damagedIds.includes(id))];
};

/** The user may have gone on working while the installation was on its way. */
const takeAnswer = (
  sent: Installation,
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
  const marks = held === sent ? IN_STEP_WITH_CLOUD : { createdOffline: false, editedOffline: true };
  holdUnderId({ ...held, ...version, ...marks, awaitsDownload: true }, id, context);
};

const upload = async (previousId: number, context: OperationContext) => {
  const { getState, extra } = context;
  const state = getState();
  const sent = requireLocalInstallation(state, previousId, WITH_TWO_BLANKS);
  if (settingsSelectors.isOffline(state)) return undefined;

  const payload = await getPayloadLocalSiteDataToUpload(sent, state, (id) => backupsToUpload(sent, id, context));
  // While the files were read it may have been deleted, or the user may have gone.
  requireLocalInstallation(getState(), previousId, WITH_TWO_BLANKS);
  const { data } = accepted(await installationsApi.uploadLocalSiteData(payload));
  takeAnswer(sent, data, context);
  // An app that is ended before this would create the installation once more.
  await extra.save();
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
