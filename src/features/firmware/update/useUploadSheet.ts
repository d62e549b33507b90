import type { ReactNode } from 'react';
import { useAppDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { firmwaresActions } from '..';
import { isOnPhone } from '../firmwares.utils';

type Drawer = (file: { filename: string; path: string }) => ReactNode;

/** The one way to an upload. A file that is missing or damaged could leave a device dead: it is never sent. */
export const useUploadSheet = () => {
  const dispatch = useAppDispatch();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();

  /** Shows the drawer, which sends the file. Answers whether it did. */
  const openUpload = async (file: DownloadFileData, drawer: Drawer) => {
    const { fromUrl, toFile } = file.downloadFileOptions;
    setLoader(true);
    const isWhole = await isOnPhone(file).catch(() => false);
    setLoader(false);

    if (isWhole) {
      open({
        id: BOTTOM_SHEET_ID.UPLOAD_FIRMWARES_FILE,
        locked: true,
        content: drawer({ filename: file.filename, path: toFile }),
      });
    } else {
      close();
      dispatch(firmwaresActions.setFirmwareDownloadedByUrls([{ url: fromUrl, downloaded: false }]));
      dispatch(firmwaresActions.setFWUpgradeAvailable(true));
      toasts.open({
        type: 'error',
        title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR',
        subtitle: 'FIRMWARE_UPDATE_TEMPLATE.FILE_NOT_WHOLE',
      });
    }
    return isWhole;
  };

  return { openUpload, closeUpload: close };
};
