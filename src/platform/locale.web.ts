// The phones' library would first write numbers in each of the browser's languages, which holds up the first page.
const tag = () => globalThis.navigator?.language ?? 'en-US';

export const getPhoneLanguage = () => tag().split('-')[0];
export const getPhoneCountry = () => tag().match(/-([A-Z]{2})\b/)?.[1] ?? '';
