import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { settingsActions, settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { SEARCH_DELAY } from '../../../ui';
import type { SelectionParams } from '../routes';
import { containing } from '../shared/search';
import { afterTap, chosenFirst, type Item, type ItemId, idOf, nameOf, type Selection, withCreated } from './selection';
import { useSelectable } from './useSelectable';

/** The current choice is in the settings slice, where `ItemPicker` has put the initial one. */
export const useSelectionItem = ({ deviceId, selectionType, minItems = 0, maxItems = Infinity }: SelectionParams) => {
  const { dispatch, getState } = useAppStore();
  const isFocused = useIsFocused();
  const selection = useAppSelector(settingsSelectors.getGenericListItemsSelected)?.selectedItems as
    | Selection
    | undefined;
  const chosen: Item[] = selection?.list ?? [];
  const { items, isRead, ...looks } = useSelectable(deviceId, selection?.type);

  // Reorder the rows only after a search or another screen, so that no row moves while the user ticks it.
  const [rows, setRows] = useState(() => chosenFirst(items, chosen));
  const [search, setSearch] = useState<{ text: string }>();
  const showRows = useEffectEvent((text: string) => setRows(containing(chosenFirst(items, chosen), text, nameOf)));

  useEffect(() => {
    if (!search) return;
    const wait = setTimeout(() => showRows(search.text), SEARCH_DELAY);
    return () => clearTimeout(wait);
  }, [search]);

  const [touchedIds, setTouchedIds] = useState<ItemId[]>([]);
  const noteTouched = (touched: Item[]) => setTouchedIds((ids) => [...ids, ...touched.map(idOf)]);

  const choose = (change: (held: Item[]) => Item[]) => {
    const held = settingsSelectors.getGenericListItemsSelected(getState());
    if (!held?.selectedItems) return;
    const { type, list } = held.selectedItems as Selection;
    dispatch(settingsActions.setGenericListItemsSelected({ ...held, selectedItems: { type, list: change(list) } }));
  };

  /**
   * The records when another screen opened. If the list was not fetched by then, they would all look new afterwards.
   */
  const before = useRef<{ ids: Set<ItemId>; isRead: boolean }>(undefined);
  const noteLeaving = useEffectEvent(() => {
    before.current = { ids: new Set(items.map(idOf)), isRead };
  });
  const takeCreated = useEffectEvent(() => {
    if (!before.current) return;
    const { ids, isRead: wasRead } = before.current;
    const created = items.filter((item) => !ids.has(idOf(item)));
    if (wasRead || created.length === 1) {
      choose((held) => withCreated(held, created, selectionType));
      noteTouched(created);
    }
    setSearch({ text: '' });
  });
  useEffect(() => (isFocused ? takeCreated() : noteLeaving()), [isFocused]);

  const chosenIds = new Set(chosen.map(idOf));

  return {
    ...looks,
    selection,
    touchedIds,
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
  };
};
