/*
 * Ties property reads to store updates: each getter notes its name and selects from the store's
 * current state, and the equality function compares just the noted selectors between the state
 * last drawn and the new one.
 */
import { useState } from 'react';
import type { RootState } from '../../app/store';
import { useAppSelector, useAppStore } from '../../app/storeHooks';

type Model = Record<string, (state: RootState, id?: number) => unknown>;
type ValuesOf<Selectors extends Model> = { readonly [Name in keyof Selectors]: ReturnType<Selectors[Name]> };

const wholeState = (state: RootState) => state;

/** The values that a record of selectors gives. A component re-renders only when a value that it has read changes. */
export const useReadModel = <Selectors extends Model>(selectors: Selectors, id?: number) => {
  const { getState } = useAppStore();
  // The set lives as long as the component and only grows, so a value read in one render stays
  // watched later.
  const [readNames] = useState(() => new Set<string>());

  useAppSelector(wholeState, {
    // While no name is noted, `every` gives true and no store change re-renders.
    equalityFn: (drawn, current) =>
      [...readNames].every((name) => selectors[name](drawn, id) === selectors[name](current, id)),
    devModeChecks: { identityFunctionCheck: 'never' },
  });

  const readerOf = (name: string) => ({
    enumerable: true,
    get: () => {
      readNames.add(name);
      return selectors[name](getState(), id);
    },
  });
  const readers = Object.fromEntries(Object.keys(selectors).map((name) => [name, readerOf(name)]));
  return Object.defineProperties({}, readers) as ValuesOf<Selectors>;
};
