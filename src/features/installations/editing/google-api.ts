import { QIRO_ENV } from '../../../app/environment';
import { readQiroEnvFromSecureStore } from '../../../app/environment/secureStoreFunctions';
import { settings } from '../../../platform/settings';

/** The key of the place service for the environment that the phone remembers. It must never be logged. */
export const getGooglePlacesApiKey = async () => {
  const environment = await readQiroEnvFromSecureStore();
  return settings.places.keys[environment === QIRO_ENV.DEV2 ? QIRO_ENV.DEV : environment] ?? '';
};
