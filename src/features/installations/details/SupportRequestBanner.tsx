/*
 * Shows a banner about the support ticket of a site while the ticket is open, or when it has
 * closed and is still unseen. Pressing the banner opens the ticket. Closing it, which is offered
 * only for a closed ticket, marks the ticket as seen and hides the banner.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { NotificationCard } from '../../../ui';
import { ticketsAsync, ticketsSelectors } from '../../support';
import { installationHelper } from '../relations';
import type { InstallationDetailsParams } from './details.types';

export const SupportRequestBanner = ({ siteId, impersonificationUser }: InstallationDetailsParams) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { push } = useNavigation<MainStackNavigation>();
  const ticket = useAppSelector((state) => installationHelper.getTicket(siteId, ticketsSelectors.getTickets(state)));
  const [isVisible, setVisible] = useState(true);

  const isOpen = installationHelper.isTicketOpen(ticket);
  // Strictly false, so a missing ticket or one without the flag does not count as news.
  const isNews = ticket?.seen === false;
  // An open ticket shows whether it was seen or not, a closed one only while seen is false. The
  // check comes after the hooks, which must run on every render, and guarantees a ticket to the
  // code below.
  if (!ticket || !isVisible || !(isOpen || isNews)) return null;

  const hasClosed = isNews && !isOpen;
  const running = impersonificationUser
    ? 'INSTALLATION_DETAILS_REQUEST_STATUS.TECHNICIAN_PENDING'
    : 'INSTALLATION_DETAILS_REQUEST_STATUS.OWNER_PENDING';

  const open = () => {
    const params = { siteId, ticket, impersonificationUser };
    push(MainStackScreen.TICKETS_STACK, { screen: TicketsStackScreen.TICKET_DETAIL, params });
  };

  // The local flag hides the banner at once, without waiting for the thunk to finish, and keeps it
  // hidden until the component is mounted anew.
  const close = () => {
    dispatch(ticketsAsync.seenTicket(ticket.id));
    setVisible(false);
  };

  return (
    <NotificationCard
      type={hasClosed ? 'support-closed' : 'support-open'}
      title={t(hasClosed ? 'INSTALLATION_DETAILS_REQUEST_STATUS.CLOSED' : running)}
      touchabledDisabled={false}
      onCardPress={open}
      withClose={hasClosed}
      onClosePress={close}
    />
  );
};
