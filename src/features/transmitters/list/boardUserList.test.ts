/*
 * Checks the plain functions behind the list, without a store or a screen: how board users are
 * joined into groups, which groups a filter passes, and when the list has to be read from the
 * board again.
 */
import { groupTransmitters, isGroupOfType } from './groups';
import { needsReading } from './needsReading';

const user = (type: number, code: string, groupName?: string) => ({ type, code, groupName });

// Each expected string is name, code base and number of buttons. With the last two bits cleared,
// D7 (11010111) becomes D4 (11010100) and D4 stays, so these two join, while D8 keeps a group of
// its own.
test.each([
  {
    label: 'joins rolling codes with the same end, whatever their name and case',
    users: [user(64, '0000000000a1b2c3d4', 'Otto'), user(64, '0100000000A1B2C3D4', 'Greta')],
    groups: ['Otto 00000000A1B2C3D4 2'],
  },
  {
    label: 'separates rolling codes that differ in the last bits',
    users: [user(64, '0000000000A1B2C3D4', ''), user(64, '0000000000A1B2C3D5')],
    groups: ['Unnamed 00000000A1B2C3D4 1', 'Unnamed 00000000A1B2C3D5 1'],
  },
  {
    label: 'joins fixed codes that differ only in the last two bits',
    users: ['D7', 'D8', 'D4'].map((end) => user(128, `0000000000A1B2C3${end}`)),
    groups: ['Unnamed 00000000A1B2C3D4 2', 'Unnamed 00000000A1B2C3D8 1'],
  },
  {
    label: 'separates codes of different types',
    users: [user(17, '0000000000A1B2C3D4'), user(18, '0000000000A1B2C3D4')],
    groups: ['Unnamed 00000000A1B2C3D4 1', 'Unnamed 00000000A1B2C3D4 1'],
  },
  { label: 'leaves out other types', users: [-1, 1, 2, 4, 5].map((type) => user(type, 'A1B2C3D4')), groups: [] },
])('grouping board users into remote controls $label', ({ users, groups: expected }) => {
  const { groups, ungrouped } = groupTransmitters(users, 'Unnamed');
  expect(groups.map(({ name, codeBase, items }) => `${name} ${codeBase} ${items.length}`)).toEqual(expected);
  // Each case holds either only types that are grouped or only types that are not, so an empty
  // expectation means that all users come back ungrouped, in their old order.
  expect(ungrouped).toEqual(expected.length ? [] : users);
});

test('the filter for fixed codes passes three types, any other filter only its own type', () => {
  const { groups } = groupTransmitters(
    [64, 128, 17, 18].map((type) => user(type, 'A1B2C3D4')),
    '',
  );
  const passing = (filter: number) => groups.filter((group) => isGroupOfType(group, filter)).map(({ type }) => type);
  // The four users share one code and still form four groups, because the type is part of the key.
  // Filter 4 passes nothing, as no group has that type.
  expect([128, 64, 4].map(passing)).toEqual([[128, 17, 18], [64], []]);
});

// Different counts always lead to a reading. With equal counts, two versions other than 0 decide:
// 7 against 8 reads, 7 against 7 does not. If either is missing or 0, the size decides: 199 is
// still read, 200 is not.
test.each([
  { held: { version: 7, count: 250 }, board: { version: 7, used: 250 }, isRead: false },
  { held: { version: 7, count: 3 }, board: { version: 7, used: 3 }, isRead: false },
  { held: { version: 7, count: 249 }, board: { version: 7, used: 250 }, isRead: true },
  { held: { version: 7, count: 250 }, board: { version: 8, used: 250 }, isRead: true },
  { held: { count: 199 }, board: { used: 199 }, isRead: true },
  { held: { count: 200 }, board: { used: 200 }, isRead: false },
  { held: { count: 180 }, board: { used: 200 }, isRead: true },
  { held: { version: 0, count: 200 }, board: { version: 8, used: 200 }, isRead: false },
  { held: { version: 0, count: 3 }, board: { version: 0, used: 3 }, isRead: true },
])('with $held in the store, the list of a board with $board is read again: $isRead', ({ held, board, isRead }) => {
  expect(needsReading(held, board)).toBe(isRead);
});
