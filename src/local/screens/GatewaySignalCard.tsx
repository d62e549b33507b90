/*
 * Shows a signal strength as an icon, a percentage and a word, with an optional button to measure
 * it. The percentage is turned into a level from 0 to 4, which drives both the icon and the word.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { COLORS, ColoredButtonGatewayStatus, Icon, ItemCard, PADDING, Text } from '../../ui';

interface GatewaySignalCardProps {
  /** In percent; 0 before the first measurement */
  signalLevel?: number;
  /**
   * Hides the percentage and shows the pending text; the icon keeps the level of the last value.
   */
  loading?: boolean;
  /**
   * Defaults to true, so a button appears greyed out until the caller passes false.
   */
  disable?: boolean;
  /** Measures the signal. Without it the card has no button. */
  onButtonPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The bounds are exclusive: 80% is level 3.2 and very good, 75% is exactly 3 and only good, 25% is
 * exactly 1 and low. Zero is unknown, not low.
 */
const qualityOf = (level: number) => {
  if (level > 3) return 'VERY_GOOD';
  if (level > 1) return 'GOOD';
  return level > 0 ? 'LOW' : 'UNKNOWN';
};

export const GatewaySignalCard = ({
  signalLevel = 0,
  loading = false,
  disable = true,
  onButtonPress,
  style,
}: GatewaySignalCardProps) => {
  const { t } = useTranslation();
  const level = signalLevel / 25;

  return (
    <ItemCard style={style}>
      <View style={styles.row}>
        <Icon name="signal" size={24} color="green" level={level} />
        {!loading && signalLevel !== 0 && <Text type="TEXT_L8">{`${signalLevel}%`}</Text>}
        <Text customStyle={styles.label}>{t(`GATEWAY_SIGNAL_CARD.${loading ? 'PENDING' : qualityOf(level)}`)}</Text>
        {onButtonPress && (
          <ColoredButtonGatewayStatus
            text={t('GLOBAL.ASK')}
            colorText={COLORS.WHITE}
            colorContainer={disable ? COLORS.PRIMARY_DARK_BLUE_2 : COLORS.LIGHT_BLUE}
            disabled={disable}
            onPress={onButtonPress}
          />
        )}
      </View>
    </ItemCard>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  label: { flex: 1 },
});
