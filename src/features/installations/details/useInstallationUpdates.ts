/*
 * Ties the installation's screen to its background work: fetching, the busy overlay for a deletion
 * and the reset of modes kept in the store. One flag, `isLive`, gates both fetching hooks and is
 * returned to the caller.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { settingsSelectors } from '../../../app/settings';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { debug } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { useFetchDevicesState } from '../useFetchDevicesState';
import { useFetchTasks } from '../useFetchTasks';

/**
 * A shared constant, so that the hook below gets the same array on each render instead of a new
 * empty one.
 */
const NO_IDS: number[] = [];

/** Polls the cloud for the devices' states and the tasks while the installation's screen is focused and online. */
export const useInstallationUpdates = (siteId: number, userId?: number) => {
  const dispatch = useAppDispatch();
  const { setLoader } = useLoader();
  const isFocused = useIsFocused();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const isDeleting = useAppSelector(installationsSelectors.getInstallationsLoaderDelete);
  const { selectedInstallation, singleInstallationDevicesIds = NO_IDS } = useInstallation(siteId);

  const isLocal = !!selectedInstallation?.isLocal;
  const isLive = isFocused && !isOffline && !isLocal;
  useFetchDevicesState(isLocal ? NO_IDS : singleInstallationDevicesIds, isLive, false, 'installation-details');
  useFetchTasks(isLive && !!selectedInstallation, siteId, userId);

  useEffect(() => setLoader(isDeleting), [setLoader, isDeleting]);

  useEffect(() => {
    debug({
      file: 'installation-details.hook',
      functionName: 'useInstallationUpdates',
      message: 'RESET READONLY MODE',
    });
    // Resetting happens on gaining focus only. Opening a device read-only sets the mode and then
    // navigates away, which takes the focus from this screen; a reset at that point would wipe the
    // mode before the details could use it. Coming back ends it.
    if (!isFocused) return;
    dispatch(installationsActions.resetReadOnlyMode());
    dispatch(installationsActions.resetCreateAutomation());
  }, [dispatch, isFocused]);

  return { isLive };
};
