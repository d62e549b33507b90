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

/** For the busy overlay: more than a dozen requests, each of which may take 20 seconds. */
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
 * Fetches what the app needs of a user who has just signed in, and lets them in. A step that fails is recorded by its
 * slice and stops nothing; only without any record of the user it gives false. The screen that calls it goes away on the
 * way, when the user is let in.
 */
export const usePrefetch = () => {
  const { dispatch, getState } = useAppStore();
  const tellOfNewFirmware = useFirmwareNotice();

  return useCallback(
    async (username: string, rememberLogin: boolean) => {
      // The cloud may end the session at any step, and the logout that follows takes its time. A refusal from
      // before, of a mistyped password, says nothing about an offline login.
      const wasRefused = authSelectors.isSessionRefused(getState());
      const hasSession = () =>
        !!authSelectors.getUserInfo(getState()) && (wasRefused || !authSelectors.isSessionRefused(getState()));
      // At once: the app may be ended before all is fetched, and would sign in by itself at its next start.
      if (!rememberLogin) dispatch(settingsActions.setRememberLoginInfo(false));
      await dispatch(authAsync.fetchUserInfo(username));
      if (!hasSession()) return false;

      const isTechnician = authSelectors.getIsUserTechnician(getState());
      // Offline what the phone holds has to do: on a device's Wi-Fi every request may take 20 seconds to fail.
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
      // Not awaited: the check reads every file on the phone, and the user need not wait for that.
      if (firmwaresAsync.fetchFirmwaresList.fulfilled.match(catalogue)) void tellOfNewFirmware(catalogue.payload);
      return true;
    },
    [dispatch, getState, tellOfNewFirmware],
  );
};

/**
 * Fetches what a login without the cloud has left out, each time that the cloud comes into reach until it is there. The
 * support requests tell whether it is: no phone keeps them, and every other login fetches them.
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
