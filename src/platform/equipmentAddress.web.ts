import { settings } from './settings';

/** A browser cannot reach the equipment: the world passes requests on to the device that its phone has joined. */
export const equipmentAddress = (origin: string) => `${settings.simulatedWorld}/on-site/${origin.replace('://', '/')}`;
