import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputKeyPressEvent, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, textStyles } from '../../../ui';

interface ConfirmationCodeProps extends ViewProps {
  numberOfCharacters: number;
  code: string;
  setCode: (code: string) => void;
  /** Only selects the keyboard: the cells accept nothing but digits anyway. */
  isOnlyNumber?: boolean;
  isError?: boolean;
  disabled?: boolean;
}

/** An input for a code, with a cell for each character. Typing moves the focus to the next cell. */
export const ConfirmationCode = ({
  numberOfCharacters,
  code,
  setCode,
  isOnlyNumber = false,
  isError = false,
  disabled = false,
  style,
  ...others
}: ConfirmationCodeProps) => {
  const { t } = useTranslation();
  const cells = useRef<(TextInput | null)[]>([]);
  const [focused, setFocused] = useState<number>();

  const moveTo = (index: number) => {
    if (!disabled) cells.current[index]?.focus();
  };

  // On Android, a touch also reaches the cells behind the first empty one.
  useEffect(() => {
    if (focused !== undefined && focused > code.length) cells.current[code.length]?.focus();
  }, [focused, code.length]);

  // A cell may get several digits: a pasted code, or keys that are pressed before the focus has moved on.
  const change = (index: number, text: string) => {
    const digits = text.replace(/\D/g, '');
    // A digit beside the one in the focused cell must not overwrite the next cell.
    const isFull = digits.length === 2 && !!code[index] && !!cells.current[index]?.isFocused();
    if (disabled || isFull || (text && !digits)) return;
    const rest = code.slice(index + (digits.length || 1));
    setCode((code.slice(0, index) + digits + rest).slice(0, numberOfCharacters));
    moveTo(digits ? Math.min(index + digits.length, numberOfCharacters - 1) : index - 1);
  };

  const pressKey = (index: number, event: TextInputKeyPressEvent) => {
    // In a filled cell, `change` moves the focus.
    if (event.nativeEvent.key !== 'Backspace' || code[index]) return;
    // Otherwise a browser would also delete the digit in the newly focused cell.
    event.preventDefault();
    moveTo(index - 1);
  };

  const borderColorOf = (index: number) => {
    if (isError) return COLORS.RED_DARK;
    if (disabled) return COLORS.BG_TEXT_INPUTS;
    return index === focused ? COLORS.LIGHT_BLUE : COLORS.PRIMARY_DARK_BLUE_8_OPACITY;
  };

  const goToEnd = () => moveTo(code.length);

  return (
    // In a browser, the touch removes the focus that `onPressIn` has set, so `onPress` sets it again.
    <Pressable accessible={false} tabIndex={-1} onPressIn={goToEnd} onPress={goToEnd}>
      <View {...others} style={[styles.row, style]}>
        {Array.from({ length: numberOfCharacters }, (_, index) => index).map((index) => {
          const borderColor = borderColorOf(index);
          return (
            <TextInput
              key={index}
              ref={(cell) => {
                cells.current[index] = cell;
              }}
              aria-label={`${t('TRANSMITTER_DETAILS.CODE')} ${index + 1}`}
              value={code.charAt(index)}
              // Android moves the focus before it enables a cell, so the next cells are always enabled.
              editable={!disabled}
              selectTextOnFocus
              keyboardType={isOnlyNumber ? 'numeric' : 'default'}
              autoComplete="off"
              autoCorrect={false}
              onChangeText={(text) => change(index, text)}
              onKeyPress={(event) => pressKey(index, event)}
              onFocus={() => setFocused(index)}
              onBlur={() => setFocused((current) => (current === index ? undefined : current))}
              style={[
                textStyles.text_l5,
                styles.cell,
                { borderColor },
                disabled && { backgroundColor: borderColor },
                (disabled || index > code.length) && styles.untouchable,
              ]}
            />
          );
        })}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  cell: {
    flex: 1,
    minWidth: 0,
    height: 48,
    padding: 0,
    borderWidth: 1,
    borderRadius: 8,
    // The border already shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlign: 'center',
    color: COLORS.PRIMARY_DARK_BLUE_6,
  },
  untouchable: { pointerEvents: 'none' },
});
