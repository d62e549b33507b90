import { checkSettings } from './checkSettings';
import type { Settings } from './settings.types';

// Both variables are written into the bundle when it is built.
const checked = checkSettings(process.env.EXPO_PUBLIC_SETTINGS, process.env.EXPO_PUBLIC_WORLD);

/** Why the app must not start. In this case nothing reads `settings`. */
export const settingsProblem = checked instanceof Error ? checked.message : undefined;

export const settings = checked as Settings;
