/*
 * Supplies the press handlers for sharing a gateway: one opens a drawer with entries that the
 * caller passes in, the others close it and navigate into the sharing stack. All targets get the
 * same device id and impersonated user, and the device list also gets a `user`.
 */
import { getUserInfo } from '../../../account/auth.selectors';
import { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, ListPressableDrawer, type ListPressableDrawerItem, useBottomSheet } from '../../../ui';
import type { GatewayContext } from './details.types';

/** Opens the screens that share a gateway. */
export const useShareMenu = ({ navigation, device, impersonificationUser }: GatewayContext) => {
  const { t } = useTranslation();
  const { getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const params = { deviceId: device.id, impersonificationUser };

  return {
    openShareDrawer: (entries: ListPressableDrawerItem[]) =>
      open({
        id: BOTTOM_SHEET_ID.SHARE_INSTALLATION,
        title: t('SHARE_DEVICE.ITEM_ONE'),
        content: <ListPressableDrawer data={entries} />,
      }),
    onShareDevicePress: () => {
      close();
      navigation.navigate(MainStackScreen.SHARE_DEVICE_STACK, {
        screen: ShareDeviceScreen.SHARE_DEVICE_TO_USER,
        params,
      });
    },
    onEnabledUsersePress: () => {
      close();
      navigation.navigate(MainStackScreen.SHARE_DEVICE_STACK, { screen: ShareDeviceScreen.ENABLED_FINAL_USER, params });
    },
    onMyDevicesPress: () => {
      // The drawer closes before the check below, so without user info the press ends with a
      // closed drawer and no navigation. That holds during impersonation too, although `user`
      // would then be the impersonated one.
      close();
      const me = getUserInfo(getState());
      if (!me) return;
      navigation.navigate(MainStackScreen.SHARE_DEVICE_STACK, {
        screen: ShareDeviceScreen.SHARED_DEVICE_LIST_TO_FINAL_USER,
        params: { ...params, user: impersonificationUser ?? me },
      });
    },
  };
};
