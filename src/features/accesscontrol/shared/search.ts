/*
 * Narrows a list to the items whose text contains what was typed, ignoring case. The hook holds
 * the text and filters during rendering.
 */
import { useMemo, useState } from 'react';

export const containing = <Item>(items: Item[], search: string, textOf: (item: Item) => string | undefined) => {
  const wanted = search.toLowerCase();
  return wanted ? items.filter((item) => textOf(item)?.toLowerCase().includes(wanted)) : items;
};

export const byName = ({ Name }: { Name?: string }) => Name;
export const byDescription = ({ Description }: { Description?: string }) => Description;

/** The items that match the search text, and the setter of that text. */
export const useSearch = <Item>(items: Item[], textOf: (item: Item) => string | undefined) => {
  const [search, setSearch] = useState('');
  // Pass a stable function such as byName: an inline textOf changes at each render and defeats the
  // memo.
  return [useMemo(() => containing(items, search, textOf), [items, search, textOf]), setSearch] as const;
};
