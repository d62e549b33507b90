import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from './keepAwake.types';

/**
 * Both calls must name the same tag, or `deactivate` wouldn't release what `activate` holds.
 */
const TAG = 'transfer';

export const keepAwake: KeepAwake = {
  activate: () => activateKeepAwakeAsync(TAG).catch(() => {}),
  deactivate: () => deactivateKeepAwake(TAG).catch(() => {}),
};
