/*
 * Shows one board user, or a remote control with a row for each of its buttons.
 * `useTransmitterDetails` supplies the texts, the rows and what the user may do; this component
 * draws them and passes presses back. `group` in the route's params marks a remote control and
 * makes the rows show button numbers instead of icons.
 */
import { StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { DeviceTypeHeader } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, FLOAT_ADD_BUTTON_VIEW_STYLE, ItemCard, PADDING, ScreenContainer, Text } from '../../../ui';
import { InstallationHeader } from '../../installations/InstallationHeader';
import { TransmitterPressable } from '../TransmitterPressable';
import { useTransmitterDetails } from './useTransmitterDetails';

/** One board user, or one remote control with its buttons. */
export const TransmitterDetails = (screen: MainStackProps<MainStackScreen.TRANSMITTER_DETAILS>) => {
  const { t } = useTranslation();
  const { deviceId, group } = screen.route.params;
  // `openEditor` serves two callers: a row passes its own item, and the floating button passes
  // none.
  const details = useTransmitterDetails(screen);

  // The arrow function around `openEditor` in the footer keeps the press event from arriving as an
  // item. The key of a row joins position and code, so two rows must differ in at least one of
  // them. The delete buttons appear only if `mayDeleteButtons` is true and a `deleteButton`
  // function exists.
  return (
    <ScreenContainer
      darkTheme
      header={
        <InstallationHeader
          type={DeviceTypeHeader.Transmitter}
          title={details.title}
          description={details.typeLabel}
          onPressBack={screen.navigation.goBack}
          hasDots={details.openMenu}
        />
      }
      stickyFooter={
        details.mayEdit && (
          <ButtonIcon
            iconName="edit"
            onPress={() => details.openEditor()}
            style={[styles.edit, FLOAT_ADD_BUTTON_VIEW_STYLE]}
          />
        )
      }
    >
      <ItemCard style={styles.card}>
        <Text customStyle={styles.caption}>{t('TRANSMITTER_DETAILS.HEADER')}</Text>
        <Text type="TEXT_B2">{details.typeLabel}</Text>
      </ItemCard>
      {details.rows.map((item) => (
        <TransmitterPressable
          key={`${item.position} ${item.code}`}
          deviceId={deviceId}
          item={item}
          group={group}
          renderChannel={!!group}
          onPress={details.openEditor}
          onDeleteItemOfGroup={details.deleteButton}
          seeDeleteButton={details.mayDeleteButtons}
        />
      ))}
    </ScreenContainer>
  );
};

/**
 * `edit` comes before `FLOAT_ADD_BUTTON_VIEW_STYLE` in the style array, so the shared style wins
 * wherever both set the same property.
 */
const styles = StyleSheet.create({
  card: { margin: PADDING.DEFAULT, marginBottom: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT },
  caption: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  edit: { width: 52, height: 52 },
});
