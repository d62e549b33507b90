import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '../../../app/store';
import type { Dispatched } from '../../../operations/operation';
import type { OperationTypes } from '../../../operations/returnError';
import { VYKA_ACTIONS } from './vyka.actionTypes';
import type { ListName } from './vyka.state';
import * as operations from './vyka.thunks';

/** A call of any operation */
export type OperationCall = ThunkAction<Dispatched, RootState, OperationTypes['extra'], UnknownAction>;

/** The operation that fetches each list */
export const FETCHES: Record<ListName, (argument: { gatewayId: number }) => OperationCall> = {
  module: operations.fetchModules,
  dtmfTones: operations.fetchTones,
  actions: operations.fetchActions,
  unit: operations.fetchUnits,
  contact: operations.fetchContacts,
  keypad: operations.fetchKeypads,
  tag: operations.fetchTags,
  rule: operations.fetchRules,
  timeslice: operations.fetchTimeslices,
};

/** The operations that may change something in the cloud */
export type Change = Exclude<keyof typeof VYKA_ACTIONS, `FETCH_${string}`>;

/**
 * The lists that each change alters in the cloud: its own, and those whose records contain or name the changed one. A
 * rule can only be deleted while no record is under it.
 */
const ALTERED_BY: Record<Change, ListName[]> = {
  ADD_MODULE: ['module'],
  EDIT_MODULE: ['module'],
  DELETE_MODULE: ['module'],
  ADD_TONE: ['dtmfTones'],
  EDIT_TONE: ['dtmfTones'],
  DELETE_TONE: ['dtmfTones'],
  ADD_UNIT: ['unit'],
  EDIT_UNIT: ['unit'],
  DELETE_UNIT: ['unit', 'module'],
  DELETE_UNITS: ['unit', 'module'],
  ADD_CONTACT: ['contact'],
  EDIT_CONTACT: ['contact'],
  DELETE_CONTACT: ['contact', 'unit'],
  DELETE_CONTACTS: ['contact', 'unit'],
  ADD_KEYPAD: ['keypad'],
  EDIT_KEYPAD: ['keypad'],
  DELETE_KEYPAD: ['keypad'],
  DELETE_KEYPADS: ['keypad'],
  ADD_TAG: ['tag'],
  EDIT_TAG: ['tag'],
  DELETE_TAG: ['tag'],
  DELETE_TAGS: ['tag'],
  ADD_RULE: ['rule'],
  EDIT_RULE: ['rule', 'keypad', 'tag'],
  EDIT_RULE_TITLES: ['contact', 'keypad', 'tag'],
  DELETE_RULE: ['rule'],
  CREATE_TIMESLICE: ['timeslice'],
  EDIT_TIMESLICE: ['timeslice', 'rule'],
  DELETE_TIMESLICE: ['timeslice', 'rule'],
  START_TAG_ACQUIRE: [],
  STOP_TAG_ACQUIRE: [],
  WRITE_CONFIG: [],
  ABORT_TASKS: [],
};

/** The same by the types of the actions that end a change. A failed one may have reached the cloud, too. */
export const ALTERED_BY_ACTION = new Map<string, ListName[]>(
  Object.entries(ALTERED_BY).flatMap(([change, lists]) =>
    ['fulfilled', 'rejected'].map((end) => [`${VYKA_ACTIONS[change as Change]}/${end}`, lists]),
  ),
);
