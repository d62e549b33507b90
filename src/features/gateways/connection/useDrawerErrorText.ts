import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';

/** `callback` runs after the drawer's button, `onCloseAction` after its close icon. */
type Actions = { callback?: () => void; onCloseAction?: () => void };

/** Shows an error text in a drawer. The drawer belongs to the app, so it stays open when the screen closes. */
export const useDrawerErrorText = () => {
  const dispatch = useAppDispatch();

  return (text: string, actions: Actions = {}) => {
    dispatch(settingsActions.setTextError({ text, actions }));
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.GENERIC_TEXT_ERROR }));
  };
};
