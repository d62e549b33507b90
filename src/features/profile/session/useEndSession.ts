import { isRejected } from '@reduxjs/toolkit';
import { authActions, authAsync, authSelectors } from '../../../account';
import { forgetDeletedAccount } from '../../../account/operations/deletedAccount.thunks';
import { envSelectors } from '../../../app/environment';
import { removeUserCredentials } from '../../../app/environment/secureStoreFunctions';
import { settingsActions, settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { useCloseAllToasts, useHelperToast } from '../../../app/toasts';
import { useBottomSheet, useLoader } from '../../../ui';

/** Logs out or removes the account. The calling component unmounts before that has ended, as all screens do. */
export const useEndSession = () => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { close } = useBottomSheet();
  const toast = useHelperToast();
  const closeAllToasts = useCloseAllToasts();

  const forgetCredentials = async () => {
    await removeUserCredentials(envSelectors.getCurrentQiroEnv(getState()));
    // The logout cancels running requests, and screens may have shown error toasts for them.
    if (!authSelectors.getUserLoggedIn(getState())) closeAllToasts();
  };

  /** When the cloud refuses the logout the user stays signed in, but the credentials are not remembered any more. */
  const logOut = async () => {
    setLoader(true);
    close();
    dispatch(authActions.setIsFirstLogout(false));
    // Change this before the logout, which stores the user's settings as they are at that moment.
    dispatch(settingsActions.setRememberLoginInfo(false));
    if (settingsSelectors.isOffline(getState())) {
      dispatch(authActions.logoutOffline());
      dispatch(authActions.setIsLoggedIn(false));
    } else {
      await dispatch(authAsync.sendLogout());
    }
    await forgetCredentials();
    setLoader(false);
  };

  const removeAccount = async (password: string, onEnd: () => void) => {
    setLoader(true);
    const outcome = await dispatch(authAsync.deleteUser(password));
    if (isRejected(outcome)) {
      toast.openErrorToast(outcome.payload?.code, outcome.payload?.message);
    } else {
      await dispatch(forgetDeletedAccount());
      dispatch(authActions.setIsFirstLogout(true));
      await forgetCredentials();
      toast.open({ type: 'success', title: 'REMOVE_ACCOUNT_DRAWER.SUCCESS_DELETE_TOAST' });
    }
    onEnd();
    setLoader(false);
  };

  return { logOut, removeAccount };
};
