/*
 * Renders `SettingItems` with a single setting and checks what the user sees and which value
 * reaches the change handler. The cases cover bitmask arithmetic, scaling of typed slider values,
 * shortening of long choices and unknown control types.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { SettingControlItem } from '../../../domain/records/devices';
import { renderWithServices } from '../../../testing/openScreen';
import { SettingItems } from './SettingItems';

/**
 * One mock stands in for all three handlers, so comparing its full call list also shows that no
 * second handler fired.
 */
const show = (value: number, controlItem: SettingControlItem) => {
  const onChange = jest.fn();
  const settings = [{ id: 7, name: 'register', description: 'The setting', value, controlItem }];
  renderWithServices(
    <SettingItems settings={settings} onPressCombo={onChange} onSliderChange={onChange} onBitmaskChange={onChange} />,
  );
  return onChange;
};

// 9 is 8 + 1. Setting 2 gives 11 and clearing 1 gives 8, and bit 8 survives although it has no
// button. The last case would come out negative if the result stayed a signed 32-bit number.
test.each([
  { case: 'a bit beside one without a button', value: 9, bit: 2, stored: 11 },
  { case: 'a bit that is set', value: 9, bit: 1, stored: 8 },
  { case: 'the highest bit', value: 1, bit: 2 ** 31, stored: 2 ** 31 + 1 },
])('a press on $case changes only that bit', ({ value, bit, stored }) => {
  const onChange = show(value, { type: 'bitmask', items: [{ value: bit, description: 'out' }] });
  fireEvent.press(screen.getByText('OUT'));
  expect(onChange.mock.calls).toEqual([[7, stored]]);
});

// 25 / 0.3 is 83.33 and is stored as 83. At 0.5 the maximum 200 is displayed as 100, so 999 is
// limited to 100 and stored as 200. A scale that is no number counts as 1.
test.each([
  { displayScale: '0.1', typed: '2.3', stored: 23 },
  { displayScale: 0.3, typed: '25', stored: 83 },
  { displayScale: 0.5, typed: '999', stored: 200 },
  { displayScale: 'none', typed: '30', stored: 30 },
])('$typed typed at the scale $displayScale is stored as $stored', ({ displayScale, typed, stored }) => {
  const onChange = show(50, { type: 'slider', min: 0, max: 200, stepSize: 1, displayScale });
  // The text field is reached by opening the accordion first, and the typed value is reported on
  // blur.
  fireEvent.press(screen.getByText('The setting'));
  fireEvent.changeText(screen.getByTestId('slider-field'), typed);
  fireEvent(screen.getByTestId('slider-field'), 'blur');
  expect(onChange.mock.calls).toEqual([[7, stored]]);
});

test('a chosen text of more than 30 characters is shortened', () => {
  show(1, { type: 'color_picker', items: [{ value: 1, description: 'x'.repeat(31) }] });
  expect(screen.getByText(`${'x'.repeat(30)}...`)).toBeTruthy();
});

test('a setting with an unknown control type is left out', () => {
  show(1, { type: 'dial' as SettingControlItem['type'] });
  expect(screen.queryByText('The setting')).toBeNull();
});
