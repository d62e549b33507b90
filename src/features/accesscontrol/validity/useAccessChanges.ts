import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import type { VykaContactRequest, VykaKeypadRequest } from '../../../domain/records/accessControl';
import type { Dispatched } from '../../../operations/operation';
import { quietly, useChange, useListChanges } from '../shared/useChange';
import { mergeEdit } from './mergeEdit';

/** Fetching and changing the contacts, the codes or the tags. */
export const useAccessChanges = <Body extends VykaContactRequest | VykaKeypadRequest>(
  fetchList: () => Dispatched,
  getList: (state: RootState) => (Body & { ObjId: string })[],
) => {
  const { getState } = useAppStore();
  const change = useChange();

  return {
    ...useListChanges(fetchList),
    /** Saves the form of a record that was `opened` with it, over what others have changed of the record since. */
    applyEdit: async (
      opened: Body & { ObjId: string },
      form: Body,
      edit: (body: Body) => Dispatched,
      onFinally?: () => void,
    ) => {
      await change(async () => {
        await fetchList().unwrap();
        const held = getList(getState()).find(({ ObjId }) => ObjId === opened.ObjId);
        if (!held) throw { message: 'NO DATA' };
        await edit(mergeEdit(form, opened, held)).unwrap();
        await quietly(fetchList)();
      });
      onFinally?.();
    },
  };
};
