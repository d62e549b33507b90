/**
 * Turns a country name, in whatever case, into the country and language codes for web site URLs.
 * Both exported functions share one lookup but fall back separately, so a country listed without a
 * language still keeps its own country code: the United States gives 'us' with 'en'.
 */
type CountryCodes = { country: string; language?: string };

// The codes in the URLs of the maker's web site; some differ from the ISO codes.
const WEB_CODES: Record<string, CountryCodes> = {
  ITALY: { country: 'it', language: 'it' },
  'UNITED ARAB EMIRATES': { country: 'ae', language: 'ar' },
  BELGIUM: { country: 'be', language: 'fr' },
  NETHERLANDS: { country: 'nl', language: 'nl' },
  LUXEMBOURG: { country: 'lu', language: 'lu' },
  FRANCE: { country: 'fr', language: 'fr' },
  INDIA: { country: 'in', language: 'in' },
  RUSSIA: { country: 'ru', language: 'ru' },
  POLAND: { country: 'pl', language: 'pl' },
  'UNITED STATES': { country: 'us' },
  SLOVAKIA: { country: 'sk', language: 'sk' },
  SPAIN: { country: 'es', language: 'es' },
  GERMANY: { country: 'de', language: 'de' },
  CROATIA: { country: 'hr', language: 'hr' },
};

const codesOf = (countryName = ''): Partial<CountryCodes> => {
  // The table's keys are in capitals and must match in full; a missing name becomes '' and finds
  // no entry.
  const name = countryName.toUpperCase();
  return Object.hasOwn(WEB_CODES, name) ? WEB_CODES[name] : {};
};

export const countryNameToISO31661Alpha2CountryCode = (countryName?: string) => codesOf(countryName).country ?? 'uk';
export const countryNameToISO6391LanguageCode = (countryName?: string) => codesOf(countryName).language ?? 'en';
