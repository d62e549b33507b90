import { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import type { RootState } from '../../../app/store';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { getIsFwAutomationInPrograss } from '../../firmware/firmwares.selectors';
import { useFetchAutomationStateGeneral } from '../../installations/useFetchAutomationStateGeneral';
import { useFetchDevicesState } from '../../installations/useFetchDevicesState';
import { useFetchTasks } from '../../installations/useFetchTasks';
import { getInstallationOfAutomation, getModelOfAutomation } from '../status/automationStatus.selectors';

/** Polling pauses on these screens, because they exchange board users with the board. */
const BOARD_USER_SCREENS: (string | undefined)[] = [
  MainStackScreen.TRANSMITTER_DETAILS,
  MainStackScreen.CHOOSE_TRANSMITTER,
  MainStackScreen.TRANSMITTER_ACQUISITION,
  MainStackScreen.TRANSMITTER_FUNCTION,
  MainStackScreen.ADD_LOCAL_TRANSMITTER_INFO,
  MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION,
  MainStackScreen.EDIT_LOCAL_TRANSMITTER,
  MainStackScreen.EDIT_GROUP_TRANSMITTER,
  ...Object.values(ExportImportBUListStackScreen),
];

/** Whether an automation can be asked for its status now. A board answers one request at a time. */
export const canAskStatus = (state: RootState, deviceId: number) =>
  !installationsSelectors.getTransmittersLoader(state) &&
  !installationsSelectors.getTransmittersInfoLoader(state) &&
  !installationsSelectors.getCreatedDeviceLoader(state) &&
  !installationsSelectors.getImportBuListLoader(state) &&
  !getIsFwAutomationInPrograss(state) &&
  (getInstallationOfAutomation(state, deviceId)?.isLocal
    ? isConnectedOnSite(state, deviceId)
    : !settingsSelectors.isOffline(state));

/** Polls an automation's status and tasks, also for the screens that open above the automation's main screen. */
export const useAutomationUpdates = (deviceId: number, isWanted: boolean, customerId?: number) => {
  const installation = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  const boardClass = useAppSelector((state) => getModelOfAutomation(state, deviceId)?.boardClass);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // A deleted automation has no installation, but its screen stays mounted below the result page.
  const polls = isWanted && !!installation;
  const pollsBoard =
    useAppSelector(
      (state) =>
        !BOARD_USER_SCREENS.includes(settingsSelectors.getCurrentScreen(state)) && canAskStatus(state, deviceId),
    ) && polls;
  const pollsTasks = polls && !isOffline && !installation.isLocal;

  useFetchDevicesState([deviceId], pollsBoard, installation?.isLocal, 'automation-details');
  useFetchAutomationStateGeneral(deviceId, boardClass, pollsBoard);
  useFetchTasks(pollsTasks, installation?.id, customerId, deviceId);
};
