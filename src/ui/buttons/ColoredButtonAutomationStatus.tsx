/*
 * Shows a state as a coloured pill, pressable when a handler is given. The state is mapped to a
 * variant, and the variant selects one of the style sets in LOOKS, built once when the module
 * loads. Colours given as props are laid over that set, and the remaining view props go to the
 * outer View.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { StateCategory } from '../../domain/enumerations/automations';
import { Touchable, touchSlop } from '../controls/Touchable';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, type Color, MARGIN, PADDING } from '../theme';

/**
 * Only the container's background differs between the sets; the button and text styles are the
 * same in each. Calling this during a render would create a new style sheet every time, so it runs
 * at module level.
 */
const lookOn = (backgroundColor: Color) =>
  StyleSheet.create({
    container: {
      maxWidth: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderRadius: 20,
      backgroundColor,
    },
    button: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: MARGIN.DEFAULT / 2,
      paddingHorizontal: PADDING.DEFAULT,
      paddingVertical: 6,
      borderRadius: 20,
    },
    text: { flexShrink: 1, textAlign: 'center', color: COLORS.WHITE },
  });

/**
 * The keys of this object define the Variant type. The entry "unknown" must stay, because
 * getVariantByState falls back to it.
 */
const LOOKS = {
  closed: lookOn(COLORS.YELLOW_DARK),
  moving: lookOn(COLORS.YELLOW_NORMAL),
  opened: lookOn(COLORS.GREEN_DARK),
  unknown: lookOn(COLORS.PRIMARY_DARK_BLUE_2),
};

type Variant = keyof typeof LOOKS;

/**
 * Partial on purpose: a category without an entry here ends up as "unknown".
 */
const VARIANTS: Partial<Record<StateCategory, Variant>> = {
  [StateCategory.STATE_CATEGORY_CLOSED]: 'closed',
  [StateCategory.STATE_CATEGORY_MOVING]: 'moving',
  [StateCategory.STATE_CATEGORY_OPENED]: 'opened',
};

/**
 * The cast only satisfies the type checker. An undefined state finds no entry and gives "unknown",
 * while STATE_CATEGORY_MOVING gives "moving" and so the YELLOW_NORMAL background.
 */
export const getVariantByState = (state?: StateCategory): Variant => VARIANTS[state as StateCategory] ?? 'unknown';

/**
 * These getters need no fallback, since Variant admits only keys that exist in LOOKS.
 */
export const getContainerStyle = (variant: Variant) => LOOKS[variant].container;
export const getBtnStyle = (variant: Variant) => LOOKS[variant].button;
export const getTxtStyle = (variant: Variant) => LOOKS[variant].text;

interface ColoredButtonAutomationStatusProps extends ViewProps {
  state?: StateCategory;
  text?: string;
  /** Any name shows the icon "sleep" before the text. */
  leftIcon?: string;
  colorText?: Color;
  colorContainer?: Color;
  onPress?: () => void;
}

/** An automation's state as text, on the colour of the state's category. */
export const ColoredButtonAutomationStatus = memo(
  ({
    state,
    text,
    leftIcon,
    colorText,
    colorContainer,
    onPress,
    style,
    ...others
  }: ColoredButtonAutomationStatusProps) => {
    const variant = getVariantByState(state);
    // Without `onPress` the label is a plain View, so that a press reaches the card around it.
    const Content = onPress ? Touchable : View;

    // React Native skips `false` in a style list, so an absent override leaves the variant's
    // colour in place. The caller's style comes last and can still replace either.
    return (
      <View
        {...others}
        style={[getContainerStyle(variant), colorContainer !== undefined && { backgroundColor: colorContainer }, style]}
      >
        <Content onPress={onPress} hitSlop={touchSlop(44, 30)} style={getBtnStyle(variant)}>
          {leftIcon && <Icon name="sleep" size="small" color="white" />}
          <Text type="TEXT_L10" customStyle={[getTxtStyle(variant), colorText !== undefined && { color: colorText }]}>
            {text}
          </Text>
        </Content>
      </View>
    );
  },
);
// The component inside memo is an anonymous arrow function, so developer tools need the name set
// here.
ColoredButtonAutomationStatus.displayName = 'ColoredButtonAutomationStatus';
