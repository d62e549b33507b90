/*
 * Builds a gateway's cards, its share entries and its edit and delete entries from the caller's
 * handlers. Nothing is filtered here: an entry that the role may not use stays in its list with
 * `canMyRole: false`, so whoever shows the list has to respect the flag. The share entries are
 * returned and also handed to `openShareDrawer` when the share card is pressed.
 */
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useTranslation } from '../../../i18n/i18n';
import type { ListPressableDrawerItem } from '../../../ui';

interface Handlers {
  onGoToDevices: () => void;
  onAnagraficPress: () => void;
  openShareDrawer: (entries: ListPressableDrawerItem[]) => void;
  onShareDevicePress: () => void;
  onEnabledUsersePress: () => void;
  onMyDevicesPress: () => void;
  onEditPress: () => void;
  openDeleteDeviceDrawer: () => void;
}

/** The menus that every gateway has, with the entries that the user's role may see. */
export const useGatewayDetailsConfig = (ownerId: number | undefined, handlers: Handlers, isSharable: boolean) => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();

  // These entries get a fixed `true`: the share card below carries the role check for the drawer
  // that it opens with them.
  const shareDrawerData: ListPressableDrawerItem[] = [
    { text: t('SHARE_DEVICE.ITEM_ONE'), iconName: 'give-access', onPress: handlers.onShareDevicePress },
    { text: t('SHARE_DEVICE.ITEM_TWO'), iconName: 'add-profile', onPress: handlers.onEnabledUsersePress },
    { text: t('SHARE_DEVICE.ITEM_THREE'), iconName: 'give-access', onPress: handlers.onMyDevicesPress },
  ].map((entry) => ({ ...entry, canMyRole: true }));

  const manageGatewayCards: ListPressableDrawerItem[] = [
    {
      text: t('GATEWAY_DETAILS.MANAGEMENT_CARDS.DEVICES'),
      iconName: 'gateway-general',
      onPress: handlers.onGoToDevices,
      canMyRole: true,
    },
    {
      text: t('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC'),
      iconName: 'see-password',
      onPress: handlers.onAnagraficPress,
      canMyRole: true,
    },
    {
      text: t('GATEWAY_DETAILS.MANAGEMENT_CARDS.SHARE'),
      iconName: 'share',
      // With `isSharable` false, the flag below is false for every role and `canMyRole` is not
      // even asked.
      onPress: () => handlers.openShareDrawer(shareDrawerData),
      canMyRole: isSharable && canMyRole(ACTIONS_PERMISSIONS.GATEWAY_DETAILS_SHARE_DEVICE, ownerId),
    },
  ];

  // Editing and deleting are checked apart, so a role may get one without the other.
  const gatewayDetailsDrawerData: ListPressableDrawerItem[] = [
    {
      text: t('EDIT_DEVICE.EDIT_DATA'),
      iconName: 'edit',
      onPress: handlers.onEditPress,
      canMyRole: canMyRole(ACTIONS_PERMISSIONS.GATEWAY_DETAILS_EDIT_DEVICE_INFO, ownerId),
    },
    {
      text: t('EDIT_DEVICE.DELETE_DEVICE'),
      iconName: 'delete',
      onPress: handlers.openDeleteDeviceDrawer,
      canMyRole: canMyRole(ACTIONS_PERMISSIONS.GATEWAY_DETAILS_DELETE_DEVICE, ownerId),
    },
  ];

  return { manageGatewayCards, shareDrawerData, gatewayDetailsDrawerData };
};
