/*
 * Runs the validation rules over sample texts that they must match or reject. The rules differ in
 * direction, so the second table names what each function finds instead of calling texts valid or
 * invalid.
 */
import {
  isValidIP,
  nonEmojiRegex,
  passwordMax8Regex,
  passwordRegex,
  testDate,
  testDateAndTimeFromVYKACRule,
  testEmail,
  testNotNumberOrPlus,
  testOnlyNumbers,
  testOnlyNumbersWithDot,
  testPhoneNumber,
} from './validation';

// `Abcdefg12` fails only the second rule, which wants exactly 8 characters. `Città` fails because
// `\w` covers ASCII letters only.
test.each([
  { rule: passwordRegex, kept: ['Abcdefg1', 'aB3@!$%&'], broken: ['abcdefg1', 'Abcdefgh', 'Abc1x', 'Abcdefg1#'] },
  { rule: passwordMax8Regex, kept: ['Abcdefg1'], broken: ['Abcdefg12'] },
  { rule: nonEmojiRegex, kept: ['', 'Gate "A" [1]; a\\b|c\n', '(50%) <ok>'], broken: ['Gate 🚪', 'Città', 'a$', '~'] },
])('$rule matches valid texts only', ({ rule, kept, broken }) => {
  // Comparing the filtered list with an empty one makes a failure print the offending texts.
  expect(kept.filter((text) => !rule.test(text))).toEqual([]);
  expect(broken.filter((text) => rule.test(text))).toEqual([]);
});

test.each([
  {
    label: 'what is no e-mail address',
    finds: testEmail,
    yes: ['a.b@c', 'a@b.c', 'a b@c.it'],
    no: ['anna.rossi+1@my-site.example.com'],
  },
  { label: 'what is not digits alone', finds: testOnlyNumbers, yes: ['', '1a', '1.5'], no: ['015'] },
  { label: 'what is not digits and dots', finds: testOnlyNumbersWithDot, yes: ['1,5'], no: ['1.5'] },
  { label: 'any other character than digits and +', finds: testNotNumberOrPlus, yes: ['+39 02'], no: ['', '+3902'] },
  { label: 'a phone number', finds: testPhoneNumber, yes: ['+39-12'], no: ['1234', '+39 0212', '1'.repeat(21)] },
  { label: 'a moment in UTC', finds: testDate, yes: ['2024-05-10T07:05:00.000Z'], no: ['2024-05-10T07:05:00Z'] },
  {
    label: 'the date of an access rule',
    finds: testDateAndTimeFromVYKACRule,
    yes: ['2024-05-10T7:05', '2024-05-10T23:59'],
    no: ['2024-05-10T24:00', '2024-05-10T07:5'],
  },
  {
    label: 'an IPv4 address',
    finds: isValidIP,
    yes: ['192.168.1.10', '10.0.0.255', '1.02.003.4'],
    no: ['0.0.0.0', '01.2.3.4', '256.1.1.1', '1.2.3', '1.2.3.4.', '1.2.3.0004', '1.2..4'],
  },
])('finds $label', ({ finds, yes, no }) => {
  expect(yes.filter((text) => !finds(text))).toEqual([]);
  expect(no.filter((text) => finds(text))).toEqual([]);
});
