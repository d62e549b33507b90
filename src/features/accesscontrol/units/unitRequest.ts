import type { VykaContactOfUnit, VykaUnit } from '../../../domain/records/accessControl';
import { validityOf } from '../validity/mergeEdit';

export const callListOf = (contacts?: VykaContactOfUnit[]) =>
  (contacts ?? []).map((entry) => ({ ContactId: entry.ContactId, ...validityOf(entry) }));

/** The fields of a unit that are edited in its form and sent to the cloud. */
export const unitRequestOf = (unit?: VykaUnit) => ({
  Name: unit?.Name ?? '',
  Description: unit?.Description ?? '',
  KeyboardCode: unit?.KeyboardCode ?? '',
  Contacts: callListOf(unit?.Contacts),
});
