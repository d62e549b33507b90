/*
 * Types the parameters of the screens in the tickets stack, keyed by screen name.
 * `TicketsStackProps` picks one entry, so a screen's `route.params` and the navigation calls to it
 * are checked against the same shape.
 */
import type { TicketsStackScreen } from '../../app/navigation/featureRoutes';
import type { FeatureStackProps, OnBehalf } from '../../app/navigation/routeParams';
import type { Customer, Technician } from '../../domain/records/people';
import type { Ticket } from '../../domain/records/tickets';

/** `siteId` is the installation that the new technician is to look after. */
type NewTechnicianParams = { siteId?: number } | undefined;
type NewTicketParams = { siteId: number; technician: Technician };

export type TicketsStackParams = {
  /**
   * The `undefined` in the union lets the screen be opened without parameters, so its code has to
   * cope with a missing `siteId`.
   */
  [TicketsStackScreen.REQUEST_HISTORY]: { siteId: number } | undefined;
  /**
   * The whole ticket travels with the route. `siteId` is optional, as a ticket may come without
   * one.
   */
  [TicketsStackScreen.TICKET_DETAIL]: OnBehalf & { siteId?: number; ticket: Ticket };
  [TicketsStackScreen.CLOSE_TICKET]: { ticket: Ticket };
  [TicketsStackScreen.ADD_TECHNICIAN]: NewTechnicianParams;
  [TicketsStackScreen.SUPPORT_REQUEST]: undefined;
  [TicketsStackScreen.TECHNICIAN_LIST]: NewTechnicianParams;
  /** `requestStatus` is the `flagClosed` of the request that the page is opened for. */
  [TicketsStackScreen.TECHNICIAN_DETAIL]: { technician: Technician; hideButtons?: boolean; requestStatus?: boolean };
  /**
   * `requestStatus` is required here but optional on the technician's page, so a caller must say
   * whether the request is closed.
   */
  [TicketsStackScreen.OWNER_DETAIL]: { customer: Customer; requestStatus: boolean };
  [TicketsStackScreen.MODIFY_ASSOCIATED_INSTALLATIONS]: { technician: Technician };
  [TicketsStackScreen.CREATE_TICKET_FIRST_STEP]: NewTicketParams;
  /**
   * The second step repeats the parameters of the first and adds the note, so nothing has to be
   * kept outside the route between the steps.
   */
  [TicketsStackScreen.CREATE_TICKET_SECOND_STEP]: NewTicketParams & { note: string; deviceId?: number };
};

export type TicketsStackProps<Screen extends TicketsStackScreen> = FeatureStackProps<TicketsStackParams, Screen>;
