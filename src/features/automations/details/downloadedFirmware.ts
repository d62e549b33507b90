import type { AppStore } from '../../../app/store';
import { installationsAsync } from '../../../operations/installations';
import { checkFilesToDownload } from '../../firmware/firmwares.utils';
import { getHardwareVersion, getNewestFirmware } from './automationFirmware.selectors';

/**
 * The board's newest firmware files that are on the phone, and whole. A board that has not told its hardware yet is
 * asked first; raises its refusal.
 */
export const fetchData = async (
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
  automationId: number,
) => {
  if (!getHardwareVersion(getState(), automationId))
    await dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId)).unwrap();
  const { data } = await checkFilesToDownload(getNewestFirmware(getState(), automationId));
  return data.filter(({ downloaded }) => downloaded);
};
