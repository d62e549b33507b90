import { scenariosApi } from '../../api';
import { installationsActions } from '../../domain/installations';
import type { Scenario } from '../../domain/records/notices';
import { accepted } from '../operation';
import { installationsOperation } from './installationsOperation';

export const fetchScenariosList = installationsOperation(
  'FETCH_SCENARIOS_LIST',
  'fetchScenariosList',
  async ({ userId, siteId }: { userId?: number; siteId?: number }, { dispatch }) => {
    const answer = await scenariosApi.getScenariosList(userId, siteId);
    const { data } = accepted(answer, { message: 'ERROR ON FETCH SCENARIOS LIST' });
    dispatch(installationsActions.setUserIdForScenariosList(userId));
    dispatch(installationsActions.setSiteIdForScenariosList(siteId));
    return data;
  },
);

export const editScenario = installationsOperation('EDIT_SCENARIO', 'editScenario', async (scenario: Scenario) => {
  accepted(await scenariosApi.editScenario(scenario));
  return scenario;
});

export const removeScenario = installationsOperation('REMOVE_SCENARIO', 'removeScenario', async (id: number) => {
  accepted(await scenariosApi.removeScenario(id));
  return id;
});

export const executeScenario = installationsOperation('EXECUTE_SCENARIO', 'executeScenario', async (id: number) => {
  accepted(await scenariosApi.executeScenario(id));
});
