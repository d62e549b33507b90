/*
 * Reads, changes, runs and removes scenarios through the client that it is given. The list has a
 * transformer of its own, which renames the cloud's fields and filters by installation; the other
 * calls use the generic one.
 */
import type { Scenario } from '../domain/records/notices';
import { type ApiClient, answeredBody } from './answers';
import { type FullEnvelope, transformerGeneric as transformData } from './devices/generic.transformers';
import { QIRO_SCENARIOS_API } from './paths';

type WireScenario = { Id: number; SiteId?: number; Name?: string; Description?: string };

/**
 * The mapped data must follow the spread to replace the generic data. Without a siteId, or with 0,
 * the filter keeps the whole list; with 101 it keeps the records whose SiteId is 101. A body
 * without Data throws here.
 */
const transformScenariosListData = (body: FullEnvelope<WireScenario[]>, siteId?: number) => ({
  ...transformData(body),
  data: body.Data.map(
    ({ Id, SiteId, Name, Description }): Scenario => ({ id: Id, siteId: SiteId, name: Name, descr: Description }),
  ).filter((scenario) => !siteId || scenario.siteId === siteId),
});

export const createScenariosApi = ({ client }: ApiClient) => ({
  // Only userId reaches the cloud; siteId is applied to the answer afterwards.
  getScenariosList: (userId?: number, siteId?: number) =>
    answeredBody(client.get(QIRO_SCENARIOS_API.GET_SCENARIOS_LIST(userId)), (body) =>
      transformScenariosListData(body, siteId),
    ),

  editScenario: ({ id, siteId, descr, name }: Scenario) =>
    answeredBody(
      client.put(QIRO_SCENARIOS_API.EDIT_SCENARIO(id), { SiteId: siteId, Description: descr, Name: name }),
      transformData,
    ),

  removeScenario: (scenarioId: number) =>
    answeredBody(client.delete(QIRO_SCENARIOS_API.REMOVE_SCENARIO(scenarioId)), transformData),

  /** Runs the scenario, although it is a GET: never repeat it or answer it from a cache. */
  executeScenario: (scenarioId: number) =>
    answeredBody(client.get(QIRO_SCENARIOS_API.EXECUTE_SCENARIO(scenarioId)), transformData),
});
