/*
 * Draws a horizontal slider and turns touches on it into values, without keeping a value of its
 * own. Each move of a held thumb goes out through `onSlide`, and the thumb only follows when the
 * parent passes the new `value` back. Letting go or tapping ends in `onRelease`. Positions and
 * values are converted over the measured width less one thumb, so that the thumb stays inside at
 * both ends.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { Text } from '../texts/Text';
import { COLORS, SHADOW } from '../theme';
import { formatValue, type SliderRange, shareOfValue, valueAtShare } from './sliderScale';

interface SliderTrackProps {
  value: number;
  range: SliderRange;
  /**
   * In the units of `range`. They serve as React keys, so none may occur twice, and those below
   * `value` aren't drawn.
   */
  marks: number[];
  disabled: boolean;
  isClickable: boolean;
  isSliding: boolean;
  onSlide: (value: number) => void;
  /** Called without a value when the drag was cancelled. */
  onRelease: (value?: number) => void;
}

const THUMB = 28;
const HEIGHT = 44;
const BUBBLE = 80;
/** A finger must move this far sideways to start a drag, so that scrolling the page doesn't change the value. */
const DRAG_START = 4;

export const SliderTrack = ({
  value,
  range,
  marks,
  disabled,
  isClickable,
  isSliding,
  onSlide,
  onRelease,
}: SliderTrackProps) => {
  const [width, setWidth] = useState(0);
  // At least 1, because the width is 0 until the first layout and `valueAt` divides by this.
  const length = Math.max(width - THUMB, 1);
  const offsetOf = (shown: number) => shareOfValue(shown, range) * length;
  // The inverse of `offsetOf`, measured from the thumb's centre. With a width of 328 and a range
  // from 0 to 100 in steps of 5, the value 50 puts the thumb's left edge at 150, and a touch at
  // its centre, 164, gives (164 - 14) / 300 = 0.5, which is 50 again.
  const valueAt = (x: number) => valueAtShare((x - THUMB / 2) / length, range);
  const offset = offsetOf(value);

  // A ref, because `onSlide` can cause a new render during the drag, and what was decided at the
  // start of the touch must last until its end.
  const isHeld = useRef(false);
  const drag = Gesture.Pan()
    .enabled(!disabled)
    .runOnJS(true)
    .activeOffsetX([-DRAG_START, DRAG_START])
    .onBegin(({ x }) => {
      // Unless the whole track is clickable, a touch must begin within 28 of the thumb's centre,
      // or its drag is ignored to the end.
      isHeld.current = isClickable || Math.abs(x - offset - THUMB / 2) <= THUMB;
    })
    .onUpdate(({ x }) => {
      if (isHeld.current) onSlide(valueAt(x));
    })
    .onEnd(({ x }, isReleased) => {
      if (isHeld.current) onRelease(isReleased ? valueAt(x) : undefined);
    });
  const tap = Gesture.Tap()
    .enabled(!disabled && isClickable)
    .runOnJS(true)
    .onEnd(({ x }, isTapped) => {
      if (isTapped) onRelease(valueAt(x));
    });

  // Marks are placed within the track, which starts half a thumb in, but the thumb within the
  // whole area. The same offset therefore puts a mark at the thumb's centre.
  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
      <View
        testID="slider-track"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.area, disabled && styles.disabled]}
      >
        <View style={styles.track}>
          <View style={[styles.fill, { width: offset }]} />
          {marks
            .filter((mark) => mark >= value)
            .map((mark) => (
              <View key={mark} testID="slider-mark" style={[styles.mark, { left: offsetOf(mark) - 1 }]} />
            ))}
        </View>
        <View testID="slider-thumb" style={[styles.thumb, { left: offset }]}>
          <View style={styles.grip} />
          <View style={styles.grip} />
          <View style={styles.grip} />
        </View>
        {isSliding && (
          <View style={[styles.aboveThumb, { left: offset + (THUMB - BUBBLE) / 2 }]}>
            <Text type="TEXT_L10" isDarkTheme customStyle={styles.bubble}>
              {formatValue(value)}
            </Text>
          </View>
        )}
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  area: { height: HEIGHT, justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  track: { height: 4, marginHorizontal: THUMB / 2, borderRadius: 2, backgroundColor: COLORS.GREY_NORMAL },
  fill: { height: 4, borderRadius: 2, backgroundColor: COLORS.BLUETTE },
  mark: { position: 'absolute', top: -3, width: 2, height: 10, borderRadius: 1, backgroundColor: COLORS.GREY_NORMAL },
  thumb: {
    position: 'absolute',
    top: (HEIGHT - THUMB) / 2,
    width: THUMB,
    height: THUMB,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    borderRadius: 8,
    backgroundColor: COLORS.BLUETTE,
    ...SHADOW.LEVEL_TWO,
  },
  grip: { width: 2, height: 10, borderRadius: 1, backgroundColor: COLORS.WHITE },
  aboveThumb: { position: 'absolute', bottom: HEIGHT, width: BUBBLE, alignItems: 'center', pointerEvents: 'none' },
  bubble: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: COLORS.PRIMARY_DARK_BLUE_6,
  },
});
