import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';

/** What runs after the drawer's button, and after its close icon */
type Actions = { callback?: () => void; onCloseAction?: () => void };

/** Shows a failure that is put into words already. The drawer belongs to the app, so it outlives the screen. */
export const useDrawerErrorText = () => {
  const dispatch = useAppDispatch();

  return (text: string, actions: Actions = {}) => {
    dispatch(settingsActions.setTextError({ text, actions }));
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.GENERIC_TEXT_ERROR }));
  };
};
