/*
 * Holds the drawings for the home cards as data, with helpers that compute their repeated parts. A
 * drawing is a list in which a bare string is an SVG path; body gives a list itself and so is
 * spread. SVG paints in order, so what lies at the back comes first, such as a gear before its
 * hub.
 */
import { arc, body, box, circle, type Drawing, dot, type Shape, solid } from '../../../ui/icons/shapes';

// On a grid of 96 by 72

export const PICTURE_GRID = '0 0 96 72';

/**
 * The outline of a gear as one closed path, with four corners for each tooth. The tips lie on the
 * radius r, the roots on 0.8 r. For gear(38, 38, 25, 10) the first two corners are 34.50 18.31 and
 * 35.18 13.16, just left of the top.
 */
const gear = (cx: number, cy: number, r: number, teeth: number) => {
  // The turn is counted in teeth, clockwise from the top: the cosine is subtracted because y grows
  // downwards. With 10 teeth a turn of 5 is the lowest point.
  const at = (radius: number, turn: number) => {
    const angle = (turn / teeth) * 2 * Math.PI;
    return `${(cx + radius * Math.sin(angle)).toFixed(2)} ${(cy - radius * Math.cos(angle)).toFixed(2)}`;
  };
  // A tooth takes 0.56 of its share at the root and 0.36 at the tip, which gives it sloping sides
  // and leaves 0.44 for the gap.
  const corners = Array.from({ length: teeth }, (_, tooth) => [
    at(r * 0.8, tooth - 0.28),
    at(r, tooth - 0.18),
    at(r, tooth + 0.18),
    at(r * 0.8, tooth + 0.28),
  ]);
  return `M${corners.flat().join('L')}Z`;
};

/**
 * x is the left edge; the buttons sit at x + 12, the middle of a width of 24. At 6 and 66 the two
 * controls stand 6 from either side of the grid.
 */
const REMOTE_CONTROL = (x: number, color: Shape['color']) => [
  ...body(box(x, 10, 24, 50, 10), color),
  ...body(circle(x + 12, 24, 4.25), 'YELLOW_LIGHT'),
  ...body(circle(x + 12, 38, 4.25), 'LIGHT_BLUE_2'),
];

/**
 * From its upper left corner the path spans 26 by 20: two posts, two rails and three bars 6.5
 * apart.
 */
const GATE = (x: number, y: number) =>
  `M${x} ${y}v20M${x + 26} ${y}v20M${x} ${y + 5}h26M${x} ${y + 15}h26M${x + 6.5} ${y + 5}v10M${x + 13} ${y + 5}v10M${x + 19.5} ${y + 5}v10`;

/**
 * satisfies checks each drawing but keeps the exact keys, so a misspelt name fails to compile.
 */
