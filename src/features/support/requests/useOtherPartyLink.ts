import { authSelectors } from '../../../account';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import type { ButtonLinkProps } from '../../../ui';
import type { TicketsStackProps } from '../routes';

/** The link from a request to the other party: an owner sees the technician's page, a technician the owner's. */
export const useOtherPartyLink = ({
  navigation,
  route,
}: TicketsStackProps<TicketsStackScreen.TICKET_DETAIL>): ButtonLinkProps | undefined => {
  const { ticket, impersonificationUser: customer } = route.params;
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  const technician = useAppSelector(authSelectors.getTechnicians)?.find(({ id }) => id === ticket.technicianId);
  const isClosed = !!ticket.flagClosed;

  const onPress = () => {
    if (technician && !customer) {
      const params = { technician, hideButtons: true, requestStatus: isClosed };
      navigation.navigate(TicketsStackScreen.TECHNICIAN_DETAIL, params);
    } else if (customer && !technician) {
      navigation.navigate(TicketsStackScreen.OWNER_DETAIL, { customer, requestStatus: isClosed });
    }
  };

  if (canMyRole(ACTIONS_PERMISSIONS.TICKET_DETAIL_SEE_OWNER_INFO_AND_ICON)) {
    return { text: t('TICKET_DETAIL.LINK_CLOSED_INSTALLATOR'), leftIcon: isClosed ? undefined : 'profile', onPress };
  }
  if (!isClosed) return { text: t('TICKET_DETAIL.LINK_OPENED'), onPress };
  return technician && { text: t('TICKET_DETAIL.LINK_CLOSED'), onPress };
};
