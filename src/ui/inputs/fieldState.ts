/*
 * Derives a field's look from its props, its focus and whether it has a value. The functions hold
 * no state and work on one shared state object; the colours build on the error rule, while the
 * supporting text has rules of its own.
 */
import { COLORS, type Color } from '../theme';
import type { InputsProps } from './inputsProps';
import { InputTypes } from './inputTypes';

type FieldState = Pick<
  InputsProps,
  | 'type'
  | 'disabled'
  | 'isError'
  | 'isMandatory'
  | 'isLogin'
  | 'showErrorWhitNoLenght'
  | 'showErrorWhenFocusToo'
  | 'showSupportingText'
  | 'showAlwaysSupportText'
> & { isFocused: boolean; hasValue: boolean };

interface FieldColors {
  border: Color;
  supportingText: Color;
  value: Color;
}

const DARK = COLORS.PRIMARY_DARK_BLUE_6;

/**
 * "a@" with `isError` counts as an error after blur, but not during focus unless
 * `showErrorWhenFocusToo` is set. `showErrorWhitNoLenght` needs neither `isError` nor a value.
 */
export const isErrorShown = ({
  isError,
  isFocused,
  hasValue,
  showErrorWhenFocusToo,
  showErrorWhitNoLenght,
}: FieldState) => showErrorWhitNoLenght || (isError && (showErrorWhenFocusToo || (hasValue && !isFocused)));

export const fieldColors = (state: FieldState): FieldColors => {
  const { type, disabled, isFocused, hasValue, isMandatory, isLogin } = state;
  // The password conditions have colours of their own, so the supporting text doesn't turn red.
  const error: FieldColors = {
    border: COLORS.RED_DARK,
    supportingText: type === InputTypes.PASSWORD && !isLogin ? DARK : COLORS.RED_DARK,
    value: DARK,
  };

  // The order of these checks is the precedence. Moving the mandatory check above the focus check
  // would turn an empty field red as soon as the user enters it.
  if (isErrorShown(state)) return error;
  if (disabled) {
    const grey = COLORS.PRIMARY_DARK_BLUE_2;
    return { border: grey, supportingText: grey, value: grey };
  }
  if (isFocused) return { border: COLORS.LIGHT_BLUE, supportingText: DARK, value: DARK };
  if (isMandatory && !hasValue) return error;
  return { border: COLORS.PRIMARY_DARK_BLUE_3, supportingText: DARK, value: DARK };
};

export const isSupportingTextShown = ({
  type,
  isError,
  isLogin,
  isFocused,
  showSupportingText,
  showAlwaysSupportText,
  showErrorWhenFocusToo,
}: FieldState) => {
  if (type !== InputTypes.PASSWORD) return showSupportingText && (!isFocused || showErrorWhenFocusToo);
  // A new password shows its text during focus, a login after it.
  return showAlwaysSupportText || (isLogin ? isError && !isFocused : showSupportingText && isFocused);
};
