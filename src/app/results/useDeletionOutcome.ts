import { useState } from 'react';
import { useLoader } from '../../ui';
import type { RootState } from '../store';
import { useAppStore } from '../storeHooks';

/**
 * Whether the deletion that led to the page has failed, and after it the last retry. It is read from the store when the
 * deletion has ended and not followed, since other operations set and clear the same errors.
 */
export const useDeletionOutcome = (hasFailedIn: (state: RootState) => boolean) => {
  const store = useAppStore();
  const { setLoader } = useLoader();
  const [hasFailed, setHasFailed] = useState(() => hasFailedIn(store.getState()));

  const retry = async (deletion: () => Promise<void>) => {
    setLoader(true);
    await deletion();
    setHasFailed(hasFailedIn(store.getState()));
    setLoader(false);
  };

  return { hasFailed, retry };
};
