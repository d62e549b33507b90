import { useLayoutEffect, useRef } from 'react';

/** Holds what the last render gave, for whatever outlasts its own render: a drawer, a toast, a timer, a memoised row. */
export const useLatest = <Value>(value: Value): { readonly current: Value } => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};
