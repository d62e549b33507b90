import type { Settings } from './settings.types';
import { simulatedWorldSettings } from './simulatedWorld';

// A browser always uses a simulated world: the one named when the bundle was built, or else the one that serves the
// page.
export const settings: Settings = simulatedWorldSettings(process.env.EXPO_PUBLIC_WORLD ?? globalThis.location?.origin);

export const settingsProblem: string | undefined = undefined;
