import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';
import { fetchList } from '../data/fetchList';
import { type HeldRecord, idOf, type RecordId } from '../data/recordIds';
import type { ListName } from '../data/vyka.state';

/** A list that lacks a record which is referred to is outdated as well. */
const isCurrent = ({ vyka }: RootState, name: ListName, referredTo?: RecordId) => {
  const records: HeldRecord[] = vyka[name].data;
  return !!vyka[name].isCurrent && (!referredTo || records.some((record) => idOf(record) === referredTo));
};

/**
 * For whoever chooses from a list of the open gateway, or judges by it: fetches the list unless it is current. Resolves
 * with whether it is current now. Read the list from the store afterwards.
 */
export const useCurrentList = () => {
  const { dispatch } = useAppStore();
  const makeCurrent = useMakeCurrent();

  return (name: ListName, referredTo?: RecordId) =>
    makeCurrent(
      (state) => isCurrent(state, name, referredTo),
      () => dispatch(fetchList(name)),
    );
};

/**
 * For whoever only shows a list: fetches it quietly when the screen opens or returns and the list is not current. Without
 * a name, nothing is fetched.
 */
export const useShownList = (name?: ListName, referredTo?: RecordId) => {
  const { dispatch, getState } = useAppStore();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!name || !isFocused) return;
    const state = getState();
    const isOnItsWay = !!state.vyka[name].fetchId;
    if (!isOnItsWay && !isCurrent(state, name, referredTo)) dispatch(fetchList(name));
  }, [dispatch, getState, isFocused, name, referredTo]);
};
