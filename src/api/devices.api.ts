/*
 * Merges seven groups of device calls over one client into a single object. Method names must stay
 * unique across the groups, because a later spread silently replaces an earlier method of the same
 * name.
 */
import type { ApiClient } from './answers';
import { createAutomationsApi } from './devices/automations';
import { createBoardUsersApi } from './devices/boardUsers';
import { createCatalogueApi } from './devices/catalogue';
import { createBoardUserListsApi } from './devices/lists';
import { createSharingApi } from './devices/sharing';
import { createTasksApi } from './devices/tasks';
import { createAutomationTimersApi } from './devices/timers';

export const createDevicesApi = (api: ApiClient) => ({
  ...createCatalogueApi(api),
  ...createAutomationsApi(api),
  ...createBoardUsersApi(api),
  ...createBoardUserListsApi(api),
  ...createTasksApi(api),
  ...createSharingApi(api),
  ...createAutomationTimersApi(api),
});
