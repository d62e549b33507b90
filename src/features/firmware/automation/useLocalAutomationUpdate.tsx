/*
 * Works out which downloaded files suit a board, why there may be none, and whether an upload can
 * start. The board's versions come from the store and feed `offeredFiles`; its result feeds the
 * selection, and the selected file feeds `start`. The effect requests the board's info, so the
 * list follows when new versions reach the store.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { installationsAsync } from '../../../operations/installations';
import { getNewestFirmware } from '../../automations/details/automationFirmware.selectors';
import { useAutomationInfo } from '../../automations/details/useAutomationInfo';
import { getFirmwaresCategories, getFwStage, getIsFwAutomationInPrograss } from '../firmwares.selectors';
import type { Obstacle } from '../update/FirmwareUpdateTemplate';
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

  const offered = useMemo(
    () => offeredFiles(files, { fwVersion, langResVersion, guiResVersion }, stage),
    [files, fwVersion, langResVersion, guiResVersion, stage],
  );
  // `files` has only the downloaded files. The catalogue tells whether there are newer ones to download.
  const newest = useAppSelector((state) => getNewestFirmware(state, deviceId));
  const hasCatalogue = useAppSelector((state) => getFirmwaresCategories(state).length > 0);
  // The order matters. Without a catalogue there is nothing to compare, and without `fwVersion`
  // the board would count as 0.0.0, so old releases would look new. Undefined with no file on
  // offer means that the catalogue has nothing newer either.
  const findObstacle = (): Obstacle | undefined => {
    if (offered.length) return undefined;
    if (!hasCatalogue) return 'NO_RELEASE_KNOWN';
    if (!fwVersion) return 'VERSION_NOT_READ';
    return offeredFiles(newest, automationAdditionalInfo, stage).length ? 'NOT_DOWNLOADED' : undefined;
  };
  const { selectedFile, ...selection } = useFileSelection(offered);

  // Send no other request to the board while it receives a file.
  useEffect(() => {
    // The end of a transfer changes `isTransferring` and runs the effect again, so the info is
    // requested anew after an update. Returning to the screen or the board coming online does the
    // same.
    if (!isFocused || isTransferring || !isDeviceOnline(automationStatus)) return;
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(deviceId));
  }, [dispatch, deviceId, isFocused, isTransferring, automationStatus]);

  const start = () =>
    selectedFile &&
    openUpload(selectedFile, (file) => (
      <UploadLocalAutomationFw
        {...file}
        automationId={deviceId}
        currFwVersion={fwVersion ?? ''}
        onButtonLinkPress={closeUpload}
      />
    ));

  // A running transfer blocks the start even when a file is selected, so that two uploads don't
  // overlap.
  return {
    offered,
    obstacle: findObstacle(),
    selection,
    canStart: !!selectedFile && !isTransferring,
    start,
  };
};
