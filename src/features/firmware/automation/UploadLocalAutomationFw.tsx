/*
 * Joins the upload hook to the drawer: `useLibraryUpload` runs `updateBoardFirmware` and returns
 * the progress, which `FwDrawerTemplate` displays. Aborting goes straight to the device library
 * through `abortFwUpdate`.
 */
import { useAppStore } from '../../../app/storeHooks';
import { abortFwUpdate } from '../../../devicelibs';
import { updateBoardFirmware } from '../../../operations/installations/boardFirmware';
import { FwDrawerTemplate } from '../update/FwDrawerTemplate';
import { type UploadDrawerProps, useLibraryUpload } from '../update/useLibraryUpload';

/** Sends one file to the automation's board, as soon as it is shown. */
export const UploadLocalAutomationFw = ({
  automationId,
  currFwVersion: currentVersion,
  ...drawer
}: UploadDrawerProps & { automationId: number; currFwVersion: string }) => {
  // The store itself is handed on, since `updateBoardFirmware` is called outside rendering, where
  // hooks can't be used.
  const store = useAppStore();
  const file = { automationId, path: drawer.path, currentVersion };
  const progress = useLibraryUpload((onProgress) => updateBoardFirmware(file, onProgress, store), drawer);

  return (
    <FwDrawerTemplate
      filename={drawer.filename}
      progress={progress}
      onAbortPress={abortFwUpdate}
      onLinkPress={drawer.onButtonLinkPress}
    />
  );
};
