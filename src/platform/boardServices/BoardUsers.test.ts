/*
 * Checks the state word's flags, the record sizes and the packing of times against worked values.
 */
import { BoardUsers } from '.';

test.each([
  { flag: 0x0100, has: BoardUsers.isLestra, set: BoardUsers.setLestra, unset: BoardUsers.unsetLestra },
  { flag: 0x0200, has: BoardUsers.isTemporary, set: BoardUsers.setTemporary, unset: BoardUsers.unsetTemporary },
  { flag: 0x0400, has: BoardUsers.hasGroups, set: BoardUsers.setUserHasGroups, unset: BoardUsers.unsetUserHasGroups },
  {
    flag: 0x0800,
    has: BoardUsers.hasConnectedAutomationsCommandsAvailable,
    set: BoardUsers.setHasConnectedAutomationsCommandsAvailable,
    unset: BoardUsers.unsetHasConnectedAutomationsCommandsAvailable,
  },
])('the flag $flag is set and cleared without changing the others', ({ flag, has, set, unset }) => {
  // Bit 16 lies above the state word, and changing a flag must keep it. For the flag 0x0100,
  // `others` is 0x10eff.
  const all = 0x10fff;
  const others = all - flag;
  expect([has(all), has(others)]).toEqual([true, false]);
  expect([set(others), set(all), unset(all), unset(others)]).toEqual([all, all, others, others]);
});

// The low byte 0x55 becomes 0xaa, the flags 0x0a stay, and bit 16 is dropped.
test('activating keeps the flags and nothing above them', () => {
  expect(BoardUsers.setActive(0x10a55)).toBe(0x0aaa);
});

// 0x03 is both Lestra and temporary, yet the 8 bytes for these are added once. 0x0a adds 8 for
// each of its two flags.
test.each([
  [0x00aa, 16],
  [0x01aa, 24],
  [0x03aa, 24],
  [0x0aaa, 32],
])('a board user in state %d takes %d bytes', (word, size) => {
  expect(BoardUsers.expectedDataSize(word)).toBe(size);
});

// Seconds are dropped, `x` counts as 0, and minute 75 keeps its low six bits: 75 - 64 = 11. The
// year 2048 sets the sign bit.
test.each([
  { text: '2024-03-05 07:09', packed: 0x7e8329c9, back: '2024-03-05 07:09:00' },
  { text: '2024-03-05 07:09:59 CET', packed: 0x7e8329c9, back: '2024-03-05 07:09:00' },
  { text: '2024-13-x 08h:75', packed: 0x7e8d020b, back: '2024-13-00 08:11:00' },
  { text: '2048-01-01 00:00', packed: 0x80010800 - 2 ** 32, back: '2048-01-01 00:00:00' },
])('$text is packed and read back as $back', ({ text, packed, back }) => {
  expect(BoardUsers.stringTimestampToBvq(text)).toBe(packed);
  expect(BoardUsers.bvqTimestampToString(packed)).toBe(back);
});

// Two spaces leave an empty part in place of the time.
test.each([undefined, '2024-03-05', '2024-03 07:09', '2024-03-05 0709', '2024-03-05  07:09'])(
  '%s is no time',
  (text) => {
    expect(BoardUsers.stringTimestampToBvq(text)).toBe(-1);
  },
);
