import { HttpError } from '../../api/httpError';
import { KEY_ERROR_CODE } from '../../api/responseCodes';
import { settingsSelectors } from '../../app/settings';
import { installationsActions } from '../../domain/installations';
import { baseVersionOf, isMarked } from '../../domain/installations/offlineMarks';
import type { Installation } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import type { OperationContext, StoreAccess } from '../operation';
import { inTurn } from '../session';
import { accountAction } from './accountAction';
import { getLocalInstallationDataById } from './localSiteDownload';
import { requireInstallation } from './requirements';
import { noteSentChange } from './sentChanges';

const isOutdated = (failure: unknown) =>
  failure instanceof HttpError && Number(failure.error.errorCode) === KEY_ERROR_CODE.NEWER_VERSION_ON_CLOUD;

/**
 * Sends a request about a local installation once no upload or download is under way. These may have changed the
 * installation's version: a request based on the phone's version is sent with the new one. If the installation was
 * changed elsewhere, the request is refused, and the installation is fetched for the next try.
 */
export const sendInTurn = async <Result>(
  siteId: number,
  version: string,
  context: OperationContext,
  send: (version: string) => Promise<Result>,
) => {
  const held = () => requireInstallation(context.getState(), siteId);
  const isBasedOnHeld = version === (held().version ?? '');
  try {
    return await inTurn(context, () => send(isBasedOnHeld ? (baseVersionOf(held()) ?? '') : version));
  } catch (failure) {
    // The download would replace work that still waits for its upload.
    if (isOutdated(failure) && !isMarked(held())) await context.dispatch(getLocalInstallationDataById(siteId));
    throw failure;
  }
};

/** Changes a local installation on the phone only. The next upload brings the change to the cloud. */
export const changeSiteOffline = (
  siteId: number,
  change: Partial<Installation>,
  { dispatch, getState }: StoreAccess,
): DataVersion => {
  const held = requireInstallation(getState(), siteId);
  dispatch(installationsActions.updateInstallation({ ...held, ...change, editedOffline: true }));
  return { version: held.version, updatedAt: held.updatedAt };
};

/**
 * Changes a local installation on the phone and in the cloud. Offline, or if the installation already waits for an
 * upload, the change waits for that upload. `changeOf` gets the installation as it is when the change is made: a download
 * may have replaced it by then.
 */
export const changeSite = async <Change extends Partial<Installation>>(
  siteId: number,
  version: string,
  changeOf: (held: Installation) => Change,
  context: OperationContext,
  send: (version: string, change: Change) => Promise<DataVersion>,
) => {
  const { dispatch, getState } = context;
  const held = () => requireInstallation(getState(), siteId);
  const changeOffline = () => changeSiteOffline(siteId, changeOf(held()), context);
  if (settingsSelectors.isOffline(getState()) || isMarked(held())) return changeOffline();

  return sendInTurn(siteId, version, context, async (currentVersion) => {
    if (isMarked(held())) return changeOffline();
    const change = changeOf(held());
    noteSentChange(held(), { ...held(), ...change }, context);
    await context.extra.save();
    const answer = await send(currentVersion, change);
    // The cloud's answer may lack the new version. With the old one the installation is downloaded again, and
    // `sentChanges` shows that this download is no conflict.
    const newVersion = answer.version ? answer : { version: held().version, updatedAt: held().updatedAt };
    // Store the new version before this turn ends: an upload may be waiting for the next one.
    dispatch(installationsActions.updateInstallation({ ...held(), ...change, ...newVersion }));
    dispatch(accountAction('updateLocalSiteVersionByCloud', { siteId, ...newVersion }));
    return newVersion;
  });
};
