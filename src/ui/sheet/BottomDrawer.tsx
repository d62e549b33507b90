import { type ReactNode, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StatusBar, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useReanimatedKeyboardAnimation } from '../../platform/keyboard';
import { IS_WEB, SCREEN_HEIGHT } from '../../platform/phone';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { WithoutInsets } from '../screen/WithoutInsets';
import { Text } from '../texts/Text';
import { COLORS, DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA, PADDING } from '../theme';
import { InsideSheetContext } from './DrawerScroll';

export interface BottomDrawerHandle {
  open: () => void;
  /** Closes a locked drawer too, and doesn't call `onClose`. */
  close: () => void;
  /** False as soon as the drawer starts to slide out. */
  isUp: () => boolean;
}

interface BottomDrawerProps {
  ref?: Ref<BottomDrawerHandle>;
  /**
   * Number of this opening, the content's `key`: new content must not inherit the state of content that is still
   * sliding out.
   */
  opening?: number;
  title?: string;
  stickyFooter?: ReactNode;
  locked?: boolean;
  keepMaxHeight?: boolean;
  /** Called when the user has dismissed the drawer and it is out of sight. */
  onClose: () => void;
  children?: ReactNode;
}

const SLIDE = { duration: 500, easing: Easing.out(Easing.exp) };
const DISMISSING_OFFSET = 130;
const GAP_ABOVE_KEYBOARD = 8;
const DOUBLE_TAP = 300;
/** How long a closed drawer waits for the second tap, which a slow finger or a busy phone may delay. */
const LATEST_SECOND_TAP = 400;
/** Two taps of a double tap are closer to each other than this. */
const DOUBLE_TAP_SPREAD = 24;
// With "hidden", a browser scrolls to a focused control that is still sliding in, and the closed sheet stays in sight.
const CUT_OFF = (IS_WEB ? 'clip' : 'hidden') as 'hidden';

