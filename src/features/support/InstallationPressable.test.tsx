/*
 * Pins down how a list row for an installation looks and reacts in its two forms, card and switch.
 * Most tests render one form and then use `rerender` to change its props in place, so calls to the
 * shared `onPress` mock add up within a test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Installation } from '../../domain/records/installations';
import { i18n } from '../../i18n/i18n';
import { CircleIcon } from '../../ui';
import { InstallationPressable } from './InstallationPressable';

// The expectations below compare English texts.
i18n.changeLanguage('en');

const onPress = jest.fn();
// Clears the recorded calls, so that each test counts from zero.
beforeEach(() => onPress.mockClear());

const yard: Installation = { id: 1, name: 'Yard' };

// The fourth and fifth rows show how card and switch differ. The card is red if either flag is
// true. The switch looks at `editedOffline` only when `createdOffline` is absent: `false ?? true`
// is false and gives "bluette", while `undefined ?? true` is true and gives "gray".
test.each<{ flags: Partial<Installation>; card: string; switchRow: string }>([
  { flags: {}, card: 'connessa bluette', switchRow: 'connessa bluette' },
  { flags: { isLocal: true }, card: 'local bluette', switchRow: 'profile bluette' },
  { flags: { createdOffline: true }, card: 'connessa red', switchRow: 'connessa gray' },
  { flags: { createdOffline: false, editedOffline: true }, card: 'connessa red', switchRow: 'connessa bluette' },
  { flags: { editedOffline: true }, card: 'connessa red', switchRow: 'connessa gray' },
])('an installation with $flags has the icon "$card", beside a switch "$switchRow"', ({ flags, card, switchRow }) => {
  // The installation's own badge is the first `CircleIcon` in the tree, so index 0 must keep
  // pointing at it if more marks are added.
  const firstIcon = () => {
    const { name, color } = screen.UNSAFE_getAllByType(CircleIcon)[0].props;
    return `${name} ${color}`;
  };
  render(<InstallationPressable item={{ ...yard, ...flags }} />);
  expect(firstIcon()).toBe(card);
  screen.rerender(<InstallationPressable isToggle item={{ ...yard, ...flags }} />);
  expect(firstIcon()).toBe(switchRow);
});

// Any text other than "open" counts as closed, and undefined shows no pill at all.
test.each([
  { hasSupportRequest: 'open', shown: ['Support ticket open'] },
  { hasSupportRequest: 'close', shown: ['Request closed'] },
  { hasSupportRequest: undefined, shown: [] },
])('a request that is $hasSupportRequest shows as $shown', ({ hasSupportRequest, shown }) => {
  render(<InstallationPressable item={yard} hasSupportRequest={hasSupportRequest} />);
  // `queryAllByText` returns an empty list instead of throwing, which the case without a pill
  // needs.
  const pills = screen.queryAllByText(/Support ticket open|Request closed/);
  expect(pills.map(({ props }) => props.children)).toEqual(shown);
});

test('a card reports a press unless it is disabled or read-only', () => {
  render(<InstallationPressable item={yard} onPress={onPress} />);
  fireEvent.press(screen.getByText('Yard'));
  expect(onPress).toHaveBeenCalledWith(yard);

  // Neither of the next two presses may be reported, so the total stays at the one call made
  // above.
  screen.rerender(<InstallationPressable item={yard} onPress={onPress} disabled />);
  fireEvent.press(screen.getByText('Yard'));
  screen.rerender(<InstallationPressable item={yard} onPress={onPress} onlyRead />);
  fireEvent.press(screen.getByText('Yard'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a switch reports its installation, and an installation of another technician has no switch', () => {
  render(<InstallationPressable isToggle item={yard} toggleValue onPress={onPress} />);
  expect(screen.getByRole('switch', { name: 'Yard' })).toBeChecked();
  fireEvent.press(screen.getByRole('switch'));
  expect(onPress).toHaveBeenCalledWith(yard);

  // `onPress` and `toggleValue` are left out here; the technician's name takes the place of the
  // switch.
  screen.rerender(
    <InstallationPressable isToggle item={yard} isAssociatedToAnotherTechnician technicianData="Marco Rossi" />,
  );
  expect(screen.getByText('Associate with: Marco Rossi')).toBeTruthy();
  expect(screen.queryByRole('switch')).toBeNull();
});
