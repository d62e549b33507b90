import type { VykaContact, VykaKeypad, VykaTag, VykaTimeslice } from '../../../domain/records/accessControl';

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

export const idOf = (item: Item) => ('ObjId' in item ? item.ObjId : item.Id);

export const nameOf = (item: Item) => ('Name' in item ? item.Name : item.Description) ?? '';
