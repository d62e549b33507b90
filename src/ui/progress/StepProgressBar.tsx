/*
 * Draws a thin bar filled to the share of steps done. `shareOf` limits the value, and the fill's
 * style animates each change of width.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { COLORS, type Color } from '../theme';
import { shareOf } from './shareOf';

interface StepProgressBarProps extends ViewProps {
  currentStep?: number;
  /**
   * Without a total, `currentStep` counts as a percentage, since `shareOf` then takes 100 as the
   * whole.
   */
  totalSteps?: number;
  fillColor?: Color;
}

export const StepProgressBar = memo(
  ({ currentStep, totalSteps, fillColor = COLORS.BLUETTE, style, ...others }: StepProgressBarProps) => {
    // Step 2 of 5 gives 40, step 7 of 5 stays at 100, and a total of 0 gives 0.
    const percentage = 100 * shareOf(currentStep, totalSteps);

    return (
      <View
        accessible
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(percentage)}
        {...others}
        style={[styles.track, style]}
      >
        <Animated.View style={[styles.fill, { width: `${percentage}%`, backgroundColor: fillColor }]} />
      </View>
    );
  },
);
StepProgressBar.displayName = 'StepProgressBar';

/**
 * The transition properties are Reanimated's, so the fill has to be an `Animated.View`.
 */
const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: COLORS.BG_GREY },
  fill: { height: '100%', borderRadius: 2, transitionProperty: 'width', transitionDuration: 200 },
});
