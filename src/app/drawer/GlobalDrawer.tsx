/*
 * Maps the drawer type in the settings to its content and puts that into the common frame. The
 * store holds the open state, so every content closes the drawer through the same `close`, which
 * sets the type back to NO_SHOW and thereby makes this component render nothing.
 */
import type { ReactElement } from 'react';
import { LoginOfflineError } from '../../account/onboarding/LoginOfflineError';
import { SignUpDrawers } from '../../account/onboarding/SignUpDrawers';
import { DrawerTypes, settingsActions, settingsSelectors } from '../settings';
import { useAppDispatch, useAppSelector } from '../storeHooks';
import { CameraSettingsNotEnabled } from './CameraSettingsNotEnabled';
import { CancelSelectWifiList } from './CancelSelectWifiList';
import { DrawerFrame } from './DrawerFrame';
import { GenericErrorDrawer } from './GenericErrorDrawer';
import { GenericTextErrorDrawer } from './GenericTextErrorDrawer';
import { VirtualDeviceList } from './VirtualDeviceList';

/** The app's global drawer. A screen opens it by setting a drawer type in the settings. */
export const BottomDrawerScreen = () => {
  const dispatch = useAppDispatch();
  const drawerType = useAppSelector(settingsSelectors.getDrawer);
  // All hooks are called above this return, as their number may not change between renders.
  if (drawerType === DrawerTypes.NO_SHOW) return null;

  const close = () => {
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.NO_SHOW }));
  };
  // Serves two drawer types and is told which one, so that it can choose between them itself.
  const signUpContent = <SignUpDrawers drawerType={drawerType} closeDrawer={close} />;
  // The type demands an entry for every drawer type except NO_SHOW, so a new type does not compile
  // until it has content here. Creating the elements is cheap; only the one that is looked up
  // below gets mounted.
  const contents: Record<Exclude<DrawerTypes, DrawerTypes.NO_SHOW>, ReactElement> = {
    [DrawerTypes.GENERIC_ERROR]: <GenericErrorDrawer onAbortPress={close} />,
    [DrawerTypes.GENERIC_TEXT_ERROR]: <GenericTextErrorDrawer onAbortPress={close} />,
    [DrawerTypes.SIGNUP_QIRO_POINT_LOCATION]: signUpContent,
    [DrawerTypes.RESET_PASSWORD]: signUpContent,
    [DrawerTypes.LOGIN_OFFLINE_ERROR]: <LoginOfflineError onClosePress={close} />,
    [DrawerTypes.CANCEL_SELECT_WIFI_LIST]: <CancelSelectWifiList onAbortPress={close} />,
    [DrawerTypes.CAMERA_SETTINGS_NOT_ENABLED]: <CameraSettingsNotEnabled onAbortPress={close} />,
    [DrawerTypes.VIRTUAL_DEVICE_ICON_LIST]: <VirtualDeviceList onAbortPress={close} />,
  };

  return <DrawerFrame onDismiss={close}>{contents[drawerType]}</DrawerFrame>;
};
