import { useState } from 'react';
import { useAppProvider } from '../../app/providers/AppProvider';
import { DrawerTypes, settingsActions } from '../../app/settings';
import { useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { Connection } from '../../domain/enumerations/connection';
import type { DeviceModelEntry } from '../../domain/records/devices';
import { verbatim } from '../../i18n/i18n';
import { checkCameraPermission } from '../../platform/permissions';
import { useLoader } from '../../ui';
import { useLocalQiroKeyFunctions } from '../joining/useLocalQiroKeyFunctions';
import { technicianQiroKeyAsync } from '../qiroKey';

interface Continuations {
  onPressNeedAssistance: () => void;
  /** Without a model when the board does not say what it is */
  onAutoDetectSuccess: (model?: DeviceModelEntry) => void | Promise<void>;
  onCheckCameraPermissionSuccess: () => void;
}

/** Makes the phone ready for a new installation: on a KEY with a board behind it, or with a camera for the gateway's code. */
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
      const { message } = failure as { message?: string };
      toasts.open({ type: 'error', title: 'GLOBAL.STATUS_ERROR', subtitle: message ? verbatim(message) : undefined });
    } finally {
      setLoader(false);
    }
  };

  const { connectToExistentQiroKeysOrOpenDrawer } = useLocalQiroKeyFunctions({
    onAssistancePress: onPressNeedAssistance,
    onStartActionAfterConnection: detectBoard,
  });

  // A gateway's code can be typed too, so the user goes on without the camera once the drawer is closed.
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
