import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink, ButtonText, DrawerScroll, IconStatusTag, PADDING, Picture, Text } from '../../ui';
import { TYPE_CARD_GRID, typeCardPictures } from '../connectionType/typeCardPictures';

interface NewQiroKeyProps {
  onAbortPress: () => void;
  onSettingsPress: () => void;
  onSupportPress: () => void;
}

/** Leads to the phone's Wi-Fi settings, where the user joins a KEY for the first time. */
export const NewQiroKey = ({ onAbortPress, onSettingsPress, onSupportPress }: NewQiroKeyProps) => {
  const { t } = useTranslation();

  const askSupport = () => {
    onAbortPress();
    onSupportPress();
  };

  return (
    <DrawerScroll>
      <View style={styles.drawer}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
          {t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.TITLE_NEW_QIRO_KEY')}
        </Text>
        <View style={styles.row}>
          <View>
            <Picture drawing={typeCardPictures.qirokey} viewBox={TYPE_CARD_GRID} width={80} height={80} />
            <IconStatusTag status="warning" size="statusSmall" style={styles.badge} />
          </View>
          <Text customStyle={styles.text}>{t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.NO_QIRO_KEY_CONFIG')}</Text>
        </View>
        <ButtonText leftIcon="settings" onPress={onSettingsPress}>
          {t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.GO_TO_SETTINGS')}
        </ButtonText>
        <ButtonLink
          darkTheme
          text={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.LINK_NEW_QIRO_KEY')}
          onPress={askSupport}
          style={styles.link}
        />
      </View>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  drawer: { gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  title: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT, marginVertical: PADDING.SMALL },
  badge: { position: 'absolute', right: 0, bottom: 0 },
  text: { flex: 1 },
  link: { alignSelf: 'center' },
});
