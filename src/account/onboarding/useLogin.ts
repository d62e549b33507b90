/*
 * Holds the state and the actions of the login form. Stored credentials for the current
 * environment fill the form, and `logIn` checks what it contains in the cloud or, offline, against
 * what the phone holds. An accepted login goes on to `prefetch` under the same busy overlay.
 * `isRefused` marks credentials that were turned down, until the next edit.
 */
import { useEffect, useRef, useState } from 'react';
import { chooseEnvironment, envSelectors, QIRO_ENV } from '../../app/environment';
import {
  readInfoFromSecureStore,
  readUserCredentials,
  SECURE_KEY,
  saveQiroEnvInSecureStore,
} from '../../app/environment/secureStoreFunctions';
import { DrawerTypes, settingsActions, settingsSelectors } from '../../app/settings';
import { PREFETCH_SECONDS, usePrefetch } from '../../app/signedIn/usePrefetch';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { useLoader } from '../../ui';
import { getLoginData, getUserInfo } from '../auth.selectors';
import { followOwner, loginWithCredentials, normalizeUsername } from '../operations/session.thunks';

const TAPS_TO_NEXT_ENVIRONMENT = 10;

/**
 * The environments form a ring: from PROD, ten taps lead to STAGING, ten more to DEV, then to DEV2
 * and back to PROD.
 */
const NEXT_ENVIRONMENT = {
  [QIRO_ENV.STAGING]: QIRO_ENV.DEV,
  [QIRO_ENV.DEV]: QIRO_ENV.DEV2,
  [QIRO_ENV.DEV2]: QIRO_ENV.PROD,
  [QIRO_ENV.PROD]: QIRO_ENV.STAGING,
};

const NOTHING_TYPED = { username: '', password: '', isPasswordStored: false };

export const useLogin = () => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { genericErrorToast, noConnenctionErrorToast } = useHelperToast();
  const prefetch = usePrefetch();
  const env = useAppSelector(envSelectors.getCurrentQiroEnv);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const [{ username, password, isPasswordStored }, setCredentials] = useState(NOTHING_TYPED);
  // Only the initial state of the checkbox. Ticking it changes nothing in the store here; `logIn`
  // hands the choice to `prefetch`.
  const [isRemembered, setIsRemembered] = useState(() => !!settingsSelectors.getRememberLoginInfo(getState()));
  const [isRefused, setIsRefused] = useState(false);
  const titleTaps = useRef(0);

  // Runs again when the environment or the checkbox changes, since the stored credentials depend
  // on both. The user may type while they are being read, so the form is checked inside the state
  // updater, when the answer is there.
  useEffect(() => {
    // The stored choice counts, not only the checkbox, which anybody who holds the phone could tick.
    const wasRemembered = !!settingsSelectors.getRememberLoginInfo(getState());
    readUserCredentials(isRemembered && wasRemembered, env, getLoginData(getState())).then((stored) => {
      // Fills in only an empty form: beside another username, the stored password would be somebody else's.
      const filledIn = { ...stored, isPasswordStored: !!stored.password };
      setCredentials((typed) => (typed.username || typed.password ? typed : filledIn));
    });
  }, [env, isRemembered, getState]);

  const onTitlePress = async () => {
    titleTaps.current += 1;
    if (titleTaps.current < TAPS_TO_NEXT_ENVIRONMENT) return;
    titleTaps.current = 0;
    // The effect above fills only an empty form, so without this reset the credentials of the
    // environment being left would stay in it.
    setCredentials(NOTHING_TYPED);
    setIsRemembered(false);
    const next = NEXT_ENVIRONMENT[env];
    dispatch(chooseEnvironment[next]());
    await saveQiroEnvInSecureStore(next);
    await dispatch(followOwner());
  };

  /** Offline, only the last user of this phone can sign in, with the last password they used. */
  const logInOffline = async () => {
    // Without login data and user info on the phone, there is nobody to compare with. The drawer
    // opens in that case, and the credentials are not marked as refused.
    const held = getLoginData(getState());
    if (!held || !getUserInfo(getState())) {
      dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.LOGIN_OFFLINE_ERROR }));
      return false;
    }
    const lastPassword = await readInfoFromSecureStore(SECURE_KEY.LAST_PASS, env);
    // The typed name is normalized before the comparison, so a spelling that `normalizeUsername`
    // evens out is not refused. The password must match exactly.
    const isKnown = normalizeUsername(username) === held.username && password === lastPassword;
    setIsRefused(!isKnown);
    return isKnown;
  };

  const logInOnline = async () => {
    const outcome = await dispatch(loginWithCredentials({ username, password }));
    if (loginWithCredentials.fulfilled.match(outcome)) return true;

    // Only 400 and 401 blame the credentials. A failure without a code counts as a missing
    // connection, and another code, such as 500, gives the generic toast.
    const code = outcome.payload?.code;
    if (code === 400 || code === 401) setIsRefused(true);
    else if (code === undefined) noConnenctionErrorToast();
    else genericErrorToast();
    return false;
  };

  // The overlay covers both the login and `prefetch`, and `finally` removes it even if one of them
  // throws. A refused login has already told the user why, so the toast here is only for a
  // `prefetch` that fails after an accepted login.
  const logIn = async () => {
    setLoader(true, PREFETCH_SECONDS);
    try {
      const isAccepted = await (isOffline ? logInOffline() : logInOnline());
      if (isAccepted && !(await prefetch(username, isRemembered))) genericErrorToast();
    } finally {
      setLoader(false);
    }
  };

  // Each edit goes through here, so the mark of a refused login disappears as soon as the user
  // corrects something.
  const change = (changes: Partial<typeof NOTHING_TYPED>) => {
    setIsRefused(false);
    setCredentials((typed) => ({ ...typed, ...changes }));
  };

  return {
    username,
    setUsername: (text: string) => change({ username: text }),
    password,
    // The rest of a stored password after an edit is still a secret, so only an empty field ends `isPasswordStored`.
    setPassword: (text: string) => change({ password: text, ...(!text && { isPasswordStored: false }) }),
    isPasswordStored,
    isRemembered,
    toggleRemembered: () => setIsRemembered((remembered) => !remembered),
    isRefused,
    isOffline,
    canLogIn: !!username && !!password,
    logIn,
    onTitlePress,
  };
};
