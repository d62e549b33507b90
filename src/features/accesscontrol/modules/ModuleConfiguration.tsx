/*
 * Shows one module of a panel: a picture chosen by the module's type, a footer action for some
 * types, and a header with a menu. `useModuleConfiguration` supplies the module, its title and the
 * functions that open drawers and further screens. Its `disabled` flag is written from here: the
 * header's status card reports through `setDisabled` whether a task is in progress, and the slots
 * and the layout button then read it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { VYKAFeaturesEnum, VykModuleType } from '../../../domain/enumerations/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, IconCard, PADDING, ScreenContainer } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { GatewayDetailHeader } from '../status/GatewayDetailHeader';
import { HearingModule1, InfoModule1, KeypadModule1 } from './pictures/drawings';
import { DisplayModule, FrontPicture, RfidModule } from './pictures/FrontPicture';
import { ButtonsModule, MainModule } from './slots/SlotPictures';
import { useModuleConfiguration } from './useModuleConfiguration';

/** One module of the panel: its picture, with the call buttons that it has, and its menu. */
export const ModuleConfiguration = (screen: VykaStackProps<VykaStackScreen.MODULE_CONFIGURATION>) => {
  const { device, moduleId } = screen.route.params;
  const { t } = useTranslation();
  // `actions` gathers what the hook returns beyond the named values, so each view below can pick
  // the opener that it needs.
  const { module, title, position, disabled, setDisabled, ...actions } = useModuleConfiguration(screen);

  // Shared by the two pictures that have call buttons, so a press on a slot and the blocking
  // during a task work alike in both.
  const slots = { moduleId, disabled, onPress: actions.openSlotDrawer };
  const layoutButton = (
    <ButtonText disabled={disabled} onPress={actions.openLayoutDrawer} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
      {t('VYKA_MODULE_CONFIGURATION.BUTTON')}
    </ButtonText>
  );

  // The map is partial because a type may have no entry; the screen then keeps its header but has
  // an empty body and no footer. The elements for all types are created at each render, but only
  // those of the chosen view are mounted. The footer is left out where a module has nothing to set
  // up here.
  const views: Partial<Record<VykModuleType, { picture: ReactNode; footer?: ReactNode }>> = {
    [VykModuleType.VYK_MODULE_TYPE_MAIN]: { picture: <MainModule {...slots} />, footer: layoutButton },
    [VykModuleType.VYK_MODULE_TYPE_VYK8C]: {
      picture: <ButtonsModule {...slots} position={position} />,
      footer: layoutButton,
    },
    [VykModuleType.VYK_MODULE_TYPE_VYKKB]: {
      picture: <FrontPicture front={KeypadModule1} />,
      footer: (
        <IconCard
          iconName="keyboard"
          text={t('VYKA.CONFIG_MODULE.KEYBOARD_CODE')}
          onCardPress={actions.openKeypads}
          style={styles.card}
        />
      ),
    },
    [VykModuleType.VYK_MODULE_TYPE_VYKRFID]: {
      picture: <RfidModule />,
      footer: (
        <IconCard
          id={VYKAFeaturesEnum.MANAGMENT_CARD}
          iconName="card"
          text={t('VYKA.CONFIG_MODULE.MANAGE_CARD')}
          onCardPress={actions.openTags}
          style={styles.card}
        />
      ),
    },
    [VykModuleType.VYK_MODULE_TYPE_VYKMI]: { picture: <FrontPicture front={InfoModule1} /> },
    [VykModuleType.VYK_MODULE_TYPE_VYKBFVS]: { picture: <FrontPicture front={HearingModule1} /> },
    [VykModuleType.VYK_MODULE_TYPE_VYKDY]: { picture: <DisplayModule /> },
  };
  // Undefined as long as the module is not known. The test is on the module object and not on its
  // type, so a type whose value is 0 still finds its view.
  const view = module && views[module.type];

  return (
    <ScreenContainer
      darkTheme
      header={
        <GatewayDetailHeader
          device={device}
          title={title}
          description={module?.name}
          onPressBack={screen.navigation.goBack}
          hasDots={actions.openMenu}
          showStatusTask
          statusCardProps={{ deviceId: device.id, onVYKACTaskInProgressChanged: setDisabled }}
        />
      }
      stickyFooter={view?.footer}
    >
      <View style={styles.body}>{view?.picture}</View>
    </ScreenContainer>
  );
};

/**
 * `flexGrow` lets the body take up spare height, which `justifyContent` needs in order to centre a
 * low picture.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', paddingVertical: PADDING.DEFAULT },
  card: { width: 167, height: 100, alignSelf: 'center' },
});
