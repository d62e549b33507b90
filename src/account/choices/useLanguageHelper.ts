/*
 * Combines two independent choices, the account's language and the app's language, into one set of
 * lists, selections and setters. The stored values come from the store and decide the order and
 * the first selection in `useChoice`. The setters change just the local selection, so the caller
 * has to store the result.
 */
import { useMemo } from 'react';
import { settingsSelectors } from '../../app/settings';
import { useAppSelector } from '../../app/storeHooks';
import { useTranslation } from '../../i18n/i18n';
import { allowedAppLanguages, isAutomaticLanguageCode, languages } from '../../i18n/languageChoices';
import { getSignupData, getUserInfo } from '../auth.selectors';
import { useChoice } from './useChoice';

/**
 * Built once outside the hook, so the array stays the same between renders and `useChoice` does
 * not sort it again each time.
 */
const ACCOUNT_OPTIONS = languages.map(({ codeBE, language }) => ({ id: codeBE, description: language }));

/** The languages to choose from: those of the account, in the profile or in the sign-up, and those of the app. */
export const useLanguageHelper = (forProfile = false) => {
  const { t } = useTranslation();
  // Without a loaded user this is undefined, and then no account language is selected.
  const accountLanguage = useAppSelector((state) =>
    forProfile ? getUserInfo(state)?.language : getSignupData(state).language,
  );
  const appLanguage = useAppSelector(settingsSelectors.getAppLanguageCode);
  // The automatic entry's text is translated, so the options are rebuilt when `t` changes.
  const appOptions = useMemo(
    () =>
      allowedAppLanguages.map(({ code, language }) => ({
        id: code,
        description: isAutomaticLanguageCode(code) ? t('AUTOMATIC_LANGUAGE') : language,
      })),
    [t],
  );
  const ofAccount = useChoice(ACCOUNT_OPTIONS, accountLanguage);
  const ofApp = useChoice(appOptions, appLanguage);

  return {
    getLanguages: ofAccount.list,
    selectedLanguageItem: ofAccount.selected,
    setSelectedLanguageItem: ofAccount.setSelected,
    getAppLanguages: ofApp.list,
    selectedAppLanguageItem: ofApp.selected,
    setSelectedAppLanguageItem: ofApp.setSelected,
  };
};
