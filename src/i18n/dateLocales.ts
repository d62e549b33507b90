import type { Locale } from 'date-fns';
import type { Language } from './languages';

// Functions, so that a locale is loaded only when it is first used.
const LOCALES: Record<Language, () => Locale> = {
  de: () => require('date-fns/locale/de').de,
  en: () => require('date-fns/locale/en-US').enUS,
  es: () => require('date-fns/locale/es').es,
  fr: () => require('date-fns/locale/fr').fr,
  it: () => require('date-fns/locale/it').it,
  nl: () => require('date-fns/locale/nl').nl,
  pl: () => require('date-fns/locale/pl').pl,
  ru: () => require('date-fns/locale/ru').ru,
  sk: () => require('date-fns/locale/sk').sk,
};

/** Names of months and weekdays, and the order of a date's parts. */
export const dateLocaleOf = (language: Language) => LOCALES[language]();
