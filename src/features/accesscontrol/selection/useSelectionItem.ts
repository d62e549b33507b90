import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { settingsActions, settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { SEARCH_DELAY } from '../../../ui';
import { idOf, type RecordId } from '../data/recordIds';
import type { VykaState } from '../data/vyka.state';
import type { SelectionParams } from '../routes';
import { containing } from '../shared/search';
import { useCurrentList } from '../shared/useCurrentList';
import { afterTap, chosenFirst, type Item, nameOf, type Selection, withCreated } from './selection';
import { useSelectable } from './useSelectable';

/** What only this record has in common with the request that has added it: the cloud takes no second one like it. */
const contentOf = (record: Item | VykaState['added'][number]) => {
  if ('Phone' in record) return record.Phone;
  return 'Code' in record ? record.Code?.toUpperCase() : record.Name;
};

/** The current choice is in the settings slice, where `ItemPicker` has put the initial one. */
export const useSelectionItem = ({
  deviceId,
  selectionType,
  minItems = 0,
  maxItems = Infinity,
  onConfirmButtonPress,
}: SelectionParams) => {
  const { dispatch, getState } = useAppStore();
  const isFocused = useIsFocused();
  const makeCurrent = useCurrentList();
  const selection = useAppSelector(settingsSelectors.getGenericListItemsSelected)?.selectedItems as
    | Selection
    | undefined;
  const chosen: Item[] = selection?.list ?? [];
  const { items, list, ...looks } = useSelectable(deviceId, selection?.type);

  // Reorder the rows only after a search or another screen, so that no row moves while the user ticks it.
  const [rows, setRows] = useState(() => chosenFirst(items, chosen));
  const [search, setSearch] = useState<{ text: string }>();
  const showRows = useEffectEvent((text: string) => setRows(containing(chosenFirst(items, chosen), text, nameOf)));

  useEffect(() => {
    if (!search) return;
    const wait = setTimeout(() => showRows(search.text), SEARCH_DELAY);
    return () => clearTimeout(wait);
  }, [search]);

  const touchedIds = useRef<RecordId[]>([]);
  const noteTouched = (touched: Item[]) => touchedIds.current.push(...touched.map(idOf));

  const choose = (change: (held: Item[]) => Item[]) => {
    const held = settingsSelectors.getGenericListItemsSelected(getState());
    if (!held?.selectedItems) return;
    const { type, list } = held.selectedItems as Selection;
    dispatch(settingsActions.setGenericListItemsSelected({ ...held, selectedItems: { type, list: change(list) } }));
  };

  /** How many of the added records need not be ticked any more */
  const settled = useRef(getState().vyka.added.length);
  const hasAdded = () => getState().vyka.added.length > settled.current;

  /** Ticks the records that the user has added from this screen. Others may have added records meanwhile. */
  const takeAdded = async () => {
    if (!list || !(await makeCurrent(list))) return false;
    const { added, ...held } = getState().vyka;
    const contents = added.slice(settled.current).map(contentOf);
    const created = held[list].data.filter((item) => contents.includes(contentOf(item)));
    settled.current = added.length;
    choose((before) => withCreated(before, created, selectionType));
    noteTouched(created);
    return true;
  };

  const hasLeft = useRef(false);
  const arrive = useEffectEvent(async () => {
    const wasCurrent = !!list && !!getState().vyka[list].isCurrent;
    await takeAdded();
    if (hasLeft.current || !wasCurrent) setSearch({ text: '' });
    hasLeft.current = true;
  });
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused]);

  const chosenIds = new Set(chosen.map(idOf));

  return {
    ...looks,
    selection,
    rows,
    count: items.length,
    searchText: search?.text ?? '',
    onSearch: (text: string) => setSearch({ text }),
    isChosen: (item: Item) => chosenIds.has(idOf(item)),
    onRowPress: (item: Item) => {
      choose((held) => afterTap(held, item, selectionType));
      noteTouched([item]);
    },
    canConfirm: !!selection && chosen.length >= minItems && chosen.length <= maxItems,
    /** Resolves with false if a record that was added here could not be fetched. Nothing is confirmed then. */
    confirm: async () => {
      if (hasAdded() && !(await takeAdded())) return false;
      const confirmed = settingsSelectors.getGenericListItemsSelected(getState())?.selectedItems;
      if (confirmed) onConfirmButtonPress(confirmed as Selection, touchedIds.current);
      return true;
    },
  };
};
