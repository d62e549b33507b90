import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';
import { VykModuleType } from '../../../domain/enumerations/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, ListPressableDrawer, type ListPressableDrawerItem, useBottomSheet } from '../../../ui';
import { vykaAsync, vykaSelectors } from '../data';
import type { VykaStackProps } from '../routes';
import { isMainModule } from './moduleKinds';
import { useClearDrawer } from './useClearDrawer';
import { useModule } from './useModule';
import { useModuleFirmware } from './useModuleFirmware';

const { MODULE_EDIT_NAME, MODULE_SETTINGS, MODULE_WELCOME_MSG } = VykaStackScreen;

/** Opens the menu of a module. While `disabled`, the entries that change the module are off. */
export const useModuleMenu = (screen: VykaStackProps<VykaStackScreen.MODULE_CONFIGURATION>, disabled: boolean) => {
  const { navigation } = screen;
  const { params } = screen.route;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { dispatch } = useAppStore();
  const makeCurrent = useMakeCurrent();
  const askToDelete = useClearDrawer();
  const firmware = useModuleFirmware(screen);
  const { module, configs, deleteModule } = useModule({ deviceId: params.device.id, moduleId: params.moduleId });

  const openSettings = async () => {
    const areRead = (state: RootState) => vykaSelectors.module.getModuleConfig(state).length > 0;
    if (await makeCurrent(areRead, () => dispatch(vykaAsync.fetchModulesConfig()))) goTo(MODULE_SETTINGS)();
  };

  const goTo = (name: typeof MODULE_EDIT_NAME | typeof MODULE_SETTINGS | typeof MODULE_WELCOME_MSG) => () => {
    close();
    navigation.navigate(name, params);
  };

  const confirmDeletion = () =>
    askToDelete(
      'VYKA_MODULE_CONFIGURATION.DELETE_TITLE',
      'VYKA_MODULE_CONFIGURATION.DELETE_DESCRIPTION',
      () => deleteModule(params.moduleId, navigation.goBack),
      openMenu,
    );

  const openMenu = () => {
    // No entry depends on the user's role: `canMyRole` only hides the entries that this module does not have.
    const entries: ListPressableDrawerItem[] = [
      {
        text: t('VYKA_MODULE_SETTINGS.{ChangeName}'),
        iconName: 'edit',
        canMyRole: true,
        disabled,
        onPress: goTo(MODULE_EDIT_NAME),
      },
      {
        text: t('VYKA_MODULE_CONFIGURATION.SETTINGS'),
        iconName: 'settings',
        canMyRole: !configs.length || configs.some(({ moduleType }) => moduleType === module?.type),
        disabled,
        onPress: openSettings,
      },
      {
        text: t('VYKA_MODULE_CONFIGURATION.UPDATES_FW'),
        iconName: 'update-fw',
        canMyRole: firmware.canBeUpdated,
        onPress: firmware.chooseUpdate,
      },
      {
        text: t('VYKA_MODULE_CONFIGURATION.MESSAGES'),
        iconName: 'info-box',
        canMyRole: module?.type === VykModuleType.VYK_MODULE_TYPE_VYKDY,
        disabled,
        onPress: goTo(MODULE_WELCOME_MSG),
      },
      {
        text: t('VYKA_MODULE_CONFIGURATION.DELETE_TITLE'),
        iconName: 'delete',
        canMyRole: !isMainModule(module),
        disabled,
        onPress: confirmDeletion,
      },
      {
        text: t('VYKA_MODULE_CONFIGURATION.RECOVERY'),
        iconName: 'backup',
        canMyRole: isMainModule(module),
        onPress: firmware.recover,
      },
    ];
    open({ id: BOTTOM_SHEET_ID.EDIT_INSTALLATION, content: <ListPressableDrawer data={entries} /> });
  };

  return openMenu;
};
