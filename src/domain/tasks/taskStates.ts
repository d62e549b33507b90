/*
 * Sorts task states into the groups that callers ask about. The groups overlap: ERROR is both
 * ended and failed, while UNKNOWN is only failed. A missing state belongs to none of them.
 */
import { TaskState, TaskType } from '../enumerations/tasks';
import type { CloudTask } from '../records/tasks';

export const taskInError = (state?: number) => state === TaskState.ERROR || state === TaskState.UNKNOWN;
export const taskInSuccess = (state?: number) => state === TaskState.OK;
export const taskInPending = (state?: number) => state === TaskState.PENDING;
export const taskInAborting = (state?: number) => state === TaskState.ABORTING;
export const taskInAborted = (state?: number) => state === TaskState.ABORTED;

export const canTaskBeStopped = ({ status }: Pick<CloudTask, 'status'>) =>
  status === TaskState.RUNNING || status === TaskState.PENDING;

/**
 * Wider than `canTaskBeStopped` by ABORTING: such a task is still busy, but stopping it again is
 * not offered.
 */
export const isTaskRunning = (task: Pick<CloudTask, 'status'>) => canTaskBeStopped(task) || taskInAborting(task.status);

/** A task in an unknown state counts neither as ended nor as running. */
export const isTaskEnded = ({ status }: Pick<CloudTask, 'status'>) =>
  status === TaskState.OK || status === TaskState.ABORTED || status === TaskState.ERROR;

/**
 * Only the two restore types qualify; a missing type gives false.
 */
export const isUIBlockingTaskType = (type?: number) =>
  type === TaskType.RESTORE_BACKUP || type === TaskType.RESTORE_TEMPLATE;
