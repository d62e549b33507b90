/*
 * Answers whether any of the given devices is offline, in error or not configured, and finds the
 * text for a configuration state. The three checks are built from one helper that joins the
 * identifiers with the list of statuses.
 */
import { i18n } from '../../i18n/i18n';
import type { DeviceConfigurationState, DeviceStatus } from '../records/devices';
import { configurationInError, configurationUnconfigured } from './deviceStates';

/** The texts of the configuration states, by model. */
export type DeviceConfigurationStates = Record<number, DeviceConfigurationState[]>;

export const isDeviceOnline = (status?: DeviceStatus) => status?.online ?? false;
/**
 * True without a status as well, whereas `areDevicesOfflinefn` gives false for a device that has
 * none in the list.
 */
export const isDeviceOffline = (status?: DeviceStatus) => !isDeviceOnline(status);

// Devices without a known status are ignored.
const someDevice =
  (test: (status: DeviceStatus) => boolean) =>
  (ids: number[] | undefined, statuses: DeviceStatus[]): boolean => {
    // `new Set(undefined)` is empty, so a missing list of identifiers gives false, just like an
    // empty one.
    const asked = new Set(ids);
    return statuses.some((status) => asked.has(status.id) && test(status));
  };

export const areDevicesOfflinefn = someDevice(isDeviceOffline);
export const areDevicesInErrorfn = someDevice(({ configured }) => configurationInError(configured));
export const areDevicesNotConfiguredfn = someDevice(({ configured }) => configurationUnconfigured(configured));

/** The text of a model's configuration state. */
export const getGenericDeviceInformation = (
  configurationStates: DeviceConfigurationStates | undefined,
  modelId = 0,
  configured?: number,
) => {
  const states = configurationStates?.[modelId];
  // A model without any list of states gets the text for "unknown"; a state missing from an
  // existing list gets an empty text.
  if (!states) return i18n.t('GLOBAL.UNKNOWN');
  return states.find(({ id }) => id === configured)?.description ?? '';
};
