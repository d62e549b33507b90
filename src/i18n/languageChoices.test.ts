/*
 * Checks how language codes and country names are looked up, including the results for input that
 * the tables don't hold.
 */
import { countryNameToISO6391LanguageCode, countryNameToISO31661Alpha2CountryCode } from './countries';
import { getAppLanguageFromCode } from './languageChoices';

// The lookup lowers the case of the listed codes but not of its argument, so 'EN' finds nothing
// while 'en' does.
test.each([
  { code: '00', codeBE: '00' },
  { code: 'en', codeBE: 'en-US' },
  { code: 'de', codeBE: 'de-DE' },
  { code: 'EN', codeBE: undefined },
])('the language of code $code is $codeBE for the cloud', ({ code, codeBE }) => {
  expect(getAppLanguageFromCode(code)?.codeBE).toBe(codeBE);
});

test.each([
  { name: 'ITALY', country: 'it', language: 'it' },
  { name: 'United States', country: 'us', language: 'en' },
  { name: 'The Netherlands', country: 'uk', language: 'en' },
  { name: undefined, country: 'uk', language: 'en' },
])('web pages for $name are those of $country in $language', ({ name, country, language }) => {
  expect(countryNameToISO31661Alpha2CountryCode(name)).toBe(country);
  expect(countryNameToISO6391LanguageCode(name)).toBe(language);
});
