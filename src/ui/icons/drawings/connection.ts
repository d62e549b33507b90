/*
 * Defines the drawings about connections, clouds, phones and transfers, keyed by icon name. Each
 * drawing is a list of parts, either raw SVG path strings or shapes from helpers, in the
 * coordinates of the 24 by 24 grid that `Icon` scales to the wanted size.
 */
import { arc, box, circle, type Drawing, dot, solid } from '../shapes';
import { HOUSE, PHONE, SYNC } from './common';

const CLOUD = 'M7.25 18.5A4.25 4.25 0 0 1 6.5 10.07A6 6 0 0 1 17.75 10.57A4 4 0 0 1 17 18.5Z';
/**
 * The same cloud 3 units higher (10.07 becomes 7.07) and without the closing `Z`, so its underside
 * stays open for the arrows or the sheet drawn there.
 */
const CLOUD_OPEN = 'M5.1 14.9A4.25 4.25 0 0 1 6.5 7.07A6 6 0 0 1 17.75 7.57A4 4 0 0 1 19 15';
/**
 * Dot and arc share the centre (12, 16.25), so move them together. Two names below use this
 * drawing.
 */
const LOCAL: Drawing = [HOUSE, dot(12, 16.25, 1.5), arc(12, 16.25, 4.5, -140, -40)];

/**
 * `satisfies` checks every entry yet keeps the exact keys in the type. In "qr-code" the small
 * squares are 2.75 wide and start at 13.1, 15.85 and 18.6, steps of 2.75, so they meet at their
 * corners like a chessboard.
 */
export const connection = {
  connect: [
    'M9 3v4.5M15 3v4.5',
    'M7.75 7.5h8.5A1.25 1.25 0 0 1 17.5 8.75V11a5.5 5.5 0 0 1-11 0V8.75A1.25 1.25 0 0 1 7.75 7.5Z',
    'M12 16.5V21',
  ],
  connessa: [
    'M8 13a3.5 3.5 0 0 1-.4-6.98A5 5 0 0 1 16.8 6.5A3.3 3.3 0 0 1 16.4 13Z',
    'M12 13v4M3.5 19H10M14 19h6.5',
    circle(12, 19, 2),
  ],
  local: LOCAL,
  locale: LOCAL,
  'add-link': ['M10 14.5H7a4 4 0 0 1 0-8h3M14 6.5h3a4 4 0 0 1 3.75 2.6M8.5 10.5h7', 'M17.5 13.5v6.5M14.25 16.75h6.5'],
  cloud: [CLOUD],
  'cloud-sync': [CLOUD_OPEN, 'M9.25 20.75V13.25M7.25 15L9.25 13l2 2M14.75 12.5v8M12.75 18.75l2 2l2-2'],
  'cloud-backup': [CLOUD_OPEN, 'M12 20.5V12M8.75 15L12 11.75L15.25 15'],
  'cloud-template': [CLOUD_OPEN, box(8.75, 12, 6.5, 8.75, 1.25), 'M11 15h2M11 17.75h2'],
  backup: [
    box(3, 4, 18, 4.5, 1.25),
    'M4.5 8.5V18a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2V8.5',
    'M12 11v5.5M9.25 14L12 16.75L14.75 14',
  ],
  'wifi-protected-setup': [SYNC],
  'send-to-mobile': [
    'M9 8V5.5A2.5 2.5 0 0 1 11.5 3h6A2.5 2.5 0 0 1 20 5.5v13a2.5 2.5 0 0 1-2.5 2.5h-6A2.5 2.5 0 0 1 9 18.5V16',
    'M3 12h11.5M11 8.5L14.5 12L11 15.5',
  ],
  'mobile-download': [PHONE, 'M12 7v7.25M9 11.5l3 3l3-3M10.5 17.75h3'],
  transfer: ['M3.5 8.25h16.5M16 4.25l4 4l-4 4M20.5 15.75H4M8 11.75l-4 4l4 4'],
  'qr-outline': [
    'M3 8V5.5A2.5 2.5 0 0 1 5.5 3H8M16 3h2.5A2.5 2.5 0 0 1 21 5.5V8M21 16v2.5a2.5 2.5 0 0 1-2.5 2.5H16M8 21H5.5A2.5 2.5 0 0 1 3 18.5V16',
  ],
  'qr-code': [
    box(3.5, 3.5, 6.5, 6.5, 1.25),
    box(14, 3.5, 6.5, 6.5, 1.25),
    box(3.5, 14, 6.5, 6.5, 1.25),
    ...[
      [13.1, 13.1],
      [18.6, 13.1],
      [15.85, 15.85],
      [13.1, 18.6],
      [18.6, 18.6],
    ].map(([x, y]) => solid(box(x, y, 2.75, 2.75, 0.5))),
  ],
} satisfies Record<string, Drawing>;
