import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import type { MainStackNavigation } from './routeParams';

const WAYS_BACK = ['GO_BACK', 'POP'];

/** Runs the action when the user goes back from the screen, but not when the screen is removed in another way. */
export const useBackInterceptor = (navigation: Pick<MainStackNavigation, 'addListener'>, action: () => unknown) => {
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (WAYS_BACK.includes(data.action.type)) action();
      }),
    [navigation, action],
  );
};

/**
 * Makes the back key and the swipe run `onBack`, as the header's arrow does, instead of closing the screen. Without
 * `onBack` they close it. What may also happen after the screen has closed belongs in `useBackInterceptor`.
 */
export const useWayBack = (onBack?: () => unknown) => {
  const { dispatch } = useNavigation();

  usePreventRemove(!!onBack, ({ data: { action } }) => {
    // When the app's own code goes back, the action has a source but no target. The back key gives neither, a swipe both.
    const isByUser = WAYS_BACK.includes(action.type) && (!action.source || !!action.target);
    if (isByUser) onBack?.();
    else dispatch(action);
  });
};
