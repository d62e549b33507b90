import { useAppStore } from '../../../app/storeHooks';
import type { ToastText } from '../../../app/toasts';
import type { Dispatched } from '../../../operations/operation';
import { fetchList, fetchRecord } from '../data/fetchList';
import type { RecordId } from '../data/recordIds';
import type { ListName, VykaState } from '../data/vyka.state';
import { quietly, useChange } from './useChange';

/** Changes the records of one of the open gateway's lists. `onSuccess` runs only after a success, so that a form stays. */
export const useRecordChanges = <Name extends ListName>(name: Name, success?: ToastText | null) => {
  type Item = VykaState[Name]['data'][number];
  const { dispatch } = useAppStore();
  const change = useChange();
  const refresh = quietly(() => dispatch(fetchList(name)));

  /**
   * Makes a change and fetches the list again. Resolves with whether the change has succeeded. A failed fetch is not
   * told: the user would take the change for failed and add the record once more.
   */
  const apply = async (start: () => Dispatched, onSuccess?: () => void) => {
    const isDone = await change(async () => {
      await start().unwrap();
      await refresh();
    }, success);
    if (isDone) onSuccess?.();
    return isDone;
  };

  return {
    refresh,
    apply,
    /** `edit` gets the record as the cloud holds it now: others may have changed it since its form was opened. */
    applyEdit: (id: RecordId, edit: (held: Item) => Dispatched, onSuccess?: () => void) => {
      const readAndEdit = async () => edit(await dispatch(fetchRecord(name, id))).unwrap();
      return apply(() => ({ unwrap: readAndEdit }), onSuccess);
    },
  };
};
