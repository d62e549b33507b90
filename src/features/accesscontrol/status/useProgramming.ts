import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { VykaStatus } from '../../../domain/enumerations/accessControl';
import type { VykaTask } from '../../../domain/records/accessControl';
import type { useGatewayTask } from '../../installations/useGatewayTask';
import { vykaActions, vykaAsync, vykaSelectors } from '../data';
import { isActive, taskInAborted, taskInError, taskInSuccess } from '../data/programmingStatus';
import { checkVykacChanges, checkVykacTask } from './programmingChecks';

/** The cards of covered screens follow the same task; its end is told by one of them. */
const toldEnds = new WeakSet<VykaTask>();

/** Starts and aborts the programming of an access-control gateway, follows it, and tells its end. */
export const useProgramming = (gatewayId: number, gateway: ReturnType<typeof useGatewayTask>) => {
  const { isVYKACGw, isTaskInProgress, taskActiveVyka, taskStatus, onWriteVykaConfig, abortVykaTask } = gateway;
  const { dispatch, getState } = useAppStore();
  const { openErrorToast, genericSuccessToast } = useHelperToast();
  const [followedId, setFollowedId] = useState('');
  /** The user has confirmed, and the task does not show it yet. */
  const [isPending, setPending] = useState(false);
  const isEndReported = useRef(false);

  const followedStatus = isVYKACGw && followedId && taskStatus?.id === followedId ? taskStatus : undefined;

  useEffect(() => {
    if (!isTaskInProgress || !taskActiveVyka) return;
    setFollowedId(taskActiveVyka.id);
    // A new task looks like none. Seen just after the start, it leaves the button waiting until the next check.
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
    // A start that was refused, or a task that is over already, would leave the button waiting for ever.
    await dispatch(checkVykacTask(gatewayId));
    if (!isRunning()) setPending(false);
    dispatch(checkVykacChanges(gatewayId));
  };

  const abort = async () => {
    setPending(true);
    const outcome = await abortVykaTask?.();
    // The task may have ended while the question was open.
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
