/*
 * Runs each check over one table row of codes it must accept and refuse, so a new rule needs only
 * a new row.
 */
import { checkCallCode, checkKeypadCode, checkPhone, checkTagCode, checkToneCode } from './codeRules';

test.each([
  { kind: 'telephone number', check: checkPhone, good: ['+123456'], bad: ['+12345', '1234567', '+123 456', '+12345a'] },
  { kind: 'keypad code', check: checkKeypadCode, good: ['0815', '12345678'], bad: ['815', '123456789', '08a5'] },
  {
    kind: 'tag code',
    check: checkTagCode,
    good: ['0a1B2c3D', 'F'.repeat(24)],
    bad: ['0A1B2C3', 'F'.repeat(25), '0A1B2C3G'],
  },
  { kind: 'tone', check: checkToneCode, good: ['1#', '12#'], bad: ['#', '12', 'a#', '1##'] },
  { kind: 'call code', check: checkCallCode, good: ['0', '12345678'], bad: ['123456789', '+1', '1 '] },
])('as a $kind, $good are valid and $bad are not', ({ check, good, bad }) => {
  // filter keeps the order, so one comparison proves both halves: every good code passes, and the
  // bad ones, the empty string and undefined all drop out.
  expect([...good, ...bad, '', undefined].filter((code) => check(code))).toEqual(good);
});
