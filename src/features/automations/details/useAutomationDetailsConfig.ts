/*
 * Describes the menu of an automation and the actions of a virtual one, and works out from the
 * user's role which menu entries are allowed. An entry without the right stays in the list with
 * `canMyRole` set to false, so whatever draws the menu has to read that flag.
 */
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { SiteDevice } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import type { DrawerListEntry, VirtualAutomationItemCardProps } from '../../../ui';

/** The identifiers of the menu's entries */
export const AUTOMATION_MENU = { SHOW: 1, EDIT: 2, DELETE: 3 } as const;

/**
 * The automation is a parameter because the menu is built for the whole installation;
 * `useAutomationMenu` binds the chosen automation when the menu opens.
 */
type AutomationAction = (automation: SiteDevice) => void;
type AutomationActions = Record<'onInfoPressed' | 'onModifyPressed' | 'onDeletePressed', AutomationAction>;

export type VirtualAutomationAction = Omit<VirtualAutomationItemCardProps, 'onVirtualElementPress'>;

/**
 * Titles and descriptions are raw translation keys: nothing here passes them through `t`, unlike
 * the menu's texts below.
 */
export const virtualActions: VirtualAutomationAction[] = [
  {
    type: VirtualAutomationActionType.INPUT,
    title: 'AUTOMATION_DETAILS.ACTION_INPUT',
    description: 'AUTOMATION_DETAILS.ACTION_INPUT_DESCRIPTION',
    icon: 'download',
  },
  {
    type: VirtualAutomationActionType.OUTPUT,
    title: 'AUTOMATION_DETAILS.ACTION_OUTPUT',
    description: 'AUTOMATION_DETAILS.ACTION_OUTPUT_DESCRIPTION',
    icon: 'upload',
  },
  {
    type: VirtualAutomationActionType.COMMANDS,
    title: 'AUTOMATION_DETAILS.ACTION_COMMANDS',
    description: 'AUTOMATION_DETAILS.ACTION_COMMANDS_DESCRIPTION',
    icon: 'command',
  },
];

/** Whether the user may rename the automations in this owner's installations. */
export const useCanEditAutomation = (ownerId?: number) => {
  const { canMyRole } = useRoleProvider();
  // Either permission is enough, and the second is asked only if the first is refused. Both calls
  // name the same owner, so stopping early does not change which owner was asked about last.
  return (
    canMyRole(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_EDIT_INSTALLATION_INFO, ownerId) ||
    canMyRole(ACTIONS_PERMISSIONS.AUTOMATION_DETAILS_EDIT_AUTOMATION_INFO, ownerId)
  );
};

/** The menu of the automations in an installation of `ownerId`. Its actions receive the automation. */
export const useAutomationDetailsConfig = (
  ownerId: number,
  isReadOnlyModeAutomation: boolean,
  { onInfoPressed, onModifyPressed, onDeletePressed }: AutomationActions,
) => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  const canEdit = useCanEditAutomation(ownerId);
  const canDelete = canMyRole(ACTIONS_PERMISSIONS.AUTOMATION_DETAILS_DELETE_AUTOMATION, ownerId);

  // A user who may edit but not delete gets the flags true, true, false. In read-only mode the
  // same user gets true, false, false, because showing the data changes nothing.
  const automationDetailDrawerData: (Omit<DrawerListEntry, 'onPress'> & { onPress: AutomationAction })[] = [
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
