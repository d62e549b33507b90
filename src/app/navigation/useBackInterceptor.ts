import { useEffect } from 'react';
import type { MainStackNavigation } from './routeParams';

const WAYS_BACK = ['GO_BACK', 'POP'];

/** Starts an action when the user goes back from the screen, and not when it is left in any other way. */
export const useBackInterceptor = (navigation: Pick<MainStackNavigation, 'addListener'>, action: () => unknown) => {
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (WAYS_BACK.includes(data.action.type)) action();
      }),
    [navigation, action],
  );
};
