/*
 * Builds the entries of an installation's menu from the installation's record, the role's
 * permissions and the connection state. The caller supplies the handlers; what is decided here is
 * each entry's text, whether it is disabled and whether the role may use it. The two flags are
 * independent: `disabled` depends on reach, while `canMyRole` depends on permissions and on
 * whether the installation is local. The list is rebuilt on every render, so it follows changes in
 * the store.
 */
import { ACTIONS_PERMISSIONS, type Action } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { contactOf } from '../../../domain/installations/localSiteDocument';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Installation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import type { DrawerListEntry } from '../../../ui';

interface InstallationActions {
  onModifyPress: () => void;
  onTransferPress: () => void;
  /**
   * The one handler that takes the site; the entry below supplies it.
   */
  onAskSupportPress: (siteId: number) => void;
  onRequestHistoryPress: () => void;
  onScenariosPress: () => void;
  openDeleteInstallationDrawer: () => void;
}

/**
 * A cloud installation gets the plain transfer text whether or not it has a customer. A local one
 * gets the modify text if a contact is already linked, and the first-time text if not.
 */
const transferText = ({ isLocal }: Partial<Installation>, hasCustomer: boolean): TranslationKey => {
  if (!isLocal) return 'EDIT_INSTALLATION.TRANSFER';
  return hasCustomer ? 'EDIT_INSTALLATION.TRANSFER_LOCAL_MODIFY' : 'EDIT_INSTALLATION.TRANSFER_LOCAL';
};

/** The menu of an installation. Offline, an installation of the cloud can be looked at but not changed. */
export const useInstallationDetailsConfig = (siteId: number, actions: InstallationActions) => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  // Until the installation is found, the empty record makes it count as a cloud one: with the
  // phone offline, its edit, support, scenarios and delete entries are disabled.
  const { selectedInstallation: installation = {} as Partial<Installation> } = useInstallation(siteId);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // The comparison is made inside the selector, so the subscription yields a boolean and the
  // component re-renders only when that flips, not when the contact's details change.
  const hasCustomer = useAppSelector((state) => contactOf(installation, state) !== undefined);

  const isOutOfReach = isOffline && !installation.isLocal;
  // The permission is asked for together with the installation's `userId`, so the answer can
  // differ between installations for the same role.
  const may = (action: Action) => canMyRole(action, installation.userId);

  const installationDetailDrawerData: DrawerListEntry[] = [
    {
      text: t('EDIT_INSTALLATION.MODIFY'),
      iconName: 'edit',
      onPress: actions.onModifyPress,
      disabled: isOutOfReach,
      canMyRole: may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_EDIT_INSTALLATION_INFO),
    },
    {
      text: t(transferText(installation, hasCustomer)),
      iconName: 'give-access',
      onPress: actions.onTransferPress,
      canMyRole: may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_TRANSFER_INSTALLATION),
    },
    {
      id: 3,
      text: t('EDIT_INSTALLATION.ASK_SUPPORT'),
      iconName: 'assistance',
      onPress: () => actions.onAskSupportPress(siteId),
      disabled: isOutOfReach,
      // Only an installation of the cloud can have a technician, and so a request.
      canMyRole: !installation.isLocal && may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_ASK_SUPPORT),
    },
    {
      text: t('EDIT_INSTALLATION.REQUESTS'),
      iconName: 'edit',
      onPress: actions.onRequestHistoryPress,
      canMyRole: !installation.isLocal && may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_SEE_REQUESTS),
    },
    {
      id: 6,
      text: t('GLOBAL.SCENARIOS'),
      iconName: 'scenarios',
      onPress: actions.onScenariosPress,
      disabled: isOutOfReach,
      canMyRole: !installation.isLocal,
    },
    {
      text: t('EDIT_INSTALLATION.DELETE'),
      iconName: 'delete',
      onPress: actions.openDeleteInstallationDrawer,
      disabled: isOutOfReach,
      canMyRole: may(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_DELETE_INSTALLATION),
    },
  ];

  return { installationDetailDrawerData };
};
