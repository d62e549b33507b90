/*
 * Shows a card with a title and an add icon, where the whole row inside the card reacts to the
 * press.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Card, CircleIcon, COLORS, PADDING, Text, Touchable } from '../../../ui';

interface PressableTextButtonCardProps {
  title: string;
  onPress: () => void;
  /**
   * Merged after the card's own style, so a caller can override the background.
   */
  style?: StyleProp<ViewStyle>;
}

export const PressableTextButtonCard = ({ title, onPress, style }: PressableTextButtonCardProps) => (
  <Card withShadow={false} style={[styles.card, style]}>
    <Touchable onPress={onPress} style={styles.row}>
      <Text type="TEXT_B2" numberOfLines={2} customStyle={styles.title}>
        {title}
      </Text>
      <CircleIcon name="add" size="big" color="white" backgroundColor={COLORS.BLUETTE} style={styles.add} />
    </Touchable>
  </Card>
);

/**
 * The title takes the width that the 40-point icon leaves, and is cut off after two lines.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: COLORS.BG_TEXT_INPUTS },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  title: { flex: 1 },
  add: { width: 40, height: 40 },
});
