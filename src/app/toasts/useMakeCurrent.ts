import { useCallback } from 'react';
import type { Dispatched } from '../../operations/operation';
import type { RootState } from '../store';
import { useAppStore } from '../storeHooks';
import { useAwaitedOperation } from './useAwaitedOperation';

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

  return useCallback(
    async (isCurrent: (state: RootState) => boolean, fetchList: () => Dispatched) =>
      isCurrent(getState()) || awaitOperation(fetchList()),
    [getState, awaitOperation],
  );
};
