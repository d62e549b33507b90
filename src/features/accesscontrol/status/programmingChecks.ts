import type { AppDispatch, RootState } from '../../../app/store';
import { debug } from '../../../platform/logger';
import { vykaAsync, vykaSelectors } from '../data';

// Both checks run repeatedly, so their failures are not shown.

const file = 'gateway-details.status';

/**
 * Fetches the task's status before the active task. A task that has ended is not active any more, and only its status,
 * fetched with the identifier still in the store, tells how it ended.
 */
export const checkVykacTask = (gatewayId: number) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const taskId =
    vykaSelectors.taskActive.getTasksActiveList(getState())?.id ||
    vykaSelectors.taskStatus.getTaskStatus(getState())?.id;

  if (taskId) {
    const message = `Fetching task status for : ${gatewayId} and taskId: ${taskId}`;
    debug({ file, functionName: 'checkVykacTaskStatus', message });
    const outcome = await dispatch(vykaAsync.fetchTaskStatus({ gatewayId, taskId }));
    if (vykaAsync.fetchTaskStatus.rejected.match(outcome)) return;
  }

  debug({ file, functionName: 'checkVykacTaskActive', message: `Fetching active tasks for: ${gatewayId}` });
  await dispatch(vykaAsync.fetchTasksActive({ gatewayId }));
};

export const checkVykacChanges = (gatewayId: number) => async (dispatch: AppDispatch) => {
  debug({ file, functionName: 'checkVykacChanges', message: `Fetching changes for: ${gatewayId}` });
  await dispatch(vykaAsync.fetchChanges({ gatewayId }));
};
