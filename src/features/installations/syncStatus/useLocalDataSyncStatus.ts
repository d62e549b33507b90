/*
 * Supplies the list of synchronised data, the conditions for its buttons and the actions behind
 * them. The sync provider holds the items and does the work; this hook adds the flag
 * `startPressed`, which covers the time between a press on start and the provider's report of
 * progress.
 */
import { useEffect, useState } from 'react';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { LocalDataSyncState, LocalDataSyncType } from '../../../domain/enumerations/localData';
import { useLocalDataSyncProvider } from '../../../operations/sync/LocalDataSyncProvider';
import type { LocalDataSyncStatusItem } from '../../../operations/sync/statusList';

const { ERROR, GETVERSION_ERROR, OUTDATED, PENDING, TODELETE } = LocalDataSyncState;

const CAN_BE_RETRIED = [ERROR, GETVERSION_ERROR, OUTDATED, PENDING, TODELETE];

export const useLocalDataSyncStatus = () => {
  const sync = useLocalDataSyncProvider();
  const { localDataSyncInProgress } = sync;
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // `localDataSyncInProgress` turns true only after the run's check for data to migrate.
  const [startPressed, setStartPressed] = useState(false);
  // This also clears the flag when a run ends and progress turns false again.
  useEffect(() => setStartPressed(localDataSyncInProgress), [localDataSyncInProgress]);
  // If the network is lost during that check, it never turns true.
  if (isOffline && startPressed) setStartPressed(false);

  // The order of the tests matters: a failed version check restarts the whole process whatever the
  // type, before the single types are looked at. An installation without `siteId` does nothing.
  const retry = ({ type, status, siteId }: LocalDataSyncStatusItem) => {
    if (status === GETVERSION_ERROR || type === LocalDataSyncType.DATATOMIGRATE)
      sync.onRestartLocalDataSyncProcess(false);
    else if (type === LocalDataSyncType.ADDRESSBOOK) sync.startAddressBookSync();
    else if (type === LocalDataSyncType.TEMPLATE) sync.startTemplateUploadSync();
    else if (type === LocalDataSyncType.BOARDUSERS_LIST) sync.startBoardusersListsUploadSync();
    else if (siteId && status === OUTDATED) sync.onGetLocalInstallationDataSync(siteId);
    else if (siteId) sync.startLocalInstallationsSync(siteId);
  };

  // The items are copied first because `sort` works in place and would reorder the provider's own
  // array.
  return {
    items: [...sync.localDataSyncStatus].sort((one, other) => one.id - other.id),
    canRetry: ({ status }: LocalDataSyncStatusItem) => !isOffline && CAN_BE_RETRIED.includes(status),
    retry,
    canStart: !isOffline && !localDataSyncInProgress && !startPressed,
    // A true result disables the button at once; a false one leaves it ready for another press.
    start: () => setStartPressed(sync.onRestartLocalDataSyncProcess(false)),
  };
};
