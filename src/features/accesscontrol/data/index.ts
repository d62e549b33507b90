/*
 * Gathers the reducer, actions, selectors, thunks and constants of the access-control data under
 * one import path.
 */
import { vykaReducer, vykaSlice } from './vyka.slice';
import * as vykaAsync from './vyka.thunks';

export {
  AccessModeType,
  ALWAYS_ENABLED_RULEID,
  allWeekdaysSelectedValue,
  KeyCustomConfig,
  MAX_UNIT_NUMBER,
  ModuleSettingItemEnum,
  noWeekdaysSelectedValue,
  TimesliceFlagsBitMask,
  TimesliceType,
  TimesliceWeekdaysBitMask,
} from './vyka.constants';
export { vykaSelectors } from './vyka.selectors';
export { vykaAsync };

export const vykaActions = vykaSlice.actions;
/**
 * Holds the reducer function, not a state object.
 */
export const vykaInitialState = vykaReducer;
