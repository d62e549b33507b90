/*
 * Converts the cloud's answers into the shapes that the app works with. Each exported function
 * splits a body into an outcome (success, message and often a code) and a payload, using small
 * helpers for counters, paging and lists. Two policies run side by side: outcome leaves success
 * undefined for a missing body, while settledOutcome, used for tones, tasks and changes, makes it
 * false. Modules, tones, actions and tasks are rebuilt field by field, whereas units, contacts,
 * keypads, tags, rules and time slices keep their wire names and are only checked for broken
 * lists.
 */
import type { VykModuleType } from '../domain/enumerations/accessControl';
import type {
  VykaAction,
  VykaContact,
  VykaCounters,
  VykaDtmfTone,
  VykaKeypad,
  VykaModule,
  VykaModuleConfig,
  VykaModuleSetting,
  VykaModuleSettingChoice,
  VykaRule,
  VykaRuleTitles,
  VykaTag,
  VykaTask,
  VykaTimeslice,
  VykaUnit,
} from '../domain/records/accessControl';
import type { CloudPaging } from '../domain/records/paging';
import type { Envelope } from './answers';
import { type FullEnvelope, fieldsOf, type Wire } from './devices/generic.transformers';

// Some answers have no body at all, which is not a failure. A `FullAnswer` with a body must have `Data`, too.
type Answer<Data = unknown> = Envelope<Data> | undefined;
/**
 * Transforms that take this type read Data without a guard once there is a body. A body without
 * Data therefore throws instead of passing for an empty result.
 */
type FullAnswer<Data> = FullEnvelope<Data> | undefined;

/**
 * Both parts are optional because transformCounters and transformPaging fill in zeros for whatever
 * is absent.
 */
type WireList = { Counters?: Partial<Wire<VykaCounters>>; Paging?: Wire<CloudPaging> };

type WireModule = Wire<Pick<VykaModule, 'id' | 'name' | 'description' | 'type' | 'position'>> & {
  FWVersion?: string;
  FWVersionBL?: string;
  FWVersionLTE?: string;
  Config?: Partial<VykaModuleConfig>;
};

type WireSetting = Wire<Omit<VykaModuleSetting, 'values'>> & { Values?: Wire<VykaModuleSettingChoice>[] };

/**
 * With no body, both fields are undefined. Since that is not a failure, callers have to tell
 * success undefined from success false.
 */
const outcome = (body: Answer) => {
  const { Success, ErrorMessage } = body ?? ({} as Envelope);
  return { success: Success, errorMessage: ErrorMessage };
};

/**
 * Adds the code without a default, so errorCode is undefined both for a missing body and for a
 * body that has none.
 */
const outcomeWithCode = (body: Answer) => ({ ...outcome(body), errorCode: body?.ErrorCode });

/** For polled answers: one without a body is a failure without a message. */
const settledOutcome = (body: Answer) => ({
  success: body?.Success ?? false,
  errorMessage: body?.ErrorMessage ?? '',
});

const transformCounters = (counters: WireList['Counters']): VykaCounters => ({
  current: counters?.Current ?? 0,
  max: counters?.Max ?? 0,
});

/**
 * Missing paging gives zeros throughout, so totalPages can be 0 and must not be used as a divisor
 * or taken for a last page number.
 */
const transformPaging = (paging: WireList['Paging']): CloudPaging => ({
  pageNumber: paging?.PageNumber ?? 0,
  pageSize: paging?.PageSize ?? 0,
  totalCount: paging?.TotalCount ?? 0,
  totalPages: paging?.TotalPages ?? 0,
});

const transformList = (data: WireList) => {
  // Catches an undefined or text value where the list object belongs. Without this check, reading
  // Counters from a text would give undefined, and the broken answer would look like a list with
  // zero entries.
  if (typeof data !== 'object') throw new TypeError('The cloud sent no list');
  return { counters: transformCounters(data.Counters), paging: transformPaging(data.Paging) };
};

