/*
 * Holds line pictures as lists of shapes, looked up by name and drawn on one shared grid. Plain
 * strings are SVG path data, and helpers that yield several parts are spread into the list.
 */
import { arc, body, box, circle, type Drawing, dot } from '../../ui/icons/shapes';

/**
 * SVG view box order: left, top, width, height. The ground line `M4 44h58` runs from x 4 to x 62,
 * so it stays inside the width of 64.
 */
export const DASHBOARD_GRID = '0 0 64 48';

/**
 * `satisfies` checks each entry against `Drawing` but keeps the exact names as keys, so a misspelt
 * name fails to compile.
 */
export const dashboardPictures = {
  'answered-tickets': [
    ...body('M28 4h28a4 4 0 0 1 4 4v16a4 4 0 0 1-4 4h-2v7l-8-7H28a4 4 0 0 1-4-4V8a4 4 0 0 1 4-4Z', 'LIGHT_BLUE_2'),
    ...body('M8 14h28a4 4 0 0 1 4 4v15a4 4 0 0 1-4 4H20l-9 8v-8H8a4 4 0 0 1-4-4V18a4 4 0 0 1 4-4Z'),
    'M15 25.5l5 5l9-10',
  ],
  'installation-card': [
    ...body('M22 44V20L40 6l18 14v24Z'),
    ...body('M33 44V29h14v15Z', 'LIGHT_BLUE_2'),
    'M33 34h14M33 39h14M4 44h58',
    'M6 44V28M22 32H6M22 39H6M11.5 44V32M16.5 44V32',
  ],
  'gateway-keys-card': [
    ...body(box(4, 28, 34, 15, 4)),
    dot(11.5, 35.5, 1.6),
    dot(17, 35.5, 1.6),
    'M24 35.5h7M21 28v-6',
    arc(21, 21, 6, -150, -30),
    arc(21, 21, 12, -145, -35),
    ...body(box(45, 15, 14, 28, 4), 'LIGHT_BLUE_2'),
    ...body('M47.5 7h9v8h-9Z'),
    ...body(circle(52, 26, 3)),
    dot(52, 36, 1.5),
  ],
} satisfies Record<string, Drawing>;
