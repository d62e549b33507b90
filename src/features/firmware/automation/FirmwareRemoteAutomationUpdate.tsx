/*
 * Lets the user pick one of the downloaded files and opens a sheet that uploads it. The choice is
 * held by `useFileSelection`; `start` passes the chosen file to `useUploadSheet`, which renders
 * `UploadLocalAutomationFw` with it. In contrast to the local screen, the files are not compared
 * with the versions on the board.
 */
import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { installationsAsync } from '../../../operations/installations';
import type { FirmwaresStackProps } from '../routes';
import { FirmwareUpdateTemplate } from '../update/FirmwareUpdateTemplate';
import { useFileSelection } from '../update/useFileSelection';
import { useUploadSheet } from '../update/useUploadSheet';
import { AutomationUpdateScreen } from './AutomationUpdateScreen';
import { UploadLocalAutomationFw } from './UploadLocalAutomationFw';

/** The update screen of an automation in a cloud installation. It offers all files of `downloadFileDataList`. */
export const FirmwareRemoteAutomationUpdate = ({
  route,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_REMOTE_AUTOMATION_UPDATE>) => {
  const { deviceId, downloadFileDataList } = route.params;
  const dispatch = useThunkDispatch();
  // `selectedFile` is kept apart because the template takes the rest of the selection as props,
  // while the file is needed here for `start` and the button.
  const { selectedFile, ...selection } = useFileSelection(downloadFileDataList);
  const { openUpload, closeUpload } = useUploadSheet();

  // Does nothing without a chosen file. After the update the automation's info is fetched again,
  // as the stored one dates from before it.
  const start = () =>
    selectedFile &&
    openUpload(selectedFile, (file) => (
      <UploadLocalAutomationFw
        {...file}
        automationId={deviceId}
        currFwVersion=""
        onFinishUpdate={() => dispatch(installationsAsync.fetchAdditionalAutomationInfo(deviceId))}
        onButtonLinkPress={closeUpload}
      />
    ));

  return (
    <AutomationUpdateScreen deviceId={deviceId}>
      <FirmwareUpdateTemplate
        {...selection}
        downloadFileDataList={downloadFileDataList}
        hasAvailableUpdate={downloadFileDataList.length > 0}
        updateButtonDisabled={!selectedFile}
        onStartUpdateConfirmed={start}
      />
    </AutomationUpdateScreen>
  );
};
