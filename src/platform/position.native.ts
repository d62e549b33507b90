import type { GetCurrentPosition } from './position.types';

// `installGeolocation` has put the phone's service there. It asks for the permission by itself.
export const getCurrentPosition: GetCurrentPosition = (options) =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      options,
    ),
  );
