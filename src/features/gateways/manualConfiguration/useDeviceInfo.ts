import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { NewAutomationData } from '../../../domain/records/devices';

type Field = Parameters<typeof installationsActions.setAutomationData>[0];

/** The form of the new automation. It is kept in the store so that the page that detects a board can fill it in. */
export const useDeviceInfo = () => {
  const dispatch = useAppDispatch();
  const deviceInfo = useAppSelector((state) => installationsSelectors.getAutomation(state).data);

  const setDeviceInfo = useCallback(
    (changes: Partial<NewAutomationData>) => {
      for (const [key, value] of Object.entries(changes))
        dispatch(installationsActions.setAutomationData({ key, value } as Field));
    },
    [dispatch],
  );

  return { deviceInfo, setDeviceInfo };
};
