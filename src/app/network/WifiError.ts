import { AndroidWifiError, CommonWifiError, IosWifiError } from '../../platform/wifiErrors';

export { AndroidWifiError, CommonWifiError, IosWifiError };

/** A network could not be joined. `code` is normally a value of one of the three enumerations. */
export class WifiError extends Error {
  name = 'WifiError';

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
