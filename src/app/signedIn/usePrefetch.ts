import { useCallback, useEffect, useEffectEvent } from 'react';
import { authActions, authAsync, authSelectors } from '../../account';
import { firmwaresAsync } from '../../features/firmware';
import { ticketsAsync, ticketsSelectors } from '../../features/support';
import { installationsAsync } from '../../operations/installations';
import type { StoreAccess } from '../../operations/operation';
import { useOneAtATime } from '../../ui';
import { settingsActions, settingsSelectors } from '../settings';
import { useAppSelector, useAppStore } from '../storeHooks';
import { useFirmwareNotice } from './useFirmwareNotice';

/** The time limit of the busy overlay: more than a dozen requests may take 20 seconds each. */
export const PREFETCH_SECONDS = 300;

const fetchPeopleAndRequests = async ({ dispatch, getState }: StoreAccess) => {
  if (authSelectors.getIsUserTechnician(getState())) {
    await dispatch(authAsync.fetchCustomers());
    await dispatch(authAsync.fetchContactsList());
  } else {
    await dispatch(authAsync.fetchTechnicianList());
  }
  await dispatch(ticketsAsync.fetchTickets());
  await dispatch(installationsAsync.fetchPendingTransferInstallation());
};

/**
 * Fetches the data of a user who has just logged in, and then opens the main stack. A failed step is recorded by its
 * slice and does not stop the others. Resolves with false only if there is no record of the user. The calling screen
 * unmounts before this ends.
 */
export const usePrefetch = () => {
  const { dispatch, getState } = useAppStore();
  const tellOfNewFirmware = useFirmwareNotice();

  return useCallback(
    async (username: string, rememberLogin: boolean) => {
      // The cloud may end the session at any step, and the logout that follows takes some time. A refusal from before
      // this login, as for a wrong password, does not count for an offline login.
      const wasRefused = authSelectors.isSessionRefused(getState());
      const hasSession = () =>
        !!authSelectors.getUserInfo(getState()) && (wasRefused || !authSelectors.isSessionRefused(getState()));
      // Saved at once: if the app ended before everything is fetched, its next start would log in automatically.
      if (!rememberLogin) dispatch(settingsActions.setRememberLoginInfo(false));
      await dispatch(authAsync.fetchUserInfo(username));
      if (!hasSession()) return false;

      const isTechnician = authSelectors.getIsUserTechnician(getState());
      // Offline, the stored data have to do: on a device's Wi-Fi every request may take 20 seconds to fail.
      const isOnline = !settingsSelectors.isOffline(getState());
      if (isOnline) await fetchPeopleAndRequests({ dispatch, getState });
      const fetching = dispatch(authAsync.fetchDataForElaboration(isTechnician));
      if (isOnline) await fetching;
      if (!hasSession()) return false;
      dispatch(settingsActions.setRememberLoginInfo(rememberLogin));
      if (isOnline) await dispatch(authAsync.fetchDataXml());
      if (!hasSession()) return false;
      dispatch(authActions.setIsLoggedIn(true));
      if (settingsSelectors.isOffline(getState())) return true;
      const catalogue = await dispatch(firmwaresAsync.fetchFirmwaresList());
      // Not awaited: the check reads every firmware file on the phone.
      if (firmwaresAsync.fetchFirmwaresList.fulfilled.match(catalogue)) void tellOfNewFirmware(catalogue.payload);
      return true;
    },
    [dispatch, getState, tellOfNewFirmware],
  );
};

/**
 * After a login without the cloud, fetches the missing data as soon as the cloud is reachable. The support requests
 * show whether this is still to be done: they are never stored, and every login with the cloud fetches them.
 */
export const useLatePrefetch = () => {
  const { dispatch, getState } = useAppStore();
  const tellOfNewFirmware = useFirmwareNotice();
  const runAlone = useOneAtATime();
  const isOffline = useAppSelector(settingsSelectors.isOffline);

  const fetchLeftOut = async () => {
    if (ticketsSelectors.areTicketsKnown(getState())) return;
    await fetchPeopleAndRequests({ dispatch, getState });
    await dispatch(authAsync.fetchDataForElaboration(authSelectors.getIsUserTechnician(getState())));
    await dispatch(authAsync.fetchDataXml());
    const catalogue = await dispatch(firmwaresAsync.fetchFirmwaresList());
    if (firmwaresAsync.fetchFirmwaresList.fulfilled.match(catalogue)) await tellOfNewFirmware(catalogue.payload);
  };
  const catchUp = useEffectEvent(() => runAlone(fetchLeftOut));
  useEffect(() => {
    if (!isOffline) catchUp();
  }, [isOffline]);
};
