import { makeReadable } from './readable';

test.each([
  { label: 'null is no empty text', sent: { Name: null, typeDesc: null, IconName: null }, read: {} },
  { label: 'null stays where it says something', sent: { ParentId: null, DateFrom: null, EndedAt: null } },
  { label: 'a number is a text where one belongs', sent: { Phone: 112, Id: 5 }, read: { Phone: '112', Id: 5 } },
  { label: 'a record is no text and no moment', sent: { Note: { a: 1 }, CreatedAt: {} }, read: {} },
  { label: 'a list of records has no gaps', sent: { Items: [null, { Id: 1 }] }, read: { Items: [{ Id: 1 }] } },
  { label: 'a gap among numbers has its meaning', sent: { Items: [null, 1] } },
  { label: 'what goes back to the cloud stays', sent: { intercoms: [null, { Name: null, Phone: 112, Note: {} }] } },
])('$label', ({ sent, read = sent }) => {
  expect(makeReadable(structuredClone(sent))).toEqual(read);
});
