/*
 * Pins down the rules for contacts with tables of inputs: which names are refused, how a form
 * becomes a request, and what the two searches find.
 */
import type { Contact } from '../../../domain/records/people';
import { contactRequestOf, isRefusedName, matchesAnything, matchesName } from './contactRules';

test('a name field refuses only decimal numbers other than zero', () => {
  // `0x10` and `Infinity` would pass `Number` as numbers, but not the decimal pattern. `0.0` fits
  // the pattern and is let through for its value of zero.
  const typed = ['12', '-3.5', ' 7 ', '1e3', '.5', '', ' ', '0', '0.0', '0x10', 'Infinity', 'Room 12', "O'Neil"];
  expect(typed.filter(isRefusedName)).toEqual(['12', '-3.5', ' 7 ', '1e3', '.5']);
});

test.each([
  { label: 'a new contact with untrimmed names', isEdit: false, names: { FirstName: ' Ida', LastName: 'Roth ' } },
  { label: 'an edited contact with trimmed names', isEdit: true, names: { FirstName: 'Ida', LastName: 'Roth' } },
])('$label is sent with its e-mail in lower case', ({ isEdit, names }) => {
  // The same input serves both cases, so only `isEdit` can cause the difference in the names.
  const typed = { email: ' IDA@Example.com ', firstName: ' Ida', lastName: 'Roth ', cellphone: '+49' };
  expect(contactRequestOf(typed, isEdit)).toEqual({
    ...names,
    Email: 'ida@example.com',
    Phone: '+49',
    Address: '',
    Version: '',
  });
});

test.each([
  { text: 'ROT', inAddressBook: true, inChooser: true },
  { text: 'GATES@', inAddressBook: true, inChooser: false },
  { text: '3077', inAddressBook: true, inChooser: false },
  { text: 'Hahn', inAddressBook: false, inChooser: false },
])('the address book finds $text: $inAddressBook, the chooser: $inChooser', ({ text, inAddressBook, inChooser }) => {
  // `3077` is found inside `+4930777`: a part of the phone number is enough. `GATES@` is found
  // because the search text is put in lower case before it is compared with the e-mail.
  const ida = { firstName: 'Ida', lastName: 'Roth', email: 'gates@example.com', phone: '+4930777' } as Contact;
  expect([matchesAnything(ida, text), matchesName(ida, text)]).toEqual([inAddressBook, inChooser]);
});
