/*
 * Opens the simulated phone's settings page for Wi-Fi and location alike; `panel` makes no
 * difference.
 */
import { settings } from './settings';

const openPhoneSettings = async () => void globalThis.open(`${settings.simulatedWorld}/phone/settings`);

export const openWifiSettings: (panel?: boolean) => Promise<void> = openPhoneSettings;
export const openLocationSettings = openPhoneSettings;
