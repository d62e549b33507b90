/*
 * Shows a gateway's header, its menu cards in titled sections and, where allowed, a floating add
 * button. `useGatewayDetailsStatus` works out the flags from the device, and `useGatewayDetails`
 * turns them into cards and handlers and also starts fetching the data. Access-control gateways
 * get three more sections above the general one.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import {
  ActionCard,
  ButtonIcon,
  FLOAT_ADD_BUTTON_VIEW_STYLE,
  FLOATING_BUTTON_SPACE,
  Grid,
  PADDING,
  ScreenContainer,
  TitledSection,
} from '../../../ui';
import { GatewayDetailHeader } from '../../accesscontrol/status/GatewayDetailHeader';
import { useGatewayDetailsStatus } from '../../accesscontrol/status/useGatewayDetailsStatus';
import { useFetchTasks } from '../../installations/useFetchTasks';
import type { MenuCard } from './details.types';
import { useGatewayDetails } from './useGatewayDetails';

/**
 * The default applies only to an undefined `canMyRole`, so cards without a role check stay. The
 * section is rendered even if the filter leaves no cards.
 */
const Section = ({ title, cards }: { title: string; cards: MenuCard[] }) => (
  <TitledSection title={title}>
    <Grid
      dataSource={cards.filter(({ canMyRole = true }) => canMyRole)}
      renderItem={({ iconName, text, onPress }) => <ActionCard iconName={iconName} text={text} onCardPress={onPress} />}
    />
  </TitledSection>
);

/** A gateway or sub-gateway with its menus. The menus of an access-control gateway open all its data. */
export const GatewayDetails = ({ navigation, route }: MainStackProps<MainStackScreen.GATEWAY_DETAILS>) => {
  const { device, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // Selects the id from the stored installation, not from the device, so it stays undefined until
  // that installation is in the store.
  const siteId = useAppSelector((state) =>
    device.siteId ? installationsSelectors.getInstallationById(state, device.siteId)?.id : undefined,
  );
  const { isVYKACGw, canAddNewDevice, showAddButton } = useGatewayDetailsStatus(device);
  // The same flags decide the layout here and the handlers there: `showAddButton` says whether the
  // button appears, `isVYKACGw` which drawer it opens.
  const menus = useGatewayDetails({ navigation, device, impersonificationUser, isVYKACGw, canAddNewDevice });
  // The condition is passed as an argument because a hook has to be called on every render. It is
  // false while offline and for access-control gateways.
  useFetchTasks(!isOffline && !isVYKACGw, siteId, impersonificationUser?.id, device.id, false);

  return (
    <ScreenContainer
      darkTheme
      disableScroll
      header={
        <GatewayDetailHeader
          device={device}
          onPressBack={navigation.goBack}
          hasDots={menus.openGatewayDetailsDrawer}
          showDetails
          showStatusTask
          statusCardProps={{ deviceId: device.id }}
        />
      }
      stickyFooter={showAddButton && <ButtonIcon iconName="add" onPress={menus.fabButtonPress} style={styles.add} />}
    >
      <ScrollView contentContainerStyle={styles.sections} showsVerticalScrollIndicator={false}>
        {isVYKACGw && (
          <>
            <Section title={t('VYKA.CONFIG_MODULE.TITLE')} cards={menus.configModule} />
            <Section title={t('VYKA.CONTACT_MANAGEMENT.TITLE')} cards={menus.contactManagement} />
            <Section title={t('VYKA.MANAGEMENT_PLANNING.TITLE')} cards={menus.managementPlanning} />
          </>
        )}
        <Section title={t('GATEWAY_DETAILS.MANAGEMENT_CARDS.TITLE')} cards={menus.manageGatewayCards} />
      </ScrollView>
    </ScreenContainer>
  );
};

/**
 * The bottom padding overrides the general one, so that the last cards can be scrolled clear of
 * the floating button.
 */
const styles = StyleSheet.create({
  sections: { gap: 24, padding: PADDING.DEFAULT, paddingBottom: FLOATING_BUTTON_SPACE },
  add: { ...FLOAT_ADD_BUTTON_VIEW_STYLE, width: 52, height: 52 },
});
