/*
 * Checks the task state predicates against a table with one state per row, so the differences
 * between them are visible side by side.
 */
import { TaskState } from '../enumerations/tasks';
import { canTaskBeStopped, isTaskEnded, isTaskRunning, taskInError } from './taskStates';

// ABORTING still runs but can't be stopped again. UNKNOWN has failed without having ended, so code
// that waits for the end alone would not notice it.
test.each([
  { status: TaskState.PENDING, isRunning: true, canStop: true, hasEnded: false, hasFailed: false },
  { status: TaskState.ABORTING, isRunning: true, canStop: false, hasEnded: false, hasFailed: false },
  { status: TaskState.ABORTED, isRunning: false, canStop: false, hasEnded: true, hasFailed: false },
  { status: TaskState.ERROR, isRunning: false, canStop: false, hasEnded: true, hasFailed: true },
  { status: TaskState.UNKNOWN, isRunning: false, canStop: false, hasEnded: false, hasFailed: true },
])('a task in state $status is running: $isRunning', ({ status, isRunning, canStop, hasEnded, hasFailed }) => {
  expect(isTaskRunning({ status })).toBe(isRunning);
  expect(canTaskBeStopped({ status })).toBe(canStop);
  expect(isTaskEnded({ status })).toBe(hasEnded);
  expect(taskInError(status)).toBe(hasFailed);
});
