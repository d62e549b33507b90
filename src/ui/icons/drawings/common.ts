/*
 * Holds outlines for reuse in several drawings, on the 24 by 24 grid of `Icon`; an edit changes
 * each icon built on them.
 */
import { box } from '../shapes';

export const HOUSE =
  'M4.5 10.75a2 2 0 0 1 .72-1.54l5.5-4.6a2 2 0 0 1 2.56 0l5.5 4.6a2 2 0 0 1 .72 1.54V18a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2Z';
export const PHONE = box(6, 3, 12, 18, 2.5);
/** Two arrows that form a circle. */
export const SYNC =
  'M4 11a8 8 0 0 1 13.4-4.9L20 8.5M20 3.75V8.5h-4.75M20 13a8 8 0 0 1-13.4 4.9L4 15.5M4 20.25V15.5h4.75';
