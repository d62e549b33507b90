/*
 * Finds which of the newest firmware files are already on the phone, checking only for local
 * installations. The result is stored with the list it was made for, and it is returned only while
 * that list is still the current one.
 */
import { useEffect, useState } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { checkFilesToDownload } from '../../firmware/firmwares.utils';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import { getHardwareVersion, getNewestFirmware } from './automationFirmware.selectors';

/** The board's newest firmware files that are on the phone, and whole. Absent while that is being found out. */
export const useDownloadedFirmware = (automationId: number) => {
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));
  const newest = useAppSelector((state) => getNewestFirmware(state, automationId));
  // While the hardware version is still loading, the newest firmware may yet change.
  const isHardwareAwaited = useAppSelector(
    (state) =>
      !getHardwareVersion(state, automationId) && installationsSelectors.getAdditionalAutomationInfoLoader(state),
  );
  // `of` is compared by identity, so `getNewestFirmware` must return the same array while nothing
  // changes. Otherwise the check would keep repeating.
  const [checked, setChecked] = useState<{ of: DownloadFileData[]; files: DownloadFileData[] }>();

  useEffect(() => {
    if (!isLocal) return;
    let isWanted = true;
    const fetchData = async () => {
      const { data } = await checkFilesToDownload(newest);
      if (isWanted) setChecked({ of: newest, files: data.filter(({ downloaded }) => downloaded) });
    };
    fetchData();
    return () => {
      isWanted = false;
    };
  }, [isLocal, newest]);

  // An empty array means that the check ended and found no complete file, unlike undefined.
  return checked?.of === newest && !isHardwareAwaited ? checked.files : undefined;
};
