import { useNavigation } from '@react-navigation/native';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useHelperToast } from '../../../app/toasts';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { LONG_VISIBLE_DURATION, useLoader } from '../../../ui';
import { findFilesOnPhone } from '../firmwares.utils';

/**
 * For updates that take the phone off the internet. The returned function finds those of the files that are on the
 * phone. If none is, a toast says so and leads to the download.
 */
export const useFilesOnPhone = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();

  return async (files: DownloadFileData[]) => {
    setLoader(true);
    const present = await findFilesOnPhone(files);
    setLoader(false);

    if (!present.length)
      toasts.open({
        type: 'info',
        title: 'GLOBAL.INFO',
        subtitle: 'FIRMWARE_UPDATE_TEMPLATE.NO_RELEASE_KNOWN',
        linkText: 'FIRMWARE_UPGRADE.TOAST_LINK',
        customVisibleDuration: LONG_VISIBLE_DURATION,
        onLinkPress: () => {
          toasts.close();
          navigate(MainStackScreen.FIRMWARE_STACK, { screen: FirmwaresStackScreen.FIRMWARE_UPGRADE });
        },
      });
    return present;
  };
};
