import { mergeEdit } from './mergeEdit';

const [MORNING, NOON, EVENING] = ['2026-03-01T08:00', '2026-03-01T12:00', '2026-03-01T18:00'];

test.each([
  {
    others: 'put it under a rule',
    edit: { Description: 'Post' },
    change: { RuleId: 2 },
    becomes: { Description: 'Post', RuleId: 2 },
  },
  {
    others: 'gave it an action and a later end',
    opened: { RuleId: 1, DtFrom: MORNING, DtTo: NOON },
    edit: { Code: '4711' },
    change: { Actions: [3, 255], DtTo: EVENING },
    becomes: { Code: '4711', Actions: [3, 255], RuleId: 1, DtFrom: MORNING, DtTo: EVENING },
  },
  {
    others: 'took it from its rule, which the user has replaced',
    opened: { RuleId: 1 },
    edit: { RuleId: 2 },
    change: { RuleId: 0 },
    becomes: { RuleId: 2 },
  },
  {
    others: 'gave it a window, and the user frees it',
    opened: { RuleId: 1 },
    edit: { RuleId: undefined },
    change: { DtFrom: MORNING, DtTo: NOON },
    becomes: {},
  },
  {
    others: 'put it under another rule, and the user gives it a window',
    opened: { RuleId: 1 },
    edit: { DtFrom: MORNING, DtTo: NOON },
    change: { RuleId: 2 },
    becomes: { RuleId: 2, DtFrom: MORNING, DtTo: NOON },
  },
  {
    others: 'freed it, and the user gives it a window',
    opened: { RuleId: 1 },
    edit: { DtFrom: MORNING, DtTo: NOON },
    change: { RuleId: undefined },
    becomes: { RuleId: 1, DtFrom: MORNING, DtTo: NOON },
  },
])('a code stays as others have changed it, but for what the user has edited: they $others', (row) => {
  const opened = { Description: 'Painter', Code: '0815', Actions: [1, 255], ...row.opened };
  const merged = mergeEdit({ ...opened, ...row.edit }, opened, { ...opened, ...row.change });
  expect(merged).toEqual({ Description: 'Painter', Code: '0815', Actions: [1, 255], ...row.becomes });
});
