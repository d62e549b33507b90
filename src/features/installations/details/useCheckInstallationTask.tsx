/*
 * Keeps a locked sheet over the front screen for as long as that screen's device is being
 * restored. A navigation listener records the front screen and its device in a ref; coverFront
 * compares this record with the running tasks and opens or closes the sheet. It runs after each
 * store change and whenever another sheet is shown or the current one goes away. A navigation by
 * itself only updates the record.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { isUIBlockingTaskType } from '../../../domain/tasks/taskStates';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import type { InstallationDetailsContext } from './details.types';
import { TaskInProgressDrawer } from './TaskInProgressDrawer';
import { useBackToInstallation } from './useBackToInstallation';

interface FrontScreen {
  currentScreen: string;
  deviceId?: number;
}

// The screens that stay usable while a device is restored
const OPEN_SCREENS: string[] = [
  BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS,
  MainStackScreen.INSTALLATION_DETAILS,
];

/**
 * Covers the screens of a device with a locked sheet while the cloud restores it. The installation's screen runs this
 * hook, because it stays mounted below them.
 */
export const useCheckInstallationTask = ({ navigation, siteId, impersonificationUser }: InstallationDetailsContext) => {
  const { getState, subscribe } = useAppStore();
  const sheet = useBottomSheet();
  const backToInstallation = useBackToInstallation({ siteId, impersonificationUser });
  // A ref, because a new front screen needs no render. It is undefined until the first navigation
  // event.
  const front = useRef<FrontScreen>(undefined);

  useEffect(
    () =>
      navigation.addListener('state', ({ data: { state } }) => {
        const { name, params } = state.routes[state.index];
        // Screens name the device differently in their parameters: the automation's details use
        // deviceId, the quick setup automationId. A screen with neither leaves the device
        // undefined.
        const { deviceId, automationId } = (params ?? {}) as { deviceId?: number; automationId?: number };
        front.current = { currentScreen: name, deviceId: deviceId ?? automationId };
      }),
    [navigation],
  );

  // An effect event sees the props and the sheet of the latest render, so the effects below need
  // not list them as dependencies.
  const coverFront = useEffectEvent((shownSheet?: BOTTOM_SHEET_ID) => {
    const state = getState();
    // Read-only mode leaves the sheets alone: nothing is opened, and nothing is closed either.
    if (installationsSelectors.isReadOnlyMode(state)) return;

    const isCovered = shownSheet === BOTTOM_SHEET_ID.TASK_IN_PROGRESS;
    const isRestored = installationsSelectors
      .getRunningTasks(state)
      .some(({ deviceId, type }) => deviceId === front.current?.deviceId && isUIBlockingTaskType(type));
    if (!isRestored) {
      // Closes only this hook's own sheet; another one that happens to be open stays.
      if (isCovered) sheet.close();
    } else if (!isCovered && front.current && !OPEN_SCREENS.includes(front.current.currentScreen)) {
      sheet.open({
        id: BOTTOM_SHEET_ID.TASK_IN_PROGRESS,
        locked: true,
        content: <TaskInProgressDrawer siteId={siteId} onButtonPress={backToInstallation} />,
      });
    }
  });

  const shownSheet = sheet.id;
  // Checks again when the shown sheet changes, so a cover that was replaced by another sheet comes
  // back while the restore still runs.
  useEffect(() => coverFront(shownSheet), [shownSheet]);
  // Subscribes anew when the sheet object changes, so that the callback passes on the current id.
  useEffect(() => subscribe(() => coverFront(sheet.id)), [subscribe, sheet]);
};