/** For lists that stay as the cloud sends them: a list may be missing, but anything else in its place is a failure. */
const listAsSent = <Item>(list?: Item[]) => {
  if (list && !Array.isArray(list)) throw new TypeError('The cloud sent no list');
  // Turns null into undefined, so callers meet one form of a missing list and can add their own
  // default with ??.
  return list ?? undefined;
};

/**
 * Lists inside a record. A broken one is a failure as well: taken for empty, its entries would be lost at the next
 * save.
 */
const INNER_LISTS = ['Actions', 'Contacts', 'Timeslices'];

/**
 * Checks the outer list and then the named lists inside each record, and returns the same array
 * without copying or renaming. A missing outer list skips the loop and stays undefined.
 */
const recordsAsSent = <Item extends object>(list?: Item[]) => {
  for (const record of listAsSent(list) ?? []) {
    // Only the record's own top-level fields are looked at. An inner list that is null or absent
    // passes, but a text or an object in its place throws and rejects the whole list.
    for (const [name, value] of Object.entries(record)) if (INNER_LISTS.includes(name)) listAsSent(value);
  }
  return list ?? undefined;
};

// Modules

/** The settings of a module that the app uses. */
const MODULE_CONFIG_KEYS: (keyof VykaModuleConfig)[] = [
  'Buttons',
  'Layout',
  'WelcomeMsg',
  'EnProtection',
  'Key',
  'Sector',
  'CodeLen',
  'UseMode',
  'NtpServer',
  'Timezone',
  'TCall',
  'TRing',
  'TLock',
  'TRelay',
  'TSwitch',
  'LedColor',
  'LedLevel',
  'SpkLevel',
  'MicLevel',
  'EnTonesKeypad',
  'EnTonesElectricLock',
  'EnTonesVoiceMessages',
  'EnTonesCall',
  'EnTonesReport',
  'Lang',
  'LcdColor',
  'LcdLevel',
  'EnStandby',
  'StandbyLevel',
  'EnAlphaSearch',
  'SearchInt',
  'SearchIntLimit',
  'In1Func',
  'Messages',
  'EnableLogAccess',
  'EnableLogCall',
];

/**
 * Copies only the known keys that are present, so an absent setting stays absent instead of
 * becoming an explicit undefined. The two lists come after the spread to replace the copied values
 * and are arrays in the result even if the cloud sent none. For example, { TRing: 30, Other: 1 }
 * gives { TRing: 30, Buttons: [], WelcomeMsg: [] }. A setting missing from MODULE_CONFIG_KEYS
 * never reaches the app.
 */
const transformModuleConfig = (config: Partial<VykaModuleConfig>): VykaModuleConfig => ({
  ...Object.fromEntries(MODULE_CONFIG_KEYS.filter((key) => key in config).map((key) => [key, config[key]])),
  Buttons: listAsSent(config.Buttons) ?? [],
  WelcomeMsg: listAsSent(config.WelcomeMsg) ?? [],
});

/**
 * A module without Config gets an empty object, because the key test in transformModuleConfig
 * needs an object to look into.
 */
const transformModule = (module: WireModule): VykaModule => ({
  ...fieldsOf(module, 'Id', 'Name', 'Description', 'Type', 'Position'),
  fwVersion: module.FWVersion,
  fwVersionBL: module.FWVersionBL,
  fwVersionLTE: module.FWVersionLTE,
  config: transformModuleConfig(module.Config ?? {}),
});

/**
 * Without Values the result's values is undefined, not an empty array, which keeps a setting
 * without choices apart from one with an empty set of them.
 */
const transformSetting = (setting: WireSetting): VykaModuleSetting => ({
  ...fieldsOf(setting, 'Name', 'Type', 'Default', 'Length', 'Min', 'Max', 'StepSize', 'DisplayScale', 'Offset', 'List'),
  values: setting.Values?.map((choice) => fieldsOf(choice, 'Default', 'Label', 'Name', 'Value')),
});

