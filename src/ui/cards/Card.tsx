/*
 * Gives its children a white rounded ground, with a shadow unless withShadow is false; the
 * caller's style is applied last and overrides both.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS, SHADOW } from '../theme';

interface CardProps extends ViewProps {
  withShadow?: boolean;
}

export const Card = ({ withShadow = true, style, ...others }: CardProps) => (
  <View {...others} style={[styles.card, withShadow && SHADOW.LEVEL_TWO, style]} />
);

const styles = StyleSheet.create({
  card: { borderRadius: 8, backgroundColor: COLORS.BG_WHITE },
});
