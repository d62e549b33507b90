import { useState } from 'react';
import { useAppDispatch } from '../../../app/storeHooks';
import { type Toast, useHelperToast } from '../../../app/toasts';
import { firmwaresActions } from '..';
import { useDrawerWork } from './useDrawerWork';

export interface UploadDrawerProps {
  filename: string;
  path: string;
  /** Called once, also after the user has cancelled. */
  onFinishUpdate: (outcome: 'success' | 'error') => void;
  /** Closes the drawer. */
  onButtonLinkPress: () => void;
}

export const outcomeToast = (isSuccess: boolean): Toast =>
  isSuccess
    ? { type: 'success', title: 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS' }
    : { type: 'error', title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR' };

/** Runs an upload of a device library, which never throws, and gives its progress. Meanwhile nobody polls the devices. */
export const useLibraryUpload = (
  upload: (onProgress: (percentage: number) => void) => Promise<{ success: boolean }>,
  { onFinishUpdate, onButtonLinkPress }: UploadDrawerProps,
) => {
  const dispatch = useAppDispatch();
  const toasts = useHelperToast();
  const [progress, setProgress] = useState(0);

  useDrawerWork(async () => {
    dispatch(firmwaresActions.setFwAutomationInPrograss(true));
    try {
      const { success } = await upload(setProgress);
      toasts.open(outcomeToast(success));
      onFinishUpdate(success ? 'success' : 'error');
    } finally {
      dispatch(firmwaresActions.setFwAutomationInPrograss(false));
    }
  }, onButtonLinkPress);

  return progress;
};
