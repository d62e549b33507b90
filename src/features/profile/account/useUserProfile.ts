import { isFulfilled } from '@reduxjs/toolkit';
import { useState } from 'react';
import { authAsync, authSelectors } from '../../../account';
import { useLanguageHelper } from '../../../account/choices/useLanguageHelper';
import { useNationHelper } from '../../../account/choices/useNationHelper';
import { settingsActions, settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { UserTerm } from '../../../domain/records/people';
import { passwordRegex } from '../../../domain/validation';
import { useTranslation } from '../../../i18n/i18n';
import { changeAppLanguage } from '../../../i18n/translationManager';
import { warning } from '../../../platform/logger';
import { type SelectOption, useLoader } from '../../../ui';
import { type ProfileEdits, profileDraft } from './profileDraft';
import { profileFields } from './profileFields';

const NEWSLETTER = 'NewsletterSubscription';

/**
 * The signed-in user's account, for a screen that shows or edits it. The edits are kept apart from the stored record,
 * so fetching the record again does not discard them.
 */
export const useUserProfile = () => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const stored = useAppSelector(authSelectors.getUserInfo);
  const isTechnician = useAppSelector(authSelectors.getIsUserTechnician);
  const nations = useNationHelper(true);
  const languages = useLanguageHelper(true);
  const [edits, setEdits] = useState<ProfileEdits>({});
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  // The newsletter term as the user has just switched it. It counts until the stored record has new terms.
  const [newsletterChoice, setNewsletterChoice] = useState<{ term: UserTerm; over?: UserTerm[] }>();

  const draft = profileDraft(stored ?? {}, edits);
  const edit = (more: ProfileEdits) => setEdits((earlier) => ({ ...earlier, ...more }));
  const storedNewsletter = stored?.userTerms?.find(({ Description }) => Description === NEWSLETTER);
  const newsletter =
    newsletterChoice && newsletterChoice.over === stored?.userTerms ? newsletterChoice.term : storedNewsletter;

  /** Saves the profile and shows a toast with the outcome. Resolves with whether it was saved. */
  const sendUserProfileData = async (term = newsletter) => {
    setLoader(true);
    const user = { ...draft.userInfoTemp, userTerms: term ? [term] : [] };
    const opened = { ...stored, userTerms: storedNewsletter ? [storedNewsletter] : [] };
    const outcome = await dispatch(authAsync.editUserProfile({ user, opened, password: password || undefined }));
    if (isFulfilled(outcome)) toast.open({ type: 'success', title: 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS' });
    else toast.openErrorToast(outcome.payload?.code);
    setLoader(false);
    if (user.username) dispatch(authAsync.fetchUserInfo(user.username));
    return isFulfilled(outcome);
  };

  /** Saves the consent at once. */
  const setNewsletterSubscription = async (isAccepted: boolean) => {
    // The cloud finds a term by its identifier: without the stored term there is nothing to change.
    if (!newsletter) return toast.openErrorToast();
    const term: UserTerm = { ...newsletter, Value: isAccepted ? 'accepted' : 'not_accepted' };
    setNewsletterChoice({ term, over: stored?.userTerms });
    if (!(await sendUserProfileData(term))) setNewsletterChoice(newsletterChoice);
  };

  const onChangeAppLanguage = async (option: SelectOption) => {
    setLoader(true);
    languages.setSelectedAppLanguageItem(option);
    try {
      await changeAppLanguage(option.id.toLowerCase());
      // The requests below take the language code from the store.
      dispatch(settingsActions.setAppLanguageCode(option.id));
      const fetching = dispatch(authAsync.fetchDataForElaboration(isTechnician));
      // Without internet, as on a device's Wi-Fi, each request may take 20 seconds to fail: do not wait for them.
      if (!settingsSelectors.isOffline(getState())) await fetching;
    } catch (failure) {
      warning({ file: 'useUserProfile', functionName: 'onChangeAppLanguage' }, failure);
    }
    setLoader(false);
  };

  const passwordNotCompliant = !passwordRegex.test(password);
  const passwordsNotMatch = password !== confirmPassword;

  return {
    ...nations,
    ...languages,
    userProfileDataList: profileFields(t, {
      draft,
      edit,
      isTechnician,
      nation: nations.selectedNationItem?.description,
      language: languages.selectedLanguageItem?.description,
    }),
    setUserInfoTemp: edit,
    editButtonDisabled: draft.editButtonDisabled,
    password,
    setPassword,
    confirmPassword,
    setConfirmPassword,
    passwordNotCompliant,
    passwordsNotMatch,
    buttonChangePasswordDisabled: passwordNotCompliant || passwordsNotMatch,
    sendUserProfileData,
    newsletterSubscriptionValue: newsletter?.Value === 'accepted',
    setNewsletterSubscription,
    onChangeAppLanguage,
  };
};
