/*
 * Reads the slice's part of the store for the screens and operations. Most selectors just pick a
 * field, building on `getCurrentState` and `getAutomationParamsState`. Those that derive a new
 * array or object from the state go through `createSelector`, so an unchanged input gives the same
 * reference again. The settings of an automation pass through two stages: first by category
 * without unknown values, then flattened for the quick setup.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../app/store';
import type { SettingForSync } from '../../domain/records/backups';
import type { AutomationSetting, SettingsCategory } from '../../domain/records/devices';
import { BVQDefines } from '../../platform/boardServices';
import { hasValue } from './qiroKey.state';

/**
 * One shared array instead of a new `[]` for each call: a new reference would count as a change
 * and defeat the memoisation of `getAutomationParamsSettings`.
 */
const NO_CATEGORIES: SettingsCategory[] = [];
/**
 * Shared for the same reason: a device without entries gives an equal reference on each call, so
 * subscribers do not update needlessly.
 */
const NO_SETTINGS_FOR_SYNC: SettingForSync[] = [];

export const getCurrentState = ({ technician_qiro_key }: RootState) => technician_qiro_key;
/**
 * Also used by the operations on the local link, to find the record of the KEY that the phone is
 * connected to.
 */
export const getLocalQiroKeys = (state: RootState) => getCurrentState(state).localQiroKeys;
/** In the order in which the phone first joined the KEYs */
export const getKnownSsids = createSelector([getLocalQiroKeys], (keys) =>
  Object.values(keys).flatMap((key) => key?.ssid || []),
);
/**
 * True during the detection of a board as well, since both operations set this loader.
 */
export const getLoaderCreateAutomation = (state: RootState) => getCurrentState(state).createAutomation.loader;
export const getErrorCreateAutomation = (state: RootState) => getCurrentState(state).createAutomation.error;

export const getAutomationParamsState = (state: RootState) => getCurrentState(state).automationParams;
export const getQuickSetupCurrentStepId = (state: RootState) => getAutomationParamsState(state).currentStepId;
export const getQuickSetupCurrentStepIndex = (state: RootState) => getAutomationParamsState(state).currentStepIndex;
export const getAutomationParamsLoader = (state: RootState) => getAutomationParamsState(state).loader;
/**
 * Failed reads of the settings store their error in the same field, so a value here need not come
 * from a write.
 */
export const getWriteSettingsError = (state: RootState) => getAutomationParamsState(state).error;

/** A damaged answer may have left a setting without its name. It is still shown, but belongs to no terminal. */
const withName = (setting: AutomationSetting) => (setting.name ? setting : { ...setting, name: '' });

/** An automation's settings by category, without settings whose value is unknown. */
export const getAutomationParamsSettings = createSelector(
  [(state: RootState, automationId: number) => getAutomationParamsState(state).data[automationId] ?? NO_CATEGORIES],
  (categories) =>
    categories
      .map((category) => ({ ...category, settings: category.settings.filter(hasValue).map(withName) }))
      .filter(({ settings }) => settings.length > 0),
);
/**
 * Keeps the order of the categories and of the settings within them. Two categories with 3 and 2
 * known values give one list of 5.
 */
export const getQuickSetupSettings = createSelector([getAutomationParamsSettings], (categories) =>
  categories.flatMap(({ settings }) => settings),
);

/**
 * Hands out the list as stored, without the filter for unknown values that the settings on the
 * screen go through.
 */
export const getAutomationParamsSettingsDataForSync = (state: RootState, deviceId: number) =>
  getAutomationParamsState(state).settingsDataForSync[deviceId] ?? NO_SETTINGS_FOR_SYNC;

/**
 * Covers writing only; `getAutomationParamsLoader` covers reading.
 */
export const getUpdateSettingsLoader = (state: RootState) => getCurrentState(state).updateAutomationSettings.loader;
/** The settings that the last write failed to change; undefined before the first write. */
export const getWriteSettingsErrorList = createSelector(
  [(state: RootState) => getCurrentState(state).updateAutomationSettings.response],
  (response) =>
    response?.data.Settings?.filter(
      ({ errorCode, responseCode }) => errorCode || responseCode !== BVQDefines.CommandResult.OK,
    ),
);
