import { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import type { RootState } from '../../../app/store';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { useFetchAutomationStateGeneral } from '../../installations/useFetchAutomationStateGeneral';
import { useFetchDevicesState } from '../../installations/useFetchDevicesState';
import { useFetchTasks } from '../../installations/useFetchTasks';
import { getInstallationOfAutomation, getModelOfAutomation } from '../status/automationStatus.selectors';

/** A board answers one question at a time, and these screens keep it busy with its board users. */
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

const mayAskBoard = (state: RootState, deviceId: number, isLocal = false) =>
  !BOARD_USER_SCREENS.includes(settingsSelectors.getCurrentScreen(state)) &&
  !installationsSelectors.getTransmittersLoader(state) &&
  !installationsSelectors.getTransmittersInfoLoader(state) &&
  (isLocal ? isConnectedOnSite(state, deviceId) : !settingsSelectors.isOffline(state));

/** Keeps an automation's status and tasks up to date, also for the screens that are opened above its own. */
export const useAutomationUpdates = (deviceId: number, isWanted: boolean, customerId?: number) => {
  const installation = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  const boardClass = useAppSelector((state) => getModelOfAutomation(state, deviceId)?.boardClass);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // An automation that was deleted has no installation any more, while its screen still lies under the result page.
  const polls = isWanted && !!installation;
  const pollsBoard = useAppSelector((state) => mayAskBoard(state, deviceId, installation?.isLocal)) && polls;
  const pollsTasks = polls && !isOffline && !installation.isLocal;

  useFetchDevicesState([deviceId], pollsBoard, installation?.isLocal, 'automation-details');
  useFetchAutomationStateGeneral(deviceId, boardClass, pollsBoard);
  useFetchTasks(pollsTasks, installation?.id, customerId, deviceId);
};
