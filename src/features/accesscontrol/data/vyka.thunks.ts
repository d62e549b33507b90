/*
 * Defines the operations that read and change an access-control gateway's records through
 * `vykaApi`. Most come from `vykaOperation`, which takes an action key, the API function, the
 * names of its arguments after the gateway id, and one of the small outcome functions below. The
 * values are picked from the caller's argument by name but passed on by position, so the names
 * must follow the parameter order of the API function. `fetchModulesConfig` and `fetchActions`
 * build on `operation` directly: the first has no gateway, the second reads the store and combines
 * several answers.
 */
import { devicesApi, vykaApi } from '../../../api';
import { settingsSelectors } from '../../../app/settings';
import type { VykModuleType } from '../../../domain/enumerations/accessControl';
import { installationsSelectors } from '../../../domain/installations';
import type { VykaAction } from '../../../domain/records/accessControl';
import { accepted, refuse } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { VYKA_ACTIONS } from './vyka.actionTypes';
import { operation, vykaOperation } from './vykaOperation';

// The possible results of an operation
const data = <Data>(answer: { data: Data }) => answer.data;
/**
 * Gives undefined when the answer carries no id, so a caller has to allow for that even after a
 * successful addition.
 */
const newId = <Id>(answer: { id?: Id }) => answer.id;
/**
 * The answer has still passed `accepted` before this runs; only its content is dropped.
 */
const nothing = () => {};
/** No result either, but fails when the cloud answers with success and yet has not made the change. */
const ifExecuted = ({ executed }: { executed: boolean }, refusal: ThunkError) => {
  // The refusal is the one built from this same answer, so the error shows the cloud's message,
  // and its code for the keys in `TELLS_CODE`.
  if (!executed) refuse(refusal);
};

// Modules

export const fetchModulesConfig = operation(VYKA_ACTIONS.FETCH_MODULES_CONFIG, 'fetchModulesConfig', async () => {
  // `vykaOperation` passes a gateway id to the call it wraps, and this call takes none. Its
  // refusal has only the message, no code.
  const answer = await vykaApi.getModulesConfig();
  return accepted(answer, { message: answer.errorMessage }).data;
});
/**
 * The operation's name is derived from the key: 'FETCH_MODULES' becomes 'fetchModules'. With no
 * names given, the argument is just `{ gatewayId }`.
 */
export const fetchModules = vykaOperation('FETCH_MODULES', vykaApi.getVYKAModules, [], data);
/**
 * Callers pass the bare `type`; the wrapper puts it into the request body as `{ Type: type }`.
 */
export const addModule = vykaOperation(
  'ADD_MODULE',
  (gatewayId, type: VykModuleType) => vykaApi.addVYKAModule(gatewayId, { Type: type }),
  ['type'],
  nothing,
);
/**
 * For example, `{ gatewayId: 5, moduleId: 2, body }` becomes `editVYKAModule(5, 2, body)`.
 * Swapping the two names would swap the two values.
 */
export const editModule = vykaOperation('EDIT_MODULE', vykaApi.editVYKAModule, ['moduleId', 'body'], ifExecuted);
export const deleteModule = vykaOperation('DELETE_MODULE', vykaApi.deleteVYKAModule, ['moduleId'], ifExecuted);

// Tones and actions

export const fetchTones = vykaOperation('FETCH_TONES', vykaApi.getTonesDTMF, [], data);
export const addTone = vykaOperation('ADD_TONE', vykaApi.addTone, ['body'], nothing);
export const editTone = vykaOperation('EDIT_TONE', vykaApi.editTone, ['dtmftoneId', 'body'], ifExecuted);
export const deleteTone = vykaOperation('DELETE_TONE', vykaApi.deleteTone, ['dtmftoneId'], ifExecuted);

/** The commands of an automation, or none if they cannot be fetched: they only give the actions better names. */
const fetchCommands = async (automationId: number, language: string) => {
  // A rejected request becomes undefined and an unsuccessful answer fails the check below, so both
  // end in an empty list. Without the catch, one failing automation would reject the `Promise.all`
  // in `fetchActions` and lose all the actions.
  const answer = await devicesApi.getAutomationCommands(automationId, language).catch(() => undefined);
  return answer?.success ? answer.data.commands : [];
};

