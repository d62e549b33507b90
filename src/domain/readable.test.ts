/*
 * Checks the mending of parsed JSON on small samples, then the way back to the cloud.
 */
import { makeReadable, withNullTexts } from './readable';

test.each([
  { label: 'null is removed from text fields', sent: { Name: null, typeDesc: null, IconName: null }, read: {} },
  { label: 'null is kept in fields where it has a meaning', sent: { ParentId: null, DateFrom: null, EndedAt: null } },
  { label: 'a number in a text field becomes a text', sent: { Phone: 112, Id: 5 }, read: { Phone: '112', Id: 5 } },
  { label: 'a record is removed from text and date fields', sent: { Note: { a: 1 }, CreatedAt: {} }, read: {} },
  { label: 'null is removed from a list of records', sent: { Items: [null, { Id: 1 }] }, read: { Items: [{ Id: 1 }] } },
  { label: 'null is kept in a list of numbers', sent: { Items: [null, 1] } },
  { label: 'data for the next upload are kept', sent: { intercoms: [null, { Name: null, Phone: 112, Note: {} }] } },
])('$label', ({ sent, read = sent }) => {
  // `makeReadable` changes its argument in place, so without the clone a case lacking `read` would
  // compare an object with itself. `toEqual` ignores undefined properties, hence `{}` for emptied
  // fields.
  expect(makeReadable(structuredClone(sent))).toEqual(read);
});

test('what the cloud has sent goes back with its null texts, and without fields that were left out', () => {
  const sent = { Phone: null, Latitude: null, Boardusers: [{ Name: null, TypeDesc: null, DateTo: null }] };
  const received = makeReadable(structuredClone(sent));
  // `Phone` goes from null to undefined and back; `Id` is no text field, so its undefined drops
  // out.
  expect(JSON.parse(JSON.stringify(withNullTexts({ ...received, Id: undefined })))).toEqual(sent);
});
