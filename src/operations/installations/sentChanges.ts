import { getContacts } from '../../account/auth.selectors';
import type { RootState } from '../../app/store';
import { fingerprintOf } from '../../domain/fingerprint';
import { installationsActions } from '../../domain/installations';
import { getPayloadLocalSiteDataToUpload } from '../../domain/installations/localSiteDocument';
import { baseVersionOf } from '../../domain/installations/offlineMarks';
import type { Installation, SentChange } from '../../domain/records/installations';
import type { StoreAccess } from '../operation';
import { requireInstallation } from './requirements';

// Where the signal is weak, the cloud may take a change and its answer never arrive. The new version in the cloud is then
// this phone's own work, and no reason to give up what the user has done since.

const contentsOf = ({ name, description, address, latitude, longitude, timezone, devicesInCloud }: Installation) =>
  fingerprintOf({ name, description, address, latitude, longitude, timezone, devicesInCloud });

/**
 * To be called, and saved, before a change of `held` is sent: an app that is ended has to know of it, too. `changed` is the
 * installation as the cloud will have it.
 */
export const noteSentChange = (
  held: Installation,
  changed: Installation,
  { dispatch }: StoreAccess,
  deviceIds?: number[],
) => {
  const version = baseVersionOf(held);
  if (!version || !changed.devicesInCloud) return;
  const change: SentChange = { contents: contentsOf(changed), localUserId: changed.localUserId, deviceIds };
  // The same upload may be tried many times.
  const others = (held.sentChanges?.version === version ? held.sentChanges.changes : []).filter(
    ({ contents, localUserId }) => contents !== change.contents || localUserId !== change.localUserId,
  );
  const sentChanges = { version, changes: [...others, change] };
  dispatch(installationsActions.updateInstallation({ ...held, sentChanges }));
};

/** The change of this phone that has made the cloud's copy, `arriving`, out of the version that `held` is based on. */
export const findOwnChange = (held: Installation, arriving: Installation, state: RootState) => {
  if (!held.sentChanges || held.sentChanges.version !== baseVersionOf(held)) return undefined;
  // With a contact its links go, here and in the cloud, and no installation gets a new version for that.
  const contactOf = ({ localUserId }: Pick<Installation, 'localUserId'>) =>
    getContacts(state)?.every(({ id }) => id !== localUserId) ? undefined : (localUserId ?? undefined);
  const contents = contentsOf(arriving);
  return held.sentChanges.changes.find((sent) => sent.contents === contents && contactOf(sent) === contactOf(arriving));
};

const fingerprintOfWork = async (site: Installation, state: RootState) =>
  fingerprintOf([await getPayloadLocalSiteDataToUpload(site, state, async () => []), site.inventory]);

/** The same for a deletion. */
export const noteSentDeletion = async (siteId: number, { dispatch, getState }: StoreAccess) => {
  const held = () => requireInstallation(getState(), siteId);
  const workAtDeletion = await fingerprintOfWork(held(), getState());
  dispatch(installationsActions.updateInstallation({ ...held(), workAtDeletion }));
};

/** Whether an installation that the cloud no longer has holds work that the user has not given up by deleting it. */
export const holdsUnsentWork = async (site: Installation, state: RootState) =>
  !!site.editedOffline && !site.deletedOffline && site.workAtDeletion !== (await fingerprintOfWork(site, state));
