/*
 * Turns an item type into what a selection list needs: its records, the description and icon of
 * each, and the text for an empty list. `KINDS` leads from the type to an entry of the vyka state,
 * and `usePlanning` supplies the records and descriptions. Without a type, the list is empty and
 * has no entry name.
 */
import { useMemo } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { TimesliceType } from '../data';
import { usePlanning } from '../planning/usePlanning';
import { type Item, ItemType } from './selection';

/**
 * Both contact types read the same entry; they differ only in how `describe` treats them.
 */
const KINDS = {
  [ItemType.TIMESLICE]: { entry: 'timeslice', icon: 'timer', emptyText: 'VYKA_RULES.NO_TIMESLICE' },
  [ItemType.CONTACT]: { entry: 'contact', icon: 'profile', emptyText: 'GLOBAL.NO_CONTACTS' },
  [ItemType.CONTACT_OF_UNIT]: { entry: 'contact', icon: 'profile', emptyText: 'GLOBAL.NO_CONTACTS' },
  [ItemType.KEYPAD]: { entry: 'keypad', icon: 'keyboard', emptyText: 'VYKA_RULES.NO_KEYPADS' },
  [ItemType.TAG]: { entry: 'tag', icon: 'card', emptyText: 'VYKA_RULES.NO_TAGS' },
} as const;

/** The records of one type that can be chosen, with the texts and icons of their rows. */
export const useSelectable = (deviceId: number, type?: ItemType) => {
  const planning = usePlanning({ deviceId });
  const { timeslicesList, specialPeriodsList, contactsList, keypadsList, tagsList } = planning;
  const kind = type && KINDS[type];
  const isKnown = useAppSelector(({ vyka }) => !!kind && !!vyka[kind.entry].isCurrent);

  // The memo keeps the same array between renders until one of the lists or the kind changes.
  const items: Item[] = useMemo(() => {
    const timeslice = [...timeslicesList, ...specialPeriodsList];
    return kind ? { timeslice, contact: contactsList, keypad: keypadsList, tag: tagsList }[kind.entry] : [];
  }, [kind, timeslicesList, specialPeriodsList, contactsList, keypadsList, tagsList]);

  // Time slices are told by the lack of `ObjId`, contacts by `Phone`. Neither check separates
  // keypad codes from tags, so there `type` decides.
  const describe = (item: Item) => {
    if (!('ObjId' in item)) return planning.getTimesliceDescription(item);
    if ('Phone' in item) return planning.getContactDescription(item, type === ItemType.CONTACT);
    return type === ItemType.KEYPAD ? planning.getKeypadDescription(item) : planning.getTagDescription(item);
  };
  // Special periods share the list with time slices, and the star sets them apart.
  const iconOf = (item: Item) => ('Type' in item && item.Type === TimesliceType.SpecialPeriod ? 'stars' : kind?.icon);

  return { items, list: kind?.entry, describe, iconOf, emptyText: isKnown ? kind?.emptyText : undefined };
};
