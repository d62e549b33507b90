/*
 * Sends the chosen wired settings to the gateway over the local link, reboots it and moves on to
 * the waiting page. `connect` reads the mode and addresses held here, and `canConnect` tells the
 * screen whether they are complete. The settings must be accepted before the reboot is requested;
 * if they are refused, the user stays here with an error text.
 */
import { useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useThunkDispatch } from '../../../app/storeHooks';
import { isValidIP } from '../../../domain/validation';
import { useTranslation } from '../../../i18n/i18n';
import { ETHERNETCONFIGMODE, localAsync } from '../../../local/localLink';
import { debug, error } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { useDrawerErrorText } from './useDrawerErrorText';
import { useNetworkSetup } from './useNetworkSetup';
import { gwDataOf } from './wifiInfo';

const LOG = { file: 'ethernet-connection', functionName: 'onConfirm' };

const NO_ADDRESSES = { ip: '', subnetMask: '', gateway: '', dns: '' };

export const useEthernetConnection = ({ navigation, route }: MainStackProps<MainStackScreen.ETHERNET_CONNECTION>) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { disconnect } = useAppProvider();
  const { setLoader } = useLoader();
  const showErrorText = useDrawerErrorText();
  // Also closes the Wi-Fi list below, which does not work once the phone has left the access point.
  const { askToCancel, waitForGateway } = useNetworkSetup(route.params, () => navigation.pop(2));
  const [mode, setMode] = useState(ETHERNETCONFIGMODE.DHCP);
  const [addresses, setAddresses] = useState(NO_ADDRESSES);

  // Drops everything but digits and dots while typing: "10.0,0.1 a" becomes "10.00.1". Whether the
  // result is an address is checked in `canConnect`.
  const changeAddress = (name: keyof typeof addresses, text: string) =>
    setAddresses((held) => ({ ...held, [name]: text.replace(/[^\d.]/g, '') }));

  const connect = async () => {
    setLoader(true);
    debug({ ...LOG, message: `data: ${JSON.stringify({ mode, ...addresses })}` });
    const gwData = gwDataOf(route.params.gatewayInfo);
    const { ip, subnetMask: mask, gateway: gw, dns } = addresses;
    try {
      await dispatch(localAsync.setEthConfig({ gwData, payload: { mode, ip, mask, gw, dns } })).unwrap();
      // Not awaited, so the waiting page opens at once. Without `unwrap`, the promise also
      // resolves for a rejected reboot, so the phone leaves the access point in both cases.
      dispatch(localAsync.reboot(gwData)).then(disconnect);
      waitForGateway();
    } catch (failure) {
      error(LOG, failure);
      showErrorText(t('SHOW_ERROR_TEXT.CONNECTION'));
    } finally {
      setLoader(false);
    }
  };

  // DHCP needs no addresses. In the other mode all four must be valid, so an empty DNS field also
  // blocks the button.
  const canConnect = mode === ETHERNETCONFIGMODE.DHCP || Object.values(addresses).every(isValidIP);

  return { mode, setMode, addresses, changeAddress, canConnect, connect, askToCancel };
};
