import type { GetCurrentPosition } from './position.types';

// `installGeolocation` has put the phone's position service there, which asks for the permission itself.
export const getCurrentPosition: GetCurrentPosition = (options) =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      options,
    ),
  );
