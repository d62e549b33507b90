import { useCallback } from 'react';
import { authActions, authAsync, authSelectors } from '../../account';
import { firmwaresAsync } from '../../features/firmware';
import { ticketsAsync } from '../../features/support';
import { installationsAsync } from '../../operations/installations';
import { settingsActions, settingsSelectors } from '../settings';
import { useAppStore } from '../storeHooks';

/** For the busy overlay: more than a dozen requests, each of which may take 20 seconds. */
export const PREFETCH_SECONDS = 300;

/**
 * Fetches what the app needs of a user who has just signed in, and lets them in. A step that fails is recorded by its
 * slice and stops nothing; only without any record of the user it gives false. The screen that calls it goes away on the
 * way, when the user is let in.
 */
export const usePrefetch = () => {
  const { dispatch, getState } = useAppStore();

  return useCallback(
    async (username: string, rememberLogin: boolean) => {
      const isUserKnown = () => !!authSelectors.getUserInfo(getState());
      await dispatch(authAsync.fetchUserInfo(username));
      if (!isUserKnown()) return false;

      const isTechnician = authSelectors.getIsUserTechnician(getState());
      // Offline what the phone holds has to do: on a device's Wi-Fi every request may take 20 seconds to fail.
      const isOnline = !settingsSelectors.isOffline(getState());
      if (isOnline) {
        if (isTechnician) {
          await dispatch(authAsync.fetchCustomers());
          await dispatch(authAsync.fetchContactsList());
        } else {
          await dispatch(authAsync.fetchTechnicianList());
        }
        await dispatch(ticketsAsync.fetchTickets());
        await dispatch(installationsAsync.fetchPendingTransferInstallation());
      }
      const fetching = dispatch(authAsync.fetchDataForElaboration(isTechnician));
      if (isOnline) await fetching;
      // The cloud may have ended the session meanwhile.
      if (!isUserKnown()) return false;
      dispatch(settingsActions.setRememberLoginInfo(rememberLogin));
      if (isOnline) await dispatch(authAsync.fetchDataXml());
      dispatch(authActions.setIsLoggedIn(true));
      if (!settingsSelectors.isOffline(getState())) await dispatch(firmwaresAsync.fetchFirmwaresList());
      return true;
    },
    [dispatch, getState],
  );
};
