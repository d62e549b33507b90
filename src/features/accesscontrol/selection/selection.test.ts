/*
 * Checks how an old choice becomes a new one, by a tap or by newly created records. Each letter is
 * the identifier of one record, so 'ca' means two records in the order in which they were chosen,
 * and the comparison covers that order too.
 */
import { idOf } from '../data/recordIds';
import { afterTap, type Item, SelectionType, withCreated } from './selection';

const { CHECKBOX, RADIOBUTTON } = SelectionType;

// New objects each time, as after a fetch: records must be compared by their identifiers.
const items = (ids: string) => [...ids].map((ObjId): Item => ({ ObjId, Description: '', Code: '', Actions: [] }));
const idsOf = (list: Item[]) => list.map(idOf).join('');

// A checkbox appends a new record without sorting and removes one already chosen. A radio button
// tapped again stays chosen.
test.each([
  { type: CHECKBOX, chosen: 'ca', tapped: 'b', becomes: 'cab' },
  { type: CHECKBOX, chosen: 'ca', tapped: 'c', becomes: 'a' },
  { type: RADIOBUTTON, chosen: 'a', tapped: 'b', becomes: 'b' },
  { type: RADIOBUTTON, chosen: 'a', tapped: 'a', becomes: 'a' },
])('$type: a tap on $tapped changes the selection from $chosen to $becomes', ({ type, chosen, tapped, becomes }) => {
  expect(idsOf(afterTap(items(chosen), items(tapped)[0], type))).toBe(becomes);
});

// A created record that is already chosen is not added twice. Two at once leave a radio button's
// choice as it was.
test.each([
  { type: CHECKBOX, created: 'bc', becomes: 'abc' },
  { type: CHECKBOX, created: 'a', becomes: 'a' },
  { type: RADIOBUTTON, created: 'b', becomes: 'b' },
  { type: RADIOBUTTON, created: 'bc', becomes: 'a' },
])('$type: after $created has been created, the selection a becomes $becomes', ({ type, created, becomes }) => {
  expect(idsOf(withCreated(items('a'), items(created), type))).toBe(becomes);
});
