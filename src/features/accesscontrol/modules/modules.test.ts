/*
 * Checks the calculations behind the module screens: how many more modules fit, which slots a
 * layout shows, how a unit is put into a slot, and how a message is split into pages and joined
 * again. They are plain functions, so the tests render nothing and send no requests.
 */
import type { VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaModule } from '../../../domain/records/accessControl';
import { ADD_ON_KINDS, addableCount } from './moduleKinds';
import { shownSlots, withSlot } from './slots/slots';
import { emptyPage, pagesOf, withPage } from './welcomePages';

/**
 * Plain numbers, so that the tables can also hold 77, which belongs to no type.
 */
const [MAIN, BUTTONS, KEYPAD, READER, DISPLAY] = [0, 1, 4, 5, 6];
const EMPTY = '0'.repeat(24);

/**
 * All modules share one id and position, since the expected results depend on the type and
 * `config` alone.
 */
const moduleOf = (type: VykModuleType, config: Partial<VykaModule['config']> = {}): VykaModule => ({
  id: 1,
  type,
  position: 0,
  config: { Buttons: [], WelcomeMsg: [], ...config },
});

// The counts are those of buttons, display, keypad, reader, hearing aid and information.
test.each([
  { label: 'the main module alone', present: [MAIN], counts: [12, 1, 1, 1, 1, 1] },
  { label: 'a display', present: [MAIN, DISPLAY], counts: [4, 0, 1, 1, 1, 1] },
  { label: 'a keypad, which fits only once', present: [MAIN, KEYPAD], counts: [10, 1, 0, 1, 1, 1] },
  { label: 'modules with one unit left', present: [MAIN, ...Array(11).fill(BUTTONS)], counts: [1, 0, 0, 0, 0, 1] },
  { label: 'a full panel', present: [MAIN, DISPLAY, KEYPAD, READER], counts: [0, 0, 0, 0, 0, 0] },
  { label: 'more modules than fit', present: [DISPLAY, KEYPAD, READER, BUTTONS], counts: [0, 0, 0, 0, 0, 0] },
  { label: 'a module of an unknown type', present: [MAIN, DISPLAY, 77], counts: [4, 0, 1, 1, 1, 1] },
])('beside $label there is room for $counts modules of each type', ({ present, counts }) => {
  // The budget is 12 units and a buttons module takes 1. A display leaves room for 4 of those, so
  // it takes 8; a keypad leaves 10, so it takes 2. Too many modules would make the remainder
  // negative, which is raised to 0. Type 77 weighs nothing, so its row equals that of the display.
  const modules = present.map((type) => moduleOf(type));
  // The results come in the order of `ADD_ON_KINDS`, so a change of that order has to be repeated
  // in each `counts`.
  expect(ADD_ON_KINDS.map(({ type }) => addableCount(type, modules))).toEqual(counts);
});

// A main module with no layout, or with layout 3, falls back to showing both of its slots.
test.each([
  { type: MAIN, Layout: undefined, slots: [0, 1] },
  { type: MAIN, Layout: 1, slots: [1] },
  { type: MAIN, Layout: 2, slots: [] },
  { type: MAIN, Layout: 3, slots: [0, 1] },
  { type: BUTTONS, Layout: 2, slots: [3, 5, 7] },
])('a module of type $type with layout $Layout shows the slots $slots', ({ type, Layout, slots }) => {
  expect(shownSlots(moduleOf(type, { Layout }))).toEqual(slots);
});

test('a unit is put into its own slot even if the cloud sent fewer slots, and an empty identifier clears it', () => {
  // A buttons module yields eight entries: "a" stays at index 0, "b" lands at 6, and the gaps at 1
  // to 5 and 7 are filled. A main module yields only two.
  expect(withSlot(moduleOf(BUTTONS, { Buttons: ['a'] }), 6, 'b')).toEqual(['a', ...Array(5).fill(EMPTY), 'b', EMPTY]);
  expect(withSlot(moduleOf(MAIN, { Buttons: ['a', 'b'] }), 0, '')).toEqual([EMPTY, 'b']);
});

test('clearing a short last page of a message pads it to four lines and keeps the other pages', () => {
  // Spreading the string gives one line for each letter. The six lines make pages of four and two,
  // and clearing page 1 brings the total to eight.
  const message = [...'abcdef'];
  expect(pagesOf(message)).toEqual([[...'abcd'], [...'ef']]);
  expect(withPage(message, 1, emptyPage())).toEqual([...'abcd', '', '', '', '']);
});
