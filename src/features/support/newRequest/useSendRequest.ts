/*
 * Holds the access period of a new support request and sends it. The start is proposed as the
 * moment the screen opened, and the end as 14 days later. `send` creates the ticket, then reloads
 * the list and goes to the result screen; after a failure it shows a toast and stays, so the dates
 * are kept for another try.
 */
import { isRejected } from '@reduxjs/toolkit';
import { addDays } from 'date-fns/addDays';
import { useState } from 'react';
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useTranslation } from '../../../i18n/i18n';
import { settings } from '../../../platform/settings';
import { useLoader } from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { createTicket, fetchTickets } from '../tickets.thunks';

const PROPOSED_DAYS = 14;

export const useSendRequest = ({
  navigation,
  route,
}: TicketsStackProps<TicketsStackScreen.CREATE_TICKET_SECOND_STEP>) => {
  const { siteId, note, deviceId, technician } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  // Fixed at the first render: a new date on each render would move the minimum past a start that
  // is already chosen.
  const [openedAt] = useState(() => new Date());
  const [start, setStart] = useState(openedAt);
  const [end, setEnd] = useState(() => addDays(openedAt, PROPOSED_DAYS));

  // Keeps the end from falling before the start. With 1 to 15 May, a new start on 20 May moves
  // both to 20 May, while one on 5 May leaves the end alone.
  const moveStart = (date: Date) => {
    setStart(date);
    if (date > end) setEnd(date);
  };

  const send = async () => {
    setLoader(true);
    const outcome = await dispatch(
      createTicket({
        ...(deviceId !== undefined && { DeviceIds: [deviceId] }),
        FlagClosed: false,
        Note: note,
        SiteId: siteId,
        // The cloud expects local time, although with a Z at the end.
        StartDate: t('DATE_FORMAT.DATE_TIME_ISO', { date: start }),
        TotalAccess: true,
        TotalAccessExpDate: t('DATE_FORMAT.DATE_TIME_ISO', { date: end }),
      }),
    );
    // A Redux Toolkit thunk resolves even when it fails, so the failure has to be read from the
    // outcome; a `catch` would not see it.
    if (isRejected(outcome)) {
      toast.open({ type: 'error', title: 'CREATE_TICKET_SECOND_STEP.ERROR' });
    } else {
      // The outcome is ignored on purpose of the flow: the ticket exists by now, so a rejected
      // reload still leads to the result screen.
      await dispatch(fetchTickets());
      navigation.navigate(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.CREATE_TICKET_RESULT,
        params: { siteId, email: technician.email || settings.placeholderEmail },
      });
    }
    setLoader(false);
  };

  return { openedAt, start, moveStart, end, setEnd, send };
};
