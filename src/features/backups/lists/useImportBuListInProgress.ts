/*
 * Follows the cloud task of an import until it ends. The task id comes from the route and is
 * handed to `follow` on mount; when the task has ended, the callback refreshes the board users and
 * leaves the screen. The stage, progress and flags of `useCloudTask` go through to the screen
 * unchanged.
 */
import { useEffect, useEffectEvent } from 'react';
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { routesToAutomation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { TaskState } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { useCloudTask } from '../shared/useCloudTask';
import { useStoppedToast } from '../shared/useStoppedToast';
import type { ExportImportBUListStackProps } from './routes';

export const useImportBuListInProgress = ({
  route,
  navigation,
}: ExportImportBUListStackProps<ExportImportBUListStackScreen.IMPORT_BU_LIST_IN_PROGRESS>) => {
  const { dispatch, getState } = useAppStore();
  const tellStopped = useStoppedToast();
  const rebuildStack = useRebuiltStack();
  const { device, id: taskId, impersonificationUser } = route.params;
  const userId = impersonificationUser?.id;

  const { follow, abort, ...task } = useCloudTask(device.id, (status) => {
    // Fetches the board users even after a stopped or failed task, which may have written some of them.
    const data = installationsSelectors.getTransmitters(getState(), device.id);
    // Neither request is awaited, so the navigation below happens at once and the fresh data
    // reaches the store later.
    dispatch(installationsAsync.fetchTransmitterInfo(device.id));
    dispatch(installationsAsync.getBoardusers({ automationId: device.id, data }));

    // An aborted task returns to the previous screen with a toast. Any other end opens the results
    // page, which shows an error just for `ERROR`.
    if (status === TaskState.ABORTED) {
      tellStopped('GLOBAL.IMPORT_STOPPED');
      return navigation.goBack();
    }
    navigation.replace(MainStackScreen.RESULTS_STACK, {
      screen: ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT,
      params: { isError: status === TaskState.ERROR, isImportResult: true },
    });
  });

  // The effect event reads the current params, while the empty dependency list starts the
  // following on mount only. `void` drops the promise, which React would otherwise receive in
  // place of a cleanup function.
  const start = useEffectEvent(() => follow(taskId, { userId }));
  useEffect(() => void start(), []);

  return {
    ...task,
    stop: () => abort(userId),
    // Leaves the screen without calling `abort`, so the task is not stopped by this.
    goToAutomation: () =>
      rebuildStack(routesToAutomation({ siteId: device.siteId, deviceId: device.id, impersonificationUser })),
  };
};
