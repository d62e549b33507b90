import type { VykaContact, VykaContactOfUnit } from '../../../domain/records/accessControl';

/** `index` is the entry's place in the call list, which may also hold entries that have no row. */
export type CallRow = { key: string; index: number; entry: VykaContactOfUnit; contact: VykaContact };

// A dragged row needs a key that moves with it. An entry has no identifier, and a contact may be in the list twice.
const keys = new WeakMap<VykaContactOfUnit, string>();
let lastKey = 0;

const keyOf = (entry: VykaContactOfUnit) => {
  const key = keys.get(entry) ?? String(++lastKey);
  keys.set(entry, key);
  return key;
};

/** The entries whose contact the gateway still has, in the order of calling. */
export const callRowsOf = (callList: VykaContactOfUnit[], contacts: VykaContact[]): CallRow[] =>
  callList.flatMap((entry, index) => {
    const contact = contacts.find(({ ObjId }) => ObjId === entry.ContactId);
    return contact ? [{ key: keyOf(entry), index, entry, contact }] : [];
  });
