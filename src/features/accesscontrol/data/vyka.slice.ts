import {
  type ActionReducerMapBuilder,
  type AsyncThunk,
  createSlice,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import { isEqual } from '../../../domain/installations/installations.equality';
import type {
  VykaContactOfUnit,
  VykaCounters,
  VykaModuleConfig,
  VykaTagRequest,
} from '../../../domain/records/accessControl';
import type { CloudPaging } from '../../../domain/records/paging';
import { STORE_KEY } from '../../../domain/storeKey';
import type { OperationTypes } from '../../../operations/returnError';
import { debug } from '../../../platform/logger';
import { fetchFwUpdateAvailability } from '../../firmware/firmwares.thunks';
import { type HeldPages, initialState, type VykaState } from './vyka.state';
import * as operations from './vyka.thunks';

type Followed = Exclude<keyof VykaState, 'gatewayId' | 'versionUpdate'>;

/** Has an entry show how an operation is getting on. Who starts any other operation sees to its outcome. */
const follow = <Name extends Followed, Result, Argument>(
  builder: ActionReducerMapBuilder<VykaState>,
  name: Name,
  operation: AsyncThunk<Result, Argument, OperationTypes>,
  take?: (entry: VykaState[Name], result: Result) => void,
) => {
  builder
    .addCase(operation.pending, (state) => {
      state[name].loader = true;
    })
    .addCase(operation.fulfilled, (state, { payload }) => {
      state[name].loader = false;
      state[name].error = undefined;
      take?.((state as VykaState)[name], payload);
    })
    .addCase(operation.rejected, (state, { payload }) => {
      state[name].loader = false;
      state[name].error = payload;
    });
};

type Page = { counters: VykaCounters; paging: CloudPaging };

/** Takes a list of the cloud, which always sends all of it. An answer without data leaves what is held. */
const takeList = <Item>(entry: HeldPages<Item>, page: Page | undefined, items: Item[] = []) => {
  if (!page) return;
  entry.data = items;
  entry.counters = page.counters;
  entry.paging = page.paging;
};

type ModuleConfigChange = { gatewayId: number; moduleId: number; config: Partial<VykaModuleConfig> };

export const vykaSlice = createSlice({
  name: STORE_KEY.STATE_VYKA,
  initialState,
  reducers: {
    /** Comes before the first fetch of a gateway, so that nothing of another one shows under it. */
    openGateway: (state, { payload: gatewayId }: PayloadAction<number>) =>
      gatewayId === state.gatewayId
        ? state
        : { ...initialState, gatewayId, module: { ...initialState.module, config: state.module.config } },

    /** What the cloud has accepted of a module, for when the modules could not be fetched afterwards. */
    keepModuleConfig: (state, { payload }: PayloadAction<ModuleConfigChange>) => {
      const module = state.module.data.find(({ id }) => id === payload.moduleId);
      if (module && payload.gatewayId === state.gatewayId) Object.assign(module.config, payload.config);
    },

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
      if (index in unit.tempContactsOfUnit) unit.tempContactsOfUnit.splice(index, 1);
    },
    editTempContactOfUnitByIndex: (
      { unit },
      { payload: { index, contactOfUnit } }: PayloadAction<{ index: number; contactOfUnit: VykaContactOfUnit }>,
    ) => {
      if (index in unit.tempContactsOfUnit) unit.tempContactsOfUnit[index] = contactOfUnit;
    },
  },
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

    // A changed list shows once it is fetched again.
    follow(builder, 'timeslice', operations.fetchTimeslices, (timeslice, page) =>
      takeList(timeslice, page, page?.timeslices),
    );
    follow(builder, 'timeslice', operations.createTimeslice);
    follow(builder, 'timeslice', operations.editTimeslice);
    follow(builder, 'timeslice', operations.deleteTimeslice);
    follow(builder, 'rule', operations.addRule);
    follow(builder, 'rule', operations.editRule);
    follow(builder, 'rule', operations.editRuleTitles);

    follow(builder, 'rule', operations.fetchRule, ({ data }, fetched) => {
      const index = data.findIndex(({ Id }) => Id === fetched?.Id);
      if (fetched && index >= 0) data[index] = fetched;
    });
    follow(builder, 'rule', operations.deleteRule, (rule, ruleId) => {
      rule.data = rule.data.filter(({ Id }) => Id !== ruleId);
      if (rule.counters) rule.counters.current = rule.data.length;
    });

    // These are fetched again and again: what did not change stays the same object, and nothing is drawn again.
    follow(builder, 'rule', operations.fetchRules, (rule, page) => {
      if (!page) return;
      const isSame = isEqual(rule.data, page.rules ?? []);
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

    builder.addCase(fetchFwUpdateAvailability.fulfilled, (state, { payload, meta }) => {
      if (meta.arg.deviceId === state.gatewayId) state.versionUpdate = payload.versions;
    });
  },
});

/** The slice's reducer; what comes late, from a gateway that is not open any more, changes nothing. */
export const vykaReducer: Reducer<VykaState> = (state = initialState, action) => {
  const { gatewayId } = (action as { meta?: { arg?: { gatewayId?: number } } }).meta?.arg ?? {};
  return gatewayId === undefined || gatewayId === state.gatewayId ? vykaSlice.reducer(state, action) : state;
};
