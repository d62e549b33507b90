/*
 * Builds the entries of the details menu from the store's selected group and the user's role. A
 * missing permission does not remove an entry; it is only recorded in the entry's `canMyRole`
 * flag.
 */
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import type { DrawerListEntry } from '../../../ui';

type Actions = { onModifyGroupPress: () => void; openDeleteTransmitterDrawer: () => void };

/** The menu of a board user, or of the selected remote control. `userId` is the installation's owner. */
export const useTransmitterDetailsConfig = (
  userId: number | undefined,
  { onModifyGroupPress, openDeleteTransmitterDrawer }: Actions,
): DrawerListEntry[] => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  // Read from the store rather than from an argument, so `useTransmitterDetails` has to dispatch
  // the selected group before the entry for editing it can appear.
  const isGroup = useAppSelector((state) => !!installationsSelectors.getSelectedGroup(state));

  const deletion = {
    text: t('GLOBAL.DELETE'),
    iconName: 'delete',
    onPress: openDeleteTransmitterDrawer,
    canMyRole: canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_DETAILS_DELETE_TRANSMITTER, userId),
  };
  // A single board user has no group name to edit, so deletion is the only entry. The ids differ
  // between the two menus.
  if (!isGroup) return [{ id: 3, ...deletion }];
  return [
    {
      id: 1,
      text: t('EDIT_TRANSMITTER_DRAWER.ITEM_TWO'),
      iconName: 'edit',
      onPress: onModifyGroupPress,
      canMyRole: canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_DETAILS_EDIT_GROUP_NAME, userId),
    },
    { id: 2, ...deletion },
  ];
};
