import { useLayoutEffect, useRef } from 'react';

/**
 * A ref with the value of the latest render, for code that outlives its own render: a drawer, a toast, a timer, a
 * memoised row.
 */
export const useLatest = <Value>(value: Value): { readonly current: Value } => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};
