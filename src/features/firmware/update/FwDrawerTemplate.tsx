import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ButtonText, COLORS } from '../../../ui';
import { TransferDrawer } from './TransferDrawer';

interface FwDrawerTemplateProps extends ViewProps {
  filename: string;
  /** In percent */
  progress: number;
  onAbortPress?: () => void;
  /** Follows `onAbortPress`; the owner closes the drawer here. */
  onLinkPress: () => void;
}

/** Shows an upload. Cancelling takes two presses, and the upload goes on between them. */
export const FwDrawerTemplate = ({
  filename,
  progress,
  onAbortPress,
  onLinkPress,
  ...others
}: FwDrawerTemplateProps) => {
  const { t } = useTranslation();
  const [isAsking, setAsking] = useState(false);

  const cancel = () => {
    onAbortPress?.();
    onLinkPress();
  };

  return (
    <TransferDrawer
      {...others}
      title={t('UPLOAD_DRAWER_FILE.TITLE')}
      filename={filename}
      description={t('UPLOAD_DRAWER_FILE.DESCRIPTION')}
      progress={{ step: progress, steps: 100, percentage: progress }}
      color={isAsking ? COLORS.YELLOW_NORMAL : undefined}
    >
      <ButtonText leftIcon={isAsking ? 'upload' : 'close'} onPress={() => setAsking(!isAsking)}>
        {t(isAsking ? 'UPLOAD_DRAWER_FILE.BUTTON_CONTINUE' : 'UPLOAD_DRAWER_FILE.BUTTON_ABORT')}
      </ButtonText>
      {/* Its place is kept, or the link would appear under the finger that has just pressed the button. */}
      <View style={styles.linkPlace}>
        {isAsking && <ButtonLink darkTheme leftIcon="close" text={t('UPLOAD_DRAWER_FILE.LINK')} onPress={cancel} />}
      </View>
    </TransferDrawer>
  );
};

const styles = StyleSheet.create({ linkPlace: { minHeight: 24, alignItems: 'center' } });
