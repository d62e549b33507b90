/*
 * Checks which optional parts the success and error pages show for given props. Each row's props
 * are laid over the required ones in PAGE, the page is opened, and the rendered screen is searched
 * for the texts, roles or test IDs that the row expects.
 */
import { screen } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import { ResultError, type ResultErrorProps } from './ResultError';
import { ResultSuccess, type ResultSuccessProps } from './ResultSuccess';

const nothing = () => {};
const PAGE = { title: 'Title', subtitle: 'Subtitle', textButton: 'Button', onPress: nothing };

test.each<{ props: Partial<ResultSuccessProps>; shown: boolean }>([
  { props: { textLink: 'Link' }, shown: true },
  { props: { textLink: 'Link', hasBottomLink: false }, shown: false },
  { props: { hasBottomLink: true }, shown: false },
])('a success page with $props shows its link: $shown', ({ props, shown }) => {
  openScreen(<ResultSuccess {...PAGE} {...props} />);
  expect(screen.queryAllByRole('link')).toHaveLength(shown ? 1 : 0);
});

// In these rows textLink alone shows nothing: the link appears once hasBottomLink, here a
// function, is passed too.
test.each<{ props: Partial<ResultErrorProps>; shows: string[] }>([
  { props: {}, shows: ['Need help?', 'Contact support'] },
  { props: { helper: false, textLink: 'Link' }, shows: [] },
  { props: { helper: false, textLink: 'Link', hasBottomLink: nothing }, shows: ['Link'] },
  { props: { helper: false, footerText: 'Problems?' }, shows: ['Problems?'] },
  { props: { helper: false, onPressBack: nothing }, shows: ['close'] },
])('an error page with $props shows $shows', ({ props, shows }) => {
  openScreen(<ResultError onSupportPress={nothing} {...PAGE} {...props} />);
  // The filter keeps the order of this list and 'close' is added last, so a row must name its
  // parts in the same order.
  const shown = ['Need help?', 'Contact support', 'Link', 'Problems?'].filter((text) => screen.queryByText(text));
  if (screen.queryByTestId('close')) shown.push('close');
  expect(shown).toEqual(shows);
});
