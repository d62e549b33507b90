/** The choice "automatic": follow the phone's language. */
export const AUTOMATIC_LANGUAGE = '00';

export const ALLOWED_LANGUAGES = {
  AUTOMATIC_LANGUAGE,
  DE: 'de',
  EN: 'en',
  ES: 'es',
  FR: 'fr',
  IT: 'it',
  NL: 'nl',
  PL: 'pl',
  RU: 'ru',
  SK: 'sk',
} as const;

export type Language = Exclude<(typeof ALLOWED_LANGUAGES)[keyof typeof ALLOWED_LANGUAGES], typeof AUTOMATIC_LANGUAGE>;

export const LANGUAGES = Object.values(ALLOWED_LANGUAGES).filter(
  (code): code is Language => code !== AUTOMATIC_LANGUAGE,
);

/** Texts missing in the current language come from this one. */
export const DEFAULT_LANGUAGE = ALLOWED_LANGUAGES.IT;

export const isSupported = (code: string): code is Language => LANGUAGES.some((language) => language === code);
