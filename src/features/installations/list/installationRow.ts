import type { Installation, TransferRequest } from '../../../domain/records/installations';
import type { Contact, UserInfo } from '../../../domain/records/people';
import type { Ticket } from '../../../domain/records/tickets';
import { installationHelper } from '../relations';

type Facts = {
  isTechnician: boolean;
  user: Pick<UserInfo, 'id'>;
  contacts?: Contact[];
  tickets: Ticket[];
  transferRequests: TransferRequest[];
};

/** The installations with a support request. For an owner, a request counts only until its end has been seen. */
export const findTicketSiteIds = (tickets: Ticket[], isTechnician: boolean) =>
  tickets.filter(({ seen }) => isTechnician || !seen).flatMap(({ siteId }) => siteId ?? []);

/** What the row of an installation shows besides its name. */
export const describeInstallation = (
  installation: Installation,
  ticketSiteIds: number[],
  { isTechnician, user, contacts, tickets, transferRequests }: Facts,
) => {
  const { getDetail, getTicket, isShared, isTicketOpen } = installationHelper;
  const { title, subtitle } = getDetail({
    item: installation,
    isLoggedUserTechnician: isTechnician,
    loggedUserInfo: user,
    contacts,
    tickets,
    transferRequests,
  });
  const requestState = isTicketOpen(getTicket(installation.id, tickets)) ? 'open' : 'close';

  return {
    isShared: isShared(user, installation, isTechnician),
    hasSupportRequest: ticketSiteIds.includes(installation.id) ? requestState : undefined,
    subtitle: title && `${title} ${subtitle ? `: ${subtitle}` : ''}`,
  };
};
