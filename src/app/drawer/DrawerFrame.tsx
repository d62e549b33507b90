/*
 * Lays a dark veil over the screen and slides a panel with the given content in from below. A
 * touch on the veil and a downward fling on the grip both end in `onDismiss`. The frame keeps no
 * state of its own, so it stays until its parent stops rendering it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Directions, Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn, FadeOut, SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView } from '../../platform/keyboard';
import { COLORS, DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA, MARGIN, PADDING, WithoutInsets } from '../../ui';

interface DrawerFrameProps {
  /** Called when the user swipes the drawer down or touches the screen beside it. */
  onDismiss: () => void;
  children: ReactNode;
}

/** The frame of the global drawer. Most contents have a close icon of their own, which may do more than `onDismiss`. */
export const DrawerFrame = ({ onDismiss, children }: DrawerFrameProps) => {
  // The top inset limits how high the panel can grow. The bottom one becomes a spacer below the
  // content: an inset of 34 gives 34, and 0 falls back to the default margin.
  const { top, bottom } = useSafeAreaInsets();
  // Gesture callbacks may run on the UI thread, from which a plain function such as `onDismiss`
  // cannot be called directly; runOnJS moves the call to the JavaScript thread.
  const swipe = Gesture.Fling().direction(Directions.DOWN).runOnJS(true).onStart(onDismiss);

  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.veil}>
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.room, { paddingTop: top + PADDING.CONNECTION_STATUS_TOP }]}
      >
        <Pressable testID="drawer-veil" aria-hidden onPress={onDismiss} style={StyleSheet.absoluteFill} />
        <Animated.View role="dialog" aria-modal entering={SlideInDown} style={styles.panel}>
          <GestureDetector gesture={swipe}>
            <View style={styles.grip}>
              <View style={styles.notch} />
            </View>
          </GestureDetector>
          <WithoutInsets>{children}</WithoutInsets>
          <View style={{ height: bottom || DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA }} />
        </Animated.View>
      </KeyboardAvoidingView>
    </Animated.View>
  );
};

/**
 * The room pushes the panel to the bottom, and flexShrink keeps tall content within it.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  room: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    flexShrink: 1,
    minHeight: 100,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: COLORS.WHITE,
  },
  grip: { alignItems: 'center', paddingTop: MARGIN.SMALL, paddingBottom: MARGIN.DEFAULT },
  notch: { width: 36, height: 4, borderRadius: 2, backgroundColor: COLORS.BG_BLUE },
});
