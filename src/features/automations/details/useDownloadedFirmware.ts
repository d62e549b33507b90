import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { getDownloadFileData } from '../../firmware/firmwares.selectors';
import { checkFilesToDownload } from '../../firmware/firmwares.utils';
import { getModelOfAutomation, isInLocalInstallation } from '../status/automationStatus.selectors';

/** The board's newest firmware files that are on the phone, and whole. Absent while they are being checked. */
export const useDownloadedFirmware = (automationId: number) => {
  const { getState } = useAppStore();
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));
  const device = useAppSelector((state) => getModelOfAutomation(state, automationId)?.boardName);
  // Until the board has told of itself, a file could be one for other hardware.
  const hwVersion = useAppSelector((state) => {
    const info = installationsSelectors.getAdditionalAutomationInfo(state, automationId);
    return info?.hwVersion?.toString() ?? (info?.fwVersion ? '0' : undefined);
  });
  const [files, setFiles] = useState<DownloadFileData[]>();

  useEffect(() => {
    if (!isLocal) return;
    let isWanted = true;
    const fetchData = async () => {
      setFiles(undefined);
      const newest = device && hwVersion ? getDownloadFileData(getState(), { device, hwVersion }) : [];
      const { data } = await checkFilesToDownload(newest);
      if (isWanted) setFiles(data.filter(({ downloaded }) => downloaded));
    };
    fetchData();
    return () => {
      isWanted = false;
    };
  }, [getState, isLocal, device, hwVersion]);

  return files;
};
