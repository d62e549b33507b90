/*
 * Supplies the notice screen with the stored notices, newest first, and with a refresh that keeps
 * a loader on while it runs.
 */
import { isRejected } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { expo } from '../../../../app.json';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';

export const useNotifications = () => {
  const dispatch = useThunkDispatch();
  const { loader, setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const held = useAppSelector(installationsSelectors.getNotifications);
  // The copy matters because reverse works in place and would otherwise change the array held in
  // the store. Nothing held yet gives an empty list.
  const notices = useMemo(() => [...(held ?? [])].reverse(), [held]);

  const refresh = async () => {
    setLoader(true);
    // A dispatched thunk does not throw on failure but resolves to a rejected action. That is why
    // the outcome is inspected, and why the loader is switched off on both paths.
    const outcome = await dispatch(installationsAsync.getNotifications({ appId: expo.android.package }));
    if (isRejected(outcome)) genericErrorToast();
    setLoader(false);
  };

  return { notices, isRefreshing: loader, refresh };
};
