import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { RefreshControl } from '../../../platform/refreshControl';
import { getLoaderTickets } from '../tickets.selectors';
import { fetchTickets } from '../tickets.thunks';

/** The `refreshControl` of a list of support requests */
export const useRequestsRefresh = () => {
  const dispatch = useThunkDispatch();
  const isLoading = useAppSelector(getLoaderTickets);

  return <RefreshControl refreshing={isLoading} onRefresh={() => dispatch(fetchTickets())} />;
};
