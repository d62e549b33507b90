/*
 * Drawings for results, warnings, information, sleep, Wi-Fi and locks, built from path text and
 * the helpers of `shapes`.
 */
import { arc, bold, box, circle, type Drawing, dot, solid } from '../shapes';

/**
 * Only the stem: the drawings that use it add the dot as a filled part at y 8.
 */
const I = 'M12 11.5v5';
/**
 * The stroke ends at 12 13.9, which leaves room for the dot of `question`, whose top is at 16.75 -
 * 1.2 = 15.55.
 */
const QUESTION = 'M9.4 9.6a2.6 2.6 0 1 1 4 2.2c-.9.6-1.4 1.1-1.4 2.1';

/**
 * The bar and the circle in `warning-icon` belong to the same path as the triangle, so the
 * even-odd fill of `paint` turns them into holes.
 */
export const status = {
  // Bold, because these icons are mostly shown on small coloured discs.
  'success-icon': [bold('M4.5 12.75l5 5L19.5 7')],
  'error-icon': [bold('M6 6l12 12M18 6L6 18')],
  'warning-icon': [
    solid(
      `M10.1 4.5A2.2 2.2 0 0 1 13.9 4.5L21.09 16.9A2.2 2.2 0 0 1 19.18 20.2H4.82A2.2 2.2 0 0 1 2.91 16.9Z${box(11, 8.5, 2, 5.75, 1)}${circle(12, 16.75, 1.2)}`,
    ),
  ],
  info: [circle(12, 12, 9), I, dot(12, 8)],
  'info-status': [bold('M12 10.75v8.5'), dot(12, 5.75, 1.8)],
  'info-box': [box(3.5, 3.5, 17, 17, 3.4), I, dot(12, 8)],
  question: [circle(12, 12, 9), QUESTION, dot(12, 16.75)],
  maintenance: [
    'M10.98 10.05A5 5 0 0 1 17.6 3.71L14.33 6.98A1.9 1.9 0 0 0 17.02 9.67L20.29 6.4A5 5 0 0 1 13.95 13.02L6.84 20.13A2.1 2.1 0 0 1 3.87 17.16Z',
  ],
  sleep: ['M20.25 14.25A8.75 8.75 0 1 1 9.75 3.75A7 7 0 0 0 20.25 14.25Z'],
  'data-alert': ['M3.5 6h17M3.5 12h9.5M3.5 18h9.5', 'M18 11v4.75', dot(18, 19, 1.3)],
  'wifi-off': [
    arc(12, 17.5, 11.75, -135, -45),
    arc(12, 17.5, 7, -135, -45),
    dot(12, 17.5, 1.3),
    bold('M4.5 3.5l15 17'),
  ],
  lock: [box(5, 10.5, 14, 10, 2.5), 'M8 10.5V7.5a4 4 0 0 1 8 0v3', 'M12 14.5v2'],
  'lock-open': [box(5, 10.5, 14, 10, 2.5), 'M8 10.5V7.25A4 4 0 0 1 15.7 5.75', 'M12 14.5v2'],
} satisfies Record<string, Drawing>;
