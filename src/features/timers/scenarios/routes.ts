import type { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';

export type ScenariosStackParams = {
  [ScenariosStackScreen.SCENARIOS_LIST]: LaterScreenParams;
  [ScenariosStackScreen.SCENARIO_INFO_DETAIL]: LaterScreenParams;
  [ScenariosStackScreen.EDIT_SCENARIO]: LaterScreenParams;
};

export type ScenariosStackProps<Screen extends ScenariosStackScreen> = FeatureStackProps<ScenariosStackParams, Screen>;
