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
