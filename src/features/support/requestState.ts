/*
 * Derives from a ticket what the screens show of it: whether it is open, its status pill and the
 * names of both parties.
 */
import { fullNameOf } from '../../domain/people';
import type { Ticket } from '../../domain/records/tickets';
import type { Translate } from '../../i18n/i18n';

/**
 * Closing or seeing a request ends this state. A seen ticket that is not closed is therefore not
 * open here, yet its pill still says pending, as that depends on `flagClosed` alone.
 */
export const isOpenRequest = ({ seen, flagClosed }: Ticket) => !seen && !flagClosed;

/** What `ColoredButtonSupportRequestStatus` shows for a request. */
export const requestPill = (t: Translate, flagClosed?: boolean) =>
  flagClosed
    ? ({ variant: 'closed', text: t('SUPPORT_REQUEST_DRAWER.CLOSED') } as const)
    : ({ variant: 'progress', text: t('SUPPORT_REQUEST_DRAWER.PENDING') } as const);

export const ownerNameOf = (ticket: Ticket) =>
  fullNameOf({ firstName: ticket.userFirstName, lastName: ticket.userLastName });

export const technicianNameOf = (ticket: Ticket) =>
  fullNameOf({ firstName: ticket.technicianFirstName, lastName: ticket.technicianLastName });
