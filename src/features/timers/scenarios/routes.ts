/*
 * Types the params of the scenario screens. The list takes none; the other two carry an id and
 * look the scenario up in the store.
 */
import type { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';

export type ScenariosStackParams = {
  [ScenariosStackScreen.SCENARIOS_LIST]: undefined;
  [ScenariosStackScreen.SCENARIO_INFO_DETAIL]: { scenarioId: number };
  [ScenariosStackScreen.EDIT_SCENARIO]: { scenarioId: number };
};

export type ScenariosStackProps<Screen extends ScenariosStackScreen> = FeatureStackProps<ScenariosStackParams, Screen>;
