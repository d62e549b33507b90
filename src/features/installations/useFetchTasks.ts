/*
 * Polls the tasks of a site, narrowed to one gateway when the given device leads to one. The store
 * supplies both the gateway to ask for and whether a task is running, and the latter changes the
 * pace. The hook returns nothing.
 */
import type { RootState } from '../../app/store';
import { useAppSelector, useThunkDispatch } from '../../app/storeHooks';
import { findByIdInDevices, isGatewayMaster } from '../../domain/devices/deviceKinds';
import { POLLING } from '../../domain/enumerations/polling';
import { installationsSelectors } from '../../domain/installations';
import { installationsAsync } from '../../operations/installations';
import { debug } from '../../platform/logger';
import { usePollingFromStart } from '../../ui';

/**
 * A master gateway yields its own identifier, another device its `rootId`. An unknown device, or a
 * `rootId` of 0, yields undefined, and the request then names no device.
 */
const findRootId = (state: RootState, siteId = 0, deviceId = 0) => {
  const device = findByIdInDevices(installationsSelectors.getInstallationById(state, siteId)?.devices, deviceId);
  return (device && isGatewayMaster(device) ? device.id : device?.rootId) || undefined;
};

/** Polls the tasks of an installation or, with `deviceId`, those of the device's master gateway. */
export const useFetchTasks = (
  enabled = false,
  siteId?: number,
  userId?: number,
  deviceId?: number,
  running = false,
) => {
  const dispatch = useThunkDispatch();
  const rootId = useAppSelector((state) => findRootId(state, siteId, deviceId));
  const isTaskRunning = useAppSelector(
    (state) => !!installationsSelectors.getRunningTaskByDeviceId(state, deviceId ?? 0),
  );

  // The order matters: a running task sets the pace before the choice between device and site. It
  // is looked up by the given `deviceId`, not by that of the master gateway. Without a site
  // nothing is polled.
  const intervalOf = () => {
    if (!siteId || !enabled) return undefined;
    if (isTaskRunning) return POLLING.TASKS_STATE_UPDATE_INTERVAL_MONITORING;
    return rootId ? POLLING.TASKS_STATE_UPDATE_INTERVAL_DEVICE : POLLING.TASKS_STATE_UPDATE_INTERVAL_SITE;
  };
  const interval = intervalOf();

  const fetchTasks = () => {
    debug({
      file: 'use-fetch-tasks',
      functionName: 'checkTask',
      message: `Fetching running tasks for userId: ${userId}, siteId: ${siteId}, rootId: ${rootId}, running: ${running}`,
    });
    dispatch(installationsAsync.getTasks({ siteId, userId, deviceId: rootId, running }));
  };

  usePollingFromStart(fetchTasks, interval);
};
