import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { installationsAsync } from '../../../operations/installations';
import { getNewestFirmware } from '../../automations/details/automationFirmware.selectors';
import { useAutomationInfo } from '../../automations/details/useAutomationInfo';
import { getFwStage, getIsFwAutomationInPrograss } from '../firmwares.selectors';
import { useFileSelection } from '../update/useFileSelection';
import { useUploadSheet } from '../update/useUploadSheet';
import { offeredFiles } from './offeredFiles';
import { UploadLocalAutomationFw } from './UploadLocalAutomationFw';

export const useLocalAutomationUpdate = (deviceId: number, files: DownloadFileData[]) => {
  const dispatch = useThunkDispatch();
  const isFocused = useIsFocused();
  const stage = useAppSelector(getFwStage);
  const isTransferring = useAppSelector(getIsFwAutomationInPrograss);
  const { automationStatus, automationAdditionalInfo } = useAutomationInfo(deviceId);
  const { fwVersion, langResVersion, guiResVersion } = automationAdditionalInfo;
  const { openUpload, closeUpload } = useUploadSheet();
  // After a success it stays until the board has told its new versions.
  const [isUploading, setUploading] = useState(false);

  const offered = useMemo(
    () => offeredFiles(files, { fwVersion, langResVersion, guiResVersion }, stage),
    [files, fwVersion, langResVersion, guiResVersion, stage],
  );
  // The screen is given only what is on the phone.
  const newest = useAppSelector((state) => getNewestFirmware(state, deviceId));
  const needsDownload = !offered.length && offeredFiles(newest, automationAdditionalInfo, stage).length > 0;
  const { selectedFile, ...selection } = useFileSelection(offered);

  // A board that is taking a file is asked nothing else.
  useEffect(() => {
    if (!isFocused || isTransferring || !isDeviceOnline(automationStatus)) return;
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(deviceId)).then(() => setUploading(false));
  }, [dispatch, deviceId, isFocused, isTransferring, automationStatus]);

  const start = async () => {
    if (!selectedFile) return;
    const hasStarted = await openUpload(selectedFile, (file) => (
      <UploadLocalAutomationFw
        {...file}
        currFwVersion={fwVersion ?? ''}
        onFinishUpdate={(outcome) => outcome === 'error' && setUploading(false)}
        onButtonLinkPress={closeUpload}
      />
    ));
    setUploading(hasStarted);
  };

  return { offered, needsDownload, selection, canStart: !!selectedFile && !isUploading && !isTransferring, start };
};
