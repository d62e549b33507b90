// In a browser, expo-localization would first format numbers in each of the user's languages, which delays the first
// page.
const tag = () => globalThis.navigator?.language ?? 'en-US';

export const getPhoneLanguage = () => tag().split('-')[0];
export const getPhoneCountry = () => tag().match(/-([A-Z]{2})\b/)?.[1] ?? '';
