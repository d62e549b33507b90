/*
 * Draws a ring that empties as time runs out, with the time left as minutes and seconds in its
 * middle. Each tick is a single timeout that stores a new `count`; the change re-runs the effect,
 * which sets the next one until zero or a pause. Ring and text both derive from `remaining`, so
 * they cannot drift apart.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { twoDigits } from '../../../domain/dates';
import { COLORS, Text } from '../../../ui';

interface CircularCountdownProps extends ViewProps {
  /**
   * The starting value and also the full ring. It must be above 0, because the ring divides by it.
   */
  seconds: number;
  /** When this turns true, the countdown restarts. */
  reset?: boolean;
  paused?: boolean;
}

/**
 * Units of the `viewBox`, not of the screen; the drawing is scaled to the square. The radius of 77
 * and half the stroke, 1.5, make 78.5, which stays inside the half width of 82.
 */
const DRAWING = 164;
const CENTRE = DRAWING / 2;
const RADIUS = 77;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

/** A ring that shows a countdown. It does not report the end. */
export const CircularCountdown = ({
  seconds,
  reset = false,
  paused = false,
  style,
  ...others
}: CircularCountdownProps) => {
  // An object, so that a restart begins a full second even if `remaining` does not change.
  const [count, setCount] = useState({ remaining: seconds });
  const { remaining } = count;

  // Acts when `reset` turns true, not while it stays true, so the countdown can run on with the
  // flag set.
  useEffect(() => {
    if (reset) setCount({ remaining: seconds });
  }, [reset, seconds]);

  useEffect(() => {
    // A pause clears the running timeout, so the second that had begun is lost and starts afresh
    // afterwards.
    if (paused || count.remaining <= 0) return;
    const tick = setTimeout(() => setCount({ remaining: count.remaining - 1 }), 1000);
    return () => clearTimeout(tick);
  }, [count, paused]);

  // With 45 of 60 seconds left the offset is a quarter of the circumference, so a quarter of the
  // ring is gone and the text is 00:45. The rotation by -90 degrees moves the circle's start from
  // the right to the top.
  return (
    <View role="timer" {...others} style={[styles.square, style]}>
      <Svg viewBox={`0 0 ${DRAWING} ${DRAWING}`} style={StyleSheet.absoluteFill}>
        <Circle
          cx={CENTRE}
          cy={CENTRE}
          r={RADIUS}
          fill="none"
          stroke={COLORS.BLUETTE}
          strokeWidth={3}
          strokeDasharray={[CIRCUMFERENCE, CIRCUMFERENCE]}
          strokeDashoffset={CIRCUMFERENCE * (1 - remaining / seconds)}
          transform={`rotate(-90 ${CENTRE} ${CENTRE})`}
        />
      </Svg>
      <Text type="TEXT_H2" customStyle={styles.label}>
        {`${twoDigits(Math.floor(remaining / 60))}:${twoDigits(remaining % 60)}`}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  square: { width: 142, height: 142, alignItems: 'center', justifyContent: 'center' },
  label: { fontVariant: ['tabular-nums'] },
});
