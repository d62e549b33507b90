/*
 * Loops one shared value from 0 to 1 and derives the opacity of each dot from it, so the dots
 * cannot drift apart. The loop starts on mount and is cancelled on unmount.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { COLORS } from '../theme';
import { endlessly } from './CircularProgressIndicator';

const DOTS = [0, 1, 2];

const Dot = ({ round, place }: { round: SharedValue<number>; place: number }) => {
  // Opacity swings between 0.2 and 1, and a dot peaks when `round` equals `place / 4`: at 0, 0.25
  // and 0.5. The cosine is equal at 0 and 1, so the restart is not visible.
  const pulse = useAnimatedStyle(() => ({ opacity: 0.6 + 0.4 * Math.cos(2 * Math.PI * (round.value - place / 4)) }));
  return <Animated.View style={[styles.dot, pulse]} />;
};

/** Three dots that light up in turn while something is awaited. */
export const AnimatedDots = () => {
  const round = useSharedValue(0);

  useEffect(() => {
    round.value = endlessly();
    return () => cancelAnimation(round);
  }, [round]);

  return (
    <View accessible role="progressbar" aria-busy style={styles.row}>
      {DOTS.map((place) => (
        <Dot key={place} round={round} place={place} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: COLORS.BLUETTE },
});
