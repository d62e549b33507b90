import { useMemo, useState } from 'react';
import { DrawerTypes, settingsActions } from '../settings';
import type { DrawerFailure, ErrorDrawer } from '../settings/settings.slice';
import { useAppDispatch } from '../storeHooks';

interface DrawerErrorOptions extends Omit<ErrorDrawer, 'closeAction'> {
  /** Runs when the user presses the drawer's close icon. */
  onCloseAction?: () => void;
}

const CLOSING_MILLISECONDS = 300;

/**
 * Shows a failure in the global drawer. The drawer keeps the buttons of the screen's first display, so they must read
 * what may change at the moment they are pressed.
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
      /** Await it before navigating: the next screen then shows without the drawer. */
      closeDrawer: () => {
        dispatch(settingsActions.setError());
        dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.NO_SHOW }));
        return new Promise<true>((resolve) => setTimeout(() => resolve(true), CLOSING_MILLISECONDS));
      },
    }),
    [dispatch, drawer],
  );
};
