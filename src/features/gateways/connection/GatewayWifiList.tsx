/*
 * Lists the Wi-Fi networks that a gateway can see and lets the user pick one and connect to it.
 * The hook supplies the networks, the scan state, the current choice and the actions, while this
 * component turns them into radio rows, a pull-to-refresh list and a footer. Where the hook
 * reports Ethernet, the footer also links to the wired form, which gets the same route parameters.
 */
import { FlatList, StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import type { WifiScanEntry } from '../../../domain/records/localLink';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  ButtonFooter,
  ButtonText,
  Icon,
  PADDING,
  ProgressHeader,
  RowSeparator,
  ScreenContainer,
  Text,
  Touchable,
} from '../../../ui';
import { isLocked, useGatewayWifiList } from './useGatewayWifiList';

interface NetworkRowProps {
  network: WifiScanEntry;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The selected row is disabled, so pressing it again does not call select a second time. Selection
 * also changes the text style and both icon colours.
 */
const NetworkRow = ({ network, isSelected, onPress }: NetworkRowProps) => (
  <Touchable role="radio" aria-checked={isSelected} disabled={isSelected} onPress={onPress} style={styles.row}>
    <Text type={isSelected ? 'TEXT_L8' : 'TEXT_L9'} customStyle={styles.ssid}>
      {network.ssid}
    </Text>
    {isLocked(network) && <Icon name="lock" color={isSelected ? 'black' : 'gray'} />}
    <Icon name="connect" color={isSelected ? 'blue' : 'gray'} />
  </Touchable>
);

/** Lets the user choose a gateway's Wi-Fi network among those in its range. The phone is on its access point. */
export const GatewayWifiList = (props: MainStackProps<MainStackScreen.GATEWAY_WIFI_LIST>) => {
  const { navigation, route } = props;
  const { t } = useTranslation();
  const { networks, localWifiScanLoading, scanAgain, selected, select, connect, hasEthernet, leave, askToCancel } =
    useGatewayWifiList(props);
  const ethernetLink = {
    text: t('SELECT_WIFI_NETWORK.ETHERNET_CONNECTION'),
    // Pushed on top of the list, so going back from the wired form returns here.
    onPress: () => navigation.push(MainStackScreen.ETHERNET_CONNECTION, route.params),
  };

  // Scrolling is turned off in the container because the FlatList scrolls by itself. Rows are
  // identified by ssid, both as the list key and when compared with the selection, so each ssid
  // should occur once in networks. `extraData` tells the list that its rows depend on the
  // selection too, as the networks stay the same when only the choice changes.
  return (
    <ScreenContainer
      disableScroll
      header={<ProgressHeader step={0} totalStep={10} onPressBack={leave} onPressAbort={askToCancel} />}
      stickyFooter={
        <ButtonFooter link={hasEthernet ? ethernetLink : undefined}>
          <ButtonText leftIcon="add-link" disabled={!selected} onPress={connect}>
            {t('GLOBAL.CONNECT')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('SELECT_WIFI_NETWORK.TITLE')}
      </Text>
      <FlatList
        data={networks}
        extraData={selected}
        keyExtractor={({ ssid }) => ssid}
        renderItem={({ item }) => (
          <NetworkRow network={item} isSelected={item.ssid === selected?.ssid} onPress={() => select(item)} />
        )}
        ItemSeparatorComponent={RowSeparator}
        refreshControl={<RefreshControl refreshing={localWifiScanLoading} onRefresh={scanAgain} />}
        contentContainerStyle={styles.list}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  title: { padding: PADDING.DEFAULT },
  // Fills the screen, so that an empty list can be pulled to refresh too.
  list: { flexGrow: 1, paddingHorizontal: PADDING.DEFAULT },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  ssid: { flex: 1 },
});
