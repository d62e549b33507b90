/*
 * Draws a small pill with a centred text inside a pressable area. Container, button and text
 * styles are looked up in one sheet under a key built from part, variant and disabled state.
 * Colour props are laid over the result, and the remaining view props go to the outer View rather
 * than to the Touchable.
 */
import { memo } from 'react';
import { StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { Touchable, touchSlop } from '../controls/Touchable';
import { Text } from '../texts/Text';
import { COLORS, type Color } from '../theme';

interface ColoredButtonGatewayStatusProps extends ViewProps {
  /**
   * Only "default" has entries in the sheet. Another name finds undefined for all three parts,
   * which React Native ignores, so the colours and spacing then come only from the overrides.
   */
  variant?: string;
  text?: string;
  disabled?: boolean;
  onPress?: () => void;
  /** `colorContainer` and `colorText` override the variant's colours, also while the button is disabled. */
  colorContainer?: Color;
  colorText?: Color;
}

/**
 * Without `as const` a value such as 'row' would widen to string and no longer fit the style types
 * once spread into the sheet.
 */
const container = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  borderRadius: 20,
} as const;
const btn = {
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: 5,
  paddingHorizontal: 14,
  borderRadius: 20,
} as const;
const txt = { textAlign: 'center', textAlignVertical: 'center', color: COLORS.WHITE } as const;

/**
 * A further variant needs six keys: container, btn and txt, each plain and with "-disabled". The
 * type is a Partial record, so a lookup with a computed key is typed as possibly undefined.
 */
const styles: Partial<Record<string, ViewStyle & TextStyle>> = StyleSheet.create({
  'container-default': { ...container, backgroundColor: COLORS.LIGHT_BLUE },
  'container-default-disabled': { ...container, backgroundColor: COLORS.BG_LIGHT_BLUE },
  'btn-default': btn,
  'btn-default-disabled': btn,
  'txt-default': txt,
  'txt-default-disabled': txt,
});

/**
 * Fixes the part first and returns the lookup for it: styleOf('container')('default', true) reads
 * "container-default-disabled". An undefined `disabled` adds no suffix.
 */
const styleOf = (part: string) => (variant: string, disabled?: boolean) =>
  styles[`${part}-${variant}${disabled ? '-disabled' : ''}`];

const getContainerStyle = styleOf('container');
const getBtnStyle = styleOf('btn');
const getTxtStyle = styleOf('txt');

/** The small button at the end of a gateway's row. */
export const ColoredButtonGatewayStatus = memo(
  ({
    variant = 'default',
    text,
    disabled,
    onPress,
    colorContainer,
    colorText,
    style,
    ...others
  }: ColoredButtonGatewayStatusProps) => (
    <View
      {...others}
      style={[getContainerStyle(variant, disabled), !!colorContainer && { backgroundColor: colorContainer }, style]}
    >
      <Touchable
        disabled={disabled}
        onPress={onPress}
        hitSlop={touchSlop(44, 28)}
        style={getBtnStyle(variant, disabled)}
      >
        <Text type="TEXT_L10" customStyle={[getTxtStyle(variant, disabled), !!colorText && { color: colorText }]}>
          {text}
        </Text>
      </Touchable>
    </View>
  ),
);
ColoredButtonGatewayStatus.displayName = 'ColoredButtonGatewayStatus';