export const servicePictures = {
  PARTS_PORTAL: [
    ...body(gear(38, 38, 25, 10), 'LIGHT_BLUE_2'),
    ...body(circle(38, 38, 8.5)),
    ...body(gear(72, 23, 15, 8), 'YELLOW_LIGHT'),
    ...body(circle(72, 23, 5)),
    ...body(box(69, 49, 9, 17, 1.5)),
    ...body(box(65, 44, 17, 7, 2), 'LIGHT_BLUE_2'),
    'M69 56l9-2M69 61l9-2',
  ],
  CATALOG: [
    ...body('M48 16C39 10 26 8 12 8v46c14 0 27 2 36 8c9-6 22-8 36-8V8c-14 0-27 2-36 8Z'),
    solid('M18 15c8 .4 17 2 24 5.3v19.5c-7-3.2-16-4.9-24-5.3Z', 'LIGHT_BLUE_2'),
    'M48 16v46',
    'M22 22.5v8M30 23.5v8M38 25.5v8M22 26l16 3',
    'M20 43c8 .5 15 1.8 21 4M55 24c6-2.5 14-4 22-4.5M55 33c6-2.5 14-4 22-4.5M55 42c4-1.7 9-2.9 14-3.6',
  ],
  TRAINING: [
    ...body(box(16, 8, 64, 40, 4)),
    solid(box(22, 14, 26, 28, 2), 'LIGHT_BLUE_2'),
    'M54 17h19M54 25h19M54 33h12',
    'M28 36v-14M42 36v-14M28 25.5h14M28 32.5h14M35 25.5v7',
    'M34 48l-7 17M62 48l7 17M48 48v10',
  ],
  DOCUMENTATION: [
    ...body('M24 16h30v46H24a4 4 0 0 1-4-4V20a4 4 0 0 1 4-4Z', 'LIGHT_BLUE_2'),
    ...body('M36 8h24l14 14v34a4 4 0 0 1-4 4H36a4 4 0 0 1-4-4V12a4 4 0 0 1 4-4Z'),
    ...body('M60 8v10a4 4 0 0 0 4 4h10Z', 'YELLOW_LIGHT'),
    'M40 26h12M40 34h26M40 42h26M40 50h16',
  ],
  SITE: [
    ...body(box(12, 8, 72, 54, 5)),
    solid('M17 9.5h62a3.5 3.5 0 0 1 3.5 3.5v7h-69v-7a3.5 3.5 0 0 1 3.5-3.5Z', 'LIGHT_BLUE_2'),
    'M12 21h72',
    dot(20, 15, 1.75),
    dot(26, 15, 1.75),
    dot(32, 15, 1.75),
    ...body(circle(48, 41, 14), 'BG_LIGHT_BLUE'),
    'M34 41h28M48 27c-8 8-8 20 0 28c8-8 8-20 0-28Z',
  ],
  CONTACT: [
    ...body('M42 8h36a5 5 0 0 1 5 5v20a5 5 0 0 1-5 5h-4v9l-10-9H42a5 5 0 0 1-5-5V13a5 5 0 0 1 5-5Z', 'LIGHT_BLUE_2'),
    ...body('M18 24h34a5 5 0 0 1 5 5v18a5 5 0 0 1-5 5H34l-11 10V52h-5a5 5 0 0 1-5-5V29a5 5 0 0 1 5-5Z'),
    'M22 34h26M22 42h16',
  ],
} satisfies Record<string, Drawing>;

/**
 * TrainingSection takes these by index, so the order must be that of its videos.
 */
export const tutorialPictures: Drawing[] = [
  [
    ...body('M18 30h60v34H18Z'),
    ...body('M14 16h68l4 14H10Z', 'LIGHT_BLUE_2'),
    'M32 16l-3 14M48 16v14M64 16l3 14',
    GATE(24, 38),
    ...body('M59 38h13v26H59Z', 'BG_LIGHT_BLUE'),
    dot(68, 51, 1.25),
    'M8 64h80',
  ],
  [
    ...body('M37 32a9 9 0 0 1-1-17.9a13 13 0 0 1 24.8-1.3a9.7 9.7 0 0 1-1.3 19.2Z', 'LIGHT_BLUE_2'),
    'M48 40v8M44.5 44l3.5-4l3.5 4',
    ...body(box(30, 49, 36, 15, 4)),
    dot(38, 56.5, 1.75),
    dot(44, 56.5, 1.75),
    'M52 56.5h7',
    arc(30, 46, 8, 150, 240),
    arc(66, 46, 8, -60, 30),
  ],
  [
    ...body(box(54, 8, 28, 54, 5)),
    solid(box(58, 16, 20, 36, 1), 'BG_LIGHT_BLUE'),
    'M65 57h6',
    'M62 28l4 4l8-8M62 42h12',
    ...body(box(18, 22, 18, 36, 5), 'LIGHT_BLUE_2'),
    ...body('M21 12h12v10H21Z'),
    ...body(circle(27, 36, 4), 'WHITE'),
    dot(27, 49, 1.75),
    arc(36, 36, 7, -40, 40),
    arc(36, 36, 12, -40, 40),
  ],
  [...REMOTE_CONTROL(6, 'WHITE'), ...REMOTE_CONTROL(66, 'BG_LIGHT_BLUE'), 'M38 35h20M52 29l6 6l-6 6'],
];
