import { COLORS } from '../theme';
import { fieldColors, isSupportingTextShown } from './fieldState';
import { InputTypes } from './inputTypes';

const { RED_DARK: RED, LIGHT_BLUE: BLUE, PRIMARY_DARK_BLUE_2: GREY, PRIMARY_DARK_BLUE_3: RESTING } = COLORS;
const DARK = COLORS.PRIMARY_DARK_BLUE_6;

const idle = { isFocused: false, hasValue: false };
const typing = { isFocused: true, hasValue: true };
const left = { isFocused: false, hasValue: true };
const password = { type: InputTypes.PASSWORD };

test.each([
  ['empty', idle, RESTING, DARK, DARK],
  ['focused', { ...idle, isFocused: true }, BLUE, DARK, DARK],
  ['disabled', { ...left, disabled: true }, GREY, GREY, GREY],
  ['wrong while it is typed', { ...typing, isError: true }, BLUE, DARK, DARK],
  ['wrong while it is typed, shown at once', { ...typing, isError: true, showErrorWhenFocusToo: true }, RED, RED, DARK],
  ['wrong and left', { ...left, isError: true }, RED, RED, DARK],
  ['wrong and left, disabled', { ...left, isError: true, disabled: true }, RED, RED, DARK],
  ['wrong but empty', { ...idle, isError: true }, RESTING, DARK, DARK],
  ['forced into error, empty and focused', { ...idle, isFocused: true, showErrorWhitNoLenght: true }, RED, RED, DARK],
  ['mandatory and empty', { ...idle, isMandatory: true }, RED, RED, DARK],
  ['mandatory, empty and focused', { ...idle, isFocused: true, isMandatory: true }, BLUE, DARK, DARK],
  ['mandatory, empty and disabled', { ...idle, disabled: true, isMandatory: true }, GREY, GREY, GREY],
  ['mandatory and filled', { ...left, isMandatory: true }, RESTING, DARK, DARK],
  ['a wrong new password', { ...left, ...password, isError: true }, RED, DARK, DARK],
  ['a wrong login', { ...left, ...password, isError: true, isLogin: true }, RED, RED, DARK],
])('a field that is %s', (_label, state, border, supportingText, value) => {
  expect(fieldColors(state)).toEqual({ border, supportingText, value });
});

const asked = { showSupportingText: true };

test.each([
  ['left', { ...left, ...asked }, true],
  ['focused', { ...typing, ...asked }, false],
  ['focused, errors at once', { ...typing, ...asked, showErrorWhenFocusToo: true }, true],
  ['left, not asked for', { ...left, isError: true }, false],
  ['password, focused', { ...typing, ...asked, ...password }, true],
  ['password, left', { ...left, ...asked, ...password, isError: true }, false],
  ['password, always', { ...left, ...password, showAlwaysSupportText: true }, true],
  ['wrong login, left', { ...left, ...password, isLogin: true, isError: true }, true],
  ['wrong login, focused', { ...typing, ...asked, ...password, isLogin: true, isError: true }, false],
])('the supporting text of a field: %s', (_label, state, isShown) => {
  expect(!!isSupportingTextShown(state)).toBe(isShown);
});
