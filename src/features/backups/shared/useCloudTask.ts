import { useEffect, useEffectEvent, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { isGatewayMaster } from '../../../domain/devices/deviceKinds';
import { TaskState } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import { isTaskEnded } from '../../../domain/tasks/taskStates';
import { installationsAsync } from '../../../operations/installations';
import { useGatewayTask } from '../../installations/useGatewayTask';

const LONG_WAIT_MS = 10_000;

type TaskStage = 'PENDING' | 'ABORTING' | 'PROGRESS';

/**
 * Follows one task of the cloud on an automation, and calls `onEnd` once. This hook does not poll: the automation's
 * main screen, which stays mounted below, keeps the tasks in the store up to date.
 */
export const useCloudTask = (deviceId: number, onEnd: (status?: TaskState) => void) => {
  const { dispatch, getState } = useAppStore();
  const { openErrorToast } = useHelperToast();
  const { currentTask, setTaskId } = useGatewayTask(deviceId);
  const [ownId, setOwnId] = useState<number>();
  const [isAbortRequested, setAbortRequested] = useState(false);
  const [isLongWait, setLongWait] = useState(false);
  // Until `setTaskId` is called, `useGatewayTask` may follow another task of the automation.
  const task = currentTask?.id === ownId ? currentTask : undefined;

  useEffect(() => {
    const timer = setTimeout(() => setLongWait(true), LONG_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  const hasEnded = !!task && isTaskEnded(task);
  const end = useEffectEvent(() => onEnd(task?.status));
  useEffect(() => {
    if (hasEnded) end();
  }, [hasEnded]);

  const follow = (taskId: number, filter: { userId?: number; running?: boolean }) => {
    setOwnId(taskId);
    setTaskId(taskId);
    const device = installationsSelectors.getDeviceById(getState(), deviceId);
    const rootId = device && isGatewayMaster(device) ? device.id : device?.rootId;
    return dispatch(
      installationsAsync.getTasks({ ...filter, siteId: device?.siteId ?? undefined, deviceId: rootId ?? undefined }),
    );
  };

  const abort = async (userId?: number) => {
    if (!ownId) return;
    // Set before the request, so that a second tap does not abort a task that is already stopping.
    setAbortRequested(true);
    const outcome = await dispatch(installationsAsync.abortTasks({ taskIds: [ownId], userId }));
    if (!installationsAsync.abortTasks.rejected.match(outcome)) return;
    setAbortRequested(false);
    openErrorToast(outcome.payload?.code);
  };

  const isAborting = isAbortRequested || task?.status === TaskState.ABORTING;
  const stage = (): TaskStage => {
    if (task?.status === TaskState.PENDING) return 'PENDING';
    return isAborting ? 'ABORTING' : 'PROGRESS';
  };

  return { follow, abort, stage: stage(), progress: task?.progress ?? 0, isAborting, isLongWait };
};
