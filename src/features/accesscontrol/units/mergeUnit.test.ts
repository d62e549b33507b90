/*
 * Checks how a call list is merged when it was changed both in the form and elsewhere. Each letter
 * is one entry, and its place in the word is its place in the list.
 */
import { mergeUnit } from './mergeUnit';

// In the second case the user only appends c, so the order b, d, a from elsewhere stays and c
// follows.
test.each([
  { opened: 'ab', edited: 'ab', others: 'ba', becomes: 'ba' },
  { opened: 'ab', edited: 'abc', others: 'bda', becomes: 'bdac' },
  { opened: 'abc', edited: 'cab', others: 'abcd', becomes: 'cabd' },
  { opened: 'ab', edited: 'cab', others: 'abd', becomes: 'cabd' },
  { opened: 'abc', edited: 'ac', others: 'bc', becomes: 'c' },
  { opened: 'ab', edited: 'aB', others: 'Ab', becomes: 'AB' },
  { opened: 'aa', edited: 'aaa', others: 'a', becomes: 'aa' },
])('a call list $opened that becomes $edited here and $others elsewhere is saved as $becomes', (row) => {
  // A capital letter stands for the same contact under a rule.
  const unitOf = (letters: string) => ({
    Name: 'Weber',
    Contacts: [...letters].map((letter) => ({
      ContactId: letter.toLowerCase(),
      RuleId: letter === letter.toLowerCase() ? undefined : 1,
    })),
  });
  const merged = mergeUnit(unitOf(row.edited), unitOf(row.opened), unitOf(row.others));
  expect(merged).toEqual(unitOf(row.becomes));
});
