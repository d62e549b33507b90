/*
 * Works out the link shown under a ticket: its text, an optional icon and a handler that opens the
 * other party's page. The role's permission is checked first, then whether the ticket is closed,
 * and for a closed one whether its technician is still held. The person is looked up only when the
 * link is pressed.
 */
import { authSelectors } from '../../../account';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import type { ButtonLinkProps } from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { useReferredPeople } from '../useReferredPeople';

/** The link from a request to the other party: an owner sees the technician's page, a technician the owner's. */
export const useOtherPartyLink = ({
  navigation,
  route,
}: TicketsStackProps<TicketsStackScreen.TICKET_DETAIL>): ButtonLinkProps | undefined => {
  const { ticket, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  const { findCustomer, findTechnician } = useReferredPeople();
  // A list of technicians that is not there counts as not holding the technician. The selector
  // yields a boolean, so other changes to the list cause no new render.
  const isTechnicianHeld = useAppSelector(
    (state) => !!authSelectors.getTechnicians(state)?.some(({ id }) => id === ticket.technicianId),
  );
  const isClosed = !!ticket.flagClosed;

  const showOwner = async () => {
    // The ticket's own owner comes first, and the person carried by the route is the fallback.
    // With neither, or when the lookup finds nobody, the press does nothing.
    const ownerId = ticket.userId ?? impersonificationUser?.id;
    const customer = ownerId && (await findCustomer(ownerId));
    if (customer) navigation.navigate(TicketsStackScreen.OWNER_DETAIL, { customer, requestStatus: isClosed });
  };
  const showTechnician = async () => {
    const technician = ticket.technicianId && (await findTechnician(ticket.technicianId));
    if (!technician) return;
    const params = { technician, hideButtons: true, requestStatus: isClosed };
    navigation.navigate(TicketsStackScreen.TECHNICIAN_DETAIL, params);
  };

  if (canMyRole(ACTIONS_PERMISSIONS.TICKET_DETAIL_SEE_OWNER_INFO_AND_ICON)) {
    const leftIcon = isClosed ? undefined : 'profile';
    return { text: t('TICKET_DETAIL.LINK_CLOSED_INSTALLATOR'), leftIcon, onPress: showOwner };
  }
  if (!isClosed) return { text: t('TICKET_DETAIL.LINK_OPENED'), onPress: showTechnician };
  // A closed ticket links to the technician only while they are in the list, whereas an open one
  // links without this check.
  return isTechnicianHeld ? { text: t('TICKET_DETAIL.LINK_CLOSED'), onPress: showTechnician } : undefined;
};
