/*
 * Checks what is saved when a record was changed in the form and elsewhere at the same time. Each
 * case starts from one opened record, applies the two sets of changes to copies of it and compares
 * the merged result.
 */
import { mergeEdit } from './mergeEdit';

const [MORNING, NOON, EVENING] = ['2026-03-01T08:00', '2026-03-01T12:00', '2026-03-01T18:00'];

// `edit` is the user's change, `change` is that of others, and `opened` adds to the common start.
// In the last case the rule is gone elsewhere, but the user has set a window, so rule 1 returns
// with it: a window is not saved without a rule.
test.each([
  {
    others: 'assigned it to a rule',
    edit: { Description: 'Post' },
    change: { RuleId: 2 },
    becomes: { Description: 'Post', RuleId: 2 },
  },
  {
    others: 'added an action and set a later end',
    opened: { RuleId: 1, DtFrom: MORNING, DtTo: NOON },
    edit: { Code: '4711' },
    change: { Actions: [3, 255], DtTo: EVENING },
    becomes: { Code: '4711', Actions: [3, 255], RuleId: 1, DtFrom: MORNING, DtTo: EVENING },
  },
  {
    others: 'removed its rule, which the user has replaced',
    opened: { RuleId: 1 },
    edit: { RuleId: 2 },
    change: { RuleId: 0 },
    becomes: { RuleId: 2 },
  },
  {
    others: 'set a time window, and the user removes the rule',
    opened: { RuleId: 1 },
    edit: { RuleId: undefined },
    change: { DtFrom: MORNING, DtTo: NOON },
    becomes: {},
  },
  {
    others: 'assigned it to another rule, and the user sets a time window',
    opened: { RuleId: 1 },
    edit: { DtFrom: MORNING, DtTo: NOON },
    change: { RuleId: 2 },
    becomes: { RuleId: 2, DtFrom: MORNING, DtTo: NOON },
  },
  {
    others: 'removed its rule, and the user sets a time window',
    opened: { RuleId: 1 },
    edit: { DtFrom: MORNING, DtTo: NOON },
    change: { RuleId: undefined },
    becomes: { RuleId: 1, DtFrom: MORNING, DtTo: NOON },
  },
])('saving a code keeps what others have changed meanwhile, except what the user has edited: others $others', (row) => {
  const opened = { Description: 'Painter', Code: '0815', Actions: [1, 255], ...row.opened };
  const merged = mergeEdit({ ...opened, ...row.edit }, opened, { ...opened, ...row.change });
  // `toEqual` ignores properties that are undefined, so an empty `becomes` also proves that the
  // rule and both ends are gone.
  expect(merged).toEqual({ Description: 'Painter', Code: '0815', Actions: [1, 255], ...row.becomes });
});

test('the two actions of a contact are merged one by one, but never become the same', () => {
  const contact = (...Actions: number[]) => ({ Name: 'Anna', Description: '', Phone: '', Actions });
  // The user changed the first slot to 2 and others changed the second to 3, so both changes are
  // kept.
  expect(mergeEdit(contact(2, 255), contact(1, 255), contact(1, 3)).Actions).toEqual([2, 3]);
  // Here the slots would merge to 3 and 3. The user's own pair is taken as a whole instead, which
  // drops the change made elsewhere.
  expect(mergeEdit(contact(3, 255), contact(1, 255), contact(1, 3)).Actions).toEqual([3, 255]);
});
