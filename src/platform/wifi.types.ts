/** A join that fails raises an error with one of the codes of `wifiErrors`. */
export interface WifiService {
  /** Milliseconds that a network needs after a join before it carries traffic. */
  settleDelay: number;
  /** Raises when the phone is on no Wi-Fi network or may not tell. */
  getCurrentSsid(): Promise<string>;
  /** Removes what the phone has saved of a network, so that an old password cannot get in the way. */
  forget(ssid: string): Promise<void>;
  join(ssid: string, password?: string): Promise<void>;
  leave(ssid?: string): Promise<void>;
  /** Sends the app's traffic over Wi-Fi even where that has no internet, or lets the phone choose again. */
  forceUsage(isForced: boolean): Promise<void>;
}
