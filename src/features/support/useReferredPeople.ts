import { useMemo } from 'react';
import { authAsync, authSelectors } from '../../account';
import type { RootState } from '../../app/store';
import { useAppStore } from '../../app/storeHooks';
import { useMakeCurrent } from '../../app/toasts/useMakeCurrent';
import { findCustomerById } from '../../domain/people';
import type { Dispatched } from '../../operations/operation';

/**
 * Finds the people to whom installations and support requests refer. They may have come after the login, so a list that
 * lacks them is fetched again. The result is null for somebody unknown, and undefined after a failure, which is shown.
 */
export const useReferredPeople = () => {
  const { dispatch, getState } = useAppStore();
  const makeCurrent = useMakeCurrent();

  return useMemo(() => {
    const find = async <Person>(held: (state: RootState) => Person | undefined, fetchList: () => Dispatched) => {
      const isKnown = await makeCurrent((state) => !!held(state), fetchList);
      return isKnown ? (held(getState()) ?? null) : undefined;
    };
    return {
      findTechnician: (technicianId?: number) =>
        find(
          (state) => authSelectors.getTechnicians(state)?.find(({ id }) => id === technicianId),
          () => dispatch(authAsync.fetchTechnicianList()),
        ),
      findCustomer: (customerId: number) =>
        find(
          (state) => findCustomerById(authSelectors.getCostumers(state), customerId),
          () => dispatch(authAsync.fetchCustomers()),
        ),
    };
  }, [dispatch, getState, makeCurrent]);
};
