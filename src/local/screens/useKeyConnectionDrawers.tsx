/*
 * Offers to join or leave one access point through a drawer in the bottom sheet. The drawer's
 * button starts the Wi-Fi work behind the loader, and its link closes the sheet and opens the
 * support tab. Joining closes the sheet before the work, leaving closes it afterwards.
 */
import { useSupportTab } from '../../app/navigation/mainStackRoutes';
import { useNetwork } from '../../app/network';
import { useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../ui';
import { isWrongPassword, joinFailureToast } from '../joining/joinFailure';
import { getLocalQiroKeys } from '../qiroKey/qiroKey.selectors';
import { ConnectionToQiroKey, DisconnectionToQiroKey } from './connectionDrawers';

export const useKeyConnectionDrawers = (ssid: string) => {
  const { getState } = useAppStore();
  const { connectToProtectedSSID, disconnectFromSSID } = useNetwork();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const openSupportTab = useSupportTab();

  const askSupport = () => {
    close();
    openSupportTab();
  };

  const connect = async () => {
    setLoader(true);
    // The sheet is gone before the outcome is known, so after a wrong password the user has to
    // open it again for another try.
    close();
    try {
      // The password is read at the press and not at the render, so a drawer that has been open
      // for a while still uses the stored one. An SSID without a stored KEY gives `undefined`.
      await connectToProtectedSSID(ssid, getLocalQiroKeys(getState())[ssid]?.password);
      toasts.open({ type: 'success', title: 'GATEWAY_CONNECTION_CONFIRMED.TITLE' });
    } catch (failure) {
      // `useNetwork` shows a toast for all other failures itself.
      if (isWrongPassword(failure)) toasts.open(joinFailureToast(ssid));
    } finally {
      setLoader(false);
    }
  };

  const disconnect = async () => {
    setLoader(true);
    await disconnectFromSSID(ssid);
    setLoader(false);
    close();
  };

  return {
    offerConnection: () =>
      open({
        id: BOTTOM_SHEET_ID.CONNECTION_TO_QIRO_KEY,
        content: <ConnectionToQiroKey ssid={ssid} onButtonTextPress={connect} onButtonLinkPress={askSupport} />,
      }),
    offerDisconnection: () =>
      open({
        id: BOTTOM_SHEET_ID.DISCONNECTION_TO_QIRO_KEY,
        content: <DisconnectionToQiroKey ssid={ssid} onButtonTextPress={disconnect} onButtonLinkPress={askSupport} />,
      }),
  };
};
