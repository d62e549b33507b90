/*
 * Renders a one-row banner: a warning tag with a message on the left, and an optional button and
 * an optional spinner after it. The two flags are independent, so both can be visible at once. The
 * card keeps no state, and the caller switches its parts through props.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import {
  CircularProgressIndicator,
  COLORS,
  ColoredButtonGatewayStatus,
  IconStatusTag,
  PADDING,
  Text,
} from '../../../ui';

interface GatewayStatusInfoCardProps extends ViewProps {
  text?: string;
  showInitBtn?: boolean;
  /**
   * Without it the button shows the text of `GLOBAL.REPEAT`. It has no effect unless `showInitBtn`
   * is set.
   */
  buttonText?: string;
  onPress?: () => void;
  isLoading?: boolean;
}

/** A yellow banner that tells what a gateway is busy with. */
export const GatewayStatusInfoCard = memo(
  ({ text, showInitBtn, buttonText, onPress, isLoading, style, ...others }: GatewayStatusInfoCardProps) => {
    const { t } = useTranslation();

    return (
      <View {...others} style={[styles.banner, style]}>
        <View style={styles.message}>
          <IconStatusTag status="warning" size="statusSmall" />
          <Text customStyle={styles.text}>{text}</Text>
        </View>
        {showInitBtn && <ColoredButtonGatewayStatus text={buttonText ?? t('GLOBAL.REPEAT')} onPress={onPress} />}
        {isLoading && <CircularProgressIndicator size={20} strokeWidth={2} />}
      </View>
    );
  },
);
// The function passed to `memo` is anonymous, so developer tools would have no name to show
// without this.
GatewayStatusInfoCard.displayName = 'GatewayStatusInfoCard';

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: PADDING.SMALL,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.YELLOW_LIGHT,
  },
  message: { maxWidth: '60%', flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  text: { flexShrink: 1 },
});
