import { isRejected } from '@reduxjs/toolkit';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import { EmptySearch } from '../../../ui';
import { areTicketsCurrent, areTicketsKnown, getLoaderTickets } from '../tickets.selectors';
import { fetchTickets } from '../tickets.thunks';

/** Fetches the support requests, and shows a failure unless the phone is offline and has an earlier list. */
export const useRefreshRequests = () => {
  const { dispatch, getState } = useAppStore();
  const tellFailure = useTellFailure();

  return async () => {
    const outcome = await dispatch(fetchTickets());
    if (isRejected(outcome) && !areTicketsCurrent(getState())) tellFailure(outcome.payload);
  };
};

/** The `refreshControl` of a list of support requests */
export const useRequestsRefresh = () => {
  const isLoading = useAppSelector(getLoaderTickets);
  const refresh = useRefreshRequests();

  return <RefreshControl refreshing={isLoading} onRefresh={refresh} />;
};

/** Stands in place of an empty list. Says nothing until the support requests were fetched: there may be some. */
export const NoRequests = () => {
  const { t } = useTranslation();
  return useAppSelector(areTicketsKnown) && <EmptySearch text={t('REQUEST_HISTORY.EMPTY_LABEL')} />;
};
