import { arc, box, circle, type Drawing, type Shape, solid } from '../../../../ui/icons/shapes';
import { BUTTONS_LAYOUTS, MAIN_LAYOUTS } from '../slots/slots';

// Drawings of the modules' fronts. One unit in a path is one layout point on the screen.

const FRONT_WIDTH = 311;
const CENTRE = FRONT_WIDTH / 2;

const line = (d: string, width = 1.5): Shape => ({ d, width, color: 'PRIMARY_DARK_BLUE_3' });
const faint = (d: string): Shape => ({ d, width: 1.5, color: 'GREY_NORMAL' });
const accent = (d: string, width = 2.5): Shape => ({ d, width, color: 'BLUETTE' });
const white = (d: string) => [solid(d, 'WHITE'), line(d)];

const plate = (width: number, height: number, radius: number) => {
  const outline = box(1, 1, width - 2, height - 2, radius);
  return [solid(outline, 'BG_LIGHT_GREY'), line(outline)];
};

export type Front = { width: number; height: number; drawing: Drawing };

const front = (height: number, ...parts: Drawing): Front => ({
  width: FRONT_WIDTH,
  height,
  drawing: [...plate(FRONT_WIDTH, height, 20), ...parts],
});

/** One of the main module's four lights, with its sign above. The path of `sign` is relative to its centre. */
const light = (x: number, y: number, sign: string) => [line(`M${x} ${y}${sign}`), ...white(circle(x, y + 20, 4))];
const SIGNS = {
  ringing: 'm-8 5h16l-3-4v-4a5 5 0 0 0-10 0v4Zm6 3h4',
  talking: 'm-8-7h16v11h-9l-4 4v-4h-3Z',
  open: 'm-6-1h12v9h-12Zm3 0v-4a3.5 3.5 0 0 1 7-1',
  busy: 'm-7 0a7 7 0 1 0 14 0a7 7 0 1 0-14 0Zm3.5 0h7',
};

const mainFront = [
  ...light(40, 32, SIGNS.ringing),
  ...light(40, 88, SIGNS.talking),
  ...light(271, 32, SIGNS.open),
  ...light(271, 88, SIGNS.busy),
  line(circle(CENTRE, 80, 66)),
  ...white(circle(CENTRE, 80, 60)),
  faint(`M${CENTRE} 161v40`),
];

export const MainModule = front(217, ...mainFront);

export const ButtonsModule1 = front(
  217,
  faint(`M${CENTRE} 16v185`),
  // The numerals 3 and 4
  faint('M221 127a4.5 3.5 0 1 1 4.5 5a5 4 0 1 1-5 5'),
  faint('M228 188v-14l-8 10h11'),
);

export const DisplayModule1 = front(
  237,
  ...white(box(24, 24, 263, 133, 8)),
  ...white(box(24, 169, 263, 44, 8)),
  faint('M111.5 169v44M199.5 169v44'),
  solid('M68 184l8 13h-16Z', 'BLUETTE'),
  solid(box(149, 184.5, 13, 13, 2), 'BLUETTE'),
  solid('M243 198l8-13h-16Z', 'BLUETTE'),
);

const waves = [38, 54, 70].flatMap((radius) => [
  arc(CENTRE, 123.5, radius, -35, 35),
  arc(CENTRE, 123.5, radius, 145, 215),
]);

export const RFIDModule1 = front(
  247,
  ...white(box(56, 48, 199, 151, 12)),
  accent(`${circle(CENTRE, 109, 11)}M${CENTRE} 120v30m0-4h9m-9-9h7`),
  ...waves.map((wave) => accent(wave)),
);

const KEYS = [0, 1, 2, 3].flatMap((row) => [0, 1, 2].map((column) => ({ x: 56 + column * 69, y: 20 + row * 46 })));

export const KeypadModule1 = front(
  217,
  ...KEYS.flatMap(({ x, y }) => white(box(x, y, 61, 38, 8))),
  ...KEYS.map(({ x, y }) => solid(circle(x + 30.5, y + 19, 2.5), 'BLUETTE')),
);

export const InfoModule1 = front(
  217,
  ...white(box(24, 24, 263, 169, 8)),
  accent(`${circle(CENTRE, 80, 26)}M${CENTRE} 77v16m0-26v.5`),
  faint('M76 134h159M96 150h119M116 166h79'),
);

export const HearingModule1 = front(
  217,
  ...white(circle(CENTRE, 108.5, 76)),
  accent('M118 98a28 28 0 0 1 56 0c0 17-16 22-18 37a14 14 0 0 1-27 3M133 99a13 13 0 0 1 26 0m-26 0c9 3 9 13 1 16', 3),
  accent(arc(146, 98, 42, -45, 25)),
  accent(arc(146, 98, 54, -40, 20)),
);

// Thumbnails of the layouts, with a bar for each visible slot

const bar = (slot: number, row: number) => solid(box(slot % 2 ? 59 : 9, 8 + row * 15.5, 40, 12, 3), 'BLUETTE');

const thumbnail = (...parts: Drawing): Front => ({ width: 108, height: 75, drawing: [...plate(108, 75, 8), ...parts] });

const LOWEST_ROW = 3;

const mainThumbnail = (slots: number[]) =>
  thumbnail(
    line(circle(54, 28, 22), 1),
    line(circle(54, 28, 19), 1),
    faint('M54 55v12'),
    ...slots.map((slot) => bar(slot, LOWEST_ROW)),
  );

const buttonsThumbnail = (slots: number[]) =>
  thumbnail(faint('M54 8v59'), ...slots.map((slot) => bar(slot, Math.floor(slot / 2))));

// The main module's thumbnails are named after their number of buttons, those of a buttons module after the layout.
export const [MainModule2, MainModule1, MainModule0] = MAIN_LAYOUTS.map(mainThumbnail);
export const [ButtonsModuleLayout0, ButtonsModuleLayout1, ButtonsModuleLayout2, ButtonsModuleLayout3] =
  BUTTONS_LAYOUTS.map(buttonsThumbnail);

/** For the guide to a factory reset: the two call buttons that are held, and the lights that flash meanwhile. */
export const mainResetToDefault0: Front = {
  width: 236,
  height: 164,
  drawing: [
    ...plate(236, 164, 16),
    line(circle(118, 56, 44)),
    ...white(circle(118, 56, 39)),
    ...[24, 212].flatMap((x) => [...white(circle(x, 124, 3)), accent(circle(x, 124, 8), 1.5)]),
    solid(box(40, 111, 72, 26, 6), 'BLUETTE'),
    solid(box(124, 111, 72, 26, 6), 'BLUETTE'),
    // Beneath each button: an arrow up, and its caption's line
    accent('M71 148l5-5l5 5M155 148l5-5l5 5M56 154h40M140 154h40', 2),
  ],
};
