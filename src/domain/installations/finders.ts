import { BVQDefines } from '../../platform/boardServices';
import {
  checkIfDeviceIsAutomation,
  checkIfDeviceIsGatewayOrSubGateway,
  findByIdInDevices,
} from '../devices/deviceKinds';
import { configurationUnconfigured } from '../devices/deviceStates';
import { isDeviceOffline } from '../devices/deviceStatus';
import type { DeviceStatus } from '../records/devices';
import type { Installation } from '../records/installations';

/** The limits of a QIRO KEY. */
export enum QIRO_KEY_LOCAL {
  MAX_QIRO_KEY_LOCAL_AUTOMATONS = 30,
}

export const findInstallationByDeviceId = (installations: Installation[] | undefined, deviceId: number) =>
  installations?.find(({ devices }) => findByIdInDevices(devices, deviceId));

export const findDeviceById = (installations: Installation[] | undefined, id: number) =>
  findByIdInDevices(findInstallationByDeviceId(installations, id)?.devices, id);

export const findGateways = (installations?: Installation[]) =>
  installations?.flatMap(({ devices = [] }) =>
    devices.filter(({ categoryId }) => checkIfDeviceIsGatewayOrSubGateway(categoryId)),
  );

export const findAllDevicesInInstallation = ({ devices = [] }: Installation) =>
  devices.filter(
    ({ categoryId }) => checkIfDeviceIsGatewayOrSubGateway(categoryId) || checkIfDeviceIsAutomation(categoryId),
  );

/** How many devices of an installation are offline or not configured, and whether any device reports an error. */
export const searchErrorsInInstallation = (
  siteId: number,
  installations: Installation[] | undefined,
  statuses: Partial<Record<number, DeviceStatus>>,
) => {
  const found = { total: 0, error: false };
  for (const { id } of installations?.find((installation) => installation.id === siteId)?.devices ?? []) {
    const status = id ? statuses[id] : undefined;
    if (!status) continue;
    if (configurationUnconfigured(status.configured) || isDeviceOffline(status)) found.total += 1;
    if ((status.error.code ?? 0) > BVQDefines.AutomationErrorId.NONE) found.error = true;
  }
  return found;
};

export const checkIfLocalInstallationCanAddAutomation = ({ devices }: Installation) =>
  devices !== undefined && devices.length < QIRO_KEY_LOCAL.MAX_QIRO_KEY_LOCAL_AUTOMATONS;
