/*
 * Reads the access-control part of the store. Plain selectors return stored values or fixed
 * fallbacks, so an unchanged state gives the same reference; those that build a new array use
 * `createSelector`, which reuses a result while its inputs stay the same. `selectorsOf` makes the
 * common set for the paged lists, and `vykaSelectors` groups the selectors by kind of record.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../../app/store';
import type { VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaCounters, VykaModuleSetting } from '../../../domain/records/accessControl';
import { VykAction } from './vyka.constants';
import type { VykaState } from './vyka.state';

/**
 * Shared constants, because React Redux compares selected values by reference: a new literal in
 * each call would look like a change and render the component again.
 */
const NO_COUNTERS: VykaCounters = { current: 0, max: 0 };
const NO_SETTINGS: VykaModuleSetting[] = [];

const getCurrentState = ({ vyka }: RootState): VykaState => vyka;

/**
 * Turns a reader of `VykaState` into a selector of the whole `RootState`. Nothing is cached, so a
 * `read` must not build an object or array.
 */
const select =
  <Value>(read: (state: VykaState) => Value) =>
  (state: RootState) =>
    read(getCurrentState(state));

/** The selectors that each paged list has. */
const selectorsOf = <Name extends 'contact' | 'keypad' | 'rule' | 'tag' | 'timeslice' | 'unit'>(name: Name) => ({
  list: select((state): VykaState[Name]['data'] => state[name].data),
  loader: select((state) => state[name].loader ?? false),
  error: select((state) => state[name].error),
  paging: select((state) => state[name].paging),
  counters: select((state) => state[name].counters ?? NO_COUNTERS),
});

/**
 * The loader and error belong to the entry, not to one operation. For rules, fetching, adding,
 * editing and deleting all set them; for contacts, only the fetch does.
 */
const contact = selectorsOf('contact');
const keypad = selectorsOf('keypad');
const rule = selectorsOf('rule');
const tag = selectorsOf('tag');
const unit = selectorsOf('unit');
const timeslice = selectorsOf('timeslice');

const getActionList = select((state) => state.actions.data);
/** The actions that can be assigned to one kind of record. */
const getFilteredActions = createSelector(
  [
    getActionList,
    (_: RootState, flag: 'contacts' | 'dtmfTones' | 'keypads' | 'tags') => flag,
    (_: RootState, _flag: string, excludeNoAction?: boolean) => excludeNoAction,
  ],
  (actions, flag, excludeNoAction) =>
    actions.filter((action) => action[flag] && !(excludeNoAction && action.id === VykAction.NO_ACTION)),
);
/**
 * Leaves out the action with id 255, so a tone that has it gets an undefined `action` from
 * `getToneActions`.
 */
const getDtmfToneActions = (state: RootState) => getFilteredActions(state, 'dtmfTones', true);

const getTones = select((state) => state.dtmfTones.data);
/** All tones, or only the built-in ones (`fixed` true) or the added ones (`fixed` false). */
const getToneList = createSelector([getTones, (_: RootState, fixed?: boolean) => fixed], (tones, fixed) =>
  fixed === undefined ? tones : tones.filter((tone) => tone.fixed === fixed),
);
/** The tones, each with its action in place of the action's identifier. */
const getToneActions = createSelector([getTones, getDtmfToneActions], (tones, actions) =>
  tones.map((tone) => ({ ...tone, action: actions.find(({ id }) => id === tone.action) })),
);

const getModuleList = select((state) => state.module.data);
/**
 * The settings schemas by module type. Unlike the modules, they are kept when another gateway is
 * opened.
 */
const getModuleConfig = select((state) => state.module.config);

/**
 * Some members, such as `getToneList` and `getModuleById`, take arguments after the state, so a
 * component has to call them within a selector of its own to pass these.
 */
export const vykaSelectors = {
  getCurrentState,
  contact: {
    getContactList: contact.list,
    getContactLoader: contact.loader,
    getContactError: contact.error,
    getContactPaging: contact.paging,
    getContactCounters: contact.counters,
  },
  keypad: {
    getKeypadList: keypad.list,
    getKeypadLoader: keypad.loader,
    getKeypadError: keypad.error,
    getKeypadPaging: keypad.paging,
    getKeypadCounters: keypad.counters,
  },
  rule: {
    getRuleList: rule.list,
    getRuleLoader: rule.loader,
    getRuleError: rule.error,
    getRulePaging: rule.paging,
    getRuleCounters: rule.counters,
  },
  tag: {
    getTagList: tag.list,
    getTagLoader: tag.loader,
    getTagError: tag.error,
    getTagPaging: tag.paging,
    getTagCounters: tag.counters,
    getTempTags: select((state) => state.tag.tempTags),
  },
  unit: {
    getUnitList: unit.list,
    getUnitLoader: unit.loader,
    getUnitError: unit.error,
    getUnitPaging: unit.paging,
    getUnitCounters: unit.counters,
    getTempContactsOfUnit: select((state) => state.unit.tempContactsOfUnit),
  },
  timeslice: {
    getTimeslicesList: timeslice.list,
    getTimeslicesLoader: timeslice.loader,
    getTimeslicesError: timeslice.error,
    getTimeslicesPaging: timeslice.paging,
    getTimeslicesCounters: timeslice.counters,
  },
  action: { getActionList, getFilteredActions, getDtmfToneActions },
  tone: { getToneList, getToneActions, getToneCounters: select((state) => state.dtmfTones.counters) },
  taskStatus: { getTaskStatus: select((state) => state.taskStatus.data) },
  taskActive: { getTasksActiveList: select((state) => state.taskActive.data) },
  changes: { getChanges: select((state) => state.changes.data.changes) },
  module: {
    getModuleList,
    getModuleLoader: select((state) => state.module.loader ?? false),
    getModuleError: select((state) => state.module.error),
    // Undefined when no stored module has the id, for example after its deletion.
    getModuleById: (state: RootState, moduleId: number) => getModuleList(state).find(({ id }) => id === moduleId),
    getModuleConfig,
    // A type without a stored schema gives the shared empty array, so callers can go through the
    // settings without a check.
    getModuleConfigByType: (state: RootState, type: VykModuleType) =>
      getModuleConfig(state).find(({ moduleType }) => moduleType === type)?.listSettings ?? NO_SETTINGS,
  },
  versionUpdate: { getVersionUpdateList: select((state) => state.versionUpdate) },
};
