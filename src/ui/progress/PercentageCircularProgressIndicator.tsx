/*
 * Draws a ring that stands still at the given percentage. One dash as long as the perimeter is
 * shifted back by the share that is still to come, and the label is laid over the ring to centre
 * the number.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text } from '../texts/Text';
import { COLORS } from '../theme';

interface PercentageCircularProgressIndicatorProps extends ViewProps {
  /**
   * Expected from 0 to 100 and not clamped here. The label prints it as passed, so 33.3 reads
   * `33.3%`, while the accessibility value is rounded to 33.
   */
  percentage: number;
}

const SIZE = 106;
const CENTRE = SIZE / 2;
/**
 * Together with half of the stroke of 10 this makes 53, exactly `CENTRE`: a larger radius or
 * stroke would be cut off at the edge.
 */
const RADIUS = 48;
/**
 * About 302. At 25 percent the offset is about 226, which leaves about 75 of the line visible.
 */
const PERIMETER = 2 * Math.PI * RADIUS;

/** A ring filled clockwise from twelve o'clock, with the percentage inside. */
export const PercentageCircularProgressIndicator = memo(
  ({ percentage, style, ...others }: PercentageCircularProgressIndicatorProps) => (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
      {...others}
      style={[styles.container, style]}
    >
      <View style={styles.ring}>
        <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
          <Circle
            cx={CENTRE}
            cy={CENTRE}
            r={RADIUS}
            strokeWidth={10}
            stroke={COLORS.BLUETTE}
            fill="none"
            strokeDasharray={[PERIMETER, PERIMETER]}
            strokeDashoffset={PERIMETER * (1 - percentage / 100)}
            transform={`rotate(-90 ${CENTRE} ${CENTRE})`}
          />
        </Svg>
        <View style={styles.label}>
          <Text type="TEXT_H4" maxFontSizeMultiplier={1.5}>{`${percentage}%`}</Text>
        </View>
      </View>
    </View>
  ),
);
PercentageCircularProgressIndicator.displayName = 'LoaderStatic';

const styles = StyleSheet.create({
  container: { width: 142, height: 142, alignItems: 'center', justifyContent: 'center' },
  ring: { marginTop: 65 },
  label: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
