import { getIsUserTechnician } from '../../account/auth.selectors';
import { installationsApi } from '../../api';
import type { RootState } from '../../app/store';
import { findByIdInDevices } from '../../domain/devices/deviceKinds';
import { installationsSelectors } from '../../domain/installations';
import { keepUnedited } from '../../domain/keepUnedited';
import type { SiteDevice } from '../../domain/records/installations';
import { accepted, refuse } from '../operation';
import type { Place } from './siteRequest';

// A form may stay open for long, and others may change the same installation or device meanwhile. An edit with `opened`,
// the values that its form was opened with, keeps their changes.

/** The installation as it is in the cloud now, which sends all installations or none. */
const readSite = async (siteId: number, state: RootState) => {
  const models = installationsSelectors.getDeviceModels(state);
  const { data } = accepted(await installationsApi.getInstallations(getIsUserTechnician(state), models));
  return data.find(({ id }) => id === siteId) ?? refuse({ message: 'NO DATA' });
};

export const mergePlace = (edited: Place, opened: Place, now: Place) =>
  keepUnedited(edited, opened, now, [['address', 'latitude', 'longitude']]);

export const placeToSend = async (siteId: number, edited: Place, opened: Place | undefined, state: RootState) =>
  opened ? mergePlace(edited, opened, await readSite(siteId, state)) : edited;

export type DeviceTexts = { name: string; description: string; iconName?: string };

const textsOf = ({ name = '', description, iconName }: SiteDevice): DeviceTexts => ({
  name,
  description: description ?? '',
  iconName,
});

export type DeviceEdit = { deviceId: number; siteId: number; opened?: Partial<DeviceTexts> } & DeviceTexts;

export const textsToSend = async ({ deviceId, siteId, opened, ...edited }: DeviceEdit, state: RootState) => {
  if (!opened) return edited;
  const device = findByIdInDevices((await readSite(siteId, state)).devices, deviceId);
  return keepUnedited(edited, opened, textsOf(device ?? refuse({ message: 'NO DATA' })));
};
