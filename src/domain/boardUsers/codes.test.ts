import { CodeBoardusersFromName } from '../enumerations/boardUsers';
import { buildTransmitterCode, convertBackKeypadDigit, resetLessSignificantBits } from './codes';

const { Keyboard, Transponder, 'Rolling code': ROLLING, 'New Fixed Code': NEW_FIXED } = CodeBoardusersFromName;

const REMOTE = '1A2B3C4D';
const buttons = [{ id: 1 }, { id: 2 }];
const stored = (count: number) => Array.from({ length: count }, (_, index) => ({ code: `0${index}00000000${REMOTE}` }));

test.each([
  { typed: '507', code: '000000000000050A07' },
  { typed: '10', code: '00000000000000010A' },
])('the keypad code $typed is stored and read back', ({ typed, code }) => {
  expect(buildTransmitterCode(Keyboard, typed)).toBe(code);
  expect(convertBackKeypadDigit(code)).toBe(typed);
});

test.each([
  { label: 'a transponder', type: Transponder, code: '0011223344', held: [], built: '000000000011223344' },
  { label: 'a new remote control', type: ROLLING, code: REMOTE, held: [], built: '00000000001A2B3C4D' },
  { label: 'a remote with 1 code stored', type: ROLLING, code: REMOTE, held: stored(1), built: '00000000001A2B3C4D' },
  { label: 'a remote with 2 codes stored', type: ROLLING, code: REMOTE, held: stored(2), built: undefined },
  { label: 'a remote with 3 codes stored', type: ROLLING, code: REMOTE, held: stored(3), built: '02000000001A2B3C4D' },
  { label: 'a type that cannot be entered', type: NEW_FIXED, code: REMOTE, held: [], built: undefined },
])('builds the code of $label', ({ type, code, held, built }) => {
  expect(buildTransmitterCode(type, code, buttons, held)).toBe(built);
});

test('each button of a remote control has a code of its own', () => {
  const chosen = [{ id: 1 }, { id: 2 }, { id: 4 }];
  expect(buildTransmitterCode(ROLLING, REMOTE, chosen, undefined, true)).toEqual([
    '00000000001A2B3C4D',
    '01000000001A2B3C4D',
    '03000000001A2B3C4D',
  ]);
});

test.each([
  { code: 'ab03', reset: 'AB00' },
  { code: 'ABFF', reset: 'ABFC' },
  { code: '', reset: '' },
])('the button number is cleared from the code "$code"', ({ code, reset }) => {
  expect(resetLessSignificantBits(code)).toBe(reset);
});
