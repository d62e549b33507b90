/*
 * Hands the Wi-Fi requests to the simulated phone and keeps no state of its own.
 */
import { askSimulatedPhone } from './simulatedPhone';
import type { WifiService } from './wifi.types';

export const wifi: WifiService = {
  settleDelay: 0,
  getCurrentSsid: () => askSimulatedPhone('ssid'),
  forget: async () => {},
  join: (ssid, password) => askSimulatedPhone('join', { ssid, password }),
  // Leaves whatever network the phone is on: an SSID given by the caller is not passed on.
  leave: () => askSimulatedPhone('leave', {}),
  forceUsage: (isForced) => askSimulatedPhone('force-wifi', { isForced }),
};
