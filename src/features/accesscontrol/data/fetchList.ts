import type { AppDispatch, RootState } from '../../../app/store';
import { FETCHES } from './heldLists';
import { type HeldRecord, idOf, type RecordId } from './recordIds';
import type { ListName, VykaState } from './vyka.state';

/** Fetches a list of the gateway that is open. */
export const fetchList = (name: ListName) => (dispatch: AppDispatch, getState: () => RootState) =>
  dispatch(FETCHES[name]({ gatewayId: getState().vyka.gatewayId as number }));

/** Reads a record of such a list as the cloud holds it now. Throws a `ThunkError`. */
export const fetchRecord =
  <Name extends ListName>(name: Name, id: RecordId) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    await dispatch(fetchList(name)).unwrap();
    const records: HeldRecord[] = getState().vyka[name].data;
    const held = records.find((record) => idOf(record) === id);
    // Somebody has deleted it meanwhile.
    if (!held) throw { message: 'NO DATA' };
    return held as VykaState[Name]['data'][number];
  };
