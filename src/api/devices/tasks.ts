import { type ApiClient, answered, answeredBody } from '../answers';
import { QIRO_DEVICES_API } from '../paths';
import { transformerGeneric } from './generic.transformers';
import { transformerGetSyncTask, transformerGetTask, transformerGetTaskStates } from './tasks.transformers';

/** Long-running work that the cloud does on devices. */
export const createTasksApi = ({ client }: ApiClient) => ({
  /** Starts a task that brings the cloud's list of board users into line with the board. */
  createTask: (automationId: number) =>
    answered(client.get(QIRO_DEVICES_API.CREATE_TASK(automationId)), transformerGetSyncTask),

  /** The newest task comes first. */
  getTasks: (userId?: number, siteId?: number, deviceId?: number, running?: boolean) =>
    answered(client.get(QIRO_DEVICES_API.GET_TASKS(userId, siteId, deviceId, running)), transformerGetTask),

  getTasksStates: (language: string) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_TASKS_STATES(language)), transformerGetTaskStates),

  abortTasks: (taskIds: number[], userId?: number) =>
    answeredBody(client.post(QIRO_DEVICES_API.ABORT_TASKS(userId), { Tasks: taskIds }), transformerGeneric),
});
