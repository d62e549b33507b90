/*
 * Shows a line of help text with a link beside it, and leaves to the caller what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink, PADDING, Text } from '../../ui';

export const NeedAssistance = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <View style={styles.row}>
      <Text>{t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.FOOTER_HELP')}</Text>
      <ButtonLink darkTheme text={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.FOOTER_ASSISTANCE')} onPress={onPress} />
    </View>
  );
};

/**
 * Wrapping lets the link move below the text when a translation is too long for one row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: PADDING.SMALL,
    padding: PADDING.SMALL,
  },
});
