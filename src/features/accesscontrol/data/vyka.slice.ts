/*
 * Holds the data of the one gateway that is open and decides how each answer of the cloud changes
 * it. `follow` ties an operation to an entry's `loader` and `error`, the take functions store
 * lists, edits and deletions, and the last matcher marks the lists that a change has outdated. An
 * edit is thus visible at once, while its list waits for a fetch to count as current again.
 * `vykaReducer` stands in front and drops actions for other gateways, so `openGateway` has to come
 * before the first fetch.
 */
import {
  type ActionReducerMapBuilder,
  type AsyncThunk,
  createSlice,
  isFulfilled,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import { ResponseCodes } from '../../../api/responseCodes';
import { isEqual } from '../../../domain/installations/installations.equality';
import type {
  VykaContactOfUnit,
  VykaContactRequest,
  VykaCounters,
  VykaKeypadRequest,
  VykaRule,
  VykaTagRequest,
} from '../../../domain/records/accessControl';
import type { CloudPaging } from '../../../domain/records/paging';
import { STORE_KEY } from '../../../domain/storeKey';
import type { OperationTypes, ThunkError } from '../../../operations/returnError';
import { debug } from '../../../platform/logger';
import { fetchFwUpdateAvailability } from '../../firmware/firmwares.thunks';
import { ALTERED_BY_ACTION, FETCHES } from './heldLists';
import { type HeldRecord, idOf, type RecordId } from './recordIds';
import { type HeldPages, initialState, type ListName, type VykaState } from './vyka.state';
import * as operations from './vyka.thunks';

/**
 * `follow` writes `loader`, `error`, `fetchId` and `isCurrent`, so it accepts just the entries
 * that are meant to hold them.
 */
type Followed = Exclude<keyof VykaState, 'gatewayId' | 'versionUpdate' | 'added'>;

/** A list that came without the records that it counts only looks empty. */
const isComplete = ({ data, counters }: { data?: unknown; counters?: VykaCounters }) =>
  !(Array.isArray(data) && !data.length && counters?.current);

/**
 * Keeps an entry's `loader` and `error` up to date with an operation, and stores its result with `take`. The outcome of
 * an operation that is not followed is known only to its caller.
 */
const follow = <Name extends Followed, Result, Argument>(
  builder: ActionReducerMapBuilder<VykaState>,
  name: Name,
  operation: AsyncThunk<Result, Argument, OperationTypes>,
  take?: (entry: VykaState[Name], result: Result, argument: Argument) => void,
) => {
  // Only the operations in `FETCHES` touch `isCurrent` and claim `fetchId`. For others, such as
  // `fetchRule`, `take` runs on every success, whatever the order of the answers.
  const isListFetch = Object.values<unknown>(FETCHES).includes(operation);

  builder
    .addCase(operation.pending, (state, { meta }) => {
      state[name].loader = true;
      // The latest fetch claims the entry; an earlier one still under way no longer finds its id
      // here.
      if (isListFetch) state[name].fetchId = meta.requestId;
    })
    .addCase(operation.fulfilled, (state, { payload, meta }) => {
      // The cast gives `entry` the type that `take` expects. It is still Immer's draft, so changes
      // made through it are recorded.
      const entry = (state as VykaState)[name];
      entry.loader = false;
      entry.error = undefined;
      // The store has the list of a newer fetch already.
      if (isListFetch && entry.isCurrent && entry.fetchId !== meta.requestId) return;
      // Has to run before `isCurrent` is set, because `isComplete` looks at what was just stored:
      // an empty list with `counters.current` 3 does not count as current.
      take?.(entry, payload, meta.arg);
      // An older fetch may have been answered before the last change.
      if (isListFetch) entry.isCurrent = !!payload && isComplete(entry) && entry.fetchId === meta.requestId;
      // Clears only its own id, so that a newer fetch still under way keeps its claim.
      if (entry.fetchId === meta.requestId) entry.fetchId = undefined;
    })
    .addCase(operation.rejected, (state, { payload, meta }) => {
      const entry = state[name];
      entry.loader = false;
      entry.error = payload;
      // The stored records stay and can still be shown; they just do not count as current.
      if (isListFetch) entry.isCurrent = false;
      if (entry.fetchId === meta.requestId) entry.fetchId = undefined;
    });
};

type Page = { counters: VykaCounters; paging: CloudPaging };

/** Replaces a list: the cloud always sends all of it. An answer without data leaves the stored list as it is. */
const takeList = <Item>(entry: HeldPages<Item>, page: Page | undefined, items: Item[] = []) => {
  if (!page) return;
  entry.data = items;
  entry.counters = page.counters;
  entry.paging = page.paging;
};

// An edit or a deletion is stored as soon as the cloud has accepted it: the list may not be fetched afterwards.

const takeEdit = (items: HeldRecord[], id: RecordId, body: object) => {
  // `Object.assign` overwrites the fields that `body` has, even with undefined, and leaves the
  // others. A record that is not held is not added.
  const held = items.find((item) => idOf(item) === id);
  if (held) Object.assign(held, body);
};

/** Removes one record of a list, or all when `id` is undefined. */
const takeDeletion = <Item extends HeldRecord>(entry: { data: Item[]; counters?: VykaCounters }, id?: RecordId) => {
  entry.data = id === undefined ? [] : entry.data.filter((item) => idOf(item) !== id);
  // Keeps the count in step without a fetch: deleting one of three records gives 2, deleting all
  // gives 0. `max` stays as it was.
  if (entry.counters) entry.counters.current = entry.data.length;
};

/**
 * Requests carry the rule's id, so its name is looked up in the stored rules. Both keys are
 * present even when undefined: assigning the result also clears the name of the former rule.
 */
const underRule = (rules: VykaRule[], RuleId?: number) => ({
  RuleId,
  RuleName: rules.find(({ Id }) => Id === RuleId)?.Name,
});

/** A `body` without dates removes the stored dates. */
const withValidity = (rules: VykaRule[], body: VykaContactRequest | VykaKeypadRequest) => ({
  DtFrom: undefined,
  DtTo: undefined,
  ...body,
  ...underRule(rules, body.RuleId),
});

/**
 * The reducers change Immer's draft in place, except `openGateway`, which returns a whole state.
 * It keeps the module schemas, and for the gateway that is already open it keeps everything.
 */
export const vykaSlice = createSlice({
  name: STORE_KEY.STATE_VYKA,
  initialState,
  reducers: {
    /** Removes the data of the gateway that was open before. Dispatch it before the first fetch of a gateway. */
    openGateway: (state, { payload: gatewayId }: PayloadAction<number>) =>
      gatewayId === state.gatewayId
        ? state
        : { ...initialState, gatewayId, module: { ...initialState.module, config: state.module.config } },

    setTempTags: ({ tag }, { payload }: PayloadAction<VykaTagRequest[]>) => {
      tag.tempTags = payload;
    },
    clearTaskStatus: ({ taskStatus }) => {
      taskStatus.data = undefined;
    },

    clearTempContactsOfUnit: ({ unit }) => {
      unit.tempContactsOfUnit = [];
    },
    setTempContactsOfUnit: ({ unit }, { payload }: PayloadAction<VykaContactOfUnit[]>) => {
      unit.tempContactsOfUnit = payload;
    },
    addTempContactOfUnit: ({ unit }, { payload }: PayloadAction<VykaContactOfUnit>) => {
      unit.tempContactsOfUnit.push(payload);
    },
    removeTempContactOfUnitByIndex: ({ unit }, { payload: index }: PayloadAction<number>) => {
      // `splice` counts a negative index from the end, so -1 would remove the last contact without
      // this check.
      if (index in unit.tempContactsOfUnit) unit.tempContactsOfUnit.splice(index, 1);
    },
    editTempContactOfUnitByIndex: (
      { unit },
      { payload: { index, contactOfUnit } }: PayloadAction<{ index: number; contactOfUnit: VykaContactOfUnit }>,
    ) => {
      // Without the check, writing to index 5 of a list of two would lengthen it to six and leave
      // holes.
      if (index in unit.tempContactsOfUnit) unit.tempContactsOfUnit[index] = contactOfUnit;
    },
  },
  // Redux Toolkit accepts one case for each action type, so an operation given to `follow` must
  // not appear in a later `addCase`. Where it needs a second step, as `editRuleTitles` and
  // `createTimeslice` do, that is a matcher. Matchers come after the cases and run after them.
  extraReducers: (builder) => {
    follow(builder, 'module', operations.fetchModulesConfig, (module, schemas) => {
      module.config = schemas;
    });
    follow(builder, 'module', operations.fetchModules, (module, modules) => {
      module.data = modules;
    });
    follow(builder, 'actions', operations.fetchActions, (actions, fetched) => {
      actions.data = fetched;
    });
    follow(builder, 'dtmfTones', operations.fetchTones, (tones, page) => {
      if (!page) return;
      tones.data = page.dtmfTones;
      tones.counters = page.counters;
    });

    follow(builder, 'unit', operations.fetchUnits, (unit, page) => takeList(unit, page, page?.units));
    follow(builder, 'contact', operations.fetchContacts, (contact, page) => takeList(contact, page, page?.contacts));
    follow(builder, 'keypad', operations.fetchKeypads, (keypad, page) => takeList(keypad, page, page?.keypads));
    follow(builder, 'tag', operations.fetchTags, (tag, page) => takeList(tag, page, page?.tags));

    follow(builder, 'timeslice', operations.fetchTimeslices, (timeslice, page) =>
      takeList(timeslice, page, page?.timeslices),
    );
    // Without `take`, the new time slice is not put into the list, which shows it after the next
    // fetch.
    follow(builder, 'timeslice', operations.createTimeslice);
    follow(builder, 'timeslice', operations.editTimeslice, ({ data }, _, { timesliceId, body }) =>
      takeEdit(data, timesliceId, body),
    );
    follow(builder, 'timeslice', operations.deleteTimeslice, (timeslice, _, { timesliceId }) =>
      takeDeletion(timeslice, timesliceId),
    );
    follow(builder, 'rule', operations.addRule);
    follow(builder, 'rule', operations.editRule, ({ data }, _, { ruleId, body }) => takeEdit(data, ruleId, body));
    // `take` reaches one entry only, but this edit alters contacts, keypads and tags, so a matcher
    // further down stores it.
    follow(builder, 'rule', operations.editRuleTitles);

    follow(builder, 'rule', operations.fetchRule, ({ data }, fetched) => {
      // Without an answer the index is -1, as no stored rule has an undefined id. A fetched rule
      // that is not in the list is not added.
      const index = data.findIndex(({ Id }) => Id === fetched?.Id);
      if (fetched && index >= 0) data[index] = fetched;
    });
    // Passed as it is, so `id` is the operation's result here, not a part of its argument as for
    // time slices.
    follow(builder, 'rule', operations.deleteRule, takeDeletion);

    // These are fetched repeatedly: an unchanged answer keeps the stored object, so that nothing re-renders.
    follow(builder, 'rule', operations.fetchRules, (rule, page) => {
      if (!page) return;
      const isSame = isEqual(rule.data, page.rules ?? []);
      // The counters and paging are replaced even when the rules are the same.
      takeList(rule, page, isSame ? rule.data : page.rules);
      if (!isSame) debug({ file: 'rule.reducers', functionName: 'fetchRulesSuccess', message: 'Updated rule.data!' });
    });
    follow(builder, 'taskActive', operations.fetchTasksActive, (taskActive, task) => {
      if (isEqual(taskActive.data, task)) return;
      taskActive.data = task;
      debug({
        file: 'tasks.reducers',
        functionName: 'fetchTaskActiveSuccess',
        message: 'Updated taskActive.data!',
      });
    });
    follow(builder, 'changes', operations.fetchChanges, ({ data }, fetched) => {
      if (!fetched || fetched.changes === data.changes) return;
      data.changes = fetched.changes;
      debug({
        file: 'changes-version.reducers',
        functionName: 'fetchChangesSuccess',
        message: 'Updated changes.data.changes!',
      });
    });

    follow(builder, 'taskStatus', operations.fetchTaskStatus, (taskStatus, task) => {
      taskStatus.data = task;
    });

    builder
      .addCase(fetchFwUpdateAvailability.fulfilled, (state, { payload, meta }) => {
        // The argument names the gateway `deviceId`, which `vykaReducer` does not look at, so
        // answers for other devices are sorted out here.
        if (meta.arg.deviceId === state.gatewayId) state.versionUpdate = payload.versions;
      })
      .addCase(operations.editModule.fulfilled, ({ module }, { meta: { arg } }) => {
        const held = module.data.find(({ id }) => id === arg.moduleId);
        // Merged key by key, so settings that were not sent keep their value. A body with neither
        // `config` nor `name`, such as a new position, leaves the stored module as it is until the
        // next fetch.
        if (held && 'config' in arg.body) Object.assign(held.config, arg.body.config);
        else if (held && 'name' in arg.body) held.name = arg.body.name;
      })
      .addCase(operations.deleteModule.fulfilled, ({ module }, { meta: { arg } }) => takeDeletion(module, arg.moduleId))
      .addCase(operations.editTone.fulfilled, ({ dtmfTones }, { meta }) => {
        // The request begins its field names with a capital and the stored tone does not; assigned
        // directly, the body would add keys beside the old values.
        const { Action: action, Code: code, Description: description } = meta.arg.body;
        takeEdit(dtmfTones.data, meta.arg.dtmftoneId, { action, code, description });
      })
      .addCase(operations.editUnit.fulfilled, ({ unit }, { meta: { arg } }) =>
        takeEdit(unit.data, arg.unitId, arg.body),
      )
      .addCase(operations.editContact.fulfilled, ({ contact, rule }, { meta: { arg } }) =>
        takeEdit(contact.data, arg.contactId, withValidity(rule.data, arg.body)),
      )
      .addCase(operations.editKeypad.fulfilled, ({ keypad, rule }, { meta: { arg } }) =>
        takeEdit(keypad.data, arg.keypadId, withValidity(rule.data, arg.body)),
      )
      .addCase(operations.editTag.fulfilled, ({ tag, rule }, { meta: { arg } }) =>
        takeEdit(tag.data, arg.tagId, withValidity(rule.data, arg.body)),
      )
      .addCase(operations.deleteTone.fulfilled, ({ dtmfTones }, { meta: { arg } }) =>
        takeDeletion(dtmfTones, arg.dtmftoneId),
      )
      .addCase(operations.deleteUnit.fulfilled, ({ unit }, { meta: { arg } }) => takeDeletion(unit, arg.unitId))
      .addCase(operations.deleteUnits.fulfilled, ({ unit }) => takeDeletion(unit))
      .addCase(operations.deleteContact.fulfilled, ({ contact }, { meta: { arg } }) =>
        takeDeletion(contact, arg.contactId),
      )
      .addCase(operations.deleteContacts.fulfilled, ({ contact }) => takeDeletion(contact))
      .addCase(operations.deleteKeypad.fulfilled, ({ keypad }, { meta: { arg } }) => takeDeletion(keypad, arg.keypadId))
      .addCase(operations.deleteKeypads.fulfilled, ({ keypad }) => takeDeletion(keypad))
      .addCase(operations.deleteTag.fulfilled, ({ tag }, { meta: { arg } }) => takeDeletion(tag, arg.tagId))
      .addCase(operations.deleteTags.fulfilled, ({ tag }) => takeDeletion(tag))
      .addMatcher(operations.editRuleTitles.fulfilled.match, ({ contact, keypad, tag, rule }, { meta: { arg } }) => {
        const { Contacts, Keypads, Tags } = arg.body;
        // The body lists all members that the rule has after the edit. Say contact A is under rule
        // 4 and B is not, and the body for rule 4 names only B: B gets the rule's id and name, and
        // A loses both. Records under other rules that are not named stay untouched.
        const memberIds = new Set([...Contacts, ...Keypads, ...Tags].map(({ ObjId }) => ObjId));
        for (const held of [...contact.data, ...keypad.data, ...tag.data]) {
          if (memberIds.has(held.ObjId)) Object.assign(held, underRule(rule.data, arg.ruleId));
          else if (held.RuleId === arg.ruleId) Object.assign(held, underRule(rule.data));
        }
      })
      .addMatcher(
        isFulfilled(operations.addContact, operations.addKeypad, operations.addTag, operations.createTimeslice),
        ({ added }, { meta }) => {
          // Stores the request as it was sent, so it has no id from the cloud. Opening another
          // gateway resets `added`.
          added.push(meta.arg.body);
        },
      )
      .addMatcher(
        ({ type }) => ALTERED_BY_ACTION.has(type),
        (state, { type, payload }: PayloadAction<ThunkError | undefined>) => {
          // Others may have deleted a record of any list: the changed one, or one that it refers to.
          const isGone = Number(payload?.code) === ResponseCodes.RESP_CODE_NOT_FOUND;
          // A success or an error without a code gives NaN or another number here, so only the
          // altered lists are marked, such as units and modules after deleting a unit. After "not
          // found", all lists that can be fetched are marked.
          for (const name of isGone ? (Object.keys(FETCHES) as ListName[]) : (ALTERED_BY_ACTION.get(type) ?? [])) {
            state[name].isCurrent = false;
            // A fetch under way may have been answered before the change. Without its claim it can
            // still store its list, but not mark it as current.
            state[name].fetchId = undefined;
          }
        },
      );
  },
});

/** The slice's reducer. It ignores late answers for a gateway that is not open any more. */
export const vykaReducer: Reducer<VykaState> = (state = initialState, action) => {
  // Thunk actions carry their argument in `meta.arg`; actions without a `gatewayId` there pass
  // through. With gateway 1021 open, a late answer for 1020 returns the same state object, so not
  // even a `loader` changes.
  const { gatewayId } = (action as { meta?: { arg?: { gatewayId?: number } } }).meta?.arg ?? {};
  return gatewayId === undefined || gatewayId === state.gatewayId ? vykaSlice.reducer(state, action) : state;
};
