import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import type { Dispatched } from '../../../operations/operation';
import { quietly, useChange, useListChanges } from './useChange';

/** `useListChanges` for the records that others may change while their form is open. */
export const useRecordChanges = <Item extends { ObjId: string }>(
  fetchList: () => Dispatched,
  getList: (state: RootState) => Item[],
) => {
  const { getState } = useAppStore();
  const change = useChange();

  return {
    ...useListChanges(fetchList),
    /** `edit` gets the record as the cloud holds it now. */
    applyEdit: async (id: string, edit: (held: Item) => Dispatched, onFinally?: () => void) => {
      await change(async () => {
        await fetchList().unwrap();
        const held = getList(getState()).find(({ ObjId }) => ObjId === id);
        if (!held) throw { message: 'NO DATA' };
        await edit(held).unwrap();
        await quietly(fetchList)();
      });
      onFinally?.();
    },
  };
};
