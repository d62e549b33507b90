/*
 * Runs sample passwords through the list of conditions. Results are compared by position, so
 * reordering `PASSWORD_CONDITIONS` means reordering the columns here too.
 */
import { PASSWORD_CONDITIONS } from './passwordConditions';

test.each([
  // length, digit, capital, small letter, only allowed signs
  ['abcdefgh', [true, false, false, true, true]],
  ['Abcdef1', [false, true, true, true, true]],
  ['Abcdef1!', [true, true, true, true, true]],
  ['Ab1@!$%&', [true, true, true, true, true]],
  ['Abcdef 1', [true, true, true, true, false]],
  ['Abcdef1?', [true, true, true, true, false]],
  ['ÄÖÜäöü12', [true, true, false, false, false]],
])('the password "%s" meets the conditions: %j', (password, met) => {
  expect(PASSWORD_CONDITIONS.map(({ isMet }) => isMet(password))).toEqual(met);
});
