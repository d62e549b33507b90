import type { TicketsStackScreen } from '../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../app/navigation/routeParams';

export type TicketsStackParams = {
  [TicketsStackScreen.REQUEST_HISTORY]: LaterScreenParams;
  [TicketsStackScreen.TICKET_DETAIL]: LaterScreenParams;
  [TicketsStackScreen.CLOSE_TICKET]: LaterScreenParams;
  [TicketsStackScreen.ADD_TECHNICIAN]: LaterScreenParams;
  [TicketsStackScreen.SUPPORT_REQUEST]: LaterScreenParams;
  [TicketsStackScreen.TECHNICIAN_LIST]: LaterScreenParams;
  [TicketsStackScreen.TECHNICIAN_DETAIL]: LaterScreenParams;
  [TicketsStackScreen.OWNER_DETAIL]: LaterScreenParams;
  [TicketsStackScreen.MODIFY_ASSOCIATED_INSTALLATIONS]: LaterScreenParams;
  [TicketsStackScreen.CREATE_TICKET_FIRST_STEP]: LaterScreenParams;
  [TicketsStackScreen.CREATE_TICKET_SECOND_STEP]: LaterScreenParams;
};

export type TicketsStackProps<Screen extends TicketsStackScreen> = FeatureStackProps<TicketsStackParams, Screen>;
