/*
 * Checks the pure helpers of the form: the order in which terminals are sent, and the difference
 * between an address that may be typed and one that is valid.
 */
import { isAddressText, isBvqAddress, terminalsOf, toggled } from './newAutomation';

test('terminals alternate between inputs and outputs, each in the order in which they were last switched on', () => {
  // Goes through [1], [1, 3], [3] and [3, 1], so input 3 comes first.
  const inputs = [1, 3, 1, 1].reduce(toggled, []);
  expect(terminalsOf({ inputs, outputs: [2] })).toEqual({
    Terminals: [{ InputId: 3 }, { OutputId: 2 }, { InputId: 1 }],
  });
});

// '1.5' can be typed because it reads as a number, but it is no integer.
test.each([
  { typed: '', isTaken: true, isValid: false },
  { typed: '0', isTaken: true, isValid: false },
  { typed: '04', isTaken: true, isValid: true },
  { typed: '1.5', isTaken: true, isValid: false },
  { typed: '1,', isTaken: false, isValid: false },
])('the address "$typed" can be typed: $isTaken, is valid: $isValid', ({ typed, isTaken, isValid }) => {
  expect([isAddressText(typed), isBvqAddress(typed)]).toEqual([isTaken, isValid]);
});
