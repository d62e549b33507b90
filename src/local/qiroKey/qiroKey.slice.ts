/*
 * Holds what the phone knows about QIRO KEYs and the settings of automations. Settings exist in
 * two forms: `data` has them by category for the screen, with unwritten edits, and
 * `settingsDataForSync` has flat entries that wait for the next upload. Edits on the screen touch
 * only the first form. The second is filled when a board has accepted values or when its settings
 * were read and aligned. The loaders and results of the operations are handled by
 * `operationReducers`, which is attached at the end.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { DEFAULT_QIRO_KEY_PASSWORD } from '../../domain/accessPointPasswords';
import { installationsActions } from '../../domain/installations';
import type { SettingForSync } from '../../domain/records/backups';
import type { AutomationSetting, SettingsCategory } from '../../domain/records/devices';
import type { LocalDeviceInfo, LocalWifiInfo } from '../../domain/records/localLink';
import { STORE_KEY } from '../../domain/storeKey';
import { operationReducers } from './qiroKey.operationReducers';
import { hasValue, initialState, type LocalQiroKey, type TechnicianQiroKeyState } from './qiroKey.state';

type SettingEdit = { settingId: number; settingValue: number };

/**
 * Stands in for a KEY that has never reported its Wi-Fi data, so that a record always has a
 * password to join with.
 */
const factoryWifiInfo = (ssid: string): LocalWifiInfo => ({
  ap: { ssid, password: DEFAULT_QIRO_KEY_PASSWORD },
  station: { ssid, password: DEFAULT_QIRO_KEY_PASSWORD },
});

/**
 * The array is new, but its elements are the settings in the Immer draft, so callers change the
 * store by assigning to them.
 */
const settingsOf = ({ automationParams }: TechnicianQiroKeyState, automationId: number) =>
  (automationParams.data[automationId] ?? []).flatMap(({ settings }) => settings);

/** The entry for the next upload, after the setting was read from the board. */
const alignWithBoard = (held: SettingForSync[], setting: AutomationSetting): SettingForSync[] => {
  // Entries for the upload name a setting by `regId`, settings on the screen by `id`; both mean
  // the same number.
  const known = held.find(({ regId }) => regId === setting.id);
  // Without a value from the board, a value that still has to be uploaded stays.
  if (!hasValue(setting)) return known ? [known] : [];
  const { id: regId, value } = setting;
  // A value that differs from the held one counts as an edit. If 20 is held and the board says 25,
  // the entry becomes 25 with `edited` true; if the board says 20, the mark stays as it was or
  // becomes false. A setting without an entry has nothing to compare with and gets no mark.
  return [known ? { regId, value, edited: known.edited || value !== known.value } : { regId, value }];
};

