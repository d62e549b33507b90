import type { TimersStackScreen } from '../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../app/navigation/routeParams';

export type TimersStackParams = {
  [TimersStackScreen.TIMERS_CONFIGURE]: LaterScreenParams;
  [TimersStackScreen.TIMERS_LIST]: LaterScreenParams;
  [TimersStackScreen.NEW_TIMER]: LaterScreenParams;
  [TimersStackScreen.TIMER_DETAIL]: LaterScreenParams;
  [TimersStackScreen.TIMER_SPECIAL_DAYS_LIST]: LaterScreenParams;
  [TimersStackScreen.NEW_TIMER_SPECIAL_DAYS]: LaterScreenParams;
  [TimersStackScreen.TIMER_SPECIAL_DAYS_DETAIL]: LaterScreenParams;
};

export type TimersStackProps<Screen extends TimersStackScreen> = FeatureStackProps<TimersStackParams, Screen>;
