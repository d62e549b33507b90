import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import type { MainStackNavigation, MainStackParams } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { cancelAllFetch } from '../../../app/requests/fetch.slice';
import { useAppDispatch } from '../../../app/storeHooks';
import { useLoader, usePolling } from '../../../ui';

/** How many times the cloud is asked to initialise a gateway */
export const INIT_TRIES = 3;
export const INIT_TRY_DELAY = 5000;

const TIME_LIMIT = 120_000;
const CHECK_INTERVAL = 500;

// While the phone is locked, no check runs and nobody asks the cloud.
const LONGEST_GAP = 5000;
/** Enough to ask the registry and the gateway's status once more */
const TIME_TO_ASK_AGAIN = 30_000;

/** While `isWatching`, calls `onExpired` at every check after the time limit. */
export const useTimeLimit = (isWatching: boolean, onExpired: () => void) => {
  const [startTime] = useState(Date.now);
  const end = useRef(startTime + TIME_LIMIT);
  const lastCheck = useRef(startTime);

  usePolling(() => {
    const now = Date.now();
    if (now - lastCheck.current > LONGEST_GAP) end.current = Math.max(end.current, now + TIME_TO_ASK_AGAIN);
    lastCheck.current = now;
    if (isWatching && now > end.current) onExpired();
  }, CHECK_INTERVAL);
};

/** The exits of a screen that waits for a gateway. Polls and timers may call several of them: only the first counts. */
export const useWaitingScreen = () => {
  const { replace } = useNavigation<MainStackNavigation>();
  const dispatch = useAppDispatch();
  const rebuildStack = useRebuiltStack();
  const { setLoader } = useLoader();
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  const leave = (navigate: () => void) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    setLoader(false);
    navigate();
  };

  return {
    showConfirmed: (params: MainStackParams[MainStackScreen.GATEWAY_CONNECTION_CONFIRMED]) =>
      leave(() => replace(MainStackScreen.GATEWAY_CONNECTION_CONFIRMED, params)),
    showError: (params: MainStackParams[MainStackScreen.GATEWAY_ERROR_INIT_OR_CONNECTION]) =>
      leave(() => replace(MainStackScreen.GATEWAY_ERROR_INIT_OR_CONNECTION, params)),
    close: () =>
      leave(() => {
        dispatch(cancelAllFetch());
        rebuildStack(routesToInstallation({}));
      }),
  };
};
