import { useState } from 'react';
import { useAppProvider } from '../../app/providers/AppProvider';
import { DrawerTypes, settingsActions } from '../../app/settings';
import { useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { Connection } from '../../domain/enumerations/connection';
import type { DeviceModelEntry } from '../../domain/records/devices';
import { verbatim } from '../../i18n/i18n';
import type { ThunkError } from '../../operations/returnError';
import { checkCameraPermission } from '../../platform/permissions';
import { useLoader } from '../../ui';
import { useLocalQiroKeyFunctions } from '../joining/useLocalQiroKeyFunctions';
import { technicianQiroKeyAsync } from '../qiroKey';

interface Continuations {
  onPressNeedAssistance: () => void;
  /** `model` is absent when the board does not identify itself. */
  onAutoDetectSuccess: (model?: DeviceModelEntry) => void | Promise<void>;
  onCheckCameraPermissionSuccess: () => void;
}

/**
 * Prepares the phone for a new installation: connects it to a KEY on a board, or gets the camera for a gateway's code.
 */
export const useChooseQiroKeyType = ({
  onPressNeedAssistance,
  onAutoDetectSuccess,
  onCheckCameraPermissionSuccess,
}: Continuations) => {
  const thunkDispatch = useThunkDispatch();
  const { disconnect } = useAppProvider();
  const { loader, setLoader } = useLoader();
  const toasts = useHelperToast();
  const [chooseConnection, setChooseConnection] = useState<Connection>();

  const detectBoard = async () => {
    setLoader(true);
    try {
      await onAutoDetectSuccess(await thunkDispatch(technicianQiroKeyAsync.autodetectQiroKey()).unwrap());
    } catch (failure) {
      const { code, message } = failure as ThunkError;
      if (code) toasts.openErrorToast(code, message);
      else
        toasts.open({ type: 'error', title: 'GLOBAL.STATUS_ERROR', subtitle: message ? verbatim(message) : undefined });
    } finally {
      setLoader(false);
    }
  };

  const { connectToExistentQiroKeysOrOpenDrawer } = useLocalQiroKeyFunctions({
    onAssistancePress: onPressNeedAssistance,
    onStartActionAfterConnection: detectBoard,
  });

  // The code can also be typed, so the user continues without the camera after closing the drawer.
  const askForCamera = async () => {
    if (await checkCameraPermission()) return onCheckCameraPermissionSuccess();
    thunkDispatch(
      settingsActions.setDrawer({
        drawerType: DrawerTypes.CAMERA_SETTINGS_NOT_ENABLED,
        customAction: onCheckCameraPermissionSuccess,
      }),
    );
  };

  const onChooseConnectionTypeCardPress = async (connection: Connection) => {
    setChooseConnection(connection);
    if (connection === Connection.LOCAL) await connectToExistentQiroKeysOrOpenDrawer(async () => {});
    if (connection === Connection.CONNECTED) await askForCamera();
  };

  return { onChooseConnectionTypeCardPress, chooseConnection, disconnect, thunkDispatch, loader, setLoader };
};
