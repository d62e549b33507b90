import { type RefObject, useEffect } from 'react';
import { onBackKey } from '../../platform/backKey';
import { useBottomSheet, useLoader } from '../../ui';
import { DrawerTypes, settingsActions, settingsSelectors } from '../settings';
import { useAppDispatch, useAppSelector } from '../storeHooks';
import { blockGestureScreens } from './useScreenOptions';

/**
 * Handles the phone's back key before the navigation does. A component without output, so that opening a sheet
 * re-renders only this component and not the whole navigation.
 */
export const HardwareBackKey = ({ currentRoute }: { currentRoute: RefObject<string | undefined> }) => {
  const dispatch = useAppDispatch();
  const isDrawerVisible = useAppSelector(settingsSelectors.isDrawerVisible);
  const { isBottomSheetDrawerOpened, isLocked, close } = useBottomSheet();
  const { loader } = useLoader();

  useEffect(
    () =>
      onBackKey(() => {
        if (isDrawerVisible) {
          dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.NO_SHOW }));
          return true;
        }
        if (isBottomSheetDrawerOpened) {
          if (!isLocked) close();
          return true;
        }
        return loader || blockGestureScreens.includes(currentRoute.current ?? '');
      }),
    [dispatch, isDrawerVisible, isBottomSheetDrawerOpened, isLocked, close, loader, currentRoute],
  );

  return null;
};