/** Fetches the actions. One that runs an automation's command is described by the names of both, if they are known. */
export const fetchActions = operation<VykaAction[], { gatewayId: number }>(
  VYKA_ACTIONS.FETCH_ACTIONS,
  'fetchActions',
  async ({ gatewayId }, { getState }) => {
    // The language and the devices are those at the start; changes made while the requests run do
    // not reach this result.
    const state = getState();
    const language = settingsSelectors.getAppLanguageCodeFormattedBE(state);
    const devices = installationsSelectors.getDevicesById(state);

    const answer = await vykaApi.getActions(gatewayId);
    // The default covers an accepted answer without data, which would otherwise break the
    // `flatMap` below.
    const { data: actions = [] } = accepted(answer, { message: answer.errorMessage });
    // `flatMap` drops the empty arrays that stand for a missing or zero id, and the set drops
    // repeats. Ids 4, none, 4 and 9 give [4, 9], so an automation used by several actions is asked
    // for once.
    const automationIds = [...new Set(actions.flatMap(({ automationId }) => automationId || []))];
    // The requests run side by side, and each list keeps its id because the actions find their
    // commands by it.
    const lists = await Promise.all(
      automationIds.map(async (id) => ({ id, commands: await fetchCommands(id, language) })),
    );

    return actions.map((action) => {
      // The 0 only gives the lookup a number. An action without an automation matches no entry in
      // `lists`, so its command stays undefined and it is returned as it is.
      const automation = devices.get(action.automationId ?? 0)?.name;
      const command = lists
        .find(({ id }) => id === action.automationId)
        ?.commands.find(({ id }) => id === action.command)?.description;
      // An automation 'Gate' with the command 'Open' gives 'Gate - Open'. If either name is
      // missing or empty, the description from the cloud stays.
      return automation && command ? { ...action, description: `${automation} - ${command}` } : action;
    });
  },
);

// Units and contacts

export const fetchUnits = vykaOperation('FETCH_UNITS', vykaApi.getUnits, [], data);
export const addUnit = vykaOperation('ADD_UNIT', vykaApi.addUnit, ['body'], newId);
/**
 * Without an identifier the call covers all units of the gateway. `vykaOperation` has no values to
 * check for emptiness here, so nothing holds the request back.
 */
export const deleteUnits = vykaOperation('DELETE_UNITS', vykaApi.deleteUnits, [], ifExecuted);
export const fetchUnit = vykaOperation('FETCH_UNIT', vykaApi.getUnit, ['unitId'], data);
export const editUnit = vykaOperation('EDIT_UNIT', vykaApi.editUnit, ['unitId', 'body'], ifExecuted);
/**
 * An empty `unitId` is refused before any request is sent, which keeps this call apart from
 * `deleteUnits`.
 */
export const deleteUnit = vykaOperation('DELETE_UNIT', vykaApi.deleteUnit, ['unitId'], ifExecuted);

export const fetchContacts = vykaOperation('FETCH_CONTACTS', vykaApi.getContacts, [], data);
export const addContact = vykaOperation('ADD_CONTACT', vykaApi.addContact, ['body'], nothing);
export const deleteContacts = vykaOperation('DELETE_CONTACTS', vykaApi.deleteContacts, [], nothing);
export const fetchContact = vykaOperation('FETCH_CONTACT', vykaApi.getContact, ['contactId'], data);
export const editContact = vykaOperation('EDIT_CONTACT', vykaApi.editContact, ['contactId', 'body'], ifExecuted);
export const deleteContact = vykaOperation('DELETE_CONTACT', vykaApi.deleteContact, ['contactId'], ifExecuted);

// Keypad codes and tags

