import { View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { CircularProgressIndicator, Text } from '../../../ui';
import { screenStyles } from '../screenStyles';

/** What a screen shows while `usePasswordGate` locks it. `hasFailed` comes from there too. */
export const LockedContent = ({ hasFailed }: { hasFailed: boolean }) => {
  const { t } = useTranslation();

  return (
    <View style={screenStyles.waiting}>
      {hasFailed ? (
        <Text customStyle={screenStyles.centred}>{t('INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR_CONNECTION')}</Text>
      ) : (
        <CircularProgressIndicator />
      )}
    </View>
  );
};
