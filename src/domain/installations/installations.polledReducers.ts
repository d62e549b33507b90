import { debug } from '../../platform/logger';
import type { DeviceStatus } from '../records/devices';
import { isEqual, keepUnchanged } from './installations.equality';
import { heldState, type Success } from './installations.phases';

// Polled answers arrive every few seconds and mostly change nothing. The state and each device's entry then stay the
// same objects, and nothing is re-rendered.

/** `lastSeen` changes every minute, but no screen shows it: a new `lastSeen` alone must not re-render the devices. */
const isSameStatus = (held: DeviceStatus | undefined, status: DeviceStatus) =>
  !!held && isEqual({ ...held, lastSeen: '' }, { ...status, lastSeen: '' });

export const fetchAllStatesSuccess: Success<'FETCH_ALL_DEVICES_STATUS'> = (state, statuses) => {
  const { allStatus } = heldState(state).installationsDevicesStatus;
  const changed = statuses.filter((status) => !isSameStatus(allStatus[status.id], status));
  if (!changed.length) return;

  for (const status of changed) state.installationsDevicesStatus.allStatus[status.id] = status;
  debug({
    file: 'fetch-all-selected-installation-device-states.reducer',
    functionName: 'fetchAllStatesSuccess',
    message: 'Updated installationsDevicesStatus.allStatus!',
  });
};

export const fetchAutomationStateGeneralSuccess: Success<'FETCH_AUTOMATION_STATE_GENERAL'> = (state, { id, data }) => {
  if (!data || isEqual(heldState(state).standaloneAutomationsStateGeneral.states[id], data)) return;

  state.standaloneAutomationsStateGeneral.states[id] = data;
  debug({
    file: 'fetch-automation-state-general.reducers',
    functionName: 'fetchAutomationStateGeneralSuccess',
    message: 'Updated standaloneAutomationsStateGeneral.states!',
  });
};

export const getTaskSuccess: Success<'GET_TASKS'> = (state, { siteId, tasks }) => {
  delete state.syncTaskError;
  if (!tasks) return;
  const { syncTask } = heldState(state);
  const ofSite = tasks.filter((task) => task.siteId === siteId || task.siteId === null);
  const next = keepUnchanged(syncTask, ofSite);
  if (next === syncTask) return;

  state.syncTask = next;
  debug({ file: 'set-synctask', functionName: 'getTaskSuccess', message: 'Updated syncTask!' });
};