export const technicianQiroKeySlice = createSlice({
  name: STORE_KEY.STATE_TECHNICIAN_QIRO_KEY,
  initialState,
  reducers: {
    /** Leaves `wifiInfo` and `deviceInfo` as they are when they are not given. */
    updateLocalQiroKey: (
      { localQiroKeys },
      { payload }: PayloadAction<{ ssid: string; wifiInfo?: LocalWifiInfo; deviceInfo?: LocalDeviceInfo }>,
    ) => {
      const { ssid } = payload;
      const held: LocalQiroKey | undefined = localQiroKeys[ssid];
      // Given data wins over held data, and the factory data is used only when there is neither.
      const wifiInfo = payload.wifiInfo ?? held?.wifiInfo ?? factoryWifiInfo(ssid);
      // Assigning to an existing SSID keeps its place among the keys, which preserves the order
      // that `getKnownSsids` relies on. The password uses `||`, so an empty one from the KEY does
      // not replace a known one.
      localQiroKeys[ssid] = {
        ssid,
        password: wifiInfo.ap?.password || held?.password || DEFAULT_QIRO_KEY_PASSWORD,
        wifiInfo,
        deviceInfo: payload.deviceInfo ?? held?.deviceInfo ?? {},
      };
    },

    // The quick setup
    resetQuickSetup: (state) => {
      // The entries for the upload have to outlive the reset, because they exist nowhere else.
      // Steps, loader, error and the settings on the screen all start afresh.
      const { settingsDataForSync } = state.automationParams;
      state.automationParams = { ...initialState.automationParams, drawer: null, settingsDataForSync };
    },
    setQuickSetupCurrentStepId: ({ automationParams }, { payload }: PayloadAction<number>) => {
      automationParams.currentStepId = payload;
    },
    setQuickSetupCurrentStepIndex: ({ automationParams }, { payload }: PayloadAction<number>) => {
      automationParams.currentStepIndex = payload;
    },
    setQuickSetupDrawer: ({ automationParams }, { payload }: PayloadAction<AutomationSetting | null>) => {
      automationParams.drawer = payload;
    },

    // The settings on the screen
    updateSettingAutomationValue: (
      state,
      { payload: { automationId, settingId, settingValue } }: PayloadAction<{ automationId: number } & SettingEdit>,
    ) => {
      for (const setting of settingsOf(state, automationId)) {
        // The loop goes on after a match, so a setting that appears in several categories is
        // changed in each of them.
        if (setting.id !== settingId) continue;
        // An undo restores the value from before the first edit.
        setting.previousValue ??= setting.value;
        // Read as 20 and edited to 25 and then to 30, the setting has the value 30 and
        // `previousValue` 20, so one undo goes back to 20.
        setting.value = settingValue;
        setting.edited = true;
      }
    },
    updateSettingAutomationValueMassive: (
      state,
      { payload: { automationId, data } }: PayloadAction<{ automationId: number; data: SettingEdit[] }>,
    ) => {
      for (const setting of settingsOf(state, automationId)) {
        // If `data` names a setting twice, the first edit counts. Settings that it does not name
        // keep their value and marks.
        const edit = data.find(({ settingId }) => settingId === setting.id);
        if (!edit) continue;
        setting.previousValue ??= setting.value;
        setting.value = edit.settingValue;
        setting.edited = true;
      }
    },
    updateCategorySettings: (
      { automationParams },
      { payload: { automationId, data } }: PayloadAction<{ automationId: number; data: SettingsCategory }>,
    ) => {
      // Only a category that is already held is replaced; an unknown one is not added. The given
      // settings come in as they are, with whatever edit marks they carry.
      for (const held of automationParams.data[automationId] ?? [])
        if (held.category === data.category) held.settings = data.settings;
    },
    clearErrors: ({ automationParams }) => {
      automationParams.error = undefined;
    },
    deleteAutomationParamsPerId: ({ automationParams }, { payload }: PayloadAction<number>) => {
      delete automationParams.data[payload];
    },

    // The settings for the next upload
    addSettingsDataForSyncAct: (
      { automationParams },
      { payload }: PayloadAction<{ deviceId: number; setting: SettingForSync[] }[]>,
    ) => {
      // The given list replaces all entries of its device, unlike in
      // `updateSettingsDataForSyncAct`, which merges. Devices that are not in the payload are
      // untouched.
      for (const { deviceId, setting } of payload) automationParams.settingsDataForSync[deviceId] = setting;
    },
    updateSettingsDataForSyncAct: (
      { automationParams: { settingsDataForSync } },
      { payload: { deviceId, settings } }: PayloadAction<{ deviceId: number; settings: SettingForSync[] }>,
    ) => {
      for (const setting of settings) {
        // Removing the old entry first keeps one entry per `regId`. With 5 and 7 held, an update
        // of 5 leaves 7 and then the new 5.
        const others = (settingsDataForSync[deviceId] ?? []).filter(({ regId }) => regId !== setting.regId);
        settingsDataForSync[deviceId] = [...others, setting];
      }
    },
    deleteSettingsDataForSyncActPerId: ({ automationParams }, { payload }: PayloadAction<number>) => {
      delete automationParams.settingsDataForSync[payload];
    },
    /** Replaces the settings of a device by those that were just read from its board. */
    alignSettingsDataForSyncWithAutomationParamsAct: (
      { automationParams: { settingsDataForSync } },
      { payload: { deviceId, params } }: PayloadAction<{ deviceId: number; params: SettingsCategory[] }>,
    ) => {
      // Taken before the assignment, since the new list is computed from the old entries. Entries
      // whose setting is missing from `params` are dropped.
      const held = settingsDataForSync[deviceId] ?? [];
      settingsDataForSync[deviceId] = params
        .flatMap(({ settings }) => settings)
        .flatMap((setting) => alignWithBoard(held, setting));
    },
  },
  extraReducers: (builder) => {
    builder.addCase(installationsActions.updateDeviceId, ({ automationParams: { data } }, { payload }) => {
      // The settings stay available when a device gets another id: from 7 to 42, `data[42]` takes
      // the list of `data[7]`. The check avoids an undefined entry for a device whose settings
      // were never read.
      if (data[payload.previousId]) data[payload.id] = data[payload.previousId];
    });
    // Redux Toolkit throws when an action type gets two cases in one builder, so a type handled
    // above must not be followed in there too.
    operationReducers(builder);
  },
});

export const technicianQiroKeyActions = technicianQiroKeySlice.actions;
