import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../app/storeHooks';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink, ButtonText, DrawerScroll, ListItem, PADDING } from '../../ui';
import { getKnownSsids } from '../qiroKey/qiroKey.selectors';

interface KeyGatewayListProps {
  onAbortPress: () => void;
  onLinkPress: () => void;
  onConnectPress: (ssid: string) => Promise<void>;
}

/** The known KEYs, from which the user chooses the one to join. */
export const KeyGatewayList = ({ onAbortPress, onLinkPress, onConnectPress }: KeyGatewayListProps) => {
  const { t } = useTranslation();
  const ssids = useAppSelector(getKnownSsids);
  const [selected, setSelected] = useState(ssids[0] ?? '');

  const connect = async () => {
    await onConnectPress(selected);
    onAbortPress();
  };

  return (
    <View style={styles.drawer}>
      <DrawerScroll>
        {ssids.map((ssid) => (
          <ListItem
            key={ssid}
            type="radio"
            iconName="qiro-key"
            text={ssid}
            selected={ssid === selected}
            onPress={() => setSelected(ssid)}
          />
        ))}
      </DrawerScroll>
      <ButtonText leftIcon="connect" disabled={!selected} onPress={connect}>
        {t('GLOBAL.CONNECT')}
      </ButtonText>
      <ButtonLink
        darkTheme
        text={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.LINK')}
        onPress={onLinkPress}
        style={styles.link}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  drawer: { flexShrink: 1, gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  link: { alignSelf: 'center' },
});
