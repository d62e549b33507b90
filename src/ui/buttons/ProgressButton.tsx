/*
 * Draws a fixed-width button whose background layer and leading symbol follow the state of an
 * operation. Disabled and warning select a set of three colours, which the button, progress bar
 * and stripes share. The variant then decides what the layer shows: nothing, moving stripes or a
 * step bar. The icon and text are drawn after that layer and so lie above it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable, type TouchableProps } from '../controls/Touchable';
import { Icon } from '../icons';
import { CircularProgressIndicator } from '../progress/CircularProgressIndicator';
import { StepProgressBar } from '../progress/StepProgressBar';
import { Text } from '../texts/Text';
import { COLORS, MARGIN, PADDING, SHADOW, type TextTypes } from '../theme';
import { DiagonalStripesAnimation } from './DiagonalStripesAnimation';

/**
 * The object supplies the values and the type below has the same name, so one import serves both
 * uses.
 */
export const ProgressButtonVariant = {
  /** No operation is running. */
  DEFAULT: 'default',
  /** The operation is about to start or to stop. */
  PENDING: 'pending',
  PROGRESS: 'progress',
} as const;

/**
 * Derived as the union 'default' | 'pending' | 'progress', so a new entry in the object extends
 * the type by itself.
 */
export type ProgressButtonVariant = (typeof ProgressButtonVariant)[keyof typeof ProgressButtonVariant];

/**
 * `onPress` is taken out of the type because the handler is passed as `onPressed`.
 */
interface ProgressButtonProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  text?: string;
  textType?: TextTypes;
  variant?: ProgressButtonVariant;
  fixedWidth?: number;
  /** Yellow in place of green. */
  warning?: boolean;
  /**
   * Defaults to 100, so a currentStep of 40 then means 40 of 100.
   */
  totalSteps?: number;
  /**
   * Has an effect only in the PROGRESS variant, the one that draws the bar.
   */
  currentStep?: number;
  /**
   * Shown only in the DEFAULT variant; the other two put a circular indicator in its place.
   */
  icon?: string;
  onPressed?: () => void;
}

/**
 * `ground` colours the button, `track` serves as the bar's background and as the stripes' colour,
 * and `fill` marks the part of the bar that is done.
 */
const GREEN = { ground: COLORS.GREEN_STRONG, track: COLORS.GREEN_STRONG_DARK, fill: COLORS.GREEN_VERY_DARK };
const YELLOW = { ground: COLORS.YELLOW_STRONG, track: COLORS.YELLOW_STRONG_DARK, fill: COLORS.YELLOW_VERY_DARK };
const GREY = {
  ground: COLORS.PRIMARY_DARK_BLUE_1,
  track: COLORS.PRIMARY_DARK_BLUE_2,
  fill: COLORS.PRIMARY_DARK_BLUE_3,
};

/**
 * Disabled wins over warning, so a disabled button with a warning is grey, not yellow.
 */
const colorsOf = (disabled: boolean, warning: boolean) => {
  if (disabled) return GREY;
  return warning ? YELLOW : GREEN;
};

/** A small button that shows the progress of a long operation. */
export const ProgressButton = memo(
  ({
    text = 'Default text',
    textType = 'TEXT_L10',
    variant = ProgressButtonVariant.DEFAULT,
    fixedWidth = 160,
    disabled,
    warning = false,
    totalSteps = 100,
    currentStep,
    icon = 'wifi-protected-setup',
    onPressed,
    style,
    ...others
  }: ProgressButtonProps) => {
    // `disabled` has no default and may be undefined, so it is turned into a real boolean first.
    const colors = colorsOf(!!disabled, warning);

    // The caller's style stands before the width and background, so it can change neither; the
    // width is set through `fixedWidth`. The status layer takes no touches, which leaves presses
    // to the button.
    return (
      <Touchable
        {...others}
        disabled={disabled}
        onPress={onPressed}
        style={[styles.button, style, { width: fixedWidth, backgroundColor: colors.ground }]}
      >
        <View pointerEvents="none" style={styles.status}>
          {variant === ProgressButtonVariant.PROGRESS && (
            <StepProgressBar
              currentStep={currentStep}
              totalSteps={totalSteps}
              fillColor={colors.fill}
              style={[styles.bar, { backgroundColor: colors.track }]}
            />
          )}
          {variant === ProgressButtonVariant.PENDING && <DiagonalStripesAnimation stripeColor={colors.track} />}
        </View>
        <View style={styles.content}>
          {variant === ProgressButtonVariant.DEFAULT ? (
            <Icon name={icon} size="small" color="white" />
          ) : (
            <CircularProgressIndicator size={18} strokeWidth={2} strokeColor={COLORS.WHITE} />
          )}
          <Text type={textType} isDarkTheme numberOfLines={2} customStyle={styles.label}>
            {text}
          </Text>
        </View>
      </Touchable>
    );
  },
);
ProgressButton.displayName = 'ProgressButton';

/**
 * The radius of 10 appears in both `button` and `status` because the layer clips to its own
 * corners. If only one changed, the bar or stripes would no longer follow the button's outline.
 */
const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center', borderRadius: 10, ...SHADOW.LEVEL_TWO },
  // The status layer clips its content itself: `overflow: 'hidden'` on the button would remove the button's shadow.
  status: { ...StyleSheet.absoluteFill, borderRadius: 10, overflow: 'hidden' },
  bar: { height: '100%', borderRadius: 0 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: MARGIN.SMALL,
    marginHorizontal: PADDING.SMALL,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
