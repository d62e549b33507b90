/*
 * Gives the texts of a language synchronously from the bundled JSON files. Loading ahead does
 * nothing here, but callers can await it all the same.
 */
import type { Language } from './languages';
import type { TranslationTree } from './resources';

/**
 * The paths are written out because the bundler resolves only literal ones.
 */
const TEXTS: Record<Language, () => TranslationTree> = {
  de: () => require('./resources/de.json'),
  en: () => require('./resources/en.json'),
  es: () => require('./resources/es.json'),
  fr: () => require('./resources/fr.json'),
  it: () => require('./resources/it.json'),
  nl: () => require('./resources/nl.json'),
  pl: () => require('./resources/pl.json'),
  ru: () => require('./resources/ru.json'),
  sk: () => require('./resources/sk.json'),
};

export const textsOf = (language: Language) => TEXTS[language]();

/** The phone apps bundle all languages. */
export const loadTexts = async (_language: Language) => {};
