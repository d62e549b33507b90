/*
 * Lists support requests and opens, closes and marks them as seen. Each call hands the client's
 * request and a transformer to answeredBody. The list becomes records with small initials, the
 * answers to opening and closing keep their reason in `error`, and the answer to marking as seen
 * stays as the cloud wrote it.
 */
import type { Ticket, TicketCreateRequest } from '../domain/records/tickets';
import { type ApiClient, answeredBody, type Envelope } from './answers';
import { fieldsOf, type Wire } from './devices/generic.transformers';
import { QIRO_INSTALLATIONS_API } from './paths';

/** `userId` is the only field that the cloud writes with a small initial. */
type WireTicket = Omit<Wire<Ticket>, 'UserId'> & { userId?: number };

/** When a change is refused, the reason is in `Error`. */
type ChangeAnswer = Envelope & { Error?: string };

/**
 * fieldsOf takes the capitalised names and gives them small initials, so 'SiteId' becomes siteId.
 * userId already has one and is therefore copied by hand. Missing Data gives an empty list, not an
 * error.
 */
const transformerGetTickets = ({ Success, Data, ErrorMessage }: Envelope<WireTicket[]>) => ({
  success: Success,
  data: (Data ?? []).map(
    (ticket): Ticket => ({
      ...fieldsOf(
        ticket,
        'Id',
        'Note',
        'FlagClosed',
        'TotalAccess',
        'TotalAccessExpDate',
        'ClosingDate',
        'SiteId',
        'ClosingNote',
        'UpdatedAt',
        'CreatedAt',
        'UserFirstName',
        'UserLastName',
        'UserUsername',
        'UserEmail',
        'TechnicianId',
        'TechnicianUsername',
        'TechnicianEmail',
        'TechnicianFirstName',
        'TechnicianLastName',
        'SiteName',
        'Seen',
      ),
      userId: ticket.userId,
    }),
  ),
  errorMessage: ErrorMessage,
});

/**
 * A refusal arrives as a normal result with success false and the reason in error, so callers must
 * look at success.
 */
const transformerCreateTicket = (body: ChangeAnswer) => ({
  success: body.Success,
  data: body.Data,
  error: body.Error,
});

const transformerCloseTicket = transformerCreateTicket;

export const createTicketsApi = ({ client }: ApiClient) => ({
  getTickets: () => answeredBody(client.get(QIRO_INSTALLATIONS_API.TICKETS), transformerGetTickets),

  createTicket: (ticket: TicketCreateRequest) =>
    answeredBody(client.post(QIRO_INSTALLATIONS_API.TICKETS, ticket), transformerCreateTicket),

  closeTicket: (ticketId: number, closingNote: string) =>
    answeredBody(
      client.patch(QIRO_INSTALLATIONS_API.CLOSE_TICKETS(ticketId), { ClosingNote: closingNote }),
      transformerCloseTicket,
    ),

  // Callers read Success and Error with capitals here, because the envelope is not transformed.
  seenTicket: (ticketId: number) =>
    answeredBody(client.patch<ChangeAnswer>(QIRO_INSTALLATIONS_API.TICKET_SEEN(ticketId)), (envelope) => envelope),
});
