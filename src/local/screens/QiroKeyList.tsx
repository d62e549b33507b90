/*
 * Shows the known SSIDs as a column of cards, in the order the selector gives them. The SSIDs and
 * the current Wi-Fi both come from the store, so when the phone changes networks the icons follow
 * without a read on this screen. A press passes on nothing but the SSID, and the information
 * screen looks up the stored device by it.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { settingsSelectors } from '../../app/settings';
import { useAppSelector } from '../../app/storeHooks';
import { useTranslation } from '../../i18n/i18n';
import { OperationPressableCard, PADDING, ScreenContainer, SimpleHeader, Text } from '../../ui';
import { getKnownSsids } from '../qiroKey/qiroKey.selectors';

/** All KEYs that the phone has ever joined. */
export const QiroKeyList = ({ navigation }: MainStackProps<MainStackScreen.QIRO_KEY_LIST>) => {
  const { t } = useTranslation();
  const ssids = useAppSelector(getKnownSsids);
  // Compared with each entry by its exact text. If the phone is on a network that is not in the
  // list, all cards keep the plain icon.
  const currentWifi = useAppSelector(settingsSelectors.getCurrentWifiSsid);

  return (
    <ScreenContainer header={<SimpleHeader title={t('QIRO_KEY_LIST.TITLE')} onBackPress={navigation.goBack} />}>
      <View style={styles.page}>
        <Text type="TEXT_B5">{t('QIRO_KEY_LIST.DESCRIPTION')}</Text>
        {ssids.map((ssid) => (
          <OperationPressableCard
            key={ssid}
            text={ssid}
            textType="TEXT_L6"
            leftIcon={ssid === currentWifi ? 'qiro-key-connected' : 'qiro-key'}
            leftIconColor="gray"
            onPress={() => navigation.navigate(MainStackScreen.QIRO_KEY_INFORMATION, { ssid })}
            style={styles.key}
          />
        ))}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  page: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  key: { borderRadius: 8 },
});
