/*
 * Connects an upload function to the drawer that shows it. `useDrawerWork` starts the upload once,
 * the progress callback feeds the returned state, and the result becomes a toast and a call of
 * `onFinishUpdate` before the drawer is closed.
 */
import { useState } from 'react';
import { useAppDispatch } from '../../../app/storeHooks';
import { type Toast, useHelperToast } from '../../../app/toasts';
import { i18n } from '../../../i18n/i18n';
import { firmwaresActions } from '..';
import { useDrawerWork } from './useDrawerWork';

export interface UploadDrawerProps {
  filename: string;
  path: string;
  /** Called once, also after the user has cancelled. */
  onFinishUpdate?: (outcome: 'success' | 'error') => void;
  /** Closes the drawer. */
  onButtonLinkPress: () => void;
}

export const outcomeToast = (isSuccess: boolean): Toast =>
  isSuccess
    ? { type: 'success', title: 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS' }
    : { type: 'error', title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR' };

/** Runs an upload through a device library, which never throws, and returns its progress. Polling stops meanwhile. */
export const useLibraryUpload = (
  upload: (onProgress: (percentage: number) => void) => Promise<{ success: boolean; errorMessage?: string }>,
  { onFinishUpdate, onButtonLinkPress }: UploadDrawerProps,
) => {
  const dispatch = useAppDispatch();
  const toasts = useHelperToast();
  const [progress, setProgress] = useState(0);

  useDrawerWork(async () => {
    // Set before the upload starts, so that polling is already off when the first data is sent.
    dispatch(firmwaresActions.setFwAutomationInPrograss(true));
    try {
      const { success, errorMessage } = await upload(setProgress);
      // The library's message is used as a translation key. Without a matching text the toast has
      // no subtitle, instead of showing a raw key.
      const reason = `GLOBAL.ERRORS_MESSAGE.${errorMessage}`;
      toasts.open({ ...outcomeToast(success), subtitle: i18n.exists(reason) ? reason : undefined });
      onFinishUpdate?.(success ? 'success' : 'error');
    } finally {
      // In `finally`, because polling would stay off if a callback above threw.
      dispatch(firmwaresActions.setFwAutomationInPrograss(false));
    }
  }, onButtonLinkPress);

  return progress;
};
