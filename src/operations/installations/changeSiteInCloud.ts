import { settingsSelectors } from '../../app/settings';
import { installationsActions } from '../../domain/installations';
import { baseVersionOf, isMarked } from '../../domain/installations/offlineMarks';
import type { Installation } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import type { OperationContext, StoreAccess } from '../operation';
import { inTurn } from '../session';
import { accountAction } from './accountAction';
import { requireInstallation } from './requirements';
import { noteSentChange } from './sentChanges';

/**
 * Sends a request about a local installation once no upload or download is under way. One that was based on the version
 * held goes with the one that they have left.
 */
export const sendInTurn = <Result>(
  siteId: number,
  version: string,
  context: OperationContext,
  send: (version: string) => Promise<Result>,
) => {
  const held = () => requireInstallation(context.getState(), siteId);
  const isBasedOnHeld = version === (held().version ?? '');
  return inTurn(context, () => send(isBasedOnHeld ? (baseVersionOf(held()) ?? '') : version));
};

/** Changes the record of a local installation on the phone alone. */
export const changeSiteOffline = (
  siteId: number,
  change: Partial<Installation>,
  { dispatch, getState }: StoreAccess,
): DataVersion => {
  const held = requireInstallation(getState(), siteId);
  dispatch(installationsActions.updateInstallation({ ...held, ...change, editedOffline: true }));
  return { version: held.version, updatedAt: held.updatedAt };
};

/** Changes it in the cloud, too, unless it has work that waits for its upload: then the change waits with that. */
export const changeSite = async (
  siteId: number,
  version: string,
  change: Partial<Installation>,
  context: OperationContext,
  send: (version: string) => Promise<DataVersion>,
) => {
  const { dispatch, getState } = context;
  const held = () => requireInstallation(getState(), siteId);
  if (settingsSelectors.isOffline(getState()) || isMarked(held())) return changeSiteOffline(siteId, change, context);

  return sendInTurn(siteId, version, context, async (currentVersion) => {
    if (isMarked(held())) return changeSiteOffline(siteId, change, context);
    noteSentChange(held(), { ...held(), ...change }, context);
    await context.extra.save();
    const newVersion = await send(currentVersion);
    // At once: an upload may be waiting for its turn.
    dispatch(installationsActions.updateInstallation({ ...held(), ...change, ...newVersion }));
    dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, ...newVersion }));
    return newVersion;
  });
};