/**
 * The filter runs before the mapping, so settings with a missing or empty Name are dropped. A
 * module type whose settings all lack a name still appears, with an empty listSettings.
 */
export const transformModulesConfig = (
  body: FullAnswer<{ ModuleType: VykModuleType; ListSettings: WireSetting[] }[]>,
) => ({
  ...outcome(body),
  data:
    body?.Data.map(({ ModuleType, ListSettings }) => ({
      moduleType: ModuleType,
      listSettings: ListSettings.filter(({ Name }) => Name).map(transformSetting),
    })) ?? [],
});

export const transformModules = (body: FullAnswer<WireModule[]>) => ({
  ...outcomeWithCode(body),
  data: body?.Data.map(transformModule) ?? [],
});

/**
 * Uses outcome without the code, so callers of this result get no errorCode. The identifier is
 * undefined when there is no body.
 */
export const transformAddModule = (body: FullAnswer<{ Id: number }>) => ({
  ...outcome(body),
  data: { id: body?.Data.Id },
});

// Changes

export const transformPatch = (body: Answer<{ Executed?: boolean }>) => ({
  ...outcomeWithCode(body),
  executed: body?.Data?.Executed ?? false,
});

/** `Id` is a text of 24 hexadecimal digits for units and tags, a number for time slices. */
export const transformAdd = <Id extends number | string>(body: Answer<{ Id: Id }>) => ({
  ...outcomeWithCode(body),
  id: body?.Data?.Id,
});

/**
 * For answers whose payload is of no interest: anything in Data is ignored.
 */
export const transformSimple = (body: Answer) => outcomeWithCode(body);

// Tones and actions

const transformTone = (tone: Wire<VykaDtmfTone>): VykaDtmfTone =>
  fieldsOf(tone, 'ObjId', 'Description', 'Code', 'Action', 'Fixed');

/**
 * Data has three states: null without Data, an empty dtmfTones when only that list is missing, and
 * the mapped tones otherwise.
 */
export const transformDtmfTones = (body: Answer<WireList & { DtmfTones?: Wire<VykaDtmfTone>[] }>) => ({
  ...settledOutcome(body),
  data: body?.Data ? { ...transformList(body.Data), dtmfTones: body.Data.DtmfTones?.map(transformTone) ?? [] } : null,
});

const transformAction = (action: Wire<VykaAction>): VykaAction =>
  fieldsOf(action, 'Id', 'AutomationId', 'Command', 'Description', 'Type', 'Contacts', 'DtmfTones', 'Keypads', 'Tags');

/**
 * Without a body, data is undefined, unlike transformModules, which gives an empty array. Callers
 * need a guard before they loop over it.
 */
export const transformActions = (body: FullAnswer<Wire<VykaAction>[]>) => ({
  ...outcomeWithCode(body),
  data: body?.Data.map(transformAction),
});

// Units, contacts, keypad codes, tags, rules and time slices

export const transformFetchUnits = (body: FullAnswer<WireList & { Units?: VykaUnit[] }>) => ({
  ...outcomeWithCode(body),
  data: body && { ...transformList(body.Data), units: recordsAsSent(body.Data.Units) },
});

/** Callers expect an empty list when there is no unit. */
export const transformFetchUnit = (body: Answer<VykaUnit>) => ({
  ...outcomeWithCode(body),
  data: body?.Data ?? [],
});

/**
 * The body guard makes data undefined for an answer without a body. With a body, transformList
 * runs first and rejects a Data that is no object before Contacts is read.
 */
export const transformFetchContacts = (body: FullAnswer<WireList & { Contacts?: VykaContact[] }>) => ({
  ...outcomeWithCode(body),
  data: body && { ...transformList(body.Data), contacts: recordsAsSent(body.Data.Contacts) },
});

export const transformFetchContact = (body: Answer<VykaContact>) => ({ ...outcomeWithCode(body), data: body?.Data });