export const fetchKeypads = vykaOperation('FETCH_KEYPADS', vykaApi.getkeypads, [], data);
export const addKeypad = vykaOperation('ADD_KEYPAD', vykaApi.addKeypad, ['body'], nothing);
export const deleteKeypads = vykaOperation('DELETE_KEYPADS', vykaApi.deleteKeypads, [], nothing);
export const editKeypad = vykaOperation('EDIT_KEYPAD', vykaApi.editKeypad, ['keypadId', 'body'], ifExecuted);
export const deleteKeypad = vykaOperation('DELETE_KEYPAD', vykaApi.deleteKeypad, ['keypadId'], ifExecuted);

export const fetchTags = vykaOperation('FETCH_TAGS', vykaApi.getTags, [], data);
/**
 * The result is the new tag's id, and its errors include the cloud's code because 'ADD_TAG' is
 * listed in `TELLS_CODE`.
 */
export const addTag = vykaOperation('ADD_TAG', vykaApi.addTag, ['body'], newId);
export const deleteTags = vykaOperation('DELETE_TAGS', vykaApi.deleteTags, [], ifExecuted);
export const editTag = vykaOperation('EDIT_TAG', vykaApi.editTag, ['tagId', 'body'], ifExecuted);
export const deleteTag = vykaOperation('DELETE_TAG', vykaApi.deleteTag, ['tagId'], ifExecuted);
/** Resolves when a tag was read, the time is up, or the reading was stopped. */
export const startTagAcquire = vykaOperation('START_TAG_ACQUIRE', vykaApi.startTagAcquire, ['body'], data);
/**
 * Meant for the time while `startTagAcquire` is pending. What was read comes from that operation's
 * result, not from this one.
 */
export const stopTagAcquire = vykaOperation('STOP_TAG_ACQUIRE', vykaApi.stopTagAcquire, [], ifExecuted);

// Rules and time slices

export const fetchRules = vykaOperation('FETCH_RULES', vykaApi.getAcRules, [], data);
export const addRule = vykaOperation('ADD_RULE', vykaApi.addAcRule, ['body'], nothing);
export const fetchRule = vykaOperation('FETCH_RULE', vykaApi.getAcRule, ['ruleId'], data);
export const editRule = vykaOperation('EDIT_RULE', vykaApi.editAcRule, ['ruleId', 'body'], ifExecuted);
export const deleteRule = vykaOperation(
  'DELETE_RULE',
  vykaApi.deleteAcRule,
  ['ruleId'],
  (answer, refusal, { ruleId }) => {
    // The check comes first, so the id is returned only for a rule that was really deleted. The id
    // is taken from the argument.
    ifExecuted(answer, refusal);
    return ruleId;
  },
);
/** Replaces the members of a rule: its contacts, keypad codes and tags. */
export const editRuleTitles = vykaOperation(
  'EDIT_RULE_TITLES',
  vykaApi.editAcRuleTitles,
  ['ruleId', 'body'],
  ifExecuted,
);

/**
 * The four time-slice operations are listed in `TELLS_CODE`, so their errors include the cloud's
 * code. A new operation has only the message until its key is added there.
 */
export const fetchTimeslices = vykaOperation('FETCH_TIMESLICES', vykaApi.getTimeslices, [], data);
export const createTimeslice = vykaOperation('CREATE_TIMESLICE', vykaApi.addTimeslice, ['body'], nothing);
export const editTimeslice = vykaOperation(
  'EDIT_TIMESLICE',
  vykaApi.editTimeslice,
  ['timesliceId', 'body'],
  ifExecuted,
);
export const deleteTimeslice = vykaOperation('DELETE_TIMESLICE', vykaApi.deleteTimeslice, ['timesliceId'], ifExecuted);

// The programming of the gateway

export const writeConfig = vykaOperation('WRITE_CONFIG', vykaApi.writeConfig, [], nothing);
export const fetchTasksActive = vykaOperation('FETCH_TASKS_ACTIVE', vykaApi.getTasksActive, [], data);
export const fetchTaskStatus = vykaOperation('FETCH_TASK_STATUS', vykaApi.getTaskStatus, ['taskId'], data);
export const fetchChanges = vykaOperation('FETCH_CHANGES', vykaApi.getChanges, [], data);
export const abortTasks = vykaOperation('ABORT_TASKS', vykaApi.abortTasks, [], nothing);
