import type { VykaContactOfUnit, VykaUnit } from '../../../domain/records/accessControl';
import { validityOf } from '../validity/mergeEdit';

export const callListOf = (contacts?: VykaContactOfUnit[]) =>
  (contacts ?? []).map((entry) => ({ ContactId: entry.ContactId, ...validityOf(entry) }));

/** What the form of a unit starts from, and what is sent of it. */
export const unitRequestOf = (unit?: VykaUnit) => ({
  Name: unit?.Name ?? '',
  Description: unit?.Description ?? '',
  KeyboardCode: unit?.KeyboardCode ?? '',
  Contacts: callListOf(unit?.Contacts),
});
