/*
 * Checks which installations the card offers, which pill each one shows and what the button hands
 * over. The tests press the visible texts, as a user would, and read the choice from the argument
 * of onPress.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { Installation } from '../../../domain/records/installations';
import { openScreen } from '../../../testing/openScreen';
import { ListInstallationsCard } from './ListInstallationsCard';

// FlatList re-renders on a timer, which on a slow machine would fire between two tests.
jest.useFakeTimers();

/**
 * Partial records cast to the full type; the card reads only these fields.
 */
const GATE = { id: 1, name: 'Gate' } as Installation;
const GARAGE = { id: 2, name: 'Garage' } as Installation;
const SHED = { id: 3, name: 'Shed', isLocal: true } as Installation;

// Only an open, unseen request for the same installation blocks it. A closed one still shows a
// pill but leaves the card free.
test.each([
  { label: 'no request', tickets: [], pill: undefined, isFree: true },
  { label: 'an open request', tickets: [{ siteId: 1 }], pill: 'Support ticket open', isFree: false },
  { label: 'a closed request', tickets: [{ siteId: 1, flagClosed: true }], pill: 'Request closed', isFree: true },
  { label: 'a request already seen', tickets: [{ siteId: 1, seen: true }], pill: undefined, isFree: true },
  { label: 'the request of another installation', tickets: [{ siteId: 2 }], pill: undefined, isFree: true },
])('an installation with $label shows the pill "$pill" and can be selected: $isFree', ({ tickets, pill, isFree }) => {
  const onPress = jest.fn();
  openScreen(<ListInstallationsCard installations={[GATE]} tickets={tickets} onPress={onPress} />);

  // Without a pill the query returns null, and the optional chaining turns that into the undefined
  // of the table.
  expect(screen.queryByText(/Support ticket open|Request closed/)?.props.children).toBe(pill);
  fireEvent.press(screen.getByText('Gate'));
  fireEvent.press(screen.getByText('Select'));
  // A blocked card ignores the press, so the button reports undefined rather than the
  // installation.
  expect(onPress).toHaveBeenCalledWith(isFree ? GATE : undefined);
});

test('selecting a second installation replaces the first selection', () => {
  const onPress = jest.fn();
  openScreen(<ListInstallationsCard installations={[GATE, GARAGE]} buttonText="Take it" onPress={onPress} />);

  // The order matters: the button comes last, after both cards have been pressed.
  for (const text of ['Gate', 'Garage', 'Take it']) fireEvent.press(screen.getByText(text));
  // Counting the checked radios shows that the first card was released, which the argument of
  // onPress alone would not prove.
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  expect(onPress).toHaveBeenCalledWith(GARAGE);
});

test('local installations are not offered', () => {
  openScreen(<ListInstallationsCard installations={[SHED]} onPress={() => {}} />);

  expect(screen.queryByText('Shed')).toBeNull();
  expect(screen.getByText('No installations')).toBeTruthy();
  // The button stays even with an empty list, since it depends only on onPress.
  expect(screen.getByText('Select')).toBeTruthy();
});
