/*
 * Turns calls about a gateway's modules, units, contacts, rules and tasks into HTTP requests. Each
 * method builds a path from PATHS, sends one request through the given client and passes the
 * answer to read, which replaces an empty body with undefined before the matching transform shapes
 * the result. The object holds no state, so callers keep the identifiers from one call and pass
 * them to the next. startTagAcquire alone sets its own HTTP timeout, five seconds above the
 * Timeout it sends: 30 gives (30 + 5) * 1000 = 35000 ms, which leaves the cloud time to answer
 * first.
 */
import type { AxiosResponse } from 'axios';
import type { VykModuleType } from '../domain/enumerations/accessControl';
import { WAITING_TRANSMITTER_SECONDS } from '../domain/enumerations/boardUsers';
import type {
  VykaContactRequest,
  VykaDtmfToneRequest,
  VykaKeypadRequest,
  VykaModuleChange,
  VykaRuleRequest,
  VykaRuleTitles,
  VykaTagRequest,
  VykaTimesliceRequest,
  VykaUnitRequest,
} from '../domain/records/accessControl';
import { type ApiClient, answeredBody } from './answers';
import { QIRO_VYKA_API as PATHS } from './paths';
import {
  transformActions,
  transformAdd,
  transformAddModule,
  transformChangesData,
  transformDtmfTones,
  transformFetchContact,
  transformFetchContacts,
  transformFetchKeypads,
  transformFetchRule,
  transformFetchRules,
  transformFetchRuleTitles,
  transformFetchTags,
  transformFetchTimeslices,
  transformFetchUnit,
  transformFetchUnits,
  transformModules,
  transformModulesConfig,
  transformPatch,
  transformSimple,
  transformStartTagAcquire,
  transformTaskActiveData,
} from './vyka.transformers';

/** Some answers have no body, which axios returns as an empty string. */
const read = <Body, Result>(
  request: Promise<AxiosResponse<Body | ''>>,
  transform: (body: Body | undefined) => Result,
) => answeredBody(request, (body) => transform(body || undefined));

/**
 * The cloud's copy of an access-control gateway's configuration, and the tasks that write it to the gateway. The first
 * argument is always the gateway's identifier.
 */
