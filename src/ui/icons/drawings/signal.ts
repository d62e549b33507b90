import { box, type Drawing, solid } from '../shapes';

/** Four bars. A `level` between two numbers is rounded up, so that a weak signal never looks like none. */
export const signal = (level = 4): Drawing =>
  [0, 1, 2, 3].map((bar) => ({
    ...solid(box(3 + bar * 4.85, 15.5 - bar * 4, 3.45, 5 + bar * 4, 1)),
    opacity: bar < level ? 1 : 0.25,
  }));
