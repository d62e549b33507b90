/*
 * Builds the menu entries of an automation from the permissions of the current role and the
 * handlers of the caller. The list has the same three entries every time; what varies is the
 * canMyRole flag, which carries whether an entry is allowed.
 */
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useTranslation } from '../../../i18n/i18n';
import type { DrawerListEntry } from '../../../ui';

/** What the menu offers, by the identifiers that screens tell its entries apart by */
export const AUTOMATION_MENU = { SHOW: 1, EDIT: 2, DELETE: 3 } as const;

interface AutomationActions {
  onInfoPressed: () => void;
  onModifyPressed: () => void;
  onDeletePressed: () => void;
}

/** The menu of an automation; `ownerId` is who owns its installation. */
export const useAutomationDetailsConfig = (
  ownerId: number,
  isReadOnlyModeAutomation: boolean,
  { onInfoPressed, onModifyPressed, onDeletePressed }: AutomationActions,
) => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  // Either permission is enough to edit: the one for the installation's information or the one for
  // the automation's.
  const canEdit =
    canMyRole(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_EDIT_INSTALLATION_INFO, ownerId) ||
    canMyRole(ACTIONS_PERMISSIONS.AUTOMATION_DETAILS_EDIT_AUTOMATION_INFO, ownerId);
  const canDelete = canMyRole(ACTIONS_PERMISSIONS.AUTOMATION_DETAILS_DELETE_AUTOMATION, ownerId);

  // Read-only mode overrides the permissions. For a role that may edit and delete, the flags are
  // true, false, false in that mode and true for all three outside it. Showing the data changes
  // nothing, so it depends on neither.
  const automationDetailDrawerData: DrawerListEntry[] = [
    {
      id: AUTOMATION_MENU.SHOW,
      text: t('EDIT_DEVICE.SHOW_DATA'),
      iconName: 'see-password',
      onPress: onInfoPressed,
      canMyRole: true,
    },
    {
      id: AUTOMATION_MENU.EDIT,
      text: t('EDIT_DEVICE.EDIT_DATA'),
      iconName: 'edit',
      onPress: onModifyPressed,
      canMyRole: canEdit && !isReadOnlyModeAutomation,
    },
    {
      id: AUTOMATION_MENU.DELETE,
      text: t('EDIT_DEVICE.DELETE_DEVICE'),
      iconName: 'delete',
      onPress: onDeletePressed,
      canMyRole: canDelete && !isReadOnlyModeAutomation,
    },
  ];

  return { automationDetailDrawerData };
};
