import { arc, body, box, circle, type Drawing, dot, type Shape, solid } from '../../ui/icons/shapes';

export const TYPE_CARD_GRID = '0 0 80 80';

type Ground = NonNullable<Shape['color']>;

// The background of every picture, so that its dark lines are visible on a dark card, too.
const disc = (ground: Ground = 'LIGHT_BLUE_2') => solid(circle(40, 40, 39), ground);

const person = (ground: Ground) => [disc(ground), ...body('M20 64a20 18 0 0 1 40 0Z'), ...body(circle(40, 32, 11))];
const administrator = (ground: Ground) => [...person(ground), ...body('M40 47l4 6l-4 8l-4-8Z', 'LIGHT_BLUE')];
const installator = (ground: Ground) => [
  ...person(ground),
  ...body('M28 29a12 12 0 0 1 24 0h3v3H25v-3Z', 'YELLOW_NORMAL'),
];

export const typeCardPictures = {
  'administrator-not-selected': administrator('BG_GREY'),
  'administrator-selected': administrator('LIGHT_BLUE_2'),
  'administrator-selected-blue': administrator('BG_QIRO'),
  'installator-not-selected': installator('BG_GREY'),
  'installator-selected': installator('LIGHT_BLUE_2'),
  'installator-selected-blue': installator('BG_QIRO'),
  connected: [
    disc(),
    ...body('M28 36a8 8 0 0 1-.8-15.9a11.2 11.2 0 0 1 21.4-1.1a8.6 8.6 0 0 1 2.4 17Z'),
    'M40 40v2M40 46v2',
    ...body(box(22, 52, 36, 14, 4)),
    dot(29, 59, 1.5),
    dot(34.5, 59, 1.5),
    'M43 59h8',
  ],
  local: [
    disc(),
    ...body(box(15, 20, 22, 40, 4)),
    'M23 55h6',
    arc(38, 40, 5, -45, 45),
    arc(38, 40, 10, -45, 45),
    ...body('M55.5 24h9v8h-9Z', 'YELLOW_LIGHT'),
    ...body(box(53, 32, 14, 25, 4)),
    ...body(circle(60, 41, 2.5), 'RED_NORMAL'),
  ],
  qirokey: [
    disc(),
    ...body('M32 13h16v13H32Z', 'YELLOW_LIGHT'),
    'M37 17v5M43 17v5',
    ...body(box(28, 26, 24, 42, 6)),
    ...body(circle(40, 39, 4), 'RED_NORMAL'),
    'M35 53h10M35 59h10',
  ],
  sim: [
    disc(),
    ...body('M27 16h19l11 11v34a4 4 0 0 1-4 4H27a4 4 0 0 1-4-4V20a4 4 0 0 1 4-4Z'),
    ...body(box(30, 35, 20, 23, 3), 'YELLOW_LIGHT'),
    'M30 43h20M30 50h20M40 35v23',
  ],
} satisfies Record<string, Drawing>;
