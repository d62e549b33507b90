/*
 * Checks that the place service's key follows the environment saved in the secure store, and that
 * DEV2 shares the key of DEV.
 */
import { QIRO_ENV } from '../../../app/environment';
import { saveQiroEnvInSecureStore } from '../../../app/environment/secureStoreFunctions';
import { getGooglePlacesApiKey } from './google-api';

test.each([
  [QIRO_ENV.PROD, 'key-prod'],
  [QIRO_ENV.STAGING, 'key-test'],
  [QIRO_ENV.DEV, 'key-dev'],
  [QIRO_ENV.DEV2, 'key-dev'],
])('the saved environment %s uses the places API %s', async (environment, key) => {
  await saveQiroEnvInSecureStore(environment);
  expect(await getGooglePlacesApiKey()).toContain(key);
});
