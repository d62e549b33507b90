/*
 * Returns a press handler that first gets the data of the downloaded files and then passes it to
 * the update screen as route params, so that screen opens with its files already at hand. A
 * failure on the way leaves the user on the current screen with an error toast.
 */
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';
import * as downloadedFirmware from './downloadedFirmware';

/** Opens the update of a local automation's board with the files that are on the phone. */
export const useOpenFirmwareUpdate = (deviceId: number, { navigate }: Pick<MainStackNavigation, 'navigate'>) => {
  const { dispatch, getState } = useAppStore();
  const { openErrorToast } = useHelperToast();
  const { setLoader } = useLoader();

  return async () => {
    setLoader(true);
    try {
      const downloadFileDataList = await downloadedFirmware.fetchData({ dispatch, getState }, deviceId);
      navigate(MainStackScreen.FIRMWARE_STACK, {
        screen: FirmwaresStackScreen.FIRMWARE_LOCAL_AUTOMATION_UPDATE,
        params: { downloadFileDataList, deviceId },
      });
    } catch (failure) {
      openErrorToast((failure as ThunkError).code, undefined, 'AUTOMATION_COMMANDS.ERROR');
    } finally {
      // Runs after success and failure alike. Without it, a failed fetch would leave the loader on
      // the screen.
      setLoader(false);
    }
  };
};
