/*
 * Builds links to the maker's web pages from the base addresses in the settings and a language or
 * country code. The contact and documentation pages look the code up and fall back to an English
 * page, other links only tell Italian from the rest, and the spare parts page takes the code
 * unchecked.
 */
import { settings } from '../platform/settings';

const { mainSite, trainingSite, documentationSite, appSupportPage, sparePartsPage } = settings.makerPages;

const CONTACT_PAGES: Record<string, string | undefined> = {
  it: '/it/contattaci',
  de: '/de/schreiben-sie-uns',
  es: '/es/contactenos',
  be: '/be/fr/contactez-nous',
  pl: '/pl/skontaktuj-sie-z-nami',
  fr: '/fr/public/support#contactez-nous',
  hr: '/hr/kontakt',
  nl: '/be/nl/ondersteuning',
};

/**
 * What the documentation site offers, not what the app offers: sk is missing here and leads to
 * /en.
 */
const DOCUMENTATION_LANGUAGES = ['it', 'en', 'fr', 'de', 'es', 'nl', 'pl', 'hu', 'ru', 'hr'];

const inItalian = (language: string, italian: string, international: string) =>
  language === 'it' ? italian : international;

// `language` and country are two-letter codes in lower case.
export const getCatalogLink = (language: string) => mainSite + inItalian(language, '/it/cataloghi/', '/global/en/');

export const getContactUsLink = (language: string) => mainSite + (CONTACT_PAGES[language] ?? '/global/en/contact-us');

export const getGenericSupportLink = () => `${mainSite}/global/en/support-for-installers/`;
export const getAppSupportLink = () => appSupportPage;
/**
 * The language has no effect on the result; only isApp decides.
 */
export const getSupportLink = (_language: string, isApp = false) =>
  isApp ? getAppSupportLink() : getGenericSupportLink();

/**
 * No slash is added, so the setting has to end exactly where the country code begins.
 */
export const getSparePartsLink = (country: string) => sparePartsPage + country;

export const getTrainingLabLink = (language: string) => trainingSite + inItalian(language, '/it/learn', '/learn');

export const getDocsLink = (language: string) =>
  `${documentationSite}/${DOCUMENTATION_LANGUAGES.includes(language) ? language : 'en'}`;

export const getQiroSiteLink = (language: string) => mainSite + inItalian(language, '/it/', '/global/en/');

export const getVYKConfiguratorLink = (language: string) =>
  mainSite +
  inItalian(language, '/it/configuratore-vyk/?step=vyk-config', '/global/en/vyk-configurator/?step=vyk-config');
