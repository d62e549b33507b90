/*
 * Asks the simulated phone for its position; the caller's options are ignored.
 */
import type { GetCurrentPosition } from './position.types';
import { askSimulatedPhone } from './simulatedPhone';

export const getCurrentPosition: GetCurrentPosition = () => askSimulatedPhone('position');
