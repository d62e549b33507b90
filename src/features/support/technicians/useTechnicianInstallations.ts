import { useCallback, useMemo } from 'react';
import { authSelectors } from '../../../account';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Installation } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';
import { getTickets } from '../tickets.selectors';
import { associationRows } from './associationRows';

export const useTechnicianInstallations = (technicianId: number) => {
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation();
  const { installations } = useInstallation();
  const tickets = useAppSelector(getTickets);
  const technicians = useAppSelector(authSelectors.getTechnicians);
  const userId = useAppSelector((state) => authSelectors.getUserInfo(state)?.id);

  const rows = useMemo(
    () => associationRows(technicianId, { userId, installations, tickets, technicians }),
    [technicianId, userId, installations, tickets, technicians],
  );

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
