/*
 * Shows the state of one QIRO KEY, named by the SSID in the route, with its device data and a way
 * to maintenance. The hooks supply the connection state, the device data and the actions, and this
 * component only arranges them. The connection state decides which drawer the status row opens,
 * whether pulling down reads the data again and whether the signal can be measured.
 */
import { StyleSheet, View } from 'react-native';
import { useSupportTab } from '../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../app/navigation/routeParams';
import type { MainStackScreen } from '../../app/navigation/routes';
import { useTranslation } from '../../i18n/i18n';
import { IS_IOS } from '../../platform/phone';
import { RefreshControl } from '../../platform/refreshControl';
import {
  COLORS,
  IconWithSideIcon,
  ItemCard,
  ItemCardList,
  PADDING,
  RowSeparator,
  rowToCopy,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../ui';
import { NeedAssistance } from '../connectionType/NeedAssistance';
import { GatewaySignalCard } from './GatewaySignalCard';
import { Section, SectionLink } from './Section';
import { useKeyConnectionDrawers } from './useKeyConnectionDrawers';
import { useQiroKeyInformation } from './useQiroKeyInformation';
import { useWifiSignal } from './useWifiSignal';

/**
 * The two badges for the corner of the KEY icon. They are constants outside the component, so they
 * stay the same objects between renders.
 */
const CONNECTED = { name: 'success-icon', color: 'white', backgroundColor: COLORS.GREEN_NORMAL };
const NOT_CONNECTED = { name: 'error-icon', color: 'white', backgroundColor: COLORS.RED_NORMAL };

export const QiroKeyInformation = (props: MainStackProps<MainStackScreen.QIRO_KEY_INFORMATION>) => {
  const { t } = useTranslation();
  const { ssid } = props.route.params;
  const { isConnected, deviceInfo, isReading, readDeviceInfo, openFirmware, openMaintenance } =
    useQiroKeyInformation(props);
  const { offerConnection, offerDisconnection } = useKeyConnectionDrawers(ssid);
  // The measuring function is taken out because the card calls it onButtonPress. Everything else
  // is spread into the card, so the remaining names have to match the card's props.
  const { ask, ...signal } = useWifiSignal();
  const openSupportTab = useSupportTab();

  // The status row offers the opposite of the present state: disconnecting when connected,
  // connecting when not. Without a connection there is no pull to refresh, as there would be no
  // KEY to read. The signal card is left out on iOS; elsewhere its button stays visible but
  // disabled until the KEY is connected. The information section depends on the device data alone,
  // not on the connection, so it shows whenever the hook supplies data. Maintenance can be opened
  // in either state.
  return (
    <ScreenContainer
      header={<SimpleHeader title={ssid} onBackPress={props.navigation.goBack} />}
      refreshControl={isConnected ? <RefreshControl refreshing={isReading} onRefresh={readDeviceInfo} /> : undefined}
      stickyFooter={<NeedAssistance onPress={openSupportTab} />}
    >
      <Section title={t('CONFIGURATION_DEVICE.KEY_REGISTRY.STATUS_TITLE')}>
        <ItemCard
          rightIcon="forward"
          iconSize="small"
          iconColor="black"
          onPress={isConnected ? offerDisconnection : offerConnection}
          style={styles.row}
        >
          <View style={styles.status}>
            <IconWithSideIcon
              centerIcon={{ name: 'qiro-key', size: 'statusBig', color: isConnected ? 'black' : 'light-gray' }}
              bottomRightIcon={isConnected ? CONNECTED : NOT_CONNECTED}
            />
            <View style={styles.texts}>
              <Text type="TEXT_L6">
                {t(`GATEWAY_INFO.QIRO_KEY_CONNECTION.STATUS.${isConnected ? 'CONNECTED' : 'NOT_CONNECTED'}`)}
              </Text>
              <Text>-</Text>
            </View>
          </View>
        </ItemCard>
        {!IS_IOS && (
          <>
            <RowSeparator />
            <GatewaySignalCard {...signal} disable={!isConnected} onButtonPress={ask} style={styles.row} />
          </>
        )}
      </Section>
      {deviceInfo && (
        <Section title={t('CONFIGURATION_DEVICE.KEY_REGISTRY.INFORMATION_TITLE')}>
          <ItemCardList
            listItems={[
              rowToCopy('SSID', deviceInfo.ssid),
              rowToCopy('MAC', deviceInfo.macAP),
              {
                title: t('GATEWAY_INFO.FIRMWARE_VERSION'),
                value: deviceInfo.fwVersion,
                rightIcon: 'forward',
                onPress: openFirmware,
              },
            ]}
          />
        </Section>
      )}
      <Section title={t('CONFIGURATION_DEVICE.KEY_REGISTRY.TOOLS_TITLE')}>
        <SectionLink text={t('GATEWAY_INFO.MAINTENANCE')} onPress={openMaintenance} />
      </Section>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  row: { paddingHorizontal: PADDING.DEFAULT },
  status: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  texts: { flex: 1 },
});
