import { authSelectors } from '../../account';
import { INCOMPLETE_ANSWER } from '../../api/answers';
import { installationsSelectors } from '../../domain/installations';
import { isMarked } from '../../domain/installations/offlineMarks';
import type { Installation } from '../../domain/records/installations';
import type { LocalSiteVersion } from '../../domain/records/versions';
import { removeLocalSites } from '../installations/deleteLocalDevice';
import {
  deleteLocalInstallation,
  getLocalInstallationDataById,
  uploadLocalInstallationData,
} from '../installations/localInstallations';
import { NOT_WRITTEN } from '../installations/localSiteInventory';
import { NOT_READABLE } from '../installations/localSiteUpload';
import { NOT_STORABLE } from '../installations/requirements';
import { holdsUnsentWork } from '../installations/sentChanges';
import { operationsOf } from '../operation';
import type { ThunkError } from '../returnError';
import { boundToSession, inTurn } from '../session';
import { canReachCloud, getFlaggedSites, getLocalInstallations, getOutdatedSites } from './sync.selectors';
import { FILE, nextItem, noteOutcome, type Sync, type Tell } from './syncFields';

const { getInstallationById } = installationsSelectors;

/** Removes the installations that the cloud no longer has. Nothing is sent. */
export const removeSitesFromPhone = operationsOf(FILE)(
  'localDataSync/remove-sites',
  'removeSitesFromPhone',
  ({ inCloud, tell }: { inCloud: LocalSiteVersion[]; tell: Tell }, unbound) => {
    const context = boundToSession(unbound);
    const idsInCloud = new Set(inCloud.map(({ siteId }) => siteId));
    // `inTurn`, because the user's own deletion may be waiting for its answer.
    return inTurn(context, async () => {
      const removedSites = getLocalInstallations(context.getState()).filter(
        ({ id, createdOffline }) => !createdOffline && !idsInCloud.has(id),
      );
      for (const site of removedSites) {
        if (await holdsUnsentWork(site, context.getState())) tell('LOCAL_SITE_WAS_REMOVED', site.name);
      }
      if (removedSites.length) await removeLocalSites(removedSites, context);
    });
  },
);

/** Two downloads may watch the same installation, but only one of them may show the toast about its lost work. */
const toldAsOverwritten = new WeakSet<Installation>();

/** Whether the installation was downloaded. A toast is shown when the cloud's copy replaces offline work. */
export const downloadSite = async (sync: Sync, siteId: number) => {
  const { dispatch, getState, fields, set } = sync;
  let before = getInstallationById(getState(), siteId);
  const stopWatching = sync.subscribe(() => {
    const [was, now] = [before, getInstallationById(getState(), siteId)];
    before = now;
    // A download stores the cloud's copy without its version at first. An upload clears the marks and sets a version.
    const isOverwritten = isMarked(was) && now && !isMarked(now) && !now.version;
    if (!was || !isOverwritten || toldAsOverwritten.has(was)) return;
    toldAsOverwritten.add(was);
    sync.tell('LOCAL_SITE_WAS_EDITED', was.name);
  });

  set({ currentSiteId: siteId });
  const outcome = await dispatch(getLocalInstallationDataById(siteId));
  stopWatching();
  if (fields().currentSiteId === siteId) set({ currentSiteId: undefined });
  return getLocalInstallationDataById.fulfilled.match(outcome) && !!outcome.payload;
};

/** Throws the rejection of the operation. */
const send = async (sync: Sync, { id: siteId, version = '', deletedOffline }: Installation) => {
  const { dispatch, getState } = sync;
  // Offline both operations would succeed without sending anything.
  if (!canReachCloud(getState())) throw new Error('offline');
  if (deletedOffline) return dispatch(deleteLocalInstallation({ siteId, version })).unwrap();

  const uploaded = await dispatch(uploadLocalInstallationData(siteId)).unwrap();
  if (!uploaded) throw new Error('offline');
  // The download brings the cloud's identifiers of the devices. Changes made during the upload are uploaded first.
  if (!isMarked(getInstallationById(getState(), uploaded.id))) await downloadSite(sync, uploaded.id);
};

/** Uploads or deletes one marked installation. Returns the failure, if there is one. */
export const localSiteSync = async (sync: Sync, site: Installation) => {
  sync.set({ localSitesItemInFlight: true, currentSiteId: site.id });
  const failure = await send(sync, site).then(
    () => undefined,
    (reason: ThunkError) => (getInstallationById(sync.getState(), site.id) ? reason : undefined),
  );
  noteOutcome(sync, 'localSites', site.id, !!failure);
  sync.set({ localSitesItemInFlight: false, currentSiteId: undefined, ...(failure && { localSitesSyncError: true }) });
  return failure;
};

/** The installation's contact is not in the cloud yet, or is only missing because the address book was not fetched. */
export const waitsForContact = ({ getState, fields }: Sync, { localUserId, deletedOffline }: Installation) => {
  if (!localUserId || deletedOffline) return false;
  const contact = authSelectors.getContacts(getState())?.find(({ id }) => id === localUserId);
  return contact ? !!contact.createdOffline : fields().addressBookSyncError;
};

/** After these failures the other installations are still uploaded. */
const FAULTS_OF_ONE_SITE = [NOT_READABLE, NOT_WRITTEN.message, NOT_STORABLE, INCOMPLETE_ANSWER];

export const runSiteLoop = async (sync: Sync) => {
  const { getState, fields, set } = sync;
  // The download of these installations has failed, so the cloud would refuse their upload.
  const passedOver = getOutdatedSites(getState())
    .map(({ siteId }) => getInstallationById(getState(), siteId))
    .flatMap((site) => (isMarked(site) && site && !site.createdOffline ? site.id : []));
  const isDue = (site: Installation) => !passedOver.includes(site.id) && !waitsForContact(sync, site);

  set({ localSitesSyncRunning: true });
  for (;;) {
    const site = nextItem(fields(), 'localSites', getFlaggedSites(getState()).filter(isDue));
    if (!site) break;
    const failure = await localSiteSync(sync, site);
    if (FAULTS_OF_ONE_SITE.includes(failure?.message ?? '')) passedOver.push(site.id);
    else if (failure) break;
  }
  set({ localSitesSyncRunning: false });
};
