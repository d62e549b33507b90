import type { ApiClient } from './answers';

/** Has no calls: the cloud's timers belong to automations, and so do their calls. */
export const createTimersApi = (_api: ApiClient) => ({});
