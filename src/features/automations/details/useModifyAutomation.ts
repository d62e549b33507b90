/*
 * Returns a handler that opens the edit form for one device and, once the form reports a save, has
 * the local data sync checked for the installation given to the hook.
 */
import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import type { Installation, SiteDevice } from '../../../domain/records/installations';
import { useLocalDataSyncCommands } from '../../../operations/sync/LocalDataSyncProvider';

/** Opens the form with an automation's name and description. */
export const useModifyAutomation = (installation?: Installation) => {
  const { navigate } = useNavigation<MainStackNavigation>();
  const { checkOnRestartLocalDataSyncProcess } = useLocalDataSyncCommands();

  return ({ id, modelId }: SiteDevice) =>
    navigate(MainStackScreen.MODIFY_INSTALLATION, {
      deviceId: id,
      isVirtualAutomation: modelId === GatewayModelID.VIRTUAL_DEVICE,
      onSaveResult: (isSaved) => {
        // The form also reports when nothing was saved, and then no check starts. The
        // installation, possibly undefined, is the one from the render that made the handler.
        if (isSaved) checkOnRestartLocalDataSyncProcess(installation);
      },
    });
};
