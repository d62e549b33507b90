/*
 * Decides where a press on the support button leads. The handler first has the tickets made
 * current, then reads the store, and ends with nothing, with one of two drawers, or on the first
 * step of a new ticket. Every navigation goes through `goTo`, which closes the bottom sheet before
 * it changes the screen.
 */
import { TicketsStackScreen } from '../../app/navigation/featureRoutes';
import type { MainStackNavigation, MainStackParams } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { useAppStore } from '../../app/storeHooks';
import { useMakeCurrent } from '../../app/toasts/useMakeCurrent';
import { installationsSelectors } from '../../domain/installations';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../ui';
import { NoTechnicianAssociated, RequestAlreadyOpen } from './AskSupportDrawers';
import { isOpenRequest } from './requestState';
import { areTicketsCurrent, getTickets } from './tickets.selectors';
import { fetchTickets } from './tickets.thunks';
import { useReferredPeople } from './useReferredPeople';

/** Asking for support leads to a new request only when the installation has a technician and no open request. */
export const useTicket = ({ navigation }: { navigation: Pick<MainStackNavigation, 'navigate'> }) => {
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const makeCurrent = useMakeCurrent();
  const { findTechnician } = useReferredPeople();

  const goTo = (screen: MainStackParams[MainStackScreen.TICKETS_STACK]) => {
    close();
    navigation.navigate(MainStackScreen.TICKETS_STACK, screen);
  };

  const onAskSupportPress = async (siteId?: number) => {
    if (!(await makeCurrent(areTicketsCurrent, () => dispatch(fetchTickets())))) return;
    // Read after the await, since the fetch may just have replaced the tickets; a state taken
    // earlier would still hold the old list.
    const state = getState();
    const installation = installationsSelectors.getInstallations(state).find(({ id }) => id === siteId);
    if (!siteId || !installation || installation.deletedOffline) return;

    const ticket = getTickets(state).find((held) => held.siteId === siteId && isOpenRequest(held));
    const { technicianId } = installation;

    // An open ticket on an installation whose `technicianId` is null falls through: the technician
    // below becomes null and the drawer about the missing technician opens instead.
    if (ticket && technicianId !== null) {
      const showTechnician = async () => {
        close();
        // The sheet is already closed here, so a lookup that finds nobody leaves the user on the
        // current screen.
        const technician = await findTechnician(technicianId);
        const params = technician && { technician, hideButtons: true, requestStatus: false };
        if (params) goTo({ screen: TicketsStackScreen.TECHNICIAN_DETAIL, params });
      };
      return open({
        id: BOTTOM_SHEET_ID.REQUEST_ALREADY_OPEN,
        content: (
          <RequestAlreadyOpen
            onTicketDetailPress={() => goTo({ screen: TicketsStackScreen.TICKET_DETAIL, params: { siteId, ticket } })}
            onTechnicianInformationPress={showTechnician}
          />
        ),
      });
    }

    const technician = technicianId ? await findTechnician(technicianId) : null;
    // Null and undefined differ here. Null comes from an installation without a technician and
    // goes on to the drawer, while undefined can only come from the lookup and ends the press
    // without a drawer.
    if (technician === undefined) return;
    // A technician with an empty `technicianCode` counts as none, so even an installation with
    // `technicianId` 3 can lead to the drawer.
    if (technician?.technicianCode) {
      goTo({ screen: TicketsStackScreen.CREATE_TICKET_FIRST_STEP, params: { siteId, technician } });
    } else {
      open({
        id: BOTTOM_SHEET_ID.NO_TECHNICIAN_ASSOCIATED,
        content: (
          <NoTechnicianAssociated
            OnAddTechnicianPress={() => goTo({ screen: TicketsStackScreen.ADD_TECHNICIAN, params: { siteId } })}
            onListTechnicianPress={() => goTo({ screen: TicketsStackScreen.TECHNICIAN_LIST, params: { siteId } })}
          />
        ),
      });
    }
  };

  return { onAskSupportPress };
};
