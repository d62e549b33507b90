/*
 * Holds the chosen quota for one person, refuses a choice that cannot be saved and sends the
 * others. After a successful save it replaces the navigation stack, so that the user lands on the
 * list of final users instead of screens that still carry the old quota in their params.
 */
import { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { routesToGateway, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import type { ShareDeviceStackParams } from './routes';
import { useShareDevice } from './useShareDevice';

export const useManageLicenses = ({
  deviceId,
  user,
  licenses,
  impersonificationUser,
}: ShareDeviceStackParams[ShareDeviceScreen.MANAGE_LICENSES]) => {
  const { dispatch, getState } = useAppStore();
  const rebuildStack = useRebuiltStack();
  const awaitOperation = useAwaitedOperation();
  const { open } = useHelperToast();
  const { openRemoteAccessDrawer, selectedItem } = useShareDevice(licenses.maxSlots ?? 0);
  // Options carry their number as a text id, hence the conversion. A quota without `maxSlots`
  // starts at 0.
  const remoteMax = Number(selectedItem.id);

  const showFinalUsers = () => {
    // Read from the store when the save has succeeded, not while rendering, so the device is the
    // one held at that moment.
    const device = installationsSelectors.getDeviceById(getState(), deviceId);
    const list = { name: ShareDeviceScreen.ENABLED_FINAL_USER, params: { deviceId, impersonificationUser } };
    // The gateway's routes come first, so going back from the list leads to the gateway and not to
    // this form.
    rebuildStack([
      ...routesToGateway({ device, impersonificationUser }),
      { name: MainStackScreen.SHARE_DEVICE_STACK, state: { routes: [list] } },
    ]);
  };

  const save = () => {
    // The quota may not fall below the devices in use: with 3 claimed, 2 opens the error toast and
    // sends nothing, while 3 is accepted. A person without an `id` is refused in the same way.
    if (!user.id || remoteMax < licenses.claimedSlots.length)
      return open({ type: 'error', title: 'MANAGE_LICENSES.TOAST' });
    const change = { deviceId, userId: user.id, remoteMax };
    awaitOperation(dispatch(installationsAsync.manageRemoteMaxEnabled(change)), showFinalUsers);
  };

  return { remoteMax, openRemoteAccessDrawer, save };
};
