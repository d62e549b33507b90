/*
 * Checks the two pure functions that decide a field's colours and whether its supporting text is
 * visible. Tables of named cases combine a base state of focus and value with the props under
 * test, so rules that compete, such as an error on a disabled field, are pinned down without
 * rendering anything.
 */
import { COLORS } from '../theme';
import { fieldColors, isSupportingTextShown } from './fieldState';
import { InputTypes } from './inputTypes';

const { RED_DARK: RED, LIGHT_BLUE: BLUE, PRIMARY_DARK_BLUE_2: GREY, PRIMARY_DARK_BLUE_3: RESTING } = COLORS;
const DARK = COLORS.PRIMARY_DARK_BLUE_6;

/**
 * The base states differ in focus and value alone; the cases spread one of them and add props.
 * `left` is a field that was filled and then lost the focus.
 */
const idle = { isFocused: false, hasValue: false };
const typing = { isFocused: true, hasValue: true };
const left = { isFocused: false, hasValue: true };
const password = { type: InputTypes.PASSWORD };

// The columns are the case's name, the state, and the expected colours of border, supporting text
// and value. The combined cases fix the precedence: an error beats disabled, and both disabled and
// focus beat an empty mandatory field.
test.each([
  ['empty', idle, RESTING, DARK, DARK],
  ['focused', { ...idle, isFocused: true }, BLUE, DARK, DARK],
  ['disabled', { ...left, disabled: true }, GREY, GREY, GREY],
  ['invalid while typing', { ...typing, isError: true }, BLUE, DARK, DARK],
  ['invalid while typing, shown at once', { ...typing, isError: true, showErrorWhenFocusToo: true }, RED, RED, DARK],
  ['invalid after typing', { ...left, isError: true }, RED, RED, DARK],
  ['invalid after typing and disabled', { ...left, isError: true, disabled: true }, RED, RED, DARK],
  ['invalid but empty', { ...idle, isError: true }, RESTING, DARK, DARK],
  ['forced into error, empty and focused', { ...idle, isFocused: true, showErrorWhitNoLenght: true }, RED, RED, DARK],
  ['mandatory and empty', { ...idle, isMandatory: true }, RED, RED, DARK],
  ['mandatory, empty and focused', { ...idle, isFocused: true, isMandatory: true }, BLUE, DARK, DARK],
  ['mandatory, empty and disabled', { ...idle, disabled: true, isMandatory: true }, GREY, GREY, GREY],
  ['mandatory and filled', { ...left, isMandatory: true }, RESTING, DARK, DARK],
  ['an invalid new password', { ...left, ...password, isError: true }, RED, DARK, DARK],
  ['an invalid login password', { ...left, ...password, isError: true, isLogin: true }, RED, RED, DARK],
])('the colours of a field that is %s', (_label, state, border, supportingText, value) => {
  expect(fieldColors(state)).toEqual({ border, supportingText, value });
});

/**
 * Leaving this out of a case shows what appears without `showSupportingText`: for example, a wrong
 * login still shows its text after typing.
 */
const asked = { showSupportingText: true };

test.each([
  ['is shown after typing', { ...left, ...asked }, true],
  ['is hidden while typing', { ...typing, ...asked }, false],
  ['is shown while typing if errors are shown at once', { ...typing, ...asked, showErrorWhenFocusToo: true }, true],
  ['is hidden if it is not enabled', { ...left, isError: true }, false],
  ['of a password is shown while typing', { ...typing, ...asked, ...password }, true],
  ['of a password is hidden after typing', { ...left, ...asked, ...password, isError: true }, false],
  ['of a password is always shown if set so', { ...left, ...password, showAlwaysSupportText: true }, true],
  ['of a wrong login is shown after typing', { ...left, ...password, isLogin: true, isError: true }, true],
  [
    'of a wrong login is hidden while typing',
    { ...typing, ...asked, ...password, isLogin: true, isError: true },
    false,
  ],
])('the supporting text %s', (_label, state, isShown) => {
  // The function passes on optional props, so it may return undefined instead of false; `!!` makes
  // the two equal.
  expect(!!isSupportingTextShown(state)).toBe(isShown);
});
