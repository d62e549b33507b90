import { getPhoneCountry, getPhoneLanguage } from '../platform/locale';

/** The phone's language, supported or not. */
export const getCurrentLanguageCode = getPhoneLanguage;
export const getCurrentCountry = getPhoneCountry;
