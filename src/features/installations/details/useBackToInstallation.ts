import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { useBottomSheet } from '../../../ui';

/** For the button of a locked sheet that covers the screens of a device: leaves them for the installation's screen. */
export const useBackToInstallation = (destination: Parameters<typeof routesToInstallation>[0]) => {
  const dispatch = useAppDispatch();
  const rebuildStack = useRebuiltStack();
  const { close } = useBottomSheet();

  return () => {
    // The sheet may have covered the global drawer with a failure, whose buttons act on the screens that are left.
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.NO_SHOW }));
    rebuildStack(routesToInstallation(destination));
    close();
  };
};
