/*
 * Looks up an automation's name by device id, with an empty string when there is none.
 */
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';

export const automationNameOf = (state: RootState, deviceId: number) =>
  installationsSelectors.getDeviceById(state, deviceId)?.name ?? '';
