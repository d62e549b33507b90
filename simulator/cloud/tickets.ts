/*
 * Lets site owners ask their technician for support, and lets both sides follow, close and mark
 * the request. A new request passes a chain of checks on site, device, technician and open
 * requests before it joins the shared `tickets` list. Closing and marking as seen both go through
 * `change`, which finds the ticket, checks that the account is a party to it and updates it in
 * place. `toWire` adds the names of site and people when a ticket is read, so the ticket itself
 * holds only their ids.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { Clock } from '../clock';
import type { AccountId } from '../equipment';
import { accepted, answerWith, readBody } from './answers';
import type { Cloud } from './cloud';

/** An owner's support request to the technician who managed the site at that time */
export type Ticket = {
  id: number;
  siteId: number;
  deviceIds: number[];
  ownerId: AccountId;
  technicianId: AccountId;
  note: string;
  startDate: string;
  endDate: string;
  createdAt: string;
  updatedAt: string;
  /**
   * Null means that the request is open. No separate flag exists: the wire's `FlagClosed` and the
   * check for an existing request both derive from this field.
   */
  closingDate: string | null;
  closingNote: string;
  isSeen: boolean;
};

/** One request is open, one closed, and one closed and seen. */
export const seedTickets = (clock: Clock): { tickets: Ticket[] } => {
  // The known values are spread last and so replace the defaults. Ticket 402 names no technician
  // and gets account 1, while ticket 401 sets account 3. Dates are offsets from the simulator's
  // clock, so the seeds keep their distance to the current time.
  const ticket = (known: Pick<Ticket, 'id' | 'siteId' | 'note'> & Partial<Ticket>): Ticket => ({
    deviceIds: [],
    ownerId: 2,
    technicianId: 1,
    startDate: clock.iso(-20),
    endDate: clock.iso(-6),
    createdAt: clock.iso(-20),
    updatedAt: clock.iso(-20),
    closingDate: null,
    closingNote: '',
    isSeen: false,
    ...known,
  });
  return {
    tickets: [
      ticket({
        id: 401,
        siteId: 106,
        technicianId: 3,
        note: 'The delivery door opens too slowly.',
        closingDate: clock.iso(-15),
        closingNote: 'Opening speed raised.',
        isSeen: true,
      }),
      ticket({
        id: 402,
        siteId: 105,
        note: 'Please prepare the cottage for a gateway.',
        closingDate: clock.iso(-8),
        closingNote: 'The power supply is in place.',
      }),
      ticket({
        id: 403,
        siteId: 101,
        deviceIds: [1003],
        note: 'The garage door stops half way.',
        startDate: clock.iso(-1),
        endDate: clock.iso(13),
        createdAt: clock.iso(-1),
        updatedAt: clock.iso(-1),
      }),
    ],
  };
};

/**
 * A request names one device or none, as the tuple has exactly one element. The literals admit
 * only a new request that is open and grants total access.
 */
const ticketRequest = z.strictObject({
  DeviceIds: z.tuple([z.int()]).optional(),
  FlagClosed: z.literal(false),
  Note: z.string().min(1),
  SiteId: z.int(),
  StartDate: z.iso.datetime(),
  TotalAccess: z.literal(true),
  TotalAccessExpDate: z.iso.datetime(),
});

/** A refused change of a request has its explanation in `Error`, not in `ErrorMessage`. */
const refusedChange = (code: number, explanation: string) =>
  answerWith({ Success: false, ErrorCode: code, Error: explanation });

/**
 * `newId` is taken out of the cloud object and called on its own, so it must not depend on `this`.
 */
