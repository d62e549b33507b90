import { boardServices } from '../platform/boardServices';
import { debug } from '../platform/logger';
import { i18n } from './i18n';
import { ALLOWED_LANGUAGES, AUTOMATIC_LANGUAGE, isSupported } from './languages';
import { getCurrentLanguageCode } from './phoneLanguage';
import { loadTexts } from './texts';

const supportedOrEnglish = (code: string) => (isSupported(code) ? code : ALLOWED_LANGUAGES.EN);

const switchTo = async (code: string) => {
  const language = supportedOrEnglish(code);
  await loadTexts(language);
  i18n.changeLanguage(language);
};

/** Before the user's own choice is known, texts are in the phone's language. */
export const initTranslation = () => switchTo(getCurrentLanguageCode());

export const changeAppLanguage = async (code: string) => {
  const isAutomatic = code === AUTOMATIC_LANGUAGE;
  const language = isAutomatic ? getCurrentLanguageCode() : code;
  debug({
    file: 'translation.manager',
    functionName: 'changeAppLanguage',
    message: isAutomatic ? `set automatic language! Device language: ${language}` : `set language: ${language}`,
  });
  await switchTo(language);
  // The board library has languages of its own, so it gets the phone's language even if the app has no texts for it.
  try {
    boardServices.setLanguage(language === ALLOWED_LANGUAGES.EN ? 'en-us' : `${language}-${language}`);
  } catch {
    // The app's start and every login wait for this function, and the app's own language has already changed.
  }
};
