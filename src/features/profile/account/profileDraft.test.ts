/*
 * Checks how `profileDraft` joins a stored profile with edits: first whether the outcome can be
 * saved, then how a stored birth date is shown and sent.
 */
import { i18n } from '../../../i18n/i18n';
import { type ProfileEdits, profileDraft } from './profileDraft';

i18n.changeLanguage('en');

/**
 * The phone has a blank inside and would be refused if it were typed in. It must not block a
 * change to another field.
 */
const STORED = {
  firstName: 'Tina',
  lastName: 'Keller',
  phone: '0221 555',
  companyName: 'Keller Gates',
  birthDate: '1984-05-17T23:59:00.000Z',
};

// Blanks at the ends are ignored, blanks inside a phone are not. Birth dates are typed as day,
// month and year, and 2000 is a leap year while 2001 is not.
test.each<{ label: string; edits: ProfileEdits; canSave: boolean }>([
  { label: 'an unchanged name', edits: { firstName: 'Tina' }, canSave: false },
  { label: 'blanks around the company', edits: { companyName: ' Keller Gates ' }, canSave: false },
  { label: 'another name, though the stored phone is invalid', edits: { firstName: 'Tine' }, canSave: true },
  { label: 'an emptied last name', edits: { lastName: '' }, canSave: false },
  { label: 'an emptied phone', edits: { phone: '' }, canSave: true },
  { label: 'a phone of four digits', edits: { phone: '1234' }, canSave: false },
  { label: 'a phone with a blank inside', edits: { phone: '+49 221555' }, canSave: false },
  { label: 'a phone with a blank in front', edits: { phone: ' +49-221555' }, canSave: true },
  { label: 'an emptied birth date', edits: { birthDate: '' }, canSave: true },
  { label: 'a birth date without its year', edits: { birthDate: '07/01' }, canSave: false },
  { label: '29 February of a leap year', edits: { birthDate: '29/02/2000' }, canSave: true },
  { label: '29 February of another year', edits: { birthDate: '29/02/2001' }, canSave: false },
])('a profile with $label can be saved: $canSave', ({ edits, canSave }) => {
  expect(profileDraft(STORED, edits).editButtonDisabled).toBe(!canSave);
});

// 23:59 at -11:00 is already 10:59 on 18 May in UTC, and midnight in UTC is still 16 May further
// west, so a conversion would show a wrong day.
test.each(['1984-05-17T00:00:00.000Z', '1984-05-17T23:59:00.000Z', '1984-05-17T23:59:00-11:00'])(
  'the birth date %s is shown without a time zone shift and sent back unchanged',
  (birthDate) => {
    expect(profileDraft({ ...STORED, birthDate }, { firstName: 'Tine' })).toMatchObject({
      birthDateText: '17/05/1984',
      userInfoTemp: { birthDate },
    });
  },
);
