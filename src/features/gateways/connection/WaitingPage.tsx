import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';

interface WaitingPageProps {
  /** What the device is doing; undefined until it is online. */
  status?: string;
  progress?: string;
  onClose: () => void;
  /** The busy indicator */
  children: ReactNode;
}

/** What is shown while a gateway comes online. */
export const WaitingPage = ({ status, progress, onClose, children }: WaitingPageProps) => {
  const { t } = useTranslation();

  return (
    <ScreenContainer header={<SimpleHeader rightItems={{ icon: 'close', onRightButtonPress: onClose }} />}>
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
          {t('CONFIGURATION_DEVICE.LOADING_SCAN.TITLE')}
        </Text>
        <Text type="TEXT_B6" customStyle={[styles.text, styles.description]}>
          {t('CONFIGURATION_DEVICE.LOADING_SCAN.DESCRIPTION')}
        </Text>
        <View aria-live="polite" style={styles.lines}>
          <Text customStyle={styles.text}>{status ?? t('GATEWAY_STATUSES.PENDING')}</Text>
          <Text customStyle={[styles.text, styles.progress]}>{progress}</Text>
        </View>
        {children}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: PADDING.DEFAULT },
  text: { textAlign: 'center' },
  description: { marginTop: PADDING.SMALL, color: COLORS.PRIMARY_DARK_BLUE_4 },
  lines: { marginVertical: 30 },
  // Reserves the line, so that the page does not jump when its text appears.
  progress: { minHeight: 20, marginTop: 20 },
});
