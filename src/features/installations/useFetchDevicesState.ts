/*
 * Polls the states of a list of devices at a pace that depends on whether the installation is
 * local. Before each fetch it asks the store whether one is still under way and, if so, lets that
 * round pass. The hook returns nothing.
 */
import { useAppStore, useThunkDispatch } from '../../app/storeHooks';
import { POLLING } from '../../domain/enumerations/polling';
import { installationsSelectors } from '../../domain/installations';
import { installationsAsync } from '../../operations/installations';
import { debug } from '../../platform/logger';
import { usePollingFromStart } from '../../ui';

/** Polls the states of the devices while `enabled`. */
export const useFetchDevicesState = (
  deviceIds: number[],
  enabled = false,
  isLocalInstallation = false,
  tag = 'default_tag',
) => {
  const { getState } = useAppStore();
  const dispatch = useThunkDispatch();

  // An empty list turns the polling off, so no request goes out without devices.
  const isActive = enabled && deviceIds.length > 0;
  const interval = isLocalInstallation
    ? POLLING.ALL_LOCAL_DEVICES_STATUS_UPDATE_INTERVAL
    : POLLING.ALL_DEVICES_STATUS_UPDATE_INTERVAL;

  const fetchStates = () => {
    // Read at the moment of the poll, not through a selector, so a change of the loader causes no
    // render here. A skipped round is not made up for; the next one checks again.
    const isBusy = installationsSelectors.getAllInstallationDevicesStatusLoader(getState());
    debug({
      file: `${tag} => useFetchDevicesState`,
      functionName: 'fetchAllStatesForAllInstallations',
      message: `${isBusy ? '******Skipped****** fetching' : 'Fetching'} states for devices: ${deviceIds} with interval ${interval}`,
    });
    if (!isBusy) dispatch(installationsAsync.fetchAllStatesForAllInstallations(deviceIds));
  };

  usePollingFromStart(fetchStates, isActive ? interval : undefined);
};
