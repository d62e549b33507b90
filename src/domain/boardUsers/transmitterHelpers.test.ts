/*
 * Checks how single button codes are gathered into one remote control and how a button's number is
 * read from its code. The searches share one list of transmitters, whose codes were chosen to lie
 * just inside or just outside a group.
 */
import { i18n } from '../../i18n/i18n';
import { CodeBoardusersFromName } from '../enumerations/boardUsers';
import { searchGroup, takeChannel } from './transmitterHelpers';

beforeAll(() => i18n.changeLanguage('en'));

const { Keyboard, Vex, 'Rolling code': ROLLING, 'New Fixed Code': NEW_FIXED } = CodeBoardusersFromName;

/**
 * The codes ending in 01 and 02 share all but their lowest two bits, while 04 differs in the third
 * bit and so belongs to another remote control. The entry without a code must not break the
 * search.
 */
const transmitters = [
  { code: '00000000001a2b3c4d', type: ROLLING, groupName: 'Anna' },
  { code: '01000000001A2B3C4D', type: ROLLING, groupName: 'Anna' },
  { code: '000000000055667701', type: NEW_FIXED },
  { code: '000000000055667702', type: NEW_FIXED },
  { code: '000000000055667704', type: NEW_FIXED },
  { type: ROLLING },
  { code: '000000000077777777', type: ROLLING, groupName: '' },
];
const [anna1, anna2, fixed1, fixed2] = transmitters;

test.each([
  {
    label: 'a remote control, in capitals or not',
    code: '1A2B3C4D',
    type: ROLLING,
    group: { name: 'Anna', codeBase: '000000001A2B3C4D', items: [anna1, anna2] },
  },
  {
    label: 'a remote control whose buttons differ in two bits, by its code base',
    code: '0000000055667700',
    type: NEW_FIXED,
    group: { name: 'Unnamed remote control', codeBase: '0000000055667700', items: [fixed1, fixed2] },
  },
  { label: 'a remote control without a name', code: '77777777', type: ROLLING, group: { name: '' } },
])('finds the buttons of $label', ({ code, type, group }) => {
  // `toMatchObject` compares only the listed properties. In the last case the name stays empty,
  // because `??` replaces null and undefined but not an empty string.
  expect(searchGroup(code, type, transmitters)).toMatchObject({ ...group, type });
});

test.each([
  { label: 'a code that no button has', code: '99999999', type: ROLLING },
  { label: 'a keypad code', code: '00000000001A2B3C4D', type: Keyboard },
])('there is no group for $label', ({ code, type }) => {
  // The second code is that of the first transmitter, so only its type can keep it from being
  // found.
  expect(searchGroup(code, type, transmitters)).toBeUndefined();
});

test.each([
  { code: '02000000001A2B3C4D', type: ROLLING, channel: 3 },
  { code: '000000000055667707', type: Vex, channel: 4 },
  { code: '0F', type: ROLLING, channel: Number.NaN },
  { code: undefined, type: Vex, channel: 1 },
  { code: undefined, type: undefined, channel: 1 },
])('the code $code of type $type belongs to button $channel', ({ code, type, channel }) => {
  // A Vex code ending in 07 gives (7 & 3) + 1 = 4, and a missing one gives 1, because NaN & 3 is
  // 0. Other types use the second character: "02…" gives 3, and the F of "0F" is no decimal digit.
  // `toBe` accepts NaN as equal to NaN.
  expect(takeChannel(code, type)).toBe(channel);
});
