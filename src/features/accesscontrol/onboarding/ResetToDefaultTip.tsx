/*
 * Shows a picture, a title, a description and five numbered steps, with all texts taken from the
 * translations.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { MARGIN, Text } from '../../../ui';
import { mainResetToDefault0 } from '../modules/pictures/drawings';
import { FrontPicture } from '../modules/pictures/FrontPicture';

/**
 * Each number becomes the React key, the printed number and the end of a translation key: 3 prints
 * "3. " and the text of `VYKA_RESET_TO_DEFAULT.STEP_3`.
 */
const STEPS = [1, 2, 3, 4, 5] as const;

export const ResetToDefaultTip = () => {
  const { t } = useTranslation();

  return (
    <View style={styles.tip}>
      <FrontPicture front={mainResetToDefault0} />
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('VYKA_ONBOARDING_FIRST_STEP.LIST.TITLE_0')}
      </Text>
      <Text>{t('VYKA_RESET_TO_DEFAULT.DESCRIPTION')}</Text>
      {STEPS.map((step) => (
        <Text key={step}>{`${step}. ${t(`VYKA_RESET_TO_DEFAULT.STEP_${step}`)}`}</Text>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  tip: { gap: MARGIN.SMALL },
  title: { marginTop: MARGIN.DEFAULT, marginBottom: MARGIN.SMALL, textAlign: 'center' },
});
