import { arc, body, box, circle, type Drawing, dot, solid } from '../../../ui/icons/shapes';

export const PICTURE_GRID = '0 0 160 120';

const BACKGROUND = solid(circle(80, 60, 56), 'BG_LIGHT_BLUE');

const PHONE = [...body(box(56, 10, 48, 100, 8)), solid(box(61, 20, 38, 78, 2), 'BG_LIGHT_BLUE'), 'M74 104h12'];

/** One picture for each page, in the order of the pages. */
export const carouselPictures: Drawing[] = [
  // A gate, a door and a barrier around a phone that shows all three
  [
    BACKGROUND,
    'M6 104h148',
    ...body('M10 72h40v32H10Z', 'LIGHT_BLUE_2'),
    'M10 80h40M10 96h40M18 80v16M26 80v16M34 80v16M42 80v16',
    ...body(box(112, 78, 9, 26, 2)),
    ...body('M112 80h42v6h-42Z', 'YELLOW_LIGHT'),
    'M124 80l-4 6M134 80l-4 6M144 80l-4 6',
    ...PHONE,
    ...body(box(65, 25, 30, 20, 3)),
    'M70 32v8M90 32v8M70 34h20M70 38h20M76 34v4M84 34v4',
    ...body(box(65, 49, 30, 20, 3)),
    'M76 66V52h9v14',
    dot(82, 59.5, 1),
    ...body(box(65, 73, 30, 20, 3)),
    'M71 89v-9M71 82l18-5',
  ],
  // The phone reaches the cloud from afar, and a pocket device on site
  [
    BACKGROUND,
    ...PHONE,
    arc(80, 62, 8, -140, -40),
    arc(80, 62, 15, -140, -40),
    dot(80, 62, 2.5),
    ...body('M16 48a10 10 0 0 1-1-19.9a14 14 0 0 1 26.8-1.4a11 11 0 0 1-1.4 21.3Z', 'LIGHT_BLUE_2'),
    'M30 54v8M30 68v3a5 5 0 0 0 5 5h3M44 76h6',
    ...body(box(122, 56, 20, 44, 6)),
    ...body(box(126, 44, 12, 12, 1), 'YELLOW_LIGHT'),
    ...body(circle(132, 72, 4), 'LIGHT_BLUE_2'),
    dot(132, 88, 1.75),
    arc(122, 74, 7, 140, 220),
    arc(122, 74, 13, 145, 215),
  ],
  // An automation, a remote control and a timer
  [
    BACKGROUND,
    ...body(box(14, 54, 50, 42, 6)),
    ...body(circle(39, 75, 12), 'LIGHT_BLUE_2'),
    circle(39, 75, 4),
    'M39 63v-4M39 91v-4M27 75h-4M55 75h-4M30.5 66.5l-3-3M50.500 86.500l-3-3M30.500 83.500l-3 3M50.500 63.500l-3 3',
    ...body(box(68, 22, 26, 74, 12)),
    ...body(circle(81, 40, 5), 'YELLOW_LIGHT'),
    ...body(circle(81, 56, 5), 'LIGHT_BLUE_2'),
    dot(81, 74, 2),
    ...body(circle(122, 68, 24)),
    ...body(circle(122, 68, 17), 'BG_LIGHT_BLUE'),
    'M122 58v10l7 5M122 44v-6M116 38h12',
    'M8 96h144',
  ],
  // A list of devices with their states
  [
    BACKGROUND,
    ...body(box(30, 16, 100, 88, 8)),
    'M42 28h34',
    ...body(box(40, 38, 80, 16, 4), 'BG_LIGHT_BLUE'),
    solid(circle(51, 46, 4.5), 'GREEN_NORMAL'),
    'M62 46h30M108 46l3 3l5-6',
    ...body(box(40, 60, 80, 16, 4), 'BG_LIGHT_BLUE'),
    solid(circle(51, 68, 4.5), 'YELLOW_NORMAL'),
    'M62 68h22M112 64v5',
    dot(112, 72, 1),
    ...body(box(40, 82, 80, 16, 4), 'BG_LIGHT_BLUE'),
    solid(circle(51, 90, 4.5), 'GREEN_NORMAL'),
    'M62 90h26M108 90l3 3l5-6',
  ],
  // Somebody with a headset, and an answer
  [
    BACKGROUND,
    ...body('M26 104a30 27 0 0 1 60 0Z', 'LIGHT_BLUE_2'),
    ...body(circle(56, 56, 17)),
    'M38 58v-3a18 18 0 0 1 36 0v3',
    ...body(box(33, 54, 8, 14, 3), 'YELLOW_LIGHT'),
    ...body(box(71, 54, 8, 14, 3), 'YELLOW_LIGHT'),
    'M75 68a9 9 0 0 1-9 9h-5',
    'M50 62a7.500 6 0 0 0 12 0',
    ...body('M94 20h42a7 7 0 0 1 7 7v24a7 7 0 0 1-7 7h-28l-12 11V58h-2a7 7 0 0 1-7-7V27a7 7 0 0 1 7-7Z'),
    'M98 33h34M98 44h22',
    'M14 104h92',
  ],
];
