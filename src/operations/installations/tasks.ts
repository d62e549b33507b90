/*
 * Asks the cloud for tasks, task states and notifications, and tells it to abort tasks. `accepted`
 * takes the data out of an answer that reports success and ends the operation with a rejection
 * otherwise. The three reads reject with a fixed message and no code, while an abort passes on the
 * message and code of the answer.
 */
import { devicesApi, genericApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { accepted } from '../operation';
import { installationsOperation } from './installationsOperation';

const { getAppLanguageCodeFormattedBE } = settingsSelectors;

type TaskFilter = { siteId?: number; userId?: number; deviceId?: number; running?: boolean };

export const getTasks = installationsOperation(
  'GET_TASKS',
  'getTasks',
  async ({ siteId, userId, deviceId, running }: TaskFilter) => {
    // The user comes before the site here, unlike in the filter. Both are numbers, so the compiler
    // would not notice a swap.
    const answer = await devicesApi.getTasks(userId, siteId, deviceId, running);
    // `siteId` goes back with the tasks to tell which site was asked for. It is undefined if the
    // filter names none.
    return { siteId, tasks: accepted(answer, { message: 'ERROR ON FETCH TASK STATES' }).data };
  },
);

export const fetchTaskStates = installationsOperation(
  'FETCH_TASK_STATES',
  'fetchTaskStates',
  async (_, { getState }) => {
    const answer = await devicesApi.getTasksStates(getAppLanguageCodeFormattedBE(getState()));
    return accepted(answer, { message: 'ERROR ON FETCH TASK STATES' }).data;
  },
);

/** The tasks show as aborted once they are fetched again. */
export const abortTasks = installationsOperation(
  'ABORT_TASKS',
  'abortTasks',
  async ({ taskIds, userId }: { taskIds: number[]; userId?: number }) => {
    accepted(await devicesApi.abortTasks(taskIds, userId));
  },
);

export const getNotifications = installationsOperation(
  'GET_NOTIFICATION',
  'getNotifications',
  async ({ appId }: { appId: string }, { getState }) => {
    const answer = await genericApi.getNotifications(appId, getAppLanguageCodeFormattedBE(getState()));
    return accepted(answer, { message: 'ERROR ON FETCH NOTIFICATIONS' }).data;
  },
);
