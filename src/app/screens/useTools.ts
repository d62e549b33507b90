/*
 * Builds the list of cards for the tools tab from the role, the language and the firmware state.
 * Tools that both roles share are prepared first, then one of two lists is returned. Nearly every
 * press only navigates; the templates also start an upload and can end in an error toast instead.
 */
import { ACTIONS_PERMISSIONS } from '../../account/roles/permissions';
import { useRoleProvider } from '../../account/roles/RoleProvider';
import { firmwaresSelectors } from '../../features/firmware';
import { useTranslation } from '../../i18n/i18n';
import type { ThunkError } from '../../operations/returnError';
import { useLocalDataSyncCommands } from '../../operations/sync/LocalDataSyncProvider';
import { getVYKConfiguratorLink } from '../externalLinks';
import {
  BackupConfigurationStackScreen,
  ExportImportBUListStackScreen,
  FirmwaresStackScreen,
  UserProfileStackScreen,
} from '../navigation/featureRoutes';
import type { BottomTabStackProps } from '../navigation/routeParams';
import { type BottomTabStackScreen, MainStackScreen } from '../navigation/routes';
import { settingsSelectors } from '../settings';
import { useAppSelector } from '../storeHooks';
import { useHelperToast } from '../toasts';

/**
 * What one card needs; an absent `hasBadge` means that the tool never shows a badge.
 */
interface Tool {
  icon: string;
  text: string;
  hasBadge?: boolean;
  onPress: () => void;
}

/** The tools for the user's role, in the order of their cards. */
export const useTools = (navigation: BottomTabStackProps<BottomTabStackScreen.QIRO_HUB>['navigation']): Tool[] => {
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  const { openErrorToast } = useHelperToast();
  const { startTemplateUploadSync } = useLocalDataSyncCommands();
  const language = useAppSelector(settingsSelectors.getRealAppLanguageCode);
  const hasFirmwareToDownload = useAppSelector(firmwaresSelectors.getFwUpgradeAvailable);

  // Has no icon yet, because the two lists below give it different ones: `settings` for the short
  // list and `firmware-update` for the technician's.
  const firmware = {
    text: t('QIRO_HUB.FIRMWARE'),
    hasBadge: hasFirmwareToDownload,
    onPress: () =>
      navigation.navigate(MainStackScreen.FIRMWARE_STACK, { screen: FirmwaresStackScreen.FIRMWARE_UPGRADE }),
  };
  const busConsumption = {
    icon: 'savings',
    text: t('QIRO_HUB.BUS_CONSUMPTION_CALCULATION'),
    onPress: () => navigation.navigate(MainStackScreen.BUS_CONSUMPTION_CALCULATION),
  };
  const exportedUsers = {
    icon: 'radiocomando',
    text: t('QIRO_HUB.BU_LIST'),
    onPress: () =>
      navigation.navigate(MainStackScreen.EXPORT_IMPORT_BU_LIST_STACK, {
        screen: ExportImportBUListStackScreen.SHOW_BU_LIST,
        params: {},
      }),
  };
  const synchronisation = {
    icon: 'send-to-mobile',
    text: t('QIRO_HUB.LOCAL_DATA_SYNC'),
    // Unlike `navigate`, `push` adds a new screen even if the user profile stack is already open
    // underneath.
    onPress: () =>
      navigation.push(MainStackScreen.USER_PROFILE_STACK, { screen: UserProfileStackScreen.LOCAL_DATA_SYNC_STATUS }),
  };

  // Roles without this permission get four cards and leave here. Their last two stand in the
  // opposite order to the technician's, so the lists cannot be merged by filtering alone.
  if (!canMyRole(ACTIONS_PERMISSIONS.QIRO_HUB_SEE_TECHNICIAN_CARDS)) {
    return [{ icon: 'settings', ...firmware }, busConsumption, synchronisation, exportedUsers];
  }

  // Used twice, as the card's text and as the title of the web page.
  const configurator = t('QIRO_HUB.VYK_CONFIGURATOR');
  const openTemplates = () => {
    try {
      // Comes before the navigation on purpose: if starting the upload throws, the templates page
      // stays closed and the toast shows the failure's code and message.
      startTemplateUploadSync();
      navigation.navigate(MainStackScreen.BACKUP_CONFIGURATION_STACK, {
        screen: BackupConfigurationStackScreen.SHOW_BACKUP_CONFIGURATION,
        params: { type: 'CONFIGURATION' },
      });
    } catch (failure) {
      const { code, message } = failure as ThunkError;
      openErrorToast(code, message);
    }
  };

  return [
    { icon: 'firmware-update', ...firmware },
    {
      icon: 'transfer',
      text: t('TRANSFER_REQUESTS_HISTORY.TITLE'),
      onPress: () => navigation.navigate(MainStackScreen.TRANSFER_REQUESTS_HISTORY),
    },
    busConsumption,
    {
      icon: 'settings',
      text: configurator,
      // The link is built at the press, with the language of the latest render.
      onPress: () =>
        navigation.navigate(MainStackScreen.WEBVIEW, {
          title: configurator,
          link: getVYKConfiguratorLink(language),
          incognito: true,
        }),
    },
    { icon: 'cloud-template', text: t('QIRO_HUB.TEMPLATE'), onPress: openTemplates },
    exportedUsers,
    synchronisation,
  ];
};
