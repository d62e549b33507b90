import type { Installation } from '../records/installations';
import { findDeviceById } from './finders';

const HIGHEST_RANDOM_ID = 100_000;

/** An identifier for a record made without the cloud. No given installation and none of their devices has it. */
export const generateRandomId = (installations: Installation[] = []) => {
  let id: number;
  do id = Math.floor(Math.random() * HIGHEST_RANDOM_ID) + 1;
  while (installations.some((installation) => installation.id === id) || findDeviceById(installations, id));
  return id;
};

type InstallationForm = Pick<Installation, 'name' | 'description' | 'address' | 'latitude' | 'longitude' | 'timezone'>;

export const createNewInstallation = (
  userId: number,
  { name, description, address, latitude, longitude, timezone }: InstallationForm,
  isLocal: boolean,
  createdOffline: boolean,
  /** The installations in the store */
  installations: Installation[],
): Installation => ({
  id: generateRandomId(installations),
  name,
  description,
  address,
  latitude,
  longitude,
  timezone,
  userId,
  isLocal,
  createdOffline,
});
