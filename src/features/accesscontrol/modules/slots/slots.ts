import type { VykaModule } from '../../../../domain/records/accessControl';
import { VykEmptyButton } from '../../data/vyka.constants';
import { isMainModule } from '../moduleKinds';

// Even slots are the left column of a module's front, odd ones the right; the rows count from the top.

/** The slots that each layout shows, by the layout's number. A hidden slot keeps its unit and its number. */
export const MAIN_LAYOUTS = [[0, 1], [1], []];
export const BUTTONS_LAYOUTS = [
  [0, 1, 2, 3, 4, 5, 6, 7],
  [1, 3, 5, 7],
  [3, 5, 7],
  [5, 7],
];

export const layoutsOf = (module?: VykaModule) => (isMainModule(module) ? MAIN_LAYOUTS : BUTTONS_LAYOUTS);

export const shownSlots = (module?: VykaModule) => {
  const layouts = layoutsOf(module);
  return layouts[module?.config.Layout ?? 0] ?? layouts[0];
};

/** The number of a buttons module's first slot. `position` counts the panel's buttons modules alone, from 0. */
export const firstSlotNumber = (position: number) => 1 + MAIN_LAYOUTS[0].length + position * BUTTONS_LAYOUTS[0].length;

/** The units of all slots of a module, with one of them changed. A slot that the cloud's list lacks becomes empty. */
export const withSlot = (module: VykaModule, index: number, unitId?: string) => {
  const held = module.config.Buttons;
  const length = Math.max(held.length, layoutsOf(module)[0].length);
  return Array.from({ length }, (_, slot) => (slot === index ? unitId : held[slot]) || VykEmptyButton.EMPTY_BUTTON);
};
