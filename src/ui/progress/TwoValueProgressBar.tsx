/*
 * Draws two coloured parts one after the other on a grey track and announces their sum as a single
 * value.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS, type Color } from '../theme';
import { shareOf } from './shareOf';

interface TwoValueProgressBarProps extends ViewProps {
  /** `progress` and `progress2` are in percent of the whole bar; the second part begins where the first one ends. */
  progress?: number;
  progress2?: number;
  barColor?: Color;
  barColor2?: Color;
}

export const TwoValueProgressBar = memo(
  ({
    progress,
    progress2,
    barColor = COLORS.BLUETTE,
    barColor2 = COLORS.LIGHT_BLUE_2,
    style,
    ...others
  }: TwoValueProgressBarProps) => {
    // `shareOf` uses its default whole of 100 here, so the result stays within 0 and 100, and a
    // missing, `NaN` or infinite value becomes 0.
    const first = 100 * shareOf(progress);
    // The first part has priority and the second gets at most the rest: 80 and 60 become 80 and
    // 20, so the sum never exceeds 100.
    const second = Math.min(100 * shareOf(progress2), 100 - first);

    return (
      <View
        accessible
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(first + second)}
        {...others}
        style={[styles.track, style]}
      >
        <View style={{ width: `${first}%`, backgroundColor: barColor }} />
        <View style={{ width: `${second}%`, backgroundColor: barColor2 }} />
      </View>
    );
  },
);
TwoValueProgressBar.displayName = 'TwoValueProgressBar';

const styles = StyleSheet.create({
  track: { height: 4, flexDirection: 'row', borderRadius: 2, overflow: 'hidden', backgroundColor: COLORS.BG_GREY },
});
