/*
 * Draws the screen that lists the board users of one automation. State, permissions and actions
 * come from one hook call, and the JSX spreads them over header, list and floating button. The
 * `deviceId` of the route goes to the status and the rows, while the hook reads the whole
 * `screen`. A value that is undefined or false leaves its control out: no `mayAdd` means no
 * button.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { DeviceTypeHeader } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, FLOAT_ADD_BUTTON_VIEW_STYLE, ScreenContainer } from '../../../ui';
import { AutomationStatus } from '../../automations/status/AutomationStatus';
import { InstallationHeader } from '../../installations/InstallationHeader';
import { TransmitterRows } from './TransmitterRows';
import { useTransmitterList } from './useTransmitterList';

/** Who may open an automation: its remote controls, keypad codes and transponders. */
export const TransmitterList = (screen: MainStackProps<MainStackScreen.TRANSMITTER_LIST>) => {
  const { t } = useTranslation();
  const { deviceId } = screen.route.params;
  const list = useTransmitterList(screen);

  // `disableScroll` leaves vertical scrolling to the list inside TransmitterRows. `list.blocking`
  // is applied twice because the button sits in the footer, outside the body's View.
  return (
    <ScreenContainer
      darkTheme
      disableScroll
      header={
        <InstallationHeader
          type={DeviceTypeHeader.Transmitter}
          title={t('TRANSMITTER_LIST.TITLE')}
          description={t('TRANSMITTER_LIST.DESCRIPTION', { number: list.used })}
          totalPercentage={t('TRANSMITTER_LIST.DESCRIPTION_TOTAL', { number: list.places })}
          progressPercentage={list.percentage}
          onPressBack={screen.navigation.goBack}
          hasDots={list.openMenu}
          showSyncBoardUsersTask={!!list.sync}
          syncBoardUsersProps={list.sync}
        />
      }
      stickyFooter={
        list.mayAdd && (
          <ButtonIcon
            iconName="add"
            disabled={list.isBusy}
            onPress={list.add}
            style={[styles.add, FLOAT_ADD_BUTTON_VIEW_STYLE, list.blocking]}
          />
        )
      }
    >
      <View style={[styles.body, list.blocking]}>
        <AutomationStatus automationId={deviceId} />
        <TransmitterRows
          deviceId={deviceId}
          disabled={list.isBusy}
          isRefreshing={list.isRefreshing}
          onRefresh={list.refresh}
          onRowPress={list.openDetails}
        />
      </View>
    </ScreenContainer>
  );
};

/**
 * `flex: 1` gives the body the remaining height, which a virtualised list needs to know which rows
 * to draw.
 */
const styles = StyleSheet.create({ body: { flex: 1 }, add: { width: 52, height: 52 } });
