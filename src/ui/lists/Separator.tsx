import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS } from '../theme';

export interface SeparatorProps extends ViewProps {
  /** Keeps the rows on both sides apart. */
  margin?: boolean;
}

export const Separator = memo(({ margin = true, style, ...others }: SeparatorProps) => (
  <View {...others} style={[styles.line, margin && styles.apart, style]} />
));
Separator.displayName = 'Separator';

const styles = StyleSheet.create({
  line: { width: '100%', height: 1, backgroundColor: COLORS.BLACK },
  apart: { marginVertical: 10 },
});
