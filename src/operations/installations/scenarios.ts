/*
 * Lists, edits, removes and runs scenarios through the cloud. Each answer goes through `accepted`,
 * so a refusal ends the operation before anything after it happens. The filter of the last
 * accepted list is kept in the store, and an edit reads the user from there when it has to compare
 * with the cloud.
 */
import { scenariosApi } from '../../api';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { keepUnedited } from '../../domain/keepUnedited';
import type { Scenario } from '../../domain/records/notices';
import { accepted, refuse } from '../operation';
import { installationsOperation } from './installationsOperation';

export const fetchScenariosList = installationsOperation(
  'FETCH_SCENARIOS_LIST',
  'fetchScenariosList',
  async ({ userId, siteId }: { userId?: number; siteId?: number }, { dispatch }) => {
    const answer = await scenariosApi.getScenariosList(userId, siteId);
    const { data } = accepted(answer, { message: 'ERROR ON FETCH SCENARIOS LIST' });
    // The filter is stored only after the answer was accepted, so a refused fetch leaves the
    // earlier one in place.
    dispatch(installationsActions.setUserIdForScenariosList(userId));
    dispatch(installationsActions.setSiteIdForScenariosList(siteId));
    return data;
  },
);

export const editScenario = installationsOperation(
  'EDIT_SCENARIO',
  'editScenario',
  /** With `opened`, the scenario as it was when its form was opened, changes that others have made since are kept. */
  async ({ opened, ...edited }: Scenario & { opened?: Scenario }, { getState }) => {
    // Only the name and description are taken from the cloud, so only these two can keep the
    // changes of others. A scenario that is no longer listed ends the edit before anything is
    // sent.
    const readScenario = async () => {
      const userId = installationsSelectors.getUserIdForScenariosList(getState());
      const { data } = accepted(await scenariosApi.getScenariosList(userId));
      const { name = '', descr = '' } = data.find(({ id }) => id === edited.id) ?? refuse({ message: 'NO DATA' });
      return { ...edited, name, descr };
    };
    const scenario = opened ? keepUnedited(edited, opened, await readScenario()) : edited;
    accepted(await scenariosApi.editScenario(scenario));
    return scenario;
  },
);

export const removeScenario = installationsOperation('REMOVE_SCENARIO', 'removeScenario', async (id: number) => {
  accepted(await scenariosApi.removeScenario(id));
  return id;
});

export const executeScenario = installationsOperation('EXECUTE_SCENARIO', 'executeScenario', async (id: number) => {
  accepted(await scenariosApi.executeScenario(id));
});