export const ticketRoutes = ({ accounts, clock, devices, newId, sites, tickets }: Cloud) => {
  // Owner and technician have equal rights here: either may list, close or mark a ticket.
  const isParty = ({ var: { account } }: Context, { ownerId, technicianId }: Ticket) =>
    ownerId === account.id || technicianId === account.id;

  // People and site are looked up at each reading, so a changed name shows in old tickets too. A
  // missing account or site leaves its fields undefined instead of failing. The username also
  // serves as the email address.
  const toWire = (ticket: Ticket) => {
    const owner = accounts.find(({ id }) => id === ticket.ownerId);
    const technician = accounts.find(({ id }) => id === ticket.technicianId);
    return {
      Id: ticket.id,
      Note: ticket.note,
      userId: ticket.ownerId,
      FlagClosed: ticket.closingDate !== null,
      TotalAccess: true,
      TotalAccessExpDate: ticket.endDate,
      ClosingDate: ticket.closingDate,
      ClosingNote: ticket.closingNote,
      SiteId: ticket.siteId,
      SiteName: sites.find(({ id }) => id === ticket.siteId)?.name,
      Seen: ticket.isSeen,
      CreatedAt: ticket.createdAt,
      UpdatedAt: ticket.updatedAt,
      UserFirstName: owner?.firstName,
      UserLastName: owner?.lastName,
      UserUsername: owner?.username,
      UserEmail: owner?.username,
      TechnicianId: ticket.technicianId,
      TechnicianFirstName: technician?.firstName,
      TechnicianLastName: technician?.lastName,
      TechnicianUsername: technician?.username,
      TechnicianEmail: technician?.username,
    };
  };

  const change = (context: Context, changes: Partial<Ticket>) => {
    const ticket = tickets.find(({ id }) => id === Number(context.req.param('ticketId')));
    // An unknown ticket and a ticket of other people get the same answer, so the answer doesn't
    // reveal that a ticket exists.
    if (!ticket || !isParty(context, ticket)) return refusedChange(64, 'request not found');
    // `updatedAt` comes last, so each change renews it whatever `changes` holds.
    Object.assign(ticket, changes, { updatedAt: clock.iso() });
    return accepted();
  };

  return new Hono()
    .get('/support/tickets', (context) => accepted(tickets.filter((ticket) => isParty(context, ticket)).map(toWire)))
    .post('/support/tickets', async (context) => {
      const sent = await readBody(context, ticketRequest);
      const { account } = context.var;
      // Only the owner of a site can ask for support. The site's technician gets the same refusal
      // as for an unknown site.
      const site = sites.find(({ id, ownerId }) => id === sent.SiteId && ownerId === account.id);
      // Without a device the request concerns the whole site. The check below then passes, because
      // `every` is true for an empty list.
      const deviceIds = sent.DeviceIds ?? [];
      if (
        !site ||
        !deviceIds.every((chosen) => devices.some(({ id, siteId }) => id === chosen && siteId === site.id))
      ) {
        return refusedChange(64, 'installation or device not found');
      }
      // This has to precede the creation of the ticket, which needs a technician to address.
      if (!site.technicianId) return refusedChange(53, 'installation without technician');
      // A site has at most one open request, whichever device it concerns. With the seeds, site
      // 101 is refused because ticket 403 is open, while the closed ticket 402 doesn't block site
      // 105.
      if (tickets.some(({ siteId, closingDate }) => siteId === site.id && !closingDate)) {
        return refusedChange(1201, 'request already exists');
      }
      const ticket: Ticket = {
        id: newId(),
        siteId: site.id,
        deviceIds,
        ownerId: account.id,
        technicianId: site.technicianId,
        note: sent.Note,
        startDate: sent.StartDate,
        endDate: sent.TotalAccessExpDate,
        createdAt: clock.iso(),
        updatedAt: clock.iso(),
        closingDate: null,
        closingNote: '',
        isSeen: false,
      };
      tickets.push(ticket);
      return accepted({ Id: ticket.id });
    })
    .patch('/support/tickets/:ticketId{[0-9]+}/close', async (context) => {
      const { ClosingNote } = await readBody(context, z.strictObject({ ClosingNote: z.string() }));
      return change(context, { closingDate: clock.iso(), closingNote: ClosingNote });
    })
    .patch('/support/tickets/:ticketId{[0-9]+}/seen', (context) => change(context, { isSeen: true }));
};
