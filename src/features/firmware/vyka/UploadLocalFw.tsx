/*
 * Sends the file at the drawer's path through the device library and shows the progress in a
 * drawer that can also abort it. The upload hook gets the sending function, and what it returns
 * feeds the template.
 */
import { abortFwUpdateVyka, updatedFirmwareVyka } from '../../../devicelibs';
import { EntryPanel } from '../../../devicelibs/jn';
import { FwDrawerTemplate } from '../update/FwDrawerTemplate';
import { type UploadDrawerProps, useLibraryUpload } from '../update/useLibraryUpload';

interface UploadLocalFwProps extends UploadDrawerProps {
  bootloaderMode?: boolean;
  recoveryMode?: boolean;
}

/** Sends one file to the access-control gateway behind the KEY, as soon as it is shown. */
export const UploadLocalFw = ({ bootloaderMode = false, recoveryMode = false, ...drawer }: UploadLocalFwProps) => {
  // The hook supplies onProgress, through which the library call reports back.
  const progress = useLibraryUpload(
    (onProgress) => updatedFirmwareVyka(new EntryPanel(), drawer.path, bootloaderMode, recoveryMode, onProgress),
    drawer,
  );

  return (
    <FwDrawerTemplate
      filename={drawer.filename}
      progress={progress}
      onAbortPress={abortFwUpdateVyka}
      onLinkPress={drawer.onButtonLinkPress}
    />
  );
};
