/*
 * Lets the user type a slider's number, while the parent keeps the text. Each accepted change goes
 * out through `onType`, and losing focus calls `onEnd`, where the slider corrects a number that
 * doesn't fit.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, TextInput } from 'react-native';
import { fieldStyles } from '../inputs/fieldStyles';
import { COLORS } from '../theme';

interface SliderFieldProps {
  text: string;
  disabled: boolean;
  label: string;
  onType: (text: string) => void;
  /**
   * Runs on each blur, even if nothing was typed, so the receiver must allow for that.
   */
  onEnd: () => void;
}

/** The text field for a slider's number. */
export const SliderField = ({ text, disabled, label, onType, onEnd }: SliderFieldProps) => {
  const input = useRef<TextInput>(null);

  // Android's back key hides the keyboard but leaves the field focused, so that its number would not be reported.
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => input.current?.blur());
    return () => hiding.remove();
  }, []);

  const type = (typed: string) => {
    const number = typed.replace(/[^\d.,]/g, '');
    // "12a" is passed on as "12", and an emptied field as empty text. "abc" has nothing usable and
    // is ignored, so the field keeps its previous `text`.
    if (number || !typed) onType(number);
  };

  return (
    <TextInput
      ref={input}
      testID="slider-field"
      aria-label={label}
      value={text}
      editable={!disabled}
      inputMode="decimal"
      returnKeyType="done"
      maxLength={5}
      selectTextOnFocus
      onChangeText={type}
      onBlur={onEnd}
      style={[fieldStyles.typed, fieldStyles.value, styles.field, disabled && styles.disabled]}
    />
  );
};

const styles = StyleSheet.create({
  field: {
    width: 88,
    height: 44,
    padding: 0,
    borderRadius: 8,
    textAlign: 'center',
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  disabled: { opacity: 0.5 },
});
