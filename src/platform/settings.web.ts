import type { Settings } from './settings.types';
import { simulatedWorldSettings } from './simulatedWorld';

// A browser always talks to a simulated world: the one named when the bundle was built, or the one that serves it.
export const settings: Settings = simulatedWorldSettings(process.env.EXPO_PUBLIC_WORLD ?? globalThis.location?.origin);

export const settingsProblem: string | undefined = undefined;
