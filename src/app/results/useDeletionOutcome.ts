import { useState } from 'react';
import { useLoader } from '../../ui';
import type { RootState } from '../store';
import { useAppStore } from '../storeHooks';

/**
 * Whether the deletion before this page, or the last retry, has failed. Reads the store only once after each attempt,
 * and does not subscribe to it, because other operations set and clear the same errors.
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
