import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { envSelectors } from '../../app/environment';
import { readUserCredentials } from '../../app/environment/secureStoreFunctions';
import { settingsSelectors } from '../../app/settings';
import { PREFETCH_SECONDS, usePrefetch } from '../../app/signedIn/usePrefetch';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { useLoader } from '../../ui';
import { getLoginData, getUserInfo } from '../auth.selectors';
import { loginWithCredentials } from '../operations/session.thunks';

/**
 * Signs a remembered user in again, once, as soon as the phone is online: when the app starts, it may not know its
 * network yet. If this fails, the page with the login button stays.
 */
export const useAutoLogin = ({ isReady }: { isReady: boolean }) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const prefetch = usePrefetch();
  // The value when the app started: a user who asks to be remembered later is signing in manually.
  const [isRemembered] = useState(() => settingsSelectors.getRememberLoginInfo(getState()));
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const isNetworkKnown = useAppSelector(settingsSelectors.isNetworkKnown);
  // On another screen, the user may already be signing in to another account.
  const isShown = useIsFocused();
  const hasTried = useRef(false);

  useEffect(() => {
    if (!isReady || !isRemembered || isOffline || !isShown || hasTried.current) return;
    if (!isNetworkKnown) {
      // A tap on the login button would leave the page.
      setLoader(true);
      return () => setLoader(false);
    }
    hasTried.current = true;

    const logIn = async () => {
      const env = envSelectors.getCurrentQiroEnv(getState());
      const credentials = await readUserCredentials(true, env, getLoginData(getState()));
      if (!credentials.username || !credentials.password) return;

      const outcome = await dispatch(loginWithCredentials(credentials));
      if (loginWithCredentials.fulfilled.match(outcome) && getUserInfo(getState())) {
        await prefetch(credentials.username, true);
      }
    };
    // Shown before the first `await`: a tap between the overlay of `useStartUp` and this one would leave the page.
    setLoader(true, PREFETCH_SECONDS);
    logIn().finally(() => setLoader(false));
  }, [isReady, isRemembered, isOffline, isNetworkKnown, isShown, dispatch, getState, prefetch, setLoader]);
};
