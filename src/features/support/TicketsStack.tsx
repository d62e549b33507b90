/*
 * Registers the screens of the support flow in one native stack. Unless an initial route is set,
 * React Navigation starts with the first screen listed, which is the request history. From there
 * the screens reach each other by these route names and hand over their data as params. Each
 * `getComponent` returns a component defined at module level; one created inside the callback
 * would have a new identity each time, and React would remount the screen and lose its state.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { TicketsStackScreen } from '../../app/navigation/featureRoutes';
import { StackNavigator } from '../../app/navigation/StackNavigator';
import { CreateTicketFirstStep } from './newRequest/CreateTicketFirstStep';
import { CreateTicketSecondStep } from './newRequest/CreateTicketSecondStep';
import { CloseTicket } from './requests/CloseTicket';
import { OwnerDetail } from './requests/OwnerDetail';
import { RequestHistory } from './requests/RequestHistory';
import { SupportRequest } from './requests/SupportRequest';
import { TicketDetail } from './requests/TicketDetail';
import type { TicketsStackParams } from './routes';
import { AddTechnician } from './technicians/AddTechnician';
import { ModifyAssociatedInstallation } from './technicians/ModifyAssociatedInstallation';
import { TechnicianDetail } from './technicians/TechnicianDetail';
import { TechnicianList } from './technicians/TechnicianList';

/**
 * `Screen` renders nothing itself and only describes a route to the navigator around it, here the
 * shared `StackNavigator`. The type argument checks each route name, and the params its component
 * expects, against `TicketsStackParams`.
 */
const { Screen } = createNativeStackNavigator<TicketsStackParams>();

/** Support requests, and the technicians that an owner sends them to. */
export const TicketsStack = () => (
  <StackNavigator>
    <Screen name={TicketsStackScreen.REQUEST_HISTORY} getComponent={() => RequestHistory} />
    <Screen name={TicketsStackScreen.TICKET_DETAIL} getComponent={() => TicketDetail} />
    <Screen name={TicketsStackScreen.CLOSE_TICKET} getComponent={() => CloseTicket} />
    <Screen name={TicketsStackScreen.ADD_TECHNICIAN} getComponent={() => AddTechnician} />
    <Screen name={TicketsStackScreen.SUPPORT_REQUEST} getComponent={() => SupportRequest} />
    <Screen name={TicketsStackScreen.TECHNICIAN_LIST} getComponent={() => TechnicianList} />
    <Screen name={TicketsStackScreen.TECHNICIAN_DETAIL} getComponent={() => TechnicianDetail} />
    <Screen name={TicketsStackScreen.OWNER_DETAIL} getComponent={() => OwnerDetail} />
    <Screen
      name={TicketsStackScreen.MODIFY_ASSOCIATED_INSTALLATIONS}
      getComponent={() => ModifyAssociatedInstallation}
    />
    <Screen name={TicketsStackScreen.CREATE_TICKET_FIRST_STEP} getComponent={() => CreateTicketFirstStep} />
    <Screen name={TicketsStackScreen.CREATE_TICKET_SECOND_STEP} getComponent={() => CreateTicketSecondStep} />
  </StackNavigator>
);
