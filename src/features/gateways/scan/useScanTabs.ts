/*
 * Keeps the selected tab of the scanner, starting with the manual one until the permission check
 * has answered.
 */
import { useEffect, useState } from 'react';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { checkCameraPermission } from '../../../platform/permissions';

const MANUAL_TAB = 0;
export const CAMERA_TAB = 1;

/** The camera's tab is selected only if the app may use the camera. */
export const useScanTabs = () => {
  const dispatch = useAppDispatch();
  const [selectedTab, setSelectedTab] = useState(MANUAL_TAB);

  useEffect(() => {
    checkCameraPermission().then((isGranted) => setSelectedTab(isGranted ? CAMERA_TAB : MANUAL_TAB));
  }, []);

  const onTabPress = async (tab: number) => {
    // With the camera tab selected, the switch needs no new check. From the manual tab, a refusal
    // keeps the tab and opens the settings drawer.
    if (selectedTab === CAMERA_TAB || (await checkCameraPermission())) setSelectedTab(tab);
    else dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.CAMERA_SETTINGS_NOT_ENABLED }));
  };

  return { selectedTab, onTabPress };
};
