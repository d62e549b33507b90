/*
 * Passes both calls to the simulated phone as one request with a flag; a failed request is
 * swallowed, so neither call rejects.
 */
import type { KeepAwake } from './keepAwake.types';
import { askSimulatedPhone } from './simulatedPhone';

const keepScreenOn = (isOn: boolean) => askSimulatedPhone<void>('keep-awake', { isOn }).catch(() => {});

export const keepAwake: KeepAwake = {
  activate: () => keepScreenOn(true),
  deactivate: () => keepScreenOn(false),
};
