/*
 * Renders marked sentences through `ht` and checks the text shown, the links in their order, and
 * that pressing them calls `onPress` once per link.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { ht } from './markedText';
import { Text } from './Text';

/**
 * The sentence itself is passed as the key, so the cases rely on `t` giving back a key that has no
 * translation.
 */
const show = (text: string, onPress = jest.fn(), textToPrepend?: string) => {
  i18n.changeLanguage('en');
  const { t } = i18n;
  const marked = ht({ function18n: { language: 'en', t }, key: text as TranslationKey, onPress, textToPrepend });
  render(<Text testID="text">{marked}</Text>);
  return onPress;
};

// A mark that isn't closed reaches to the end of the text, and a text with "##" keeps its "**" as
// plain characters.
test.each([
  { text: 'I accept the **terms** (*)', links: ['terms'], shown: 'I accept the terms (*)' },
  { text: '**Terms** and **privacy**', links: ['Terms', 'privacy'], shown: 'Terms and privacy' },
  { text: 'Read **this page', links: ['this page'], shown: 'Read this page' },
  { text: 'Press **here**.', prefix: '*', links: ['here'], shown: '*Press here.' },
  { text: 'Nothing marked', links: [], shown: 'Nothing marked' },
  { text: 'A ##bold## word **here**', links: [], shown: 'A bold word **here**' },
])('"$text" reads "$shown"', ({ text, prefix, links, shown }) => {
  const onPress = show(text, undefined, prefix);
  expect(screen.getByTestId('text')).toHaveTextContent(shown);
  expect(screen.queryAllByRole('link').map(({ props }) => props.children)).toEqual(links);
  for (const link of screen.queryAllByRole('link')) fireEvent.press(link);
  expect(onPress).toHaveBeenCalledTimes(links.length);
});
