/*
 * Defines the drawings of gateways and keys, keyed by icon name. The plain ones extend a shared
 * body with a distinguishing sign and take the icon's colour. Those on a green disc are drawn
 * again with smaller coordinates and carry fixed colours, so the `color` given to `Icon` does not
 * affect them.
 */
import { arc, box, circle, type Drawing, dot, type Part, type Shape, solid } from '../shapes';

/**
 * Kept low in the grid, which leaves the space above y = 13 for the sign that tells the gateways
 * apart.
 */
const BODY: Drawing = [box(3, 13, 18, 7, 2.25), dot(7, 16.5), dot(10.5, 16.5), 'M14.5 16.5h2.5'];
const KEY_BODY: Drawing = [
  'M4.22 18.36A3.4 3.4 0 0 1 4.22 13.56L11.43 6.34A1.4 1.4 0 0 1 13.41 6.34L17.66 10.59A1.4 1.4 0 0 1 17.66 12.57L10.44 19.78A3.4 3.4 0 0 1 5.64 19.78Z',
  'M13.7 6.63L16.53 3.8A.6 .6 0 0 1 17.37 3.8L20.2 6.63A.6 .6 0 0 1 20.2 7.47L17.37 10.3',
  circle(11.65, 12.35, 1.75),
  dot(7.69, 16.31),
];

/**
 * The disc comes first because SVG paints later shapes over earlier ones. The spread order sets
 * the rules for each part: its own `width` beats the default 1.25, but its own colour loses to
 * white. A bare path string is wrapped as `d` first.
 */
const onGreenDisc = (...parts: Part[]): Drawing => [
  { ...solid(circle(12, 12, 11)), color: 'GREEN_NORMAL' },
  ...parts.map((part): Shape => ({ width: 1.25, ...(typeof part === 'string' ? { d: part } : part), color: 'WHITE' })),
];

/**
 * In "gateway-gsm" the bars share the base 9.5 and end at 8, 6.5, 5 and 3.5, so each is 1.5 taller
 * than the one before.
 */
export const gateways = {
  'gateway-general': [...BODY, 'M12 13V9.75', arc(12, 9.5, 3.25, -150, -30), arc(12, 9.5, 6.5, -145, -35)],
  'gateway-slave': [...BODY, box(7.5, 3.25, 9, 5.5, 1.75), 'M11 6h2M12 8.75V13'],
  'gateway-ethernet': [
    ...BODY,
    'M7.25 3.5L4 6.75L7.25 10M16.75 3.5L20 6.75L16.75 10',
    dot(8.5, 6.75),
    dot(12, 6.75),
    dot(15.5, 6.75),
  ],
  'gateway-gsm': [...BODY, 'M7 9.5V8M10.5 9.5V6.5M14 9.5V5M17.5 9.5V3.5'],
  'gateway-general-green-circle': onGreenDisc(
    box(6, 12.5, 12, 5, 1.6),
    dot(8.75, 15, 0.85),
    dot(11.25, 15, 0.85),
    'M13.75 15h1.75M12 12.5V9.75',
    arc(12, 9.5, 2.25, -150, -30),
    arc(12, 9.5, 4.25, -145, -35),
  ),
  'qiro-key': KEY_BODY,
  'qiro-key-connected': [...KEY_BODY, arc(12, 12, 8.25, 15, 75), arc(12, 12, 8.25, 195, 255)],
  'qiro-key-green-circle': onGreenDisc(
    'M6.87 16.2A2.24 2.24 0 0 1 6.87 13.03L11.63 8.27A.92 .92 0 0 1 12.93 8.27L15.73 11.07A.92 .92 0 0 1 15.73 12.37L10.97 17.13A2.24 2.24 0 0 1 7.8 17.13Z',
    'M13.12 8.45L14.99 6.59A.4 .4 0 0 1 15.55 6.59L17.41 8.45A.4 .4 0 0 1 17.41 9.01L15.55 10.88',
    circle(11.77, 12.23, 1.1),
    dot(9.15, 14.85, 0.8),
  ),
  // The faint logo that fills the lower right corner of a card, under its texts.
  'qiro-medium-logo': [
    { ...solid('M24 0V5A19 19 0 0 0 5 24H0A24 24 0 0 1 24 0Z'), opacity: 0.3 },
    { ...solid('M24 8V13A11 11 0 0 0 13 24H8A16 16 0 0 1 24 8Z'), opacity: 0.5 },
    { ...solid('M24 16V24H16A8 8 0 0 1 24 16Z'), opacity: 0.75 },
  ],
} satisfies Record<string, Drawing>;
