/*
 * Asks the simulated phone for the signal strength and turns its `null` into `undefined`.
 */
import { askSimulatedPhone } from './simulatedPhone';

export const getWifiStrength = async () => (await askSimulatedPhone<number | null>('wifi-strength')) ?? undefined;
