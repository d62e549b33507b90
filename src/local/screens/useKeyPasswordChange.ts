/*
 * Holds the state of the password form and carries out the change on the KEY. Saving sends the
 * password, reboots the KEY, disconnects and then rebuilds the navigation, in this order, because
 * the first two steps need the connection that the third one ends.
 */
import { useState } from 'react';
import { useRebuiltStack } from '../../app/navigation/mainStackRoutes';
import { BottomTabStackScreen, MainStackScreen } from '../../app/navigation/routes';
import { useAppProvider } from '../../app/providers/AppProvider';
import { useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { testMin8Characters } from '../../domain/validation';
import { useLoader } from '../../ui';
import { localAsync } from '../localLink';
import { useAccessPoint } from './useAccessPoint';

const gwData = { modelId: GatewayModelID.UNKNOWN };

export const useKeyPasswordChange = (ssid: string) => {
  const dispatch = useThunkDispatch();
  const { disconnect } = useAppProvider();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const rebuildStack = useRebuiltStack();
  const { whenConnected } = useAccessPoint(ssid);
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');

  const save = whenConnected(async () => {
    setLoader(true);
    try {
      // `unwrap` turns a rejected thunk into an exception. Without it, a refused password would
      // still lead to the reboot and the success toast.
      await dispatch(localAsync.setApPassword({ gwData, password })).unwrap();
      await dispatch(localAsync.reboot(gwData)).unwrap();
      await disconnect();
      toasts.open({ type: 'success', title: 'GATEWAY_INFO.PASSWORD_CHANGED_SUCCESS' });
      // The last route is the one on top. Going back from it leads to the list and not to the form
      // that has just been saved.
      rebuildStack([
        { name: MainStackScreen.BOTTOM_TAB_STACK, state: { routes: [{ name: BottomTabStackScreen.HOME }] } },
        { name: MainStackScreen.USER_PROFILE_STACK },
        { name: MainStackScreen.QIRO_KEY_LIST },
        { name: MainStackScreen.QIRO_KEY_INFORMATION, params: { ssid } },
      ]);
    } catch {
      // A failure at any step ends here, and the form stays open with its input.
      toasts.open({ type: 'error', title: 'GATEWAY_INFO.PASSWORD_CHANGED_ERROR' });
    } finally {
      setLoader(false);
    }
  });

  return {
    password,
    setPassword,
    confirmation,
    setConfirmation,
    isTooShort: !testMin8Characters(password),
    differs: confirmation !== password,
    save,
  };
};
