/*
 * Holds the selected tab and decides what a tab press, "Add" and leaving do. Each time the screen
 * gains focus, the type and the radio flag are written to the store anew, for the next screens to
 * build on. The camera permission is checked before the scanner's tab is selected, so the scanner
 * is never shown without that check.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { installationsActions } from '../../../domain/installations';
import { checkCameraPermission } from '../../../platform/permissions';
import { typeOfKind } from '../transmitterKinds';
import { useTransmitterSelection } from '../useTransmitter';
import { useAddingFlow } from './useAddingFlow';

/**
 * Indexes into the `tabs` array of the screen; both places must change together.
 */
const LOCAL = 0;
const MANUAL_OR_QRCODE = 1;

export const useTransmitterAcquisition = ({
  navigation,
  route,
}: MainStackProps<MainStackScreen.TRANSMITTER_ACQUISITION>) => {
  // `indexTab` is split off because it concerns the start of this screen only and must not travel
  // on with `flow`.
  const { indexTab, ...flow } = route.params;
  const { transmitterType } = flow;
  const dispatch = useAppDispatch();
  const { clearSelection } = useTransmitterSelection();
  const { isSettingUp, backToAutomation, toTransmitterList, leaveUnnumberedKey, leaveItem } = useAddingFlow(flow);
  // Starts on `LOCAL` even if the route asks for another tab, as that one may need the camera
  // permission first.
  const [selectedTab, setSelectedTab] = useState(LOCAL);

  // Clears the data of an earlier try each time the screen is shown. Otherwise the next save could rename that try's
  // remote control, or store a board user without a type.
  useFocusEffect(
    useCallback(() => {
      clearSelection();
      dispatch(installationsActions.setAccessoryByKey({ key: 'type', value: typeOfKind(transmitterType) }));
      dispatch(installationsActions.setRadioType(true));
    }, [clearSelection, dispatch, transmitterType]),
  );

  // The second tab of a keyboard takes a typed code, so it needs neither scanner nor camera.
  const isScanner = (tab: number) => tab === MANUAL_OR_QRCODE && transmitterType !== TransmitterTypeEnum.KEYBOARD;

  const onTabPress = async (tab: number) => {
    // Thanks to the short circuit the permission is checked for the scanner's tab alone. If it is
    // refused, the selected tab stays and a drawer opens.
    if (!isScanner(tab) || (await checkCameraPermission())) setSelectedTab(tab);
    else dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.CAMERA_SETTINGS_NOT_ENABLED }));
  };
  // An effect event, so the effect follows `indexTab` alone and does not run again for each new
  // `onTabPress`.
  const startOn = useEffectEvent(onTabPress);
  useEffect(() => {
    // Undefined and 0 are both skipped, which is right for 0 because `LOCAL` is already selected.
    if (indexTab) startOn(indexTab);
  }, [indexTab]);

  const leave = async () => {
    dispatch(installationsActions.resetAddAccessory());
    // Disconnecting comes before navigation, so the next screen opens after the phone has left the
    // key's Wi-Fi.
    await leaveUnnumberedKey();
    if (isSettingUp) backToAutomation();
    else toTransmitterList();
    dispatch(installationsActions.setIsScannedByQr(false));
  };

  return {
    flow,
    selectedTab,
    onTabPress,
    showsScanner: isScanner(selectedTab),
    leaveItem: leaveItem(leave),
    add: () => {
      // The second branch is reached by keyboards only: for the other kinds the scanner replaces
      // the form and its "Add" button.
      if (selectedTab === LOCAL) navigation.navigate(MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION, flow);
      else navigation.navigate(MainStackScreen.TRANSMITTER_FUNCTION, flow);
    },
  };
};
