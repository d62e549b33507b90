/*
 * Draws the steps done as a ring over a grey track, with the share limited by `shareOf`.
 */
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { COLORS, type Color } from '../theme';
import { shareOf } from './shareOf';

interface StepRingProps extends ViewProps {
  currentStep?: number;
  /**
   * If it is missing, `currentStep` is read as a percentage.
   */
  totalSteps?: number;
  radius?: number;
  fillColor?: Color;
}

const STROKE = 4;

export const StepRing = memo(
  ({ currentStep, totalSteps, radius = 28, fillColor = COLORS.BLUETTE, ...others }: StepRingProps) => {
    // At 0 the coloured circle is left out altogether, because its round ends could still show as
    // a dot.
    const share = shareOf(currentStep, totalSteps);
    // Keeps the stroke inside the square: for a radius of 28 the line runs at 26 and its outer
    // edge reaches 28.
    const lineRadius = radius - STROKE / 2;
    // About 163 for the default radius. At step 2 of 5 the offset is about 98, so about 65 is
    // coloured.
    const length = 2 * Math.PI * lineRadius;
    const line = { cx: radius, cy: radius, r: lineRadius, strokeWidth: STROKE, fill: 'none' };

    return (
      <View
        accessible
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(100 * share)}
        {...others}
      >
        <Svg width={2 * radius} height={2 * radius}>
          <Circle {...line} stroke={COLORS.BG_GREY} />
          {share > 0 && (
            <Circle
              {...line}
              stroke={fillColor}
              strokeLinecap="round"
              strokeDasharray={[length, length]}
              strokeDashoffset={length * (1 - share)}
              // A circle's line starts at three o'clock. The rotation moves its start to twelve o'clock.
              transform={`rotate(-90 ${radius} ${radius})`}
            />
          )}
        </Svg>
      </View>
    );
  },
);
StepRing.displayName = 'StepRing';
