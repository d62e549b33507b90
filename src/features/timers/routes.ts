import type { TimersStackScreen } from '../../app/navigation/featureRoutes';
import type { FeatureStackProps } from '../../app/navigation/routeParams';

type OfAutomation = { automationId: number };
/** `position` is a slot of the board. The first one is 0. */
type OfEntry = OfAutomation & { position: number };
/** Without `position` the editor adds a new entry. */
export type EditorParams = OfAutomation & { position?: number };

export type TimersStackParams = {
  [TimersStackScreen.TIMERS_CONFIGURE]: OfAutomation;
  [TimersStackScreen.TIMERS_LIST]: OfAutomation;
  [TimersStackScreen.NEW_TIMER]: EditorParams;
  [TimersStackScreen.TIMER_DETAIL]: OfEntry;
  [TimersStackScreen.TIMER_SPECIAL_DAYS_LIST]: OfAutomation;
  [TimersStackScreen.NEW_TIMER_SPECIAL_DAYS]: EditorParams;
  [TimersStackScreen.TIMER_SPECIAL_DAYS_DETAIL]: OfEntry;
};

export type TimersStackProps<Screen extends TimersStackScreen> = FeatureStackProps<TimersStackParams, Screen>;

export type TimersNavigation = TimersStackProps<TimersStackScreen>['navigation'];
