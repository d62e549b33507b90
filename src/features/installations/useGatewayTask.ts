/*
 * Combines the task of a device with what its header shows. One hook follows a single board-user
 * task through the lists in the store, or creates it; the other adds the device's status and the
 * programming data of access-control gateways, then picks by model which operations to hand out.
 * Progress has two sources accordingly: the programming task for an access-control gateway, the
 * followed task for other devices.
 */
import { useEffect, useState } from 'react';
import { devicesApi } from '../../api';
import { HttpError } from '../../api/httpError';
import { useAppSelector, useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { TaskState, TaskType } from '../../domain/enumerations/tasks';
import { isVYKACGateway } from '../../domain/gateways/gatewayModels';
import { installationsSelectors } from '../../domain/installations';
import { isEqual } from '../../domain/installations/installations.equality';
import type { CloudTask } from '../../domain/records/tasks';
import { isTaskEnded, isTaskRunning } from '../../domain/tasks/taskStates';
import { error } from '../../platform/logger';
import { useOneAtATime } from '../../ui';
import { vykaAsync } from '../accesscontrol/data';
import { isActive } from '../accesscontrol/data/programmingStatus';
import { getCanVYKACBeProgrammed, getGwStatusLabel } from '../gateways/gatewayStatus';
import { staticBoardClassIcon } from './deviceIcons';

/** Follows the first task that is found running on the device or created here, and keeps it after its end. */
const useFollowedTask = (deviceId: number) => {
  const { openErrorToast } = useHelperToast();
  const tasks = useAppSelector(installationsSelectors.getSyncTask);
  const taskRunning = useAppSelector((state) => installationsSelectors.getRunningTaskByDeviceId(state, deviceId));
  const [taskId, setTaskId] = useState<number>();
  const [currentTask, setCurrentTask] = useState<CloudTask>();
  // True until the effect has run once, and again for the pass in which a running task is adopted.
  const [waitForInfo, setWaitForInfo] = useState(true);
  const runAlone = useOneAtATime();

  // Works in two passes. When task 5 is found running and none is followed, the first pass stores
  // the identifier 5; that change runs the effect again, which copies task 5 from the list. A list
  // without the followed task leaves the held one in place.
  useEffect(() => {
    const isFound = !taskId && !!taskRunning;
    if (isFound) setTaskId(taskRunning.id);
    else setCurrentTask((held) => tasks.find(({ id }) => id === taskId) ?? held);
    setWaitForInfo(isFound);
  }, [taskId, taskRunning, tasks]);

  const create = async () => {
    if (!deviceId) return;
    try {
      const answer = await devicesApi.createTask(deviceId);
      const id = answer.data;
      // An answer without an identifier, or with 0, counts as a refusal. The task followed so far
      // stays.
      if (!id) return openErrorToast('errorCode' in answer ? answer.errorCode : undefined);
      setTaskId(id);
      // Stands in until the cloud's list of tasks contains the new one.
      const type = TaskType.SYNC_BOARDUSERS;
      // If the answer is 7 and the list lacks it, the effect finds nothing and keeps this record.
      // Once a list contains 7, the listed task replaces it.
      setCurrentTask({ id, type, status: TaskState.PENDING, deviceId, progress: 0, endedAt: null });
    } catch (failure) {
      error({ file: 'use-sync-boardusers-task', functionName: 'createTask' }, failure);
      // Other failures carry no error code, so the toast gets undefined.
      openErrorToast(failure instanceof HttpError ? failure.error.errorCode : undefined);
    }
  };

  return { taskId, setTaskId, currentTask, taskRunning, waitForInfo, createTask: () => runAlone(create) };
};

/**
 * Kept outside the hook so that the style is the same object on every render. `BLOCKED` dims the
 * content and also stops touches.
 */
const SHOWN = { opacity: 1, pointerEvents: 'auto' } as const;
const BLOCKED = { opacity: 0.5, pointerEvents: 'none' } as const;

/**
 * The task of a device, and what the device's header shows. For an access-control gateway the task is its programming,
 * for other devices the synchronisation of board users.
 */
export const useGatewayTask = (deviceId: number) => {
  const dispatch = useThunkDispatch();
  const { openErrorToast } = useHelperToast();
  // `createTask` is taken out because it is passed on only for devices that are not access-control
  // gateways.
  const { createTask, ...followed } = useFollowedTask(deviceId);

  const modelId = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId)?.modelId);
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, deviceId));
  const configurationStates = useAppSelector(installationsSelectors.getDeviceModelsConfiguration);
  const taskStates = useAppSelector(installationsSelectors.getTaskStates);
  // `isEqual` keeps the former object while a new one has equal content, which avoids a render
  // after each fetch that brings no change.
  const taskActiveVyka = useAppSelector(({ vyka }) => vyka.taskActive.data ?? undefined, isEqual);
  const taskStatus = useAppSelector(({ vyka }) => vyka.taskStatus.data ?? undefined, isEqual);
  const changes = useAppSelector(({ vyka }) => vyka.changes.data.changes);

  const isVYKACGw = isVYKACGateway(modelId);
  const { currentTask } = followed;
  const isTaskInProgress = isVYKACGw
    ? isActive(taskActiveVyka?.status ?? '')
    : !!currentTask && isTaskRunning(currentTask);
  const gatewayOnline = status?.online;
  // Until both the status and the model are known there is no label, and the program button stays
  // disabled.
  const hasLabel = !!status && !!modelId;

  const abortVykaTask = () => dispatch(vykaAsync.abortTasks({ gatewayId: deviceId }));
  const onWriteVykaConfig = async () => {
    // The dispatched thunk resolves even when it fails, so the outcome has to be matched to notice
    // a failure.
    const outcome = await dispatch(vykaAsync.writeConfig({ gatewayId: deviceId }));
    if (vykaAsync.writeConfig.rejected.match(outcome)) openErrorToast(outcome.payload?.code, outcome.payload?.message);
  };

  // Operations that do not apply to the model are undefined, so a caller must check before calling
  // them. `isTaskTerminated` goes by the followed task for every model.
  return {
    ...followed,
    isVYKACGw,
    createTask: isVYKACGw ? undefined : createTask,
    abortVykaTask: isVYKACGw ? abortVykaTask : undefined,
    onWriteVykaConfig: isVYKACGw ? onWriteVykaConfig : undefined,
    taskActiveVyka: isVYKACGw ? taskActiveVyka : undefined,
    taskStates,
    isTaskInProgress,
    isTaskTerminated: !!currentTask && isTaskEnded(currentTask),
    styleTransmitterSyncInProgress: isTaskInProgress ? BLOCKED : SHOWN,
    taskStatus,
    changes,
    state: status,
    gatewayOnline,
    gwStatusLabel: hasLabel ? getGwStatusLabel(configurationStates, modelId, !!gatewayOnline, status) : undefined,
    leftButtonIcon: staticBoardClassIcon(modelId),
    disableVYKACProgramButton: !hasLabel || !getCanVYKACBeProgrammed(!!gatewayOnline, status),
  };
};
