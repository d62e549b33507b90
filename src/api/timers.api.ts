import type { ApiClient } from './answers';

/** The cloud has no calls for timers alone: they belong to the automations. */
export const createTimersApi = (_api: ApiClient) => ({});
