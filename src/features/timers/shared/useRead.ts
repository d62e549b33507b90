import { isFulfilled } from '@reduxjs/toolkit';
import { INCOMPLETE_ANSWER } from '../../../api/answers';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { EntryKind } from './entryKinds';

/** Resolves with whether the read has succeeded. Only an incomplete answer shows a toast, other failures do not. */
export const useRead = () => {
  const dispatch = useThunkDispatch();
  const { genericErrorToast } = useHelperToast();

  return async (reading: ReturnType<EntryKind['read']>) => {
    const outcome = await dispatch(reading);
    if (isFulfilled(outcome)) return true;
    if (outcome.payload?.message === INCOMPLETE_ANSWER) genericErrorToast();
    return false;
  };
};
