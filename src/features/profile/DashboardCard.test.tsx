/*
 * Checks which texts each kind of card shows, and in which order, and that a press reaches its
 * handler even when the card shows nothing. The height of small cards is checked on its own, as a
 * plain function of the screen's width.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '../../i18n/i18n';
import { DashboardCard, type DashboardCardProps, smallCardHeight } from './DashboardCard';

beforeAll(() => i18n.changeLanguage('en'));

// The texts are compared by their children, so a count stays a number: 0, not '0'. The cast in the
// last row lets a type through that the union does not have.
test.each<DashboardCardProps & { texts: (string | number)[] }>([
  { type: 'ticket', value: 0, title: 'Requests', texts: ['Requests', 0, 'Open'] },
  { type: 'ticket', value: undefined, title: 'Requests', texts: ['Requests', '-', 'Open'] },
  { type: 'installations', value: [2, 0], title: 'Sites', texts: ['Sites', 2, 'Local', 0, 'Connected'] },
  { type: 'installations', value: 2, title: 'Sites', texts: [] },
  { type: 'contacts', value: 3, title: 'People', texts: ['People', 3, 'Contacts'] },
  { type: 'gateway-qiro-key', value: 1, title: 'Ignored', texts: ['QIRO Key', 1, 'QIRO Key'] },
  { type: 'user-profile-tickets', value: 4, title: 'Requests', texts: [4, 'Requests'] },
  { type: 'something-new' as 'ticket', value: 4, title: 'Sites', texts: [] },
])('the card "$type" with $value shows $texts', ({ texts, ...props }) => {
  const onPress = jest.fn();
  render(<DashboardCard {...props} onPress={onPress} />);
  expect(screen.queryAllByText(/./).map((text) => text.props.children)).toEqual(texts);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Both rows follow from a margin of 16: (360 - 48) / 2 is 156, while (420 - 48) / 2 would be 186
// and is cut to 180.
test.each([
  [360, 156],
  [420, 180],
])('on a screen %d wide a small card is %d high', (screenWidth, height) => {
  expect(smallCardHeight(screenWidth)).toBe(height);
});
