import { AndroidWifiError, CommonWifiError, IosWifiError } from '../../platform/wifiErrors';

export { AndroidWifiError, CommonWifiError, IosWifiError };

/** A network that could not be joined; the code is normally one of the three lists. */
export class WifiError extends Error {
  name = 'WifiError';

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
