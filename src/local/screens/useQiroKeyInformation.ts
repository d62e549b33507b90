/*
 * Supplies the information screen of one KEY with its stored device data and with the actions that
 * need its access point. The data is read from the KEY on its own when the screen has focus and
 * the phone is connected, or on request through `readDeviceInfo`. The result reaches the screen
 * through the store, not through the return value of the read. Opening the firmware or the
 * maintenance screen goes through `whenConnected`.
 */
import { useIsFocused } from '@react-navigation/native';
import { isRejected } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { FirmwaresStackScreen } from '../../app/navigation/featureRoutes';
import type { MainStackProps } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { GatewayModelID } from '../../domain/enumerations/devices';
import type { LocalDeviceInfo } from '../../domain/records/localLink';
import { isSameRelease } from '../../features/firmware/compareVersions';
import { findLocalUpdate } from '../../features/firmware/gateway/findLocalUpdate';
import { wifi } from '../../platform/wifi';
import { useLoader } from '../../ui';
import { localAsync, localSelectors } from '../localLink';
import { getLocalQiroKeys } from '../qiroKey/qiroKey.selectors';
import { useAccessPoint } from './useAccessPoint';

export const useQiroKeyInformation = ({ route, navigation }: MainStackProps<MainStackScreen.QIRO_KEY_INFORMATION>) => {
  const { ssid } = route.params;
  const store = useAppStore();
  const { dispatch } = store;
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const isFocused = useIsFocused();
  const { isConnected, whenConnected } = useAccessPoint(ssid);
  const deviceInfo: LocalDeviceInfo | undefined = useAppSelector((state) => getLocalQiroKeys(state)[ssid]?.deviceInfo);
  const isReading = useAppSelector(
    (state) => localSelectors.getLocalDeviceInfoLoader(state) || localSelectors.getLocalWifiInfoLoader(state),
  );
  // Blocks the automatic read after a visit to the maintenance screen, because the KEY may be restarting.
  const hasLeftForMaintenance = useRef(false);

  const tellNotRead = () => toasts.open({ type: 'error', title: 'GLOBAL.GENERIC_ERROR_TOAST' });

  // A dispatched thunk does not throw but resolves to a rejected action, which is why both callers
  // test the result with `isRejected`.
  const fetchDeviceInfo = () => dispatch(localAsync.fetchDeviceInfo({ modelId: GatewayModelID.UNKNOWN }));

  // Unlike the automatic read, this one reports each failure, wherever the phone is by then.
  const readDeviceInfo = async () => {
    if (isRejected(await fetchDeviceInfo())) tellNotRead();
  };

  // As an effect event it sees the values of the latest render, so the effect need not list them
  // and does not run again when they change.
  const readByItself = useEffectEvent(async () => {
    if (!isRejected(await fetchDeviceInfo())) return;
    // A KEY that restarts with new firmware is gone before the store knows it, and that is no failure.
    if ((await wifi.getCurrentSsid().catch(() => undefined)) === ssid) tellNotRead();
  });
  // Focus and connection may come in either order. If the phone joins while another screen is on
  // top, the read waits for the focus; coming back from the firmware screen reads again.
  useEffect(() => {
    if (isFocused && isConnected && !hasLeftForMaintenance.current) readByItself();
  }, [isFocused, isConnected]);

  const openFirmware = whenConnected(async () => {
    setLoader(true);
    try {
      const { fwVersion, fwRelease, downloadFileDataList } = await findLocalUpdate(GatewayModelID.UNKNOWN, store);
      // The firmware screen opens with or without an update: equal releases just make
      // `hasAvailableUpdate` false.
      navigation.navigate(MainStackScreen.FIRMWARE_STACK, {
        screen: FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE,
        params: { downloadFileDataList, hasAvailableUpdate: !isSameRelease(fwRelease, fwVersion) },
      });
    } catch {
      tellNotRead();
    } finally {
      setLoader(false);
    }
  });

  const openMaintenance = whenConnected(() => {
    // Must be set before the way back, since the returning focus would start a read. It is not
    // reset here, so until the screen is mounted anew, data is read only on request.
    hasLeftForMaintenance.current = true;
    navigation.navigate(MainStackScreen.QIRO_KEY_MAINTENANCE, { ssid, modelId: GatewayModelID.UNKNOWN });
  });

  return { isConnected, deviceInfo, isReading, readDeviceInfo, openFirmware, openMaintenance };
};
