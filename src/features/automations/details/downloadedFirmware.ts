import type { AppStore } from '../../../app/store';
import { installationsAsync } from '../../../operations/installations';
import { findFilesOnPhone } from '../../firmware/firmwares.utils';
import { getHardwareVersion, getNewestFirmware } from './automationFirmware.selectors';

/**
 * The board's newest firmware files that are completely downloaded. If the board's hardware version is not known yet,
 * the board is asked first; throws when that fails.
 */
export const fetchData = async (
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
  automationId: number,
) => {
  if (!getHardwareVersion(getState(), automationId))
    await dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId)).unwrap();
  return findFilesOnPhone(getNewestFirmware(getState(), automationId));
};
