/*
 * Works out how an installation relates to the signed-in user and what its user card should say
 * and do. The detail starts from defaults, a visible card without action, and the branch for
 * technicians or for other users overrides what differs. Those branches rest on small lookups that
 * pick the one ticket, transfer request or contact that counts. No state is kept: everything is
 * derived from the lists passed in.
 */
import type { Installation, TransferRequest } from '../../domain/records/installations';
import type { Contact, UserInfo } from '../../domain/records/people';
import type { Ticket } from '../../domain/records/tickets';
import { i18n } from '../../i18n/i18n';

/** What a press on an installation's user card does. */
export enum UserCardBannerAction {
  NO_ACTION = 'NO_ACTION',
  DISASSOCIATE_CUSTOMER = 'DISASSOCIATE_CUSTOMER',
  ASSOCIATE_CUSTOMER = 'ASSOCIATE_CUSTOMER',
  TRANSFER_REQUEST = 'TRANSFER_REQUEST',
  USER_INFO = 'USER_INFO',
  TECHNICIAN_USER_INFO = 'TECHNICIAN_USER_INFO',
}

export type UserCardDetail = {
  iconName: 'user';
  actionUserCardBanner: UserCardBannerAction;
  showUserCardBanner: boolean;
  title?: string;
  subtitle?: string;
};

/**
 * Ownership is decided by the id alone, so callers need no complete user record.
 */
type LoggedUser = Pick<UserInfo, 'id'>;

type DetailInput = {
  item: Installation;
  isLoggedUserTechnician: boolean;
  loggedUserInfo?: LoggedUser;
  contacts?: Contact[];
  tickets?: Ticket[];
  transferRequests?: TransferRequest[];
};

/**
 * Without a signed-in user nobody is the owner, even if the installation has no userId either.
 */
const isUserOwner = ({ userId }: Installation, user?: LoggedUser) => !!user && userId === user.id;

/**
 * For a technician an installation is never shared, whoever owns it.
 */
const isShared = (user: LoggedUser | undefined, installation: Installation, isTechnician: boolean) =>
  !isUserOwner(installation, user) && !isTechnician;

/**
 * Takes the first ticket of the site. Nothing is sorted here, so the order of the list decides
 * which one counts.
 */
const getTicket = (siteId: number, tickets?: Ticket[]) => tickets?.find((ticket) => ticket.siteId === siteId);

/**
 * Compares with false on purpose: a missing ticket or a ticket without the flag is not open.
 */
const isTicketOpen = (ticket?: Ticket) => ticket?.flagClosed === false;

/** The installation was handed over and has come back: it belongs to the sender of the request again. */
const isTransferOver = ({ accepted, ownerId }: TransferRequest, installation?: Pick<Installation, 'userId'>) =>
  !!accepted && ownerId !== undefined && ownerId === installation?.userId;

/** The request that still counts. An installation may have been handed over before, so a pending request comes first. */
const getTransferRequest = (
  siteId: number,
  requests: TransferRequest[] = [],
  installation?: Pick<Installation, 'userId'>,
) => {
  // Take site 10 owned by user 1, with an accepted request whose ownerId is 1 and a pending one:
  // the first is over and drops out, the second is returned. Without a pending request the first
  // one left is returned, or undefined if there is none.
  const ofSite = requests.filter((request) => request.siteId === siteId && !isTransferOver(request, installation));
  return ofSite.find(({ accepted }) => !accepted) ?? ofSite[0];
};

/**
 * Stricter than the choice above, which also prefers a request whose state is missing; such a
 * request is not shown as pending.
 */
const isOpenTransferRequest = (request?: TransferRequest) => request?.accepted === false;

const getAssociatedContact = ({ localUserId }: Installation, contacts?: Contact[]) =>
  contacts?.find(({ id }) => id === localUserId);

/**
 * The space stays when a part is missing: only "Paul" gives "Paul " and two missing names give a
 * single space.
 */
const nameOf = (firstName?: string, lastName?: string) => `${firstName ?? ''} ${lastName ?? ''}`;

const HIDDEN = { showUserCardBanner: false };

const detailForTechnician = ({
  item,
  loggedUserInfo,
  contacts,
  tickets,
  transferRequests,
}: DetailInput): Partial<UserCardDetail> => {
  // A local installation skips the checks for ownership and transfer, so a pending request for its
  // site has no effect on the card.
  if (!item.isLocal) {
    if (!isUserOwner(item, loggedUserInfo)) {
      const ticket = getTicket(item.id, tickets);
      // An empty result leaves the defaults in place: the card is visible, without texts or
      // action.
      if (!ticket) return {};
      return {
        actionUserCardBanner: UserCardBannerAction.USER_INFO,
        title: i18n.t('GLOBAL.OWNER'),
        subtitle: nameOf(ticket.userFirstName, ticket.userLastName),
      };
    }
    const transfer = getTransferRequest(item.id, transferRequests, item);
    // Only a pending transfer ends here. After an accepted one the card goes on to show the
    // associated customer.
    if (isOpenTransferRequest(transfer))
      return {
        actionUserCardBanner: UserCardBannerAction.TRANSFER_REQUEST,
        title: i18n.t('TRANSFER_STATE.PENDING'),
        subtitle: nameOf(transfer?.firstName, transfer?.lastName),
      };
  }
  const contact = getAssociatedContact(item, contacts);
  if (contact)
    return {
      actionUserCardBanner: UserCardBannerAction.DISASSOCIATE_CUSTOMER,
      title: i18n.t('GLOBAL.ASSOCIATE_CLIENT'),
      subtitle: nameOf(contact.firstName, contact.lastName),
    };
  return {
    actionUserCardBanner: UserCardBannerAction.ASSOCIATE_CUSTOMER,
    title: i18n.t('USER_CARD.NO_ASSOCIATE'),
  };
};

/**
 * The order matters: a local installation shows its description whoever owns it, and tickets are
 * looked at only for the user's own installations.
 */
const detailForUser = ({ item, loggedUserInfo, tickets }: DetailInput): Partial<UserCardDetail> => {
  if (item.isLocal) return { ...HIDDEN, title: item.description };
  if (!isUserOwner(item, loggedUserInfo))
    return { title: i18n.t('GLOBAL.OWNER'), subtitle: nameOf(item.user?.firstName, item.user?.lastName) };

  const ticket = getTicket(item.id, tickets);
  // With the card hidden, the title carries the installation's description, which may be
  // undefined.
  if (!isTicketOpen(ticket)) return { ...HIDDEN, title: item.description };
  return {
    actionUserCardBanner: UserCardBannerAction.TECHNICIAN_USER_INFO,
    title: i18n.t('GLOBAL.TECHNICIAN'),
    subtitle: nameOf(ticket?.technicianFirstName, ticket?.technicianLastName),
  };
};

/** How an installation relates to the signed-in user. The texts are in the app's language at the time of the call. */
export const installationHelper = {
  isUserOwner,
  isShared,
  getTicket,
  isTicketOpen,
  isTransferOver,
  getTransferRequest,
  // The spread must stay last, since the values of the chosen branch replace the defaults above
  // it.
  getDetail: (input: DetailInput): UserCardDetail => ({
    iconName: 'user',
    actionUserCardBanner: UserCardBannerAction.NO_ACTION,
    showUserCardBanner: true,
    ...(input.isLoggedUserTechnician ? detailForTechnician(input) : detailForUser(input)),
  }),
};