export const createVykaApi = ({ client }: ApiClient) => ({
  // The path is a constant here, not a function of a gateway, so this is the one call without a
  // gateway identifier. Settings without a name are dropped from the result.
  getModulesConfig: () => read(client.get(PATHS.GET_MODULES_CONFIG), transformModulesConfig),
  // An answer without a body gives an empty list with success undefined, so an empty list alone
  // does not prove that the gateway has no modules.
  getVYKAModules: (gatewayId: number) => read(client.get(PATHS.GET_MODULES_LIST(gatewayId)), transformModules),
  // Posts to the same path that lists the modules. The new identifier comes back as data.id, which
  // is undefined when the answer has no body.
  addVYKAModule: (gatewayId: number, body: { Type: VykModuleType }) =>
    read(client.post(PATHS.GET_MODULES_LIST(gatewayId), body), transformAddModule),
  // The result's executed is false unless the answer's Data says otherwise, so it is a separate
  // signal from success.
  editVYKAModule: (gatewayId: number, moduleId: number, body: VykaModuleChange) =>
    read(client.patch(PATHS.PATCH_MODULE(gatewayId, moduleId), body), transformPatch),
  deleteVYKAModule: (gatewayId: number, moduleId: number) =>
    read(client.delete(PATHS.PATCH_MODULE(gatewayId, moduleId)), transformPatch),

  // Data is null when the answer carries none, while an answer with Data but no tones gives an
  // empty dtmfTones list.
  getTonesDTMF: (gatewayId: number) => read(client.get(PATHS.GET_TONES_DTMF_LIST(gatewayId)), transformDtmfTones),
  // The result holds only the outcome and no identifier. A caller that wants to edit or delete the
  // new tone has to get its identifier from a fresh getTonesDTMF.
  addTone: (gatewayId: number, body: VykaDtmfToneRequest) =>
    read(client.post(PATHS.GET_TONES_DTMF_LIST(gatewayId), body), transformSimple),
  editTone: (gatewayId: number, toneId: string, body: VykaDtmfToneRequest) =>
    read(client.patch(PATHS.PATCH_TONE(gatewayId, toneId), body), transformPatch),
  deleteTone: (gatewayId: number, toneId: string) =>
    read(client.delete(PATHS.PATCH_TONE(gatewayId, toneId)), transformPatch),

  getActions: (gatewayId: number) => read(client.get(PATHS.GET_ACTIONS_LIST(gatewayId)), transformActions),

  getUnits: (gatewayId: number) => read(client.get(PATHS.GET_UNIT_LIST(gatewayId)), transformFetchUnits),
  // Unit identifiers are text, hence the string type argument. The identifier is at the top level
  // of the result as id, not under data as it is for addVYKAModule.
  addUnit: (gatewayId: number, body: VykaUnitRequest) =>
    read(client.post(PATHS.GET_UNIT_LIST(gatewayId), body), transformAdd<string>),
  // Sends DELETE to the list path, so it addresses all units of the gateway. deleteUnit differs
  // only by the extra identifier in its path.
  deleteUnits: (gatewayId: number) => read(client.delete(PATHS.GET_UNIT_LIST(gatewayId)), transformPatch),
  // When there is no unit, data is an empty array, which is truthy. Test for the array, not for a
  // falsy value.
  getUnit: (gatewayId: number, unitId: string) =>
    read(client.get(PATHS.GET_UNIT(gatewayId, unitId)), transformFetchUnit),
  editUnit: (gatewayId: number, unitId: string, body: VykaUnitRequest) =>
    read(client.patch(PATHS.GET_UNIT(gatewayId, unitId), body), transformPatch),
  deleteUnit: (gatewayId: number, unitId: string) =>
    read(client.delete(PATHS.GET_UNIT(gatewayId, unitId)), transformPatch),

  getContacts: (gatewayId: number) => read(client.get(PATHS.GET_CONTACTS_LIST(gatewayId)), transformFetchContacts),
  // Unlike addUnit, this goes through transformPatch, so the result tells whether the change was
  // executed but gives no identifier for the new contact.
  addContact: (gatewayId: number, body: VykaContactRequest) =>
    read(client.post(PATHS.GET_CONTACTS_LIST(gatewayId), body), transformPatch),
  deleteContacts: (gatewayId: number) => read(client.delete(PATHS.GET_CONTACTS_LIST(gatewayId)), transformPatch),
  getContact: (gatewayId: number, contactId: string) =>
    read(client.get(PATHS.GET_CONTACT(gatewayId, contactId)), transformFetchContact),
  editContact: (gatewayId: number, contactId: string, body: VykaContactRequest) =>
    read(client.patch(PATHS.GET_CONTACT(gatewayId, contactId), body), transformPatch),
  deleteContact: (gatewayId: number, contactId: string) =>
    read(client.delete(PATHS.GET_CONTACT(gatewayId, contactId)), transformPatch),

  getAcRules: (gatewayId: number) => read(client.get(PATHS.ACRULES_LIST_URL(gatewayId)), transformFetchRules),
  // Returns executed and no identifier, as addContact does, so the new rule has to be found
  // through getAcRules.
  addAcRule: (gatewayId: number, body: VykaRuleRequest) =>
    read(client.post(PATHS.ACRULES_LIST_URL(gatewayId), body), transformPatch),
  getAcRule: (gatewayId: number, ruleId: number) =>
    read(client.get(PATHS.ACRULE_URL(gatewayId, ruleId)), transformFetchRule),
  editAcRule: (gatewayId: number, ruleId: number, body: VykaRuleRequest) =>
    read(client.patch(PATHS.ACRULE_URL(gatewayId, ruleId), body), transformPatch),
  deleteAcRule: (gatewayId: number, ruleId: number) =>
    read(client.delete(PATHS.ACRULE_URL(gatewayId, ruleId)), transformPatch),
  // A list that the answer lacks stays undefined in the result. Keep it undefined up to
  // editAcRuleTitles, because an empty list there means a rule without such members.
  getAcRuleTitles: (gatewayId: number, ruleId: number) =>
    read(client.get(PATHS.ACRULE_TITLES_URL(gatewayId, ruleId)), transformFetchRuleTitles),
  editAcRuleTitles: (gatewayId: number, ruleId: number, body: VykaRuleTitles) =>
    read(client.patch(PATHS.ACRULE_TITLES_URL(gatewayId, ruleId), body), transformPatch),

  getTimeslices: (gatewayId: number) =>
    read(client.get(PATHS.GET_TIMESLICES_LIST(gatewayId)), transformFetchTimeslices),
  // Time slices have numeric identifiers, hence the number type argument, in contrast to units and
  // tags.
  addTimeslice: (gatewayId: number, body: VykaTimesliceRequest) =>
    read(client.post(PATHS.GET_TIMESLICES_LIST(gatewayId), body), transformAdd<number>),
  editTimeslice: (gatewayId: number, timesliceId: number, body: VykaTimesliceRequest) =>
    read(client.patch(PATHS.PATCH_TIMESLICE(gatewayId, timesliceId), body), transformPatch),
  deleteTimeslice: (gatewayId: number, timesliceId: number) =>
    read(client.delete(PATHS.PATCH_TIMESLICE(gatewayId, timesliceId)), transformPatch),

  getkeypads: (gatewayId: number) => read(client.get(PATHS.GET_KEYPADS_LIST(gatewayId)), transformFetchKeypads),
  // Gives only the outcome. The identifier that editKeypad and deleteKeypad need is not part of
  // this result.
  addKeypad: (gatewayId: number, body: VykaKeypadRequest) =>
    read(client.post(PATHS.GET_KEYPADS_LIST(gatewayId), body), transformSimple),
  deleteKeypads: (gatewayId: number) => read(client.delete(PATHS.GET_KEYPADS_LIST(gatewayId)), transformPatch),
  editKeypad: (gatewayId: number, keypadId: string, body: VykaKeypadRequest) =>
    read(client.patch(PATHS.PATCH_KEYPAD(gatewayId, keypadId), body), transformPatch),
  deleteKeypad: (gatewayId: number, keypadId: string) =>
    read(client.delete(PATHS.PATCH_KEYPAD(gatewayId, keypadId)), transformPatch),

  getTags: (gatewayId: number) => read(client.get(PATHS.GET_TAGS_LIST(gatewayId)), transformFetchTags),
  addTag: (gatewayId: number, body: VykaTagRequest) =>
    read(client.post(PATHS.GET_TAGS_LIST(gatewayId), body), transformAdd<string>),
  deleteTags: (gatewayId: number) => read(client.delete(PATHS.GET_TAGS_LIST(gatewayId)), transformPatch),
  editTag: (gatewayId: number, tagId: string, body: VykaTagRequest) =>
    read(client.patch(PATHS.PATCH_TAG(gatewayId, tagId), body), transformPatch),
  deleteTag: (gatewayId: number, tagId: string) =>
    read(client.delete(PATHS.PATCH_TAG(gatewayId, tagId)), transformPatch),

  /** Answers when a tag was read, when the reader was stopped, or when the time is over. */
  startTagAcquire: (gatewayId: number, body = { Timeout: WAITING_TRANSMITTER_SECONDS }) =>
    read(
      client.post(PATHS.START_TAG_ACQUIRE(gatewayId), body, { timeout: (body.Timeout + 5) * 1000 }),
      transformStartTagAcquire,
    ),
  // Ends the wait of a pending startTagAcquire, which then answers by itself. This call's own
  // result reports only whether the stop was executed.
  stopTagAcquire: (gatewayId: number) => read(client.post(PATHS.STOP_TAG_ACQUIRE(gatewayId)), transformPatch),

  // Sends an empty object as the body and returns just the outcome, without a task identifier.
  // Progress has to be followed through getTasksActive.
  writeConfig: (gatewayId: number) => read(client.post(PATHS.WRITE_CONFIG(gatewayId), {}), transformSimple),
  // Gives a single task in spite of the plural name, or null when the answer has no Data. An
  // answer without a body counts as a failure here.
  getTasksActive: (gatewayId: number) => read(client.get(PATHS.GET_TASKS_ACTIVE(gatewayId)), transformTaskActiveData),
  // Shares its transform with getTasksActive, so both give the same task shape. A task sent
  // without an identifier has an empty text as id, so check it before building this path.
  getTaskStatus: (gatewayId: number, taskId: string) =>
    read(client.get(PATHS.GET_TASK_STATUS(gatewayId, taskId)), transformTaskActiveData),
  abortTasks: (gatewayId: number) => read(client.post(PATHS.ABORT_TASKS(gatewayId), {}), transformSimple),
  // Null data means that the cloud said nothing about changes, while changes set to false also
  // covers an answer whose Data lacks that field.
  getChanges: (gatewayId: number) => read(client.get(PATHS.GET_CHANGES(gatewayId)), transformChangesData),
});
