import type { VykaContact, VykaKeypad, VykaTag, VykaTimeslice } from '../../../domain/records/accessControl';
import { type HeldRecord, idOf, type RecordId } from '../data/recordIds';

export enum ItemType {
  TIMESLICE = 'Timeslice',
  CONTACT = 'Contact',
  KEYPAD = 'Keypad',
  TAG = 'Tag',
  CONTACT_OF_UNIT = 'ContactOfUnit',
}

export enum SelectionType {
  CHECKBOX = 'checkbox',
  RADIOBUTTON = 'radio',
}

/** Records of one kind, in the order in which they were chosen. */
export type Selection =
  | { type: ItemType.TIMESLICE; list: VykaTimeslice[] }
  | { type: ItemType.CONTACT; list: VykaContact[] }
  | { type: ItemType.CONTACT_OF_UNIT; list: VykaContact[] }
  | { type: ItemType.KEYPAD; list: VykaKeypad[] }
  | { type: ItemType.TAG; list: VykaTag[] };

export type Item = Selection['list'][number];

export const nameOf = (item: Item) => ('Name' in item ? item.Name : item.Description) ?? '';

/** The choice after a tap on a row. */
export const afterTap = (chosen: Item[], item: Item, selectionType: SelectionType) => {
  if (selectionType === SelectionType.RADIOBUTTON) return [item];
  const others = chosen.filter((held) => idOf(held) !== idOf(item));
  return others.length < chosen.length ? others : [...chosen, item];
};

/** `held`, with the members in `touchedIds` ticked or unticked as they are in `chosen`. */
export const withTouched = <Member extends HeldRecord>(held: Member[], chosen: Member[], touchedIds: Set<RecordId>) => [
  ...held.filter((member) => !touchedIds.has(idOf(member))),
  ...chosen.filter((member) => touchedIds.has(idOf(member))),
];

/** Adds newly created records to the choice. A radio button takes a new record only if it is the only one. */
export const withCreated = (chosen: Item[], created: Item[], selectionType: SelectionType) => {
  if (selectionType === SelectionType.RADIOBUTTON) return created.length === 1 ? created : chosen;
  const ids = new Set(chosen.map(idOf));
  return [...chosen, ...created.filter((item) => !ids.has(idOf(item)))];
};

export const chosenFirst = (items: Item[], chosen: Item[]) => {
  const ids = new Set(chosen.map(idOf));
  return [...items.filter((item) => ids.has(idOf(item))), ...items.filter((item) => !ids.has(idOf(item)))];
};
