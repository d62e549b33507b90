import { isRejected } from '@reduxjs/toolkit';
import { useCallback, useMemo } from 'react';
import { authSelectors } from '../../../account';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Installation } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';
import { getTickets } from '../tickets.selectors';
import { associationRows } from './associationRows';

export const useTechnicianInstallations = (technicianId: number) => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  const { installations } = useInstallation();
  const tickets = useAppSelector(getTickets);
  const technicians = useAppSelector(authSelectors.getTechnicians);
  const userId = useAppSelector((state) => authSelectors.getUserInfo(state)?.id);

  const rows = useMemo(
    () => associationRows(technicianId, { userId, installations, tickets, technicians }),
    [technicianId, userId, installations, tickets, technicians],
  );

  const toggle = useCallback(
    async ({ id: siteId, technicianId: inCharge }: Installation) => {
      setLoader(true);
      const outcome =
        inCharge === technicianId
          ? await dispatch(installationsAsync.unassignTechnicianToInstallation(siteId))
          : await dispatch(installationsAsync.assignTechnicianToInstallation({ siteId, technicianId }));
      if (isRejected(outcome)) openErrorToast(outcome.payload?.code, outcome.payload?.message);
      setLoader(false);
    },
    [technicianId, dispatch, setLoader, openErrorToast],
  );

  return { rows, toggle };
};
