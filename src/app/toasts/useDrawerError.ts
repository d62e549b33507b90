import { useMemo, useState } from 'react';
import { DrawerTypes, settingsActions } from '../settings';
import type { DrawerFailure, ErrorDrawer } from '../settings/settings.slice';
import { useAppDispatch } from '../storeHooks';

interface DrawerErrorOptions extends Omit<ErrorDrawer, 'closeAction'> {
  /** Called when the user presses the drawer's close icon. */
  onCloseAction?: () => void;
}

const CLOSING_MILLISECONDS = 300;

/**
 * Shows a failure in the global drawer. The drawer keeps the buttons from the screen's first render, so their callbacks
 * must read changing values when they are pressed.
 */
export const useDrawerError = ({ buttonOne, buttonTwo, onCloseAction }: DrawerErrorOptions = {}) => {
  const dispatch = useAppDispatch();
  const [drawer] = useState<ErrorDrawer>({ buttonOne, buttonTwo, closeAction: onCloseAction });

  return useMemo(
    () => ({
      setError: (error?: DrawerFailure) => {
        dispatch(settingsActions.setError(error));
      },
      showDrawerWithCallbacks: () => {
        dispatch(settingsActions.setErrorDrawer(drawer));
      },
      /** Await this before navigating, so that the drawer is closed when the next screen appears. */
      closeDrawer: () => {
        dispatch(settingsActions.setError());
        dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.NO_SHOW }));
        return new Promise<true>((resolve) => setTimeout(() => resolve(true), CLOSING_MILLISECONDS));
      },
    }),
    [dispatch, drawer],
  );
};
