/*
 * Reads language and region from the phone's first locale at each call; a missing one becomes an
 * empty string.
 */
import { getLocales } from 'expo-localization';

export const getPhoneLanguage = () => getLocales()[0]?.languageCode ?? '';
export const getPhoneCountry = () => getLocales()[0]?.regionCode ?? '';
