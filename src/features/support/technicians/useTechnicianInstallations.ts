/*
 * Supplies the rows for choosing a technician's installations, and a function that switches one
 * association. The rows are derived from the store, so `toggle` keeps no state of its own and a
 * switch shows once the store holds the change. On mount the tickets are fetched if they are not
 * current.
 */
import { useCallback, useEffect, useEffectEvent, useMemo } from 'react';
import { authSelectors } from '../../../account';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Installation } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';
import { areTicketsCurrent, getTickets } from '../tickets.selectors';
import { fetchTickets } from '../tickets.thunks';
import { associationRows } from './associationRows';

export const useTechnicianInstallations = (technicianId: number) => {
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation();
  const makeCurrent = useMakeCurrent();
  const { installations } = useInstallation();
  const tickets = useAppSelector(getTickets);
  const technicians = useAppSelector(authSelectors.getTechnicians);
  const userId = useAppSelector((state) => authSelectors.getUserInfo(state)?.id);

  // An open request locks the association, so the requests have to be known.
  const readTickets = useEffectEvent(() => makeCurrent(areTicketsCurrent, () => dispatch(fetchTickets())));
  useEffect(() => void readTickets(), []);

  // Filtering and sorting run again only when one of the inputs is replaced.
  const rows = useMemo(
    () => associationRows(technicianId, { userId, installations, tickets, technicians }),
    [technicianId, userId, installations, tickets, technicians],
  );

  // The direction follows from the installation passed in: for technician 1, one held by 1 is
  // released, while one held by 3 or by nobody is assigned to 1. A pending request is not checked
  // here, so the caller has to heed the row's `ticket`.
  const toggle = useCallback(
    ({ id: siteId, technicianId: inCharge }: Installation) =>
      awaitOperation<unknown>(
        inCharge === technicianId
          ? dispatch(installationsAsync.unassignTechnicianToInstallation(siteId))
          : dispatch(installationsAsync.assignTechnicianToInstallation({ siteId, technicianId })),
      ),
    [technicianId, dispatch, awaitOperation],
  );

  return { rows, toggle };
};
