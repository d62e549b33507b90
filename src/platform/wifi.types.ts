/** A failed `join` rejects with one of the codes in `wifiErrors`. */
export interface WifiService {
  /** Milliseconds after a join before the network carries traffic. */
  settleDelay: number;
  /** Rejects if the phone is on no Wi-Fi network or the app may not read its name. */
  getCurrentSsid(): Promise<string>;
  /** Removes the saved network from the phone, so that an old password can't get in the way. */
  forget(ssid: string): Promise<void>;
  join(ssid: string, password?: string): Promise<void>;
  leave(ssid?: string): Promise<void>;
  /** Sends the app's traffic over Wi-Fi even if it has no internet access, or lets the phone choose again. */
  forceUsage(isForced: boolean): Promise<void>;
}
