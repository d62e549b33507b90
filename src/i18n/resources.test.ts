/*
 * Checks the translations in two ways. The first part walks the text tree of each language and
 * compares it with the English tree, so that a text added, moved or reshaped in one language alone
 * fails. The second part sends keys through the running translation function and covers its
 * fallbacks, date patterns and inserted values.
 */
import { i18n } from './i18n';
import { LANGUAGES, type Language } from './languages';
import { DEFAULT_RESOURCES, type TranslationKey, type TranslationTree } from './resources';

/**
 * Flattens the tree into pairs of full key and text, in file order: { A: { B: 'x' } } becomes
 * [['A.B', 'x']].
 */
const textsOf = (tree: TranslationTree, path = ''): [string, string][] =>
  Object.entries(tree).flatMap(([name, node]) =>
    typeof node === 'string' ? [[path + name, node]] : textsOf(node, `${path}${name}.`),
  );

/** The parts of a text that code or layout relies on, whatever the language. */
const formOf = (text: string) => ({
  placeholders: (text.match(/\{\{.*?\}\}/g) ?? []).sort(),
  marks: text.split('**').length - 1,
  lineBreaks: text.split('\n').length - 1,
  endsWithBlank: text.endsWith(' '),
  isEmpty: text === '',
});

const english = textsOf(DEFAULT_RESOURCES.en.translation);

describe.each(LANGUAGES)('the texts in %s', (language) => {
  const texts = textsOf(DEFAULT_RESOURCES[language].translation);
  const text = Object.fromEntries(texts);

  test('have the same keys in the same order, and the same form, as the English ones', () => {
    // This must come first: a key missing here would make `formOf` below fail on undefined instead
    // of naming the key.
    expect(texts.map(([key]) => key)).toEqual(english.map(([key]) => key));
    const otherForms = english.filter(([key, original]) => {
      return JSON.stringify(formOf(text[key])) !== JSON.stringify(formOf(original));
    });
    expect(otherForms.map(([key]) => key)).toEqual([]);
  });

  test('keep the texts that code compares', () => {
    const numbers = ['ONE', 'TWO', 'THREE', 'FOUR', 'FIVE'];
    const filters = numbers.map((number) => text[`AUTOMATION_DETAILS.FILTER_ITEM_${number}`]);
    // A set drops duplicates, so a size of 5 means that no two filters share a text.
    expect(new Set(filters).size).toBe(5);
    expect(text['TRANSMITTER_LIST.FILTER_ITEM_ONE']).toBe(filters[0]);
    expect(numbers.slice(0, 3).map((number) => text[`INSTALLATIONS_FILTERS.AUTOMATION_ITEM_${number}`])).toEqual([
      '0-10',
      '10-30',
      '30+',
    ]);
    // Within the profile menu, each of these two texts may occur only once, or comparing by text
    // could match another entry.
    const menu = texts.filter(([key]) => key.startsWith('USER_PROFILE_HOME.')).map(([, entry]) => entry);
    for (const entry of ['ADDRESS_BOOK', 'TEMPLATES']) {
      expect(menu.filter((other) => other === text[`USER_PROFILE_HOME.${entry}`])).toHaveLength(1);
    }
    const dateFormats = (tree: TranslationTree) => tree.DATE_FORMAT;
    expect(dateFormats(DEFAULT_RESOURCES[language].translation)).toEqual(dateFormats(DEFAULT_RESOURCES.en.translation));
  });
});

describe('a text', () => {
  // Months count from 0, so 2 is March. The time is local, as is the formatting, so the expected
  // texts don't depend on the time zone.
  const date = new Date(2024, 2, 5, 14, 7, 9, 250);

  test.each<{ label: string; language: Language; key: string; values?: Record<string, unknown>; text: string }>([
    { label: 'of an unknown key is the key', language: 'de', key: 'NOBODY.HOLDS.THIS', text: 'NOBODY.HOLDS.THIS' },
    { label: 'of a group is the key', language: 'de', key: 'GLOBAL.ERRORS', text: 'GLOBAL.ERRORS' },
    { label: 'of an inherited key is the key', language: 'en', key: 'constructor', text: 'constructor' },
    { label: 'with a date', language: 'it', key: 'DATE_FORMAT.DATE_TIME', values: { date }, text: '05/03/2024, 14:07' },
    {
      label: 'with a date for the cloud',
      language: 'ru',
      key: 'DATE_FORMAT.DATE_TIME_ISO',
      values: { date },
      text: '2024-03-05T14:07:09.250Z',
    },
    {
      label: 'with a month in its language',
      language: 'de',
      key: 'DATE_FORMAT.DATE_STRING_MONTH',
      values: { date: date.toISOString() },
      text: '05 März 2024',
    },
    { label: 'with no date', language: 'en', key: 'DATE_FORMAT.DATE', values: { date: '' }, text: '' },
    { label: 'with what is no date', language: 'en', key: 'DATE_FORMAT.DATE', values: { date: 'soon' }, text: 'soon' },
    {
      label: 'with a value that looks like a placeholder',
      language: 'en',
      key: 'HEADERS.TITLE_HOME',
      values: { name: '<b>{{name}}</b> & $&' },
      text: 'Hello <b>{{name}}</b> & $&',
    },
  ])('$label', ({ language, key, values, text }) => {
    // The language is kept at module level, and asking for a text before one is set throws an
    // error.
    i18n.changeLanguage(language);
    expect(i18n.t(key as TranslationKey, values)).toBe(text);
  });
});
