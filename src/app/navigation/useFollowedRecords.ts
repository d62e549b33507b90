/*
 * Keeps open screens pointing at their record when its identifier changes. A store subscription
 * notices a new newId and walks the navigation state from the root down through the nested stacks.
 * Parameters that named the old identifier are replaced in place, so no screen closes.
 */
import { CommonActions, type NavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppStore } from '../storeHooks';
import type { NewId } from './newId.reducer';

type Navigation = Pick<NavigationContainerRef<ParamListBase>, 'dispatch' | 'getRootState'>;
type Stack = { key?: string; routes: { key?: string; params?: object; state?: Stack }[] };
type Held = number | { id: number } | Held[] | undefined;

/** Replaces the identifier in a parameter. Returns the same object if the parameter belongs to other records. */
const follow = (held: Held, newId: NewId): Held => {
  if (held === newId.from) return newId.to;
  if (typeof held !== 'object') return held;
  if (!Array.isArray(held)) return held.id === newId.from ? { ...held, id: newId.to } : held;
  const followed = held.map((one) => follow(one, newId));
  // Keeping the old array when nothing changed lets followInStack detect changes by identity. From
  // 7 to 120, [7, 9] becomes [120, 9], but [9] stays the same object.
  return followed.some((one, place) => one !== held[place]) ? followed : held;
};

const followInStack = ({ key: target, routes }: Stack, newId: NewId, navigation: Navigation) => {
  for (const { key: source, params = {}, state } of routes) {
    const changes = Object.entries(params).flatMap(([name, held]) => {
      const followed = newId.params.includes(name) ? follow(held, newId) : held;
      return followed === held ? [] : [[name, followed]];
    });
    if (changes.length) {
      // setParams merges, so the other parameters remain. The source and target address this route
      // even when it is not focused.
      navigation.dispatch({ ...CommonActions.setParams(Object.fromEntries(changes)), source, target });
    }
    if (state) followInStack(state, newId, navigation);
  }
};

/** Updates the parameters of all open screens when a record gets another identifier. */
export const useFollowedRecords = (navigation: Navigation) => {
  const { getState, subscribe } = useAppStore();

  useEffect(() => {
    // Starts from the current value, so an earlier change is not applied again.
    let followed = getState().newId;
    return subscribe(() => {
      const { newId } = getState();
      if (newId === followed) return;
      followed = newId;
      const open = navigation.getRootState();
      if (newId && open) followInStack(open, newId, navigation);
    });
  }, [getState, subscribe, navigation]);
};
