import type { Settings } from './settings.types';
import { simulatedWorldSettings } from './simulatedWorld';

// Both are written into the bundle when it is built.
const given = process.env.EXPO_PUBLIC_SETTINGS;
const world = process.env.EXPO_PUBLIC_WORLD ?? 'http://localhost:4600';

export const settings: Settings = given ? JSON.parse(given) : simulatedWorldSettings(world);