/**
 * Invalid is handed on as sent, with no check of its shape, which is why its type is unknown.
 */
export const transformFetchKeypads = (body: FullAnswer<WireList & { Keypads?: VykaKeypad[]; Invalid?: unknown }>) => ({
  ...outcomeWithCode(body),
  data: body && {
    ...transformList(body.Data),
    keypads: recordsAsSent(body.Data.Keypads),
    invalid: body.Data.Invalid,
  },
});

export const transformFetchTags = (body: FullAnswer<WireList & { Tags?: VykaTag[] }>) => ({
  ...outcomeWithCode(body),
  data: body && { ...transformList(body.Data), tags: recordsAsSent(body.Data.Tags) },
});

export const transformFetchTimeslices = (body: FullAnswer<WireList & { Timeslices?: VykaTimeslice[] }>) => ({
  ...outcomeWithCode(body),
  data: body && { ...transformList(body.Data), timeslices: recordsAsSent(body.Data.Timeslices) },
});

/**
 * A rule's inner lists are checked by recordsAsSent, so one rule with a broken Contacts or
 * Timeslices makes the whole call throw instead of showing that rule with fewer members.
 */
export const transformFetchRules = (body: FullAnswer<WireList & { Rules?: VykaRule[] }>) => ({
  ...outcomeWithCode(body),
  data: body && { ...transformList(body.Data), rules: recordsAsSent(body.Data.Rules) },
});

export const transformFetchRule = (body: Answer<VykaRule>) => ({ ...outcomeWithCode(body), data: body?.Data });

/** A missing list stays absent: taken for empty, its members would leave the rule and have access at any time. */
export const transformFetchRuleTitles = (body: FullAnswer<Partial<VykaRuleTitles>>) => {
  // The empty object stands in for a missing body, so all three lists come out undefined and the
  // data object itself is still present.
  const { Contacts, Tags, Keypads } = body ? body.Data : {};
  return {
    ...outcomeWithCode(body),
    data: { contacts: listAsSent(Contacts), tags: listAsSent(Tags), keypads: listAsSent(Keypads) },
  };
};

/**
 * The three fields reflect the ways in which the wait can end. Each one is undefined when the
 * cloud leaves it out, so callers should test for the field they need.
 */
export const transformStartTagAcquire = (body: Answer<{ Aborted?: boolean; Code?: string; Timeout?: unknown }>) => ({
  ...outcome(body),
  data: { aborted: body?.Data?.Aborted, code: body?.Data?.Code, timeout: body?.Data?.Timeout },
});

// Tasks that write the configuration to a gateway

const transformTask = (task: Partial<Wire<VykaTask>>): VykaTask => ({
  id: task.Id ?? '',
  userId: task.UserId ?? 0,
  deviceId: task.DeviceId ?? 0,
  keycode: task.Keycode ?? '',
  status: task.Status ?? '',
  errorCode: task.ErrorCode ?? 0,
  errorMessage: task.ErrorMessage ?? '',
  progress: task.Progress ?? 0,
  createdAt: task.CreatedAt ?? '',
  updatedAt: task.UpdatedAt ?? '',
  endedAt: task.EndedAt ?? null,
  version: task.Version ?? 0,
});

/**
 * Serves both the active task and the status of a single one. Once Data exists, transformTask
 * fills its gaps with 0 or empty text, except endedAt, which becomes null. A status of ''
 * therefore means that none was sent.
 */
export const transformTaskActiveData = (body: Answer<Partial<Wire<VykaTask>>>) => ({
  ...settledOutcome(body),
  data: body?.Data ? transformTask(body.Data) : null,
});

/**
 * Changes counts as false only when Data is there without it. With no Data at all the result is
 * null, so an unknown state is not reported as unchanged.
 */
export const transformChangesData = (body: Answer<{ Changes?: boolean }>) => ({
  ...settledOutcome(body),
  data: body?.Data ? { changes: body.Data.Changes ?? false } : null,
});
