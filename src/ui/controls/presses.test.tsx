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

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

const onPress = jest.fn();
beforeEach(() => {
  i18n.changeLanguage('en');
  onPress.mockClear();
});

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

test.each(CONTROLS)('%s answers a press, unless it is disabled or has nothing to do', (_name, control) => {
  const press = (element: ReactElement) => {
    const { unmount } = render(element);
    fireEvent.press(screen.getByTestId('control'));
    unmount();
  };

  press(control({ disabled: false, onPress }));
  expect(onPress).toHaveBeenCalledTimes(1);

  press(control({ disabled: true, onPress }));
  press(control({ disabled: false }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a switch shows its value until the owner changes it', () => {
  render(<ToggleSwitch value onValueChange={onPress} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onPress).toHaveBeenCalledWith(false);
  expect(screen.getByRole('switch')).toBeChecked();
});

test('a switch that only shows leaves the press to its row', () => {
  render(
    <Touchable onPress={onPress}>
      <ToggleSwitch value testID="switch" />
    </Touchable>,
  );
  fireEvent.press(screen.getByTestId('switch'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a copied text is exactly the one shown', () => {
  render(<CopyText text=" a b " />);
  fireEvent.press(screen.getByText(' a b ', { normalizer: (text) => text }));
  expect(setStringAsync).toHaveBeenCalledWith(' a b ');
});

test('a button that shows only an icon is announced in the language in use', () => {
  render(<ButtonIcon iconName="arrow-left" />);
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();
  act(() => i18n.changeLanguage('de'));
  expect(screen.getByRole('button', { name: 'Zurück' })).toBeTruthy();
});
