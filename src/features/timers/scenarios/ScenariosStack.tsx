import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScenariosStackScreen } from '../../../app/navigation/featureRoutes';
import { StackNavigator } from '../../../app/navigation/StackNavigator';
import { EditScenario } from './EditScenario';
import type { ScenariosStackParams } from './routes';
import { ScenarioInfoDetail } from './ScenarioInfoDetail';
import { ScenariosList } from './ScenariosList';

const { Screen } = createNativeStackNavigator<ScenariosStackParams>();

/** The app's texts call a scenario a "routine". The scenarios have to be fetched before this stack opens. */
export const ScenariosStack = () => (
  <StackNavigator>
    <Screen name={ScenariosStackScreen.SCENARIOS_LIST} getComponent={() => ScenariosList} />
    <Screen name={ScenariosStackScreen.SCENARIO_INFO_DETAIL} getComponent={() => ScenarioInfoDetail} />
    <Screen name={ScenariosStackScreen.EDIT_SCENARIO} getComponent={() => EditScenario} />
  </StackNavigator>
);
