import { useSyncExternalStore } from 'react';
import { formatters } from './formatters';
import { DEFAULT_LANGUAGE, type Language } from './languages';
import { DEFAULT_RESOURCES, type TranslationKey, type TranslationTree } from './resources';

type Values = Record<string, unknown>;

declare const readable: unique symbol;

/**
 * A text in the user's language. Where both a key and a text are allowed, this type keeps a mistyped key from passing
 * as a text.
 */
export type Translated = string & { [readable]: true };

/** For a text that needs no translation: a name, or a text from the cloud. */
export const verbatim = (text: string) => text as Translated;

export type Translate = (key: TranslationKey, values?: Values) => Translated;

const lookUp = (key: string, language: Language): string | undefined => {
  let found: string | TranslationTree = DEFAULT_RESOURCES[language].translation;
  for (const name of key.split('.')) {
    // A key can be a message from the cloud: "constructor" must not be found.
    if (typeof found === 'string' || !Object.hasOwn(found, name)) return undefined;
    found = found[name];
  }
  return typeof found === 'string' ? found : undefined;
};

const find = (key: string, language: Language) => lookUp(key, language) ?? lookUp(key, DEFAULT_LANGUAGE);

// A pattern may contain commas. An inserted value is not searched for further placeholders.
const fill = (text: string, values: Values, language: Language) =>
  text.replace(/\{\{([^},]*)(?:,([^}]*))?\}\}/g, (_, name: string, pattern?: string) => {
    const value = values[name.trim()];
    return String((pattern === undefined ? value : formatters(value, pattern.trim(), language)) ?? '');
  });

const translateInto =
  (language: Language): Translate =>
  (key, values = {}) => {
    const text = find(key, language);
    return verbatim(text === undefined ? key : fill(text, values, language));
  };

type Translation = { language: Language; t: Translate };

let current: Translation | undefined;
const listeners = new Set<() => void>();

const inUse = () => {
  if (!current) throw new Error('Texts are asked for before a language is chosen');
  return current;
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** The app's texts in the language in use. */
export const i18n = {
  get isInitialized() {
    return current !== undefined;
  },
  get language() {
    return inUse().language;
  },
  t: ((key, values) => inUse().t(key, values)) as Translate,
  exists: (key: string): key is TranslationKey => find(key, inUse().language) !== undefined,
  changeLanguage: (language: Language) => {
    // Otherwise every text on the screen would re-render.
    if (language === current?.language) return;
    current = { language, t: translateInto(language) };
    for (const listener of listeners) listener();
  },
};

/** For a key that contains a value from the cloud, for which the app may have no text. */
export const keyOr = (key: string, otherwise: TranslationKey) => (i18n.exists(key) ? key : otherwise);

/** The texts for a component, which re-renders when the language changes. */
export const useTranslation = () => useSyncExternalStore(subscribe, inUse, inUse);
