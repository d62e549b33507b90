import type { RootState } from '../../app/store';
import { fingerprintOf } from '../../domain/fingerprint';
import { installationsActions } from '../../domain/installations';
import { contactOf, getPayloadLocalSiteDataToUpload } from '../../domain/installations/localSiteDocument';
import { baseVersionOf } from '../../domain/installations/offlineMarks';
import type { Installation, SentChange } from '../../domain/records/installations';
import type { StoreAccess } from '../operation';
import { requireInstallation } from './requirements';

// With a weak signal the cloud may accept a change although its answer never arrives. The new version in the cloud is
// then this phone's own work, and must not replace what the user has done since.

const contentsOf = ({ name, description, address, latitude, longitude, timezone, devicesInCloud }: Installation) =>
  fingerprintOf({ name, description, address, latitude, longitude, timezone, devicesInCloud });

/**
 * Call this, and save the store, before a change of `held` is sent: the app must know of the change even if it is
 * killed. `changed` is the installation as the cloud will have it.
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
  // The same change may be sent many times, and is noted once.
  const others = (held.sentChanges?.version === version ? held.sentChanges.changes : []).filter(
    ({ contents, localUserId }) => contents !== change.contents || localUserId !== change.localUserId,
  );
  const sentChanges = { version, changes: [...others, change] };
  dispatch(installationsActions.updateInstallation({ ...held, sentChanges }));
};

/** The change of this phone that turned the version on which `held` is based into `arriving`, the cloud's copy. */
export const findOwnChange = (held: Installation, arriving: Installation, state: RootState) => {
  if (!held.sentChanges || held.sentChanges.version !== baseVersionOf(held)) return undefined;
  // Deleting a contact also removes its links, here and in the cloud, but gives no installation a new version. So a
  // link to a deleted contact counts as none.
  const contents = contentsOf(arriving);
  const contact = contactOf(arriving, state);
  return held.sentChanges.changes.find((sent) => sent.contents === contents && contactOf(sent, state) === contact);
};

const fingerprintOfWork = async (site: Installation, state: RootState) =>
  fingerprintOf([await getPayloadLocalSiteDataToUpload(site, state, async () => []), site.inventory]);

/** Call this before the installation is deleted in the cloud. It notes the work that the user gives up. */
export const noteSentDeletion = async (siteId: number, { dispatch, getState }: StoreAccess) => {
  const held = () => requireInstallation(getState(), siteId);
  const workAtDeletion = await fingerprintOfWork(held(), getState());
  dispatch(installationsActions.updateInstallation({ ...held(), workAtDeletion }));
};

/** Whether an installation deleted in the cloud has unsent work, beyond what the user gave up by deleting it. */
export const holdsUnsentWork = async (site: Installation, state: RootState) =>
  !!site.editedOffline && !site.deletedOffline && site.workAtDeletion !== (await fingerprintOfWork(site, state));
