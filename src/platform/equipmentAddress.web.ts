import { settings } from './settings';

/** A browser can't reach the equipment: the simulated world relays requests to the device that its phone has joined. */
export const equipmentAddress = (origin: string) => `${settings.simulatedWorld}/on-site/${origin.replace('://', '/')}`;
