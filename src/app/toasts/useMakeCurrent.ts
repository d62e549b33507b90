import { useCallback } from 'react';
import type { Dispatched } from '../../operations/operation';
import { settingsSelectors } from '../settings';
import type { RootState } from '../store';
import { useAppStore } from '../storeHooks';
import { useAwaitedOperation } from './useAwaitedOperation';
import { useHelperToast } from './useHelperToast';

/**
 * For whoever chooses from a stored list, judges by it or writes a record of it. A list is current from a successful
 * fetch until the next failed one, or until an accepted change that was not followed by a fetch.
 *
 * The returned function fetches the list under the busy overlay unless `isCurrent` already holds. It shows a failure
 * and resolves with whether the list is current now.
 */
export const useMakeCurrent = () => {
  const { getState } = useAppStore();
  const awaitOperation = useAwaitedOperation();
  const { noConnenctionErrorToast } = useHelperToast();

  return useCallback(
    async (isCurrent: (state: RootState) => boolean, fetchList: () => Dispatched) => {
      if (isCurrent(getState())) return true;
      if (!settingsSelectors.isOffline(getState())) return awaitOperation(fetchList());
      // On a device's Wi-Fi a request to the cloud would take 20 seconds to fail.
      noConnenctionErrorToast();
      return false;
    },
    [getState, awaitOperation, noConnenctionErrorToast],
  );
};
