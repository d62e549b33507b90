import type {
  VykaContact,
  VykaContactOfUnit,
  VykaContactRequest,
  VykaDtmfTone,
  VykaDtmfToneRequest,
  VykaKeypad,
  VykaKeypadRequest,
  VykaUnit,
} from '../../../domain/records/accessControl';
import { validityOf } from '../validity/mergeEdit';
import { actionSlotsOf } from './actions';

// The fields of each kind of record that are edited in its form and sent to the cloud. Without a record, the fields are
// those of a new one.

export const contactRequestOf = (contact?: VykaContact): VykaContactRequest => ({
  Name: contact?.Name ?? '',
  Description: contact?.Description ?? '',
  Phone: contact?.Phone ?? '',
  Actions: actionSlotsOf(contact),
  ...validityOf(contact),
});

/** For a keypad code or a tag */
export const codeRequestOf = (record?: VykaKeypad): VykaKeypadRequest => ({
  Description: record?.Description ?? '',
  Code: record?.Code ?? '',
  Actions: actionSlotsOf(record),
  ...validityOf(record),
});

export const callListOf = (contacts?: VykaContactOfUnit[]) =>
  (contacts ?? []).map((entry) => ({ ContactId: entry.ContactId, ...validityOf(entry) }));

export const unitRequestOf = (unit?: VykaUnit) => ({
  Name: unit?.Name ?? '',
  Description: unit?.Description ?? '',
  KeyboardCode: unit?.KeyboardCode ?? '',
  Contacts: callListOf(unit?.Contacts),
});

export const toneRequestOf = (tone: VykaDtmfTone): VykaDtmfToneRequest => ({
  Action: tone.action,
  Code: tone.code,
  Description: tone.description ?? '',
});
