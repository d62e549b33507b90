/*
 * Shows a fixed tone as a small card with a lock, its description and its code. It can be pressed
 * only if the caller gives a handler.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { VykaDtmfTone } from '../../../domain/records/accessControl';
import { COLORS, Icon, MARGIN, Text } from '../../../ui';

interface ToneCardProps {
  tone: VykaDtmfTone;
  /**
   * Fades the card and blocks presses. A card that merely lacks onCardPress is just as inert but
   * keeps its full opacity, as in the strip of ManageToneDtmf.
   */
  disabled?: boolean;
  onCardPress?: () => void;
}

/** A tone that is built into the gateway. */
export const ToneCard = ({ tone, disabled, onCardPress }: ToneCardProps) => (
  <Pressable disabled={disabled || !onCardPress} onPress={onCardPress} style={[styles.card, disabled && styles.faded]}>
    <View style={styles.heading}>
      <Icon name="lock" size="small" color="gray" />
      <Text type="TEXT_L8" customStyle={styles.description}>
        {tone.description}
      </Text>
    </View>
    <Text type="TEXT_L11" customStyle={styles.code}>{`codice ${tone.code}`}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { maxWidth: 220, gap: 4, padding: 12, borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  faded: { opacity: 0.5 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  description: { flexShrink: 1 },
  code: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
