/*
 * Renders the form field and checks what its owner and its user notice: the keyboard, the label,
 * the colours, the icons and the calls to the handlers. Fields are looked up by label, text or
 * test id, then driven with simulated presses, focus, blur and typing. The field shows the `value`
 * it is given, so tests that need a new value either rerender it or hold the value in a small list
 * component. That list also serves to count how many fields render again after a change.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { i18n } from '../../i18n/i18n';
import { COLORS } from '../theme';
import { FieldLabel } from './FieldLabel';
import { Inputs } from './Inputs';
import { InputTypes } from './inputTypes';

// Wraps the real `FieldLabel` in a mock function: it still renders the label but records its
// calls, which lets the last test use it as a render counter.
jest.mock('./FieldLabel', () => ({ FieldLabel: jest.fn(jest.requireActual('./FieldLabel').FieldLabel) }));

// The tests look up English texts such as "Contain a number", so the language is set before the
// first of them runs.
beforeAll(() => i18n.changeLanguage('en'));

test.each([
  [InputTypes.DEFAULT, 'default'],
  [InputTypes.NUMBER, 'numeric'],
  [InputTypes.DATE, 'numeric'],
  [InputTypes.PHONE_NUMBER, 'phone-pad'],
  [InputTypes.PASSWORD, 'default'],
])('a field of type %s opens the keyboard "%s" and reports the typed text', (type, keyboard) => {
  const setValue = jest.fn();
  // The value is a number on purpose: 7 must reach the text field as the string "7", and the
  // change is reported as the string "71".
  render(<Inputs type={type} placeholder="Label" value={7} setValue={setValue} />);

  const field = screen.getByLabelText('Label');
  expect(field.props).toMatchObject({ keyboardType: keyboard, value: '7' });
  fireEvent.changeText(field, '71');
  expect(setValue).toHaveBeenCalledWith('71');
});

test.each(['email', 'username'] as const)('the keyboard has an "@" for the %s', (autoComplete) => {
  render(<Inputs placeholder="Label" autoComplete={autoComplete} />);
  expect(screen.getByLabelText('Label').props.keyboardType).toBe('email-address');
});

test('a date field shows its format while focused, and reports a press and its focus', () => {
  const onPress = jest.fn();
  const setCurrentInput = jest.fn();
  render(
    <Inputs
      id="birthdate"
      type={InputTypes.DATE}
      placeholder="Birth date"
      secondaryPlaceholder="DD/MM/YYYY"
      maxLength={10}
      setCurrentInput={setCurrentInput}
      onPress={onPress}
    />,
  );
  const field = screen.getByLabelText('Birth date');
  // Without focus there is no hint inside the field, since the label stands in that place; the
  // mask appears on focus and goes again on blur.
  expect(field.props.placeholder).toBeUndefined();

  fireEvent.press(field);
  fireEvent(field, 'focus');
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(setCurrentInput).toHaveBeenCalledWith('birthdate');
  expect(field.props).toMatchObject({ placeholder: 'DD/MM/YYYY', maxLength: 10 });

  fireEvent(field, 'blur');
  expect(field.props.placeholder).toBeUndefined();
});

test('an error is shown when the field loses the focus', () => {
  render(<Inputs placeholder="E-mail" value="a@" isError showSupportingText supportingText="No e-mail address" />);
  const field = screen.getByLabelText('E-mail');

  // "a@" is marked as an error from the start, yet while the field has the focus the border is
  // blue and the text is absent. The blur alone turns both on.
  fireEvent(field, 'focus');
  expect(screen.queryByText('No e-mail address')).toBeNull();
  expect(field).toHaveStyle({ borderBottomColor: COLORS.LIGHT_BLUE });

  fireEvent(field, 'blur');
  expect(screen.getByText('No e-mail address')).toHaveStyle({ color: COLORS.RED_DARK });
  expect(field).toHaveStyle({ borderBottomColor: COLORS.RED_DARK });
});

test('the conditions of a new password change their colour while it is typed', () => {
  const { rerender } = render(<Inputs type={InputTypes.PASSWORD} value="" showAlwaysSupportText />);
  // A function, so that the text is looked up again after each rerender.
  const digit = () => screen.getByText('Contain a number');

  // The condition has three colours: neutral for an empty value, red for "a", which has no digit,
  // and green for "a1".
  expect(digit()).toHaveStyle({ color: COLORS.PRIMARY_DARK_BLUE_6 });
  rerender(<Inputs type={InputTypes.PASSWORD} value="a" showAlwaysSupportText />);
  expect(digit()).toHaveStyle({ color: COLORS.RED_DARK });
  rerender(<Inputs type={InputTypes.PASSWORD} value="a1" showAlwaysSupportText />);
  expect(digit()).toHaveStyle({ color: COLORS.GREEN_DARK });
});

test('the eye icon reveals a password, the edit icon does not', () => {
  const onEditPress = jest.fn();
  const { rerender } = render(<Inputs type={InputTypes.PASSWORD} placeholder="Password" value="secret" />);
  const isHidden = () => screen.getByLabelText('Password').props.secureTextEntry;

  expect(isHidden()).toBe(true);
  fireEvent.press(screen.getByTestId('hide-password'));
  expect(isHidden()).toBe(false);
  // Hides the password again. A rerender keeps the component's state, so a password left revealed
  // here would spoil the last check of this test.
  fireEvent.press(screen.getByTestId('see-password'));

  rerender(
    <Inputs
      type={InputTypes.PASSWORD}
      placeholder="Password"
      value="secret"
      showEditIconInPasswordInput
      onEditPress={onEditPress}
    />,
  );
  fireEvent.press(screen.getByTestId('edit'));
  expect(onEditPress).toHaveBeenCalledTimes(1);
  expect(isHidden()).toBe(true);
});

test('a search is cleared with one press', () => {
  const setValue = jest.fn();
  const { rerender } = render(<Inputs type={InputTypes.SEARCH} value="gate" setValue={setValue} />);
  fireEvent.press(screen.getByTestId('close'));
  expect(setValue).toHaveBeenCalledWith('');

  rerender(<Inputs type={InputTypes.SEARCH} value="" setValue={setValue} />);
  expect(screen.queryByTestId('close')).toBeNull();
});

test('a disabled select field still opens its list, unless it ignores pointer events', () => {
  const onPress = jest.fn();
  // Both renders share these props and the same `onPress`, so the count of 1 at the end means that
  // the second press added nothing.
  const field = { type: InputTypes.SELECT, placeholder: 'Series', value: 'Gates', disabled: true, onPress };
  const { rerender } = render(<Inputs {...field} />);
  fireEvent.press(screen.getByText('Gates'));
  expect(onPress).toHaveBeenCalledTimes(1);

  rerender(<Inputs {...field} pointerEvents="none" />);
  fireEvent.press(screen.getByText('Gates'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

const LongList = () => {
  const [names, setNames] = useState<Record<string, string>>({});
  // The initializer runs once, so the 500 setters keep their identity between renders. New setters
  // on each render would be changed props for all fields, and the test would no longer show what
  // typing costs.
  const [fields] = useState(() =>
    Array.from({ length: 500 }, (_field, position) => {
      const label = `Name ${position}`;
      // Builds on the held names instead of `names`, so a setter made in the first render doesn't
      // overwrite later input in other fields with an outdated object.
      return { label, setName: (name: string) => setNames((held) => ({ ...held, [label]: name })) };
    }),
  );
  return fields.map(({ label, setName }) => (
    <Inputs key={label} placeholder={label} value={names[label]} setValue={setName} />
  ));
};

test('typing into one field of a long list re-renders no other field', () => {
  render(<LongList />);
  // Drops the calls of the first render, so that what is counted next comes from the typing.
  jest.mocked(FieldLabel).mockClear();

  fireEvent.changeText(screen.getByLabelText('Name 250'), 'Gate');
  expect(screen.getByLabelText('Name 250').props.value).toBe('Gate');
  // The whole list of calls is compared: a render of another field, or a second one of "Name 250",
  // would fail the test.
  expect(jest.mocked(FieldLabel).mock.calls.map(([{ text }]) => text)).toEqual(['Name 250']);
});
