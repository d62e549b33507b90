import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import { getModelOfAutomation } from '../automations/status/automationStatus.selectors';

export const automationNameOf = (state: RootState, deviceId: number) =>
  installationsSelectors.getDeviceById(state, deviceId)?.name ?? '';

/** Empty for a model that the catalogue lacks. */
export const boardNameOf = (state: RootState, deviceId: number) =>
  getModelOfAutomation(state, deviceId)?.boardName ?? '';