/** The panel that slides in from below over a dimmed screen. */
export const BottomDrawer = ({
  ref,
  opening,
  title,
  stickyFooter,
  locked = false,
  keepMaxHeight = false,
  onClose,
  children,
}: BottomDrawerProps) => {
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  const isEmpty = !children;
  const isUp = useRef(false);
  const [isBackdropActive, setBackdropActive] = useState(false);
  const lastHeight = useRef(0);
  const drawnAt = useRef(0);
  const noteNewContent = useCallback((content: View | null) => {
    if (content) drawnAt.current = Date.now();
  }, []);
  const wasJustDrawn = () => {
    const age = Date.now() - drawnAt.current;
    // Negative after the phone has set its clock back
    return age >= 0 && age < DOUBLE_TAP;
  };

  const lastTap = useRef({ at: 0, left: 0, top: 0 });
  // Where the tap was that has just closed the drawer
  const [closedBy, setClosedBy] = useState<{ left: number; top: number }>();
  useEffect(() => {
    if (!closedBy) return;
    const timer = setTimeout(() => setClosedBy(undefined), LATEST_SECOND_TAP);
    return () => clearTimeout(timer);
  }, [closedBy]);

  const onTap = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    lastTap.current = { at: Date.now(), left: pageX - DOUBLE_TAP_SPREAD, top: pageY - DOUBLE_TAP_SPREAD };
    return wasJustDrawn();
  };

  const DRAWER_OPEN_Y = top + (StatusBar.currentHeight ?? 0);
  const spaceBelow = bottom || DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA;
  const offset = useSharedValue(SCREEN_HEIGHT);
  // A drag is reported until the closed sheet is re-rendered. It must not pull the sheet back up.
  const followsFinger = useSharedValue(false);

  const setUp = (up: boolean) => {
    isUp.current = up;
    followsFinger.value = up;
    setBackdropActive(up);
  };

  const open = () => {
    if (isUp.current) return;
    setUp(true);
    offset.value = withTiming(DRAWER_OPEN_Y, SLIDE);
  };

  const slideOut = (onEnd?: () => void) => {
    if (!isUp.current) return;
    setUp(false);
    const { at, ...place } = lastTap.current;
    if (Date.now() - at < LATEST_SECOND_TAP) setClosedBy(place);
    offset.value = withTiming(SCREEN_HEIGHT, SLIDE, () => {
      if (onEnd) scheduleOnRN(onEnd);
    });
  };

  const dismiss = () => {
    if (!locked) slideOut(onClose);
  };

  useImperativeHandle(ref, () => ({ open, close: () => slideOut(), isUp: () => isUp.current }));

  const drag = Gesture.Pan()
    .enabled(isBackdropActive && !locked)
    .withTestId('sheet-header')
    .onUpdate(({ translationY }) => {
      if (followsFinger.value && translationY > 0) offset.value = Math.max(translationY, DRAWER_OPEN_Y);
    })
    .onEnd((_event, isReleased) => {
      if (!followsFinger.value) return;
      if (isReleased && offset.value > DISMISSING_OFFSET) scheduleOnRN(dismiss);
      else offset.value = withTiming(DRAWER_OPEN_Y, SLIDE);
    });

  const backdropStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      offset.value,
      [0, SCREEN_HEIGHT],
      [COLORS.opacity60CodGray, COLORS.defaultTransparent],
    ),
  }));
  const panelStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value - DRAWER_OPEN_Y }] }));
  const aboveKeyboardStyle = useAnimatedStyle(() => ({
    paddingBottom: isEmpty ? 0 : Math.max(0, -keyboard.height.value - spaceBelow + GAP_ABOVE_KEYBOARD),
  }));

  return (
    <Animated.View
      pointerEvents="box-none"
      style={[styles.layer, { paddingTop: DRAWER_OPEN_Y }, aboveKeyboardStyle]}
      aria-hidden={!isBackdropActive}
      // The second tap of a double tap must not answer a question that the first tap has opened.
      onStartShouldSetResponderCapture={onTap}
    >
      <Animated.View
        testID="sheet-backdrop"
        pointerEvents={isBackdropActive ? 'auto' : 'none'}
        // Dismisses the sheet when it is touched, not when the finger is lifted.
        onStartShouldSetResponder={() => true}
        onResponderGrant={dismiss}
        style={[styles.backdrop, backdropStyle]}
      />
      <Animated.View
        role="dialog"
        aria-modal={isBackdropActive}
        aria-label={title}
        onLayout={({ nativeEvent }) => {
          if (!isEmpty) lastHeight.current = nativeEvent.layout.height;
        }}
        style={[
          styles.panel,
          keepMaxHeight && styles.fill,
          // A sheet closed by code loses its content at once. It keeps its height while it slides out.
          isEmpty && { height: lastHeight.current },
          panelStyle,
        ]}
      >
        {!isEmpty && (
          <WithoutInsets>
            <GestureDetector gesture={drag}>
              <View style={styles.header}>
                {!locked && (
                  <>
                    <View style={styles.handle} />
                    <ButtonIcon iconName="close" variant="secondary" onPress={dismiss} style={styles.close} />
                  </>
                )}
                {!!title && (
                  <Text
                    type="TEXT_H4"
                    role="heading"
                    numberOfLines={3}
                    customStyle={[styles.title, locked && styles.titleOfLocked]}
                  >
                    {title}
                  </Text>
                )}
              </View>
            </GestureDetector>
            <InsideSheetContext.Provider value>
              <View
                key={opening}
                ref={noteNewContent}
                style={[styles.content, keepMaxHeight && styles.fill, { marginBottom: spaceBelow }]}
              >
                {children}
              </View>
            </InsideSheetContext.Provider>
            {!!stickyFooter && <View style={{ marginBottom: spaceBelow }}>{stickyFooter}</View>}
          </WithoutInsets>
        )}
      </Animated.View>
      {/* The second tap of a double tap must not press what the first tap has uncovered. */}
      {closedBy && <View collapsable={false} style={[styles.secondTap, closedBy]} />}
    </Animated.View>
  );
};
BottomDrawer.displayName = 'BottomDrawer';

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: CUT_OFF },
  backdrop: StyleSheet.absoluteFill,
  secondTap: { position: 'absolute', width: 2 * DOUBLE_TAP_SPREAD, height: 2 * DOUBLE_TAP_SPREAD },
  panel: {
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: COLORS.WHITE,
  },
  fill: { flexGrow: 1 },
  header: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: COLORS.WHITE,
  },
  handle: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginTop: 8,
    marginBottom: 12,
    borderRadius: 2,
    backgroundColor: COLORS.BG_BLUE,
  },
  close: { alignSelf: 'flex-end', marginRight: PADDING.DEFAULT },
  title: { marginHorizontal: PADDING.DEFAULT, marginBottom: 20, textAlign: 'center' },
  titleOfLocked: { marginTop: 20 },
  content: { flexShrink: 1 },
});
