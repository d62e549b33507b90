import type { Settings } from './settings.types';
import { simulatedWorldSettings } from './simulatedWorld';

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value);

/** The paths at which `given` has no value of the same type as `model`. */
const misfits = (model: unknown, given: unknown, path: string[] = []): string[] => {
  if (kindOf(model) !== kindOf(given)) return [path.join('.') || 'everything'];
  if (kindOf(model) !== 'object') return [];
  return Object.entries(model as object).flatMap(([name, value]) =>
    misfits(value, (given as Record<string, unknown>)[name], [...path, name]),
  );
};

/**
 * The settings that a phone's bundle was built with, or the reason why there are none. The message never quotes a
 * value.
 */
export const checkSettings = (given?: string, world?: string): Settings | Error => {
  if (!given) {
    if (world && /^https?:\/\/[^/\s]+$/.test(world)) return simulatedWorldSettings(world);
    if (world) return new Error('EXPO_PUBLIC_WORLD is no address like http://192.168.1.20:4600.');
    return new Error(
      'This app was built without a cloud. Set EXPO_PUBLIC_SETTINGS or EXPO_PUBLIC_WORLD, and build it again.',
    );
  }

  let parsed: unknown;
  try {
    parsed = JSON.parse(given);
  } catch {
    return new Error('EXPO_PUBLIC_SETTINGS is no JSON.');
  }
  const { simulatedWorld: _, ...model } = simulatedWorldSettings('');
  const missing = misfits(model, parsed);
  return missing.length ? new Error(`EXPO_PUBLIC_SETTINGS lacks ${missing.join(', ')}.`) : (parsed as Settings);
};
