import { memo, useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { NotificationCard, type NotificationCardProps } from '../cards/NotificationCard';
import { MARGIN, SHADOW } from '../theme';

export const AnimationsValues = {
  HIDDEN_Y: -200,
  VISIBLE_Y: 35,
  VISIBLE_DURATION: 2000,
  ANIMATION_DURATION: 200,
} as const;

/** Milliseconds for a toast with a link, which the user should have time to press. */
export const LONG_VISIBLE_DURATION = 10_000;

const { HIDDEN_Y, VISIBLE_Y, VISIBLE_DURATION, ANIMATION_DURATION } = AnimationsValues;
const SLIDE = { duration: ANIMATION_DURATION };

export interface AnimatedNotificationCardProps extends Omit<NotificationCardProps, 'withClose' | 'onClosePress'> {
  /** The toast slides out when this turns false. */
  showNotification?: boolean;
  customVisibleDuration?: number;
  testID?: string;
  /** Called when the toast is out of sight. */
  cbAnimationClose?: (card: NotificationCardProps) => void;
}

/** A toast: slides in from above and slides out by itself, unless its type is "error". */
export const AnimatedNotificationCard = memo(
  ({
    type,
    showNotification = false,
    customVisibleDuration = VISIBLE_DURATION,
    cbAnimationClose,
    testID,
    ...card
  }: AnimatedNotificationCardProps) => {
    const { top } = useSafeAreaInsets();
    const isError = type === 'error';
    const target = useSharedValue<number>(HIDDEN_Y);
    const drawn = useDerivedValue(() => withSpring(target.value));

    const report = () => cbAnimationClose?.(card);
    const slideOut = () => {
      'worklet';
      return withTiming<number>(HIDDEN_Y, SLIDE, (isOut) => {
        if (isOut) scheduleOnRN(report);
      });
    };
    const close = () => {
      target.value = slideOut();
    };
    // An error stays until it is dismissed.
    const leaveInTime = () => {
      'worklet';
      // Without `ReduceMotion.Never`, a phone set to reduced motion would skip the time to read the toast.
      if (!isError) target.value = withDelay(customVisibleDuration, slideOut(), ReduceMotion.Never);
    };

    const showOrHide = useEffectEvent((isShown: boolean) => {
      if (!isShown) return close();
      // A phone doesn't read out the role "alert" by itself, as a browser does.
      AccessibilityInfo.announceForAccessibility([card.title, card.subtitle].filter(Boolean).join('. '));
      target.value = withTiming<number>(VISIBLE_Y, SLIDE, (isIn) => {
        if (isIn) leaveInTime();
      });
    });
    useEffect(() => showOrHide(showNotification), [showNotification]);

    const swipe = Gesture.Pan()
      .withTestId('toast')
      .onUpdate(({ translationY }) => {
        if (translationY < VISIBLE_Y) target.value = Math.max(translationY, HIDDEN_Y);
      })
      .onEnd(() => {
        if (target.value < 0) target.value = slideOut();
        // The drag has cancelled the time that the toast had left.
        else leaveInTime();
      });

    const position = useAnimatedStyle(() => ({ transform: [{ translateY: drawn.value }] }));

    return (
      <Animated.View pointerEvents="box-none" style={[styles.container, { top }, position]}>
        <GestureDetector gesture={swipe}>
          <View role="alert" testID={testID}>
            <NotificationCard
              {...card}
              type={type}
              withClose={isError}
              onClosePress={close}
              style={[card.style, SHADOW.LEVEL_TWO]}
            />
          </View>
        </GestureDetector>
      </Animated.View>
    );
  },
);
AnimatedNotificationCard.displayName = 'AnimatedNotificationCard';

const styles = StyleSheet.create({
  container: { position: 'absolute', left: MARGIN.DEFAULT, right: MARGIN.DEFAULT },
});
