/*
 * Checks that controls call their handler when pressed and stay silent while disabled, that a
 * switch follows its value prop, that copying keeps the text unchanged, and that an icon button is
 * announced in the current language. Handlers go to one shared mock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import type { ReactElement } from 'react';
import { i18n } from '../../i18n/i18n';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { ButtonLink } from '../buttons/ButtonLink';
import { ButtonText } from '../buttons/ButtonText';
import { ActionCard } from '../cards/ActionCard';
import { CheckboxText } from './CheckboxText';
import { CopyText } from './CopyText';
import { ToggleSwitch } from './ToggleSwitch';
import { Touchable } from './Touchable';

// Jest moves this call above the imports, so the clipboard code behind CopyText gets the mock too.
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

const onPress = jest.fn();
// The last test switches to German, so the language is set again before each test.
beforeEach(() => {
  i18n.changeLanguage('en');
  onPress.mockClear();
});

/**
 * Gives all controls the same two props, because their own handlers have different names, such as
 * onCardPress and onValueChange.
 */
type Control = (props: { disabled: boolean; onPress?: () => void }) => ReactElement;

const CONTROLS: [string, Control][] = [
  ['ButtonText', (props) => <ButtonText {...props} testID="control" />],
  ['ButtonLink', (props) => <ButtonLink {...props} testID="control" />],
  ['ButtonIcon', (props) => <ButtonIcon {...props} iconName="add" testID="control" />],
  ['CheckboxText', (props) => <CheckboxText {...props} text="" testID="control" />],
  [
    'ActionCard',
    ({ disabled, onPress: press }) => (
      <ActionCard disabled={disabled} onCardPress={press} iconName="add" text="" testID="control" />
    ),
  ],
  [
    'ToggleSwitch',
    ({ disabled, onPress: press }) => <ToggleSwitch disabled={disabled} onValueChange={press} testID="control" />,
  ],
];

test.each(CONTROLS)('%s calls its handler when it is pressed, but not while it is disabled', (_name, control) => {
  // Unmounts after the press, so that the next render starts from an empty screen.
  const press = (element: ReactElement) => {
    const { unmount } = render(element);
    fireEvent.press(screen.getByTestId('control'));
    unmount();
  };

  press(control({ disabled: false, onPress }));
  expect(onPress).toHaveBeenCalledTimes(1);

  press(control({ disabled: true, onPress }));
  // An enabled control without a handler must also take a press without an error. The count stays
  // at 1 after both presses.
  press(control({ disabled: false }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a pressed switch keeps its value until the value prop changes', () => {
  render(<ToggleSwitch value onValueChange={onPress} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onPress).toHaveBeenCalledWith(false);
  // The handler was offered false, but the prop is still true, so the switch stays checked.
  expect(screen.getByRole('switch')).toBeChecked();
});

test('a switch without a handler leaves the press to its row', () => {
  render(
    <Touchable onPress={onPress}>
      <ToggleSwitch value testID="switch" />
    </Touchable>,
  );
  // The switch has no handler here, so the event climbs to the Touchable around it.
  fireEvent.press(screen.getByTestId('switch'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a press on a copyable text copies it exactly as shown', () => {
  render(<CopyText text=" a b " />);
  // The default normalizer trims the text, so the outer spaces would not match without this one.
  fireEvent.press(screen.getByText(' a b ', { normalizer: (text) => text }));
  expect(setStringAsync).toHaveBeenCalledWith(' a b ');
});

test('an icon button is announced to screen readers in the current language', () => {
  render(<ButtonIcon iconName="arrow-left" />);
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();
  // act applies the resulting updates before the next query, which shows that a button already on
  // screen changes its name.
  act(() => i18n.changeLanguage('de'));
  expect(screen.getByRole('button', { name: 'Zurück' })).toBeTruthy();
});
