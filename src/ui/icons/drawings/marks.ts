/*
 * Drawings for radio buttons, checkboxes and password visibility. Plain strings are stroked as
 * outlines, while `solid` and `dot` parts are filled.
 */
import { box, circle, type Drawing, dot, solid } from '../shapes';

const EYE = 'M3 12C4.9 8.2 8.1 5.75 12 5.75S19.1 8.2 21 12C19.1 15.8 15.9 18.25 12 18.25S4.9 15.8 3 12Z';

/**
 * `satisfies` checks the drawings but keeps the literal keys, from which `ICONS` gets its type of
 * icon names.
 */
export const marks = {
  'selected-radio': [circle(12, 12, 9), dot(12, 12, 5)],
  'empty-radio': [circle(12, 12, 9)],
  // The tick is cut out of the square, so that the background shows through it.
  'selected-checkbox-big': [
    solid(
      `${box(2.625, 2.625, 18.75, 18.75, 4.25)}M8.21 11.54L10.69 14.03L15.74 8.1A1 1 0 0 1 17.26 9.4L11.51 16.15A1 1 0 0 1 10.04 16.21L6.79 12.96A1 1 0 0 1 8.21 11.54Z`,
    ),
  ],
  'empty-checkbox-big': [box(3.5, 3.5, 17, 17, 3.4)],
  'see-password': [EYE, circle(12, 12, 3)],
  'hide-password': ['M3 7.75c2 3.5 5.2 5.5 9 5.5s7-2 9-5.5', 'M12 13.25v3.75M6.6 11.75l-2.1 3M17.4 11.75l2.1 3'],
} satisfies Record<string, Drawing>;
