import type { ReactNode } from 'react';
import { useAppDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { firmwaresActions } from '..';
import { isOnPhone } from '../firmwares.utils';

type Drawer = (file: { filename: string; path: string }) => ReactNode;

/** Opens the drawer of every firmware upload. A damaged file is never sent: it could make the device unusable. */
export const useUploadSheet = () => {
  const dispatch = useAppDispatch();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();

  /** Shows the drawer, which sends the file. Resolves with false if the file is missing or damaged. */
  const openUpload = async (file: DownloadFileData, drawer: Drawer) => {
    const { fromUrl, toFile } = file.downloadFileOptions;
    setLoader(true);
    const isWhole = await isOnPhone(file).catch(() => false);
    setLoader(false);

    if (isWhole) {
      open({
        id: BOTTOM_SHEET_ID.UPLOAD_FIRMWARES_FILE,
        locked: true,
        exclusive: true,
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
