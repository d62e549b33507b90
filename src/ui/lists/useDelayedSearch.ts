import { useEffect, useState } from 'react';

export const SEARCH_DELAY = 300;

/** The text of a search field, and a `filter` that gets this text when the typing pauses. */
export const useDelayedSearch = () => {
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState('');

  useEffect(() => {
    const wait = setTimeout(() => setFilter(search), SEARCH_DELAY);
    return () => clearTimeout(wait);
  }, [search]);

  return { search, setSearch, filter };
};
