import { NavigationContainerRefContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { authSelectors } from '../../account';
import type { FwCategory } from '../../domain/records/firmware';
import { createFirmwaresDownloader } from '../../features/firmware/download/firmwaresDownloader';
import { LONG_VISIBLE_DURATION } from '../../ui';
import { FirmwaresStackScreen } from '../navigation/featureRoutes';
import { MainStackScreen, RootStackScreen } from '../navigation/routes';
import { useAppStore } from '../storeHooks';
import { useToastProvider } from '../toasts';

/** Compares the phone's firmware files with a new catalogue, and shows a toast if some are missing. */
export const useFirmwareNotice = () => {
  const store = useAppStore();
  const toasts = useToastProvider();
  // The root navigation, because the login screen and its navigation are unmounted before the toast is pressed.
  const root = useContext(NavigationContainerRefContext);

  return useCallback(
    async (catalogue: FwCategory[]) => {
      const { upgradeAvailable } = await createFirmwaresDownloader(store).onCheckFirmwaresToDownload(catalogue);
      if (!upgradeAvailable || !authSelectors.getUserInfo(store.getState())) return;
      toasts.open({
        testID: 'firmware-notice',
        type: 'info',
        title: 'FIRMWARE_UPGRADE.TOAST_HOME',
        linkText: 'FIRMWARE_UPGRADE.TOAST_LINK',
        customVisibleDuration: LONG_VISIBLE_DURATION,
        onLinkPress: () => {
          toasts.close();
          // Goes by way of the main stack, because a browser may not have loaded the firmware stack yet.
          root?.navigate(RootStackScreen.MAIN_STACK, {
            screen: MainStackScreen.FIRMWARE_STACK,
            initial: false,
            params: { screen: FirmwaresStackScreen.FIRMWARE_UPGRADE },
          });
        },
      });
    },
    [store, toasts, root],
  );
};
