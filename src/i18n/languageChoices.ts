import { AUTOMATIC_LANGUAGE, DEFAULT_LANGUAGE, type Language } from './languages';

/** An entry in the lists of languages. `code` is for the app, `codeBE` for the user's record in the cloud. */
export type AppLanguage = { code: string; codeBE: string; language: string };

/** Its `language` is a translation key. All other languages have their own name there. */
export const automaticLanguage = {
  code: AUTOMATIC_LANGUAGE,
  codeBE: AUTOMATIC_LANGUAGE,
  language: 'AUTOMATIC_LANGUAGE',
} as const satisfies AppLanguage;

const named = (code: Language, language: string, codeBE = `${code}-${code.toUpperCase()}`) => ({
  code,
  codeBE,
  language,
});

export const languages = [
  named('it', 'Italiano'),
  named('en', 'English', 'en-US'),
  named('de', 'Deutsch'),
  named('es', 'Español'),
  named('fr', 'Français'),
  named('nl', 'Nederlands'),
  named('pl', 'Polski'),
  named('ru', 'Русский'),
  named('sk', 'Slovenčina'),
];

export const allowedAppLanguages: AppLanguage[] = [automaticLanguage, ...languages];

export const getAllowedAppLanguages = () => [...allowedAppLanguages];
export const getAllowedAppLanguagesCode = () => allowedAppLanguages.map(({ code }) => code);
export const getAppLanguageFromCode = (code: string) =>
  allowedAppLanguages.find((language) => language.code.toLowerCase() === code);
export const isAutomaticLanguageCode = (code: string) => code === AUTOMATIC_LANGUAGE;
export const getDefaulLanguage = () => languages.find(({ code }) => code === DEFAULT_LANGUAGE);
