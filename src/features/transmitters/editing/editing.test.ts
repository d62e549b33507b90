/*
 * Checks the pure functions behind the editing forms with tables of inputs and results: the
 * buttons of a remote control, the state word of a board user, and the functions and commands that
 * a board offers. None of them needs a store or a phone.
 */
import type { TransmitterGroup } from '../../../domain/records/boardUsers';
import { commandsFor, commandText, functionText, withCommand } from './boardFunctions';
import { buildButtons, buttonNumberOf, countButtons } from './radioButtons';
import { setTransmitterState } from './setTransmitterState';

// The layout decides where the digit is. "TX204" also starts with T, but the 0 at index 3 is
// checked first, so the count is 4, not 2. A character that is no digit, as in "VEX4XDWL", gives
// 0.
test.each([
  ['VEX44DWL', 4],
  ['VEX42MOJ', 2],
  ['VEX4XDWL', 0],
  ['VEX-432KA', 0],
  ['VEX_AB3', 3],
  ['TX2AB', 2],
  ['tX2AB', 0],
  ['TX204', 4],
  ['LUX03A', 3],
  ['', 0],
])('the model "%s" has %d buttons', (model, count) => {
  expect(countButtons(model)).toBe(count);
});

const remote = (type: number, typeDescription: string | undefined, ...codes: string[]): TransmitterGroup => ({
  name: 'Otto',
  codeBase: '',
  type,
  items: codes.map((code) => ({ code, type, typeDescription, mode: 9 })),
});

// For type 128, the first two codes both contain number 1 and the last contains 2, so the second
// code gets 3, the lowest free number. Type 64 with a model is filled up with buttons that are not
// stored, shown as "new".
test.each([
  { label: 'no codes and no label', buttons: undefined },
  { label: 'a scanned label', scanned: 'VEX44DWL', buttons: '1 new on, 2 new off, 3 new off, 4 new off' },
  {
    label: 'rolling codes',
    group: remote(64, 'VEX44DWL', '02AA', '00AA'),
    buttons: '1 00AA on, 2 new off, 3 02AA on, 4 new off',
  },
  { label: 'rolling codes without a model', group: remote(64, undefined, '02AA'), buttons: '3 02AA on' },
  {
    label: 'more codes than the model has buttons',
    group: remote(64, 'VEX42DWL', '03AA'),
    buttons: '1 new off, 2 new off, 4 03AA on',
  },
  { label: 'VEX codes', group: remote(17, 'VEX44DWL', '00A6', '00A5'), buttons: '3 00A6 on, 2 00A5 on' },
  {
    label: 'fixed codes with the same button number',
    group: remote(128, 'VEX42MOJ', '00A4', '00A5', '01A6'),
    buttons: '1 00A4 on, 3 00A5 on, 2 01A6 on',
  },
])('a remote control with $label has the buttons "$buttons"', ({ group, scanned, buttons }) => {
  const built = buildButtons(group, scanned);
  const told = built?.map(({ id, code = 'new', activated }) => `${id} ${code} ${activated ? 'on' : 'off'}`);
  expect(told?.join(', ')).toBe(buttons);
  // Both functions must agree on the `id`, also where a duplicate number was replaced.
  for (const item of group?.items ?? []) {
    expect(built?.find(({ id }) => id === buttonNumberOf(item, group))?.code).toBe(item.code);
  }
});

// A command sets 0x0800 and a pair of dates sets 0x0200. Without them both flags are cleared, so
// 0x0f00 becomes 0x0500 and the other bits stay.
test.each([
  { given: {}, state: 0x00aa },
  { given: { autom1Cmd: 0, autom3Cmd: 264 }, state: 0x08aa },
  { given: { state: 0x0f00, autom2Cmd: null, dateFrom: '2025-01-01', dateTo: '' }, state: 0x0500 },
  { given: { state: 0x0055, dateFrom: '2025-01-01', dateTo: '2026-01-01' }, state: 0x0255 },
])('a board user with $given has the state word $state', ({ given, state }) => {
  expect(setTransmitterState(given)).toEqual({ ...given, state });
});

describe('the functions of a board', () => {
  const items = [1, 2, 4, 256, 260, 261].map((value) => ({ value, description: `f${value}` }));
  const bitmask = { type: 'bitmask' as const, items };
  const list = { type: 'combo' as const, items };

  // 261 is 256 + 4 + 1, but only values below 256 are outputs. In -1 every bit is set, so it must
  // be excluded before bits are read.
  test.each([
    { control: bitmask, mode: 5, text: 'f1, f4' },
    { control: bitmask, mode: 261, text: 'f1, f4' },
    { control: bitmask, mode: -1, text: '' },
    { control: list, mode: 2, text: 'f2' },
    { control: list, mode: 5, text: undefined },
  ])('of type $control.type read mode $mode as "$text"', ({ control, mode, text }) => {
    expect(functionText(control, mode)).toBe(text);
  });

  test('give a connected automation its own commands, and its bit of the mode', () => {
    expect(commandsFor(bitmask, 2).map(({ value }) => value)).toEqual([260, 261]);
    expect(commandsFor(list, 2)).toEqual([]);

    // Mode -1 counts as 0 before bit 1 is set, which gives 2. Automation 1 has no text despite its
    // stored command, because bit 0 is not set.
    const commanding = withCommand({ mode: -1, autom1Cmd: 256 }, 2, 261);
    expect(commanding).toEqual({ mode: 2, autom1Cmd: 256, autom2Cmd: 261 });
    expect([1, 2].map((automation) => commandText(bitmask, commanding, automation))).toEqual([undefined, 'f261']);
    expect(withCommand({ ...commanding, mode: 18 }, 2, 0)).toEqual({ mode: 16, autom1Cmd: 256, autom2Cmd: null });
  });
});
