import { abortFwUpdate, updatedFirmware } from '../../../devicelibs';
import { FwDrawerTemplate } from '../update/FwDrawerTemplate';
import { type UploadDrawerProps, useLibraryUpload } from '../update/useLibraryUpload';

/** Sends one file to the board behind the KEY, as soon as it is shown. */
export const UploadLocalAutomationFw = ({
  currFwVersion,
  ...drawer
}: UploadDrawerProps & { currFwVersion: string }) => {
  const progress = useLibraryUpload((onProgress) => updatedFirmware(drawer.path, currFwVersion, onProgress), drawer);

  return (
    <FwDrawerTemplate
      filename={drawer.filename}
      progress={progress}
      onAbortPress={abortFwUpdate}
      onLinkPress={drawer.onButtonLinkPress}
    />
  );
};
