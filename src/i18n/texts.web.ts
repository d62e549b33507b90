import type { Language } from './languages';
import type { TranslationTree } from './resources';

const FILES: Record<Language, () => Promise<{ default: unknown }>> = {
  de: () => import('./resources/de.json'),
  en: () => import('./resources/en.json'),
  es: () => import('./resources/es.json'),
  fr: () => import('./resources/fr.json'),
  it: () => import('./resources/it.json'),
  nl: () => import('./resources/nl.json'),
  pl: () => import('./resources/pl.json'),
  ru: () => import('./resources/ru.json'),
  sk: () => import('./resources/sk.json'),
};

const loaded: Partial<Record<Language, TranslationTree>> = {};

export const textsOf = (language: Language) => loaded[language] ?? {};

/** A browser loads a language when it is chosen: all nine would double the download before the first page. */
export const loadTexts = async (language: Language) => {
  loaded[language] ??= (await FILES[language]()).default as TranslationTree;
};
