import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS } from '../theme';

interface SeparatorProps extends ViewProps {
  margin?: boolean;
}

export const Separator = memo(({ margin = true, style, ...others }: SeparatorProps) => (
  <View {...others} style={[styles.line, margin && styles.apart, style]} />
));
Separator.displayName = 'Separator';

/** The faint line between two rows that have a padding of their own. */
export const RowSeparator = () => <Separator margin={false} style={styles.faint} />;

/** A `RowSeparator` that doesn't reach the screen's edges. */
export const ShortSeparator = () => <Separator margin={false} style={[styles.faint, styles.short]} />;

const styles = StyleSheet.create({
  line: { width: '100%', height: 1, backgroundColor: COLORS.BLACK },
  faint: { backgroundColor: COLORS.SEPARATOR },
  short: { width: '90%', alignSelf: 'center' },
  apart: { marginVertical: 10 },
});
