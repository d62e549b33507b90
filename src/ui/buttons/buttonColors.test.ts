/*
 * Pins the text and icon colours of the variants on light and dark grounds, then the grey
 * exception that labelColor adds for disabled buttons.
 */
import { COLORS } from '../theme';
import { type ButtonVariant, defineIconColor, defineTextColor, labelColor } from './buttonColors';

const { WHITE, PRIMARY_DARK_BLUE_6: DARK, PRIMARY_DARK_BLUE_2: GREY } = COLORS;

// The title prints the first four columns, not the icon. The row with undefined shows that a
// missing variant behaves like primary.
test.each<[ButtonVariant | undefined, 'light' | 'dark', string, string, string]>([
  // variant, ground, text, disabled text, icon
  ['primary', 'light', WHITE, WHITE, 'white'],
  [undefined, 'light', WHITE, WHITE, 'white'],
  ['primary', 'dark', DARK, DARK, 'black'],
  ['secondary', 'light', DARK, WHITE, 'black'],
  ['secondary', 'dark', WHITE, WHITE, 'white'],
  ['tertiary', 'light', DARK, WHITE, 'black'],
])('a button (%s) on a %s background has text in %s, disabled in %s', (variant, ground, text, disabledText, icon) => {
  const look = { variant, darkTheme: ground === 'dark' };
  expect(defineTextColor(look)).toBe(text);
  expect(defineTextColor({ ...look, disabled: true })).toBe(disabledText);
  expect(defineIconColor(look)).toBe(icon);
  // The icon colour ignores `disabled` at this level; only labelIconColor changes it.
  expect(defineIconColor({ ...look, disabled: true })).toBe(icon);
});

// For this same look defineTextColor returns white, as the table shows, so the test covers the
// step that labelColor adds.
test('a disabled outlined button stays readable on a white page', () => {
  expect(labelColor({ variant: 'secondary', disabled: true })).toBe(GREY);
});
