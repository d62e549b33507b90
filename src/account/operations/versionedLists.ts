import { createAction } from '@reduxjs/toolkit';
import { type ErrorRecord, HttpError } from '../../api/httpError';
import { KEY_ERROR_CODE, ResponseCodes } from '../../api/responseCodes';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import { findInstallationByDeviceId } from '../../domain/installations/finders';
import { areDevicesKnownToCloud } from '../../domain/installations/offlineMarks';
import type { UserInfo } from '../../domain/records/people';
import type { DataVersion } from '../../domain/records/versions';
import { STORE_KEY } from '../../domain/storeKey';
import { accepted, type OperationContext } from '../../operations/operation';

/**
 * Lists that both the cloud and the phone keep. Each list has one version for all its entries: a change contains the
 * version that the phone has, and the cloud refuses the change if the list was changed elsewhere meanwhile.
 */
export type VersionedList = 'contacts' | 'templates' | 'boardusersLists';

export type EntryOf<List extends VersionedList> = NonNullable<UserInfo[List]>[number];

type OfOneList = { [List in VersionedList]: { list: List; entry: EntryOf<List> } }[VersionedList];

/** The cloud has given a list another version. */
export const listVersionChanged = createAction<{ list: VersionedList; version: DataVersion }>(
  `${STORE_KEY.STATE_AUTH}/listVersionChanged`,
);

/** Adds an entry that the cloud doesn't know yet. */
export const entryCreatedOffline = createAction<OfOneList>(`${STORE_KEY.STATE_AUTH}/entryCreatedOffline`);

/** Removes an entry that only the phone has. */
export const offlineEntryRemoved = createAction<{ list: VersionedList; id: number }>(
  `${STORE_KEY.STATE_AUTH}/offlineEntryRemoved`,
);

/**
 * Whether a change of the entry can't go to the cloud: the phone is offline, or the cloud doesn't know the entry yet.
 */
export const staysOnPhone = (state: RootState, list: VersionedList, entryId: number) =>
  settingsSelectors.isOffline(state) ||
  !!state.auth.user.data?.[list]?.some(({ id, createdOffline }) => id === entryId && createdOffline);

/** Whether the device belongs to a local installation whose device IDs the cloud doesn't know yet. */
export const isUnknownToCloud = (state: RootState, deviceId?: number) => {
  const site = deviceId && findInstallationByDeviceId(installationsSelectors.getInstallations(state), deviceId);
  return !!site && !areDevicesKnownToCloud(site);
};

/** Sends a change to the cloud. If the list or its entry was changed or deleted elsewhere meanwhile, it is fetched again. */
export const sendChange = async <Answer extends ErrorRecord>(request: Promise<Answer>, fetchAgain: () => unknown) => {
  // A retry waits for the list's loader, so the fetch has to start before the refusal is returned.
  const fetchIfOutdated = ({ errorCode }: ErrorRecord) => {
    const code = Number(errorCode);
    if (code === KEY_ERROR_CODE.NEWER_VERSION_ON_CLOUD || code === ResponseCodes.RESP_CODE_NOT_FOUND) fetchAgain();
  };
  try {
    const answer = await request;
    fetchIfOutdated(answer);
    return accepted(answer);
  } catch (failure) {
    if (failure instanceof HttpError) fetchIfOutdated(failure.error);
    throw failure;
  }
};

/** Like `sendChange`, but for a list of the user's own, whose new version goes into the store. */
export const changesOf =
  (list: VersionedList, fetchList: () => Parameters<OperationContext['dispatch']>[0]) =>
  async <Answer extends ErrorRecord & (DataVersion | { data: DataVersion })>(
    request: Promise<Answer>,
    { dispatch }: Pick<OperationContext, 'dispatch'>,
  ) => {
    const answer = await sendChange(request, () => dispatch(fetchList()));
    const { version, updatedAt } = 'data' in answer ? answer.data : answer;
    dispatch(listVersionChanged({ list, version: { version, updatedAt } }));
    // Without a version the cloud would refuse the next change.
    if (!version) dispatch(fetchList());
    return answer;
  };
