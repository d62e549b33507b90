/*
 * Checks which handlers of a notification card answer a press, whether a screen reader on iOS can
 * get to controls inside pressable cards, and whether grid cells grow to a common height. The
 * handlers report to one shared mock with a word that names them, and the mock is cleared before
 * each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { i18n } from '../../i18n/i18n';
import { Grid } from './Grid';
import { InfoQiroCard } from './InfoQiroCard';
import { NotificationCard, type NotificationCardProps } from './NotificationCard';

i18n.changeLanguage('en');

const pressed = jest.fn();
beforeEach(() => pressed.mockClear());

const notice = {
  title: 'title',
  linkText: 'link',
  secondLinkText: 'second link',
  onCardPress: () => pressed('card'),
  onLinkPress: () => pressed('link'),
  onSecondLinkPress: () => pressed('second link'),
};

// The answers stand in the order of the presses: title, link, second link. Without options the
// body is not pressable and the second link is not drawn, so only "link" remains.
test.each<{ label: string; props: NotificationCardProps; answers: string[] }>([
  { label: 'without options', props: {}, answers: ['link'] },
  { label: 'with a touchable body', props: { touchabledDisabled: false }, answers: ['card', 'link'] },
  { label: 'with a close button', props: { withClose: true }, answers: ['card', 'link', 'second link'] },
  { label: 'without links', props: { withClose: true, hideLink: true }, answers: ['card'] },
  { label: 'of a closed request', props: { type: 'support-closed' }, answers: ['card', 'link'] },
])('a notification card $label reacts to presses on $answers', ({ props, answers }) => {
  render(<NotificationCard {...notice} {...props} />);
  for (const text of ['title', 'link', 'second link']) {
    const element = screen.queryByText(text);
    // The event climbs from the text to the nearest handler, so a press on a plain title reaches
    // the body if that is pressable.
    if (element) fireEvent.press(element);
  }
  // Each call is an array of arguments, so flat turns [["card"], ["link"]] into ["card", "link"].
  expect(pressed.mock.calls.flat()).toEqual(answers);
});

// VoiceOver reads out an accessible element as one thing and never enters it.
test.each([
  { label: 'a notification card', card: <NotificationCard {...notice} touchabledDisabled={false} />, controls: 1 },
  { label: 'a notification card with a close button', card: <NotificationCard {...notice} withClose />, controls: 3 },
  { label: 'a help card', card: <InfoQiroCard link="link" onCardPress={pressed} />, controls: 1 },
])('on iOS a screen reader reaches the links and the close button inside $label', ({ card, controls }) => {
  render(card);
  // Climbs from the control's parent to the root and fails at an accessible host element. Only
  // host elements, whose type is a string, count.
  const isReached = ({ parent }: ReactTestInstance): boolean =>
    !parent || (!(typeof parent.type === 'string' && parent.props.accessible) && isReached(parent));
  const inside = [...screen.queryAllByRole('link'), ...screen.queryAllByTestId('close')];
  expect(inside.filter(isReached)).toHaveLength(controls);
});

test('every cell of a grid becomes as high as the highest', () => {
  const { root } = render(<Grid dataSource={['a', 'b', 'c']} renderItem={(text) => <Text>{text}</Text>} />);
  const cells = () => root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  // The fourth cell gets no layout event below, yet it must take the height of 140 too.
  expect(cells()).toHaveLength(4);
  for (const [position, height] of [100, 140, 100].entries()) {
    fireEvent(cells()[position], 'layout', { nativeEvent: { layout: { height } } });
  }
  for (const cell of cells()) expect(cell).toHaveStyle({ minHeight: 140 });
});
