import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { VykaStatus } from '../../../domain/enumerations/accessControl';
import type { VykaTask } from '../../../domain/records/accessControl';
import type { useGatewayTask } from '../../installations/useGatewayTask';
import { vykaActions, vykaAsync, vykaSelectors } from '../data';
import { isActive, taskInAborted, taskInError, taskInSuccess } from '../data/programmingStatus';
import { checkVykacChanges, checkVykacTask } from './programmingChecks';

/** The tasks whose outcome was shown. Several screens in the stack may follow the same task: only one shows it. */
const toldEnds = new WeakSet<VykaTask>();

/** Starts, aborts and follows the programming of an access-control gateway, and shows a toast with its outcome. */
export const useProgramming = (gatewayId: number, gateway: ReturnType<typeof useGatewayTask>) => {
  const { isVYKACGw, isTaskInProgress, taskActiveVyka, taskStatus, onWriteVykaConfig, abortVykaTask } = gateway;
  const { dispatch, getState } = useAppStore();
  const { openErrorToast, genericSuccessToast } = useHelperToast({ comesByItself: true });
  const [followedId, setFollowedId] = useState('');
  /** The user has confirmed the start or the abort, and the task's status does not reflect it yet. */
  const [isPending, setPending] = useState(false);
  const isEndReported = useRef(false);

  const followedStatus = isVYKACGw && followedId && taskStatus?.id === followedId ? taskStatus : undefined;

  useEffect(() => {
    if (!isTaskInProgress || !taskActiveVyka) return;
    setFollowedId(taskActiveVyka.id);
    // With the status NEW the button looks as if there were no task, so it stays pending until the next check.
    if (taskActiveVyka.status !== VykaStatus.NEW) setPending(false);
  }, [isTaskInProgress, taskActiveVyka]);

  const tellEnd = ({ status, errorCode, errorMessage }: VykaTask) => {
    const title = 'STATUS_SYSTEM.PROGRAMMING_ERROR';
    if (taskInSuccess(status)) genericSuccessToast();
    else if (taskInError(status))
      openErrorToast(errorCode, errorMessage, title, 'STATUS_SYSTEM.PROGRAMMING_ERROR_DESCRIPTION');
    else openErrorToast(undefined, undefined, title, 'STATUS_SYSTEM.PROGRAMMING_ABORTED_DESCRIPTION');
  };

  const end = useEffectEvent((task: VykaTask) => {
    if (!isEndReported.current && !toldEnds.has(task)) {
      toldEnds.add(task);
      tellEnd(task);
    }
    dispatch(vykaActions.clearTaskStatus());
    isEndReported.current = true;
    setFollowedId('');
  });

  useEffect(() => {
    if (!followedStatus) return;
    setPending(false);
    if ([taskInSuccess, taskInError, taskInAborted].some((is) => is(followedStatus.status))) end(followedStatus);
  }, [followedStatus]);

  const isRunning = () => isActive(vykaSelectors.taskActive.getTasksActiveList(getState())?.status ?? '');

  const start = async () => {
    isEndReported.current = false;
    setPending(true);
    await onWriteVykaConfig?.();
    // After a refused start, or when the task has ended already, the button would stay pending for ever.
    await dispatch(checkVykacTask(gatewayId));
    if (!isRunning()) setPending(false);
    dispatch(checkVykacChanges(gatewayId));
  };

  const abort = async () => {
    setPending(true);
    const outcome = await abortVykaTask?.();
    // The task may have ended while the confirmation was open.
    if (vykaAsync.abortTasks.rejected.match(outcome) || !isRunning()) setPending(false);
  };

  return {
    shownTask: followedStatus ?? taskActiveVyka,
    isTaskActive: followedStatus ? isActive(followedStatus.status) : isTaskInProgress,
    isPending,
    start,
    abort,
  };
};
