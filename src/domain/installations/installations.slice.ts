/*
 * Defines how the installations branch of the store changes. Actions of screens and thunks go to
 * the reducers in `reducers`, which edit an Immer draft; those for the installation list share a
 * wrapper that replaces the list with the outcome of a pure function. The outcomes of cloud and
 * board operations arrive through `extraReducers`, which connects a table of handlers to the
 * operations' action types. Much of the state consists of records keyed by device identifier, so a
 * device that is removed or renumbered has to be followed in several of them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LocalBackup } from '../records/backups';
import type { RadioControlButton, Transmitter, TransmitterGroup } from '../records/boardUsers';
import type {
  GatewayInfo,
  NewAutomationData,
  PersistentDeviceFlags,
  SafetyInputCategory,
  ServiceErrorDescription,
  VirtualAutomationTerminal,
} from '../records/devices';
import type { Installation, InstallationFilters } from '../records/installations';
import type { ThunkError } from '../records/thunkError';
import { STORE_KEY } from '../storeKey';
import { findInstallationByDeviceId } from './finders';
import {
  addDevicefn,
  addInstallationfn,
  deleteDevicefn,
  deleteInstallationfn,
  deleteInstallationOfflinefn,
  updateDevicefn,
  updateInstallationAndIdfn,
  updateInstallationfn,
} from './installationList';
import { INSTALLATION_ACTIONS } from './installations.actionTypes';
import {
  fetchTransmittersSuccess,
  forgetPlaces,
  markEditedButtons,
  restoreLocalBackup,
} from './installations.boardUserReducers';
import { operationReducers } from './installations.operationReducers';
import { heldState, onOperation } from './installations.phases';
import type { OperationResults } from './installations.results';
import {
  type InstallationsState,
  initialState,
  type SelectedBoard,
  type SelectedSafetyInput,
} from './installations.state';

/** One member of a record with its new value. */
type MemberOf<Held> = { [Key in keyof Held]-?: { key: Key; value: Held[Key] } }[keyof Held];

/**
 * Turns a function from list and payload to list into a reducer. The action's payload type comes
 * from the function's second parameter, so a function that needs more than one value is wrapped to
 * take them as one object.
 */
const changeList =
  <Payload>(change: (installations: Installation[], payload: Payload) => Installation[]) =>
  (state: InstallationsState, { payload }: PayloadAction<Payload>) => {
    // The returned list is stored as it is, so `change` has to return the complete list, also when
    // it finds nothing to change.
    state.installations.data = change(heldState(state).installations.data, payload);
  };

const updateDevice = changeList(updateDevicefn);

const updateGatewayInfo = (
  { additionalGatewayInfo: { data } }: InstallationsState,
  { payload: { id, name, description } }: PayloadAction<Pick<GatewayInfo, 'id' | 'name' | 'description'>>,
) => {
  // The spread keeps what else is held about the gateway. Without an entry, one with just these
  // three members is created. A `name` or `description` that is undefined in the payload
  // overwrites the held one.
  data[id] = { ...data[id], id, name, description };
};

/** The type of the settings' action `setCurrentWifiSsid` */
const SSID_READ = `${STORE_KEY.STATE_SETTINGS}/setCurrentWifiSsid`;

// The add flows share one error. Each step clears it by an action of its own name.
const resetDeviceCreatedError = ({ deviceCreated }: InstallationsState) => {
  deviceCreated.error = undefined;
};

/** What the phone has read from boards, and the cloud does not keep. The read-only mode shows it. */
const knownFromBoards = (state: InstallationsState): Record<number, unknown>[] => [
  state.allTransmittersData.transmittersInfo.data,
  state.additionalAutomationInfo.data,
  state.automationCommands.data,
  state.automationErrorsList.data,
  state.automationFeatures.data,
  state.persistentDeviceFlags,
  state.missingBoardUsers,
];

/**
 * The names of the reducers become action types behind the slice's name. Renaming one therefore
 * changes the type for code that listens to it as text, in the way `SSID_READ` listens to the
 * settings.
 */
export const installationsSlice = createSlice({
  name: STORE_KEY.STATE_INSTALLATIONS,
  initialState,
  reducers: {
    // Installations and their devices
    addInstallation: changeList(addInstallationfn),
    deleteInstallationAct: changeList(deleteInstallationfn),
    deleteInstallationOfflineAct: changeList(deleteInstallationOfflinefn),
    updateInstallation: changeList(updateInstallationfn),
    updateInstallationAndId: changeList(
      (installations, { previousId, installation }: { previousId: number; installation: Installation }) =>
        updateInstallationAndIdfn(installations, previousId, installation),
    ),
    addDeviceAct: changeList(addDevicefn),
    updateDeviceAct: updateDevice,
    /** Also marks a local installation as edited: it may have been uploaded since the device's data were deleted. */
    deleteDeviceAct: changeList((installations, device: Parameters<typeof deleteDevicefn>[1]) =>
      deleteDevicefn(installations, device).map((held) =>
        held.isLocal && held.id === device.SiteId ? { ...held, editedOffline: true } : held,
      ),
    ),
    /** `deviceId` is ignored when there is a `siteId`. */
    setEditedOfflineInLocalInstallation: changeList(
      (installations, { siteId, deviceId }: { siteId?: number; deviceId?: number }) => {
        // A `siteId` of 0 counts as absent, and the device then decides. With neither, or with a
        // `deviceId` of 0, the result is falsy and the list stays as it is. A given `siteId` that
        // is not in the list does not fall back to the device.
        const edited = siteId
          ? installations.find(({ id }) => id === siteId)
          : deviceId && findInstallationByDeviceId(installations, deviceId);
        // When nothing was found, the same list goes back, so selectors that depend on it are not
        // recalculated.
        return edited ? updateInstallationfn(installations, { ...edited, editedOffline: true }) : installations;
      },
    ),
    clearLocalUserIdOnDeleteContact: changeList((installations, contactId: number) =>
      installations.map((held) => (held.localUserId === contactId ? { ...held, localUserId: undefined } : held)),
    ),
    resetInstallationsError: ({ installations }) => {
      installations.error = undefined;
    },

    // What is selected on the screens
    setInstallationsFilters: (state, { payload }: PayloadAction<InstallationFilters | undefined>) => {
      // Clearing through this action leaves an empty object, while `resetInstallationsFilters`
      // leaves undefined. Code that reads the filters has to cope with both.
      state.filters = payload ?? {};
    },
    setInstallationsFiltersKey: (state, { payload }: PayloadAction<MemberOf<InstallationFilters>>) => {
      // Works after a reset too, since spreading undefined adds nothing: setting one key then
      // gives an object with that key alone. The other filters stay as they were.
      state.filters = { ...state.filters, [payload.key]: payload.value };
    },
    resetInstallationsFilters: (state) => {
      state.filters = undefined;
    },
    setSelectedTransmitter: (state, { payload }: PayloadAction<Transmitter>) => {
      state.selectedTransmitter = payload;
    },
    clearSelectedTransmitter: (state) => {
      state.selectedTransmitter = undefined;
    },
    setSelectedTransmitterGroup: (state, { payload }: PayloadAction<TransmitterGroup | undefined>) => {
      state.selectedGroup = payload;
    },
    resetSelectedGroup: (state) => {
      state.selectedGroup = undefined;
    },
    setDeletedDevice: (state, { payload }: PayloadAction<number>) => {
      state.deletedDeviceId = payload;
    },
    setDisableLocalDataSync: (state, { payload }: PayloadAction<boolean>) => {
      state.disableLocalDataSync = payload;
    },
    setReadOnlyMode: (state, { payload }: PayloadAction<boolean>) => {
      state.isReadOnlyModeAutomation = payload;
    },
    resetReadOnlyMode: (state) => {
      state.isReadOnlyModeAutomation = undefined;
    },
    setSelectedBoard: (state, { payload }: PayloadAction<SelectedBoard | undefined>) => {
      state.selectedBoard = payload;
    },
    setUnlockedAutomation: (state, { payload }: PayloadAction<number | undefined>) => {
      state.unlockedAutomationId = payload;
    },
    /** For a device that got a new identifier with a download. */
    updateDeviceId: (state, { payload }: PayloadAction<{ previousId: number; id: number }>) => {
      // Without this step, the automation that was unlocked under its old identifier would count
      // as locked under the new one.
      if (state.unlockedAutomationId === payload.previousId) state.unlockedAutomationId = payload.id;
      // The comparison fails when no board is selected, so the assignment is reached only with a
      // board.
      if (state.selectedBoard?.automationId === payload.previousId) state.selectedBoard.automationId = payload.id;
      // Moves the entries of the records that `knownFromBoards` lists. A new record of board data
      // follows the device only when it is added there.
      for (const records of knownFromBoards(state)) {
        // Without this check, a record that knows nothing about the device would get an undefined
        // entry under the new identifier, replacing what is already there.
        if (!(payload.previousId in records)) continue;
        records[payload.id] = records[payload.previousId];
        // The copy has to come before this. The two identifiers are expected to differ: with equal
        // ones, this would remove the entry that was just written.
        delete records[payload.previousId];
      }
    },
    setConnectionAttempts: (state, { payload }: PayloadAction<number>) => {
      state.connectionAttempts = payload;
    },
    resetConnectionAttempts: (state) => {
      state.connectionAttempts = 0;
    },

    // Data by device
    updateGatewayInfoAct: updateGatewayInfo,
    updateTerminalAct: (
      { additionalAutomationInfo: { data } },
      {
        payload: { automationId, terminal },
      }: PayloadAction<{
        automationId: number;
        terminal: VirtualAutomationTerminal;
      }>,
    ) => {
      // Input and output identify a terminal only together. With terminals 1/1 and 1/2 held, a
      // payload of 1/2 changes the second.
      const held = data[automationId]?.terminals?.find(
        ({ inputId, outputId }) => inputId === terminal.inputId && outputId === terminal.outputId,
      );
      // Changes the held terminal in place and keeps members that the payload lacks. A terminal
      // that is not held is ignored rather than added, as is one of an automation without
      // additional information.
      if (held) Object.assign(held, terminal);
    },
    // The loader and the error are shared by all gateways and are reset for them together, while
    // the data go for this gateway only.
    clearAdditionalGatewayInfo: ({ additionalGatewayInfo }, { payload }: PayloadAction<number>) => {
      additionalGatewayInfo.loader = false;
      additionalGatewayInfo.error = undefined;
      delete additionalGatewayInfo.data[payload];
    },
    setPersistentDeviceFlags: (
      { persistentDeviceFlags },
      { payload: { deviceId, flags } }: PayloadAction<{ deviceId: number; flags: PersistentDeviceFlags }>,
    ) => {
      // Replaces the device's flags as a whole. A caller that changes one flag has to send the
      // others along.
      persistentDeviceFlags[deviceId] = flags;
    },
    resetPersistentDeviceFlags: ({ persistentDeviceFlags }, { payload }: PayloadAction<number>) => {
      delete persistentDeviceFlags[payload];
    },
    setServiceErrorFromFile: ({ allServiceErrors }, { payload }: PayloadAction<ServiceErrorDescription[]>) => {
      allServiceErrors.data = payload;
    },

    // Board users
    addTransmittersAct: (
      state,
      { payload }: PayloadAction<{ deviceId: number; transmitters: Transmitter[]; version?: number }[]>,
    ) => {
      // One action can fill the lists of several devices. Devices that the payload does not name
      // keep theirs.
      for (const { deviceId, transmitters, version } of payload) {
        state.allTransmittersData.transmitters.data[deviceId] = transmitters;
        forgetPlaces(state, deviceId);
        // The comparison with undefined lets a version of 0 through. Without a version, the one
        // already held for the device stays.
        if (version !== undefined) state.allTransmittersData.transmitters.versions[deviceId] = version;
      }
    },
    // Goes through the handler of a successful fetch, so a list that came another way is stored by
    // the same rules.
    setTransmitterList: (state, { payload }: PayloadAction<NonNullable<OperationResults['GET_BOARDUSERS']>>) =>
      fetchTransmittersSuccess(state, payload),
    setMissingBoardUsers: (
      { missingBoardUsers },
      { payload }: PayloadAction<{ automationId: number; missing: Transmitter[] }>,
    ) => {
      missingBoardUsers[payload.automationId] = payload.missing;
    },
    // The list, its version and the additional information go together, so that no version remains
    // for a list that is gone. Entries in `missingBoardUsers` are not touched.
    deleteAllTransmitterAct: ({ allTransmittersData }, { payload }: PayloadAction<number>) => {
      delete allTransmittersData.transmitters.data[payload];
      delete allTransmittersData.transmitters.versions[payload];
      delete allTransmittersData.transmittersInfo.data[payload];
    },
    resetTransmitterError: ({ allTransmittersData }) => {
      allTransmittersData.transmitters.error = undefined;
    },
    /** For an operation of several steps, where a later step may have cleared the error of an earlier one */
    setTransmitterError: ({ allTransmittersData }, { payload }: PayloadAction<ThunkError>) => {
      allTransmittersData.transmitters.error = payload;
    },
    writeLocalBackupfn: (state, { payload }: PayloadAction<LocalBackup>) => restoreLocalBackup(state, payload),

    // The board user that is being added or edited
    resetAddAccessory: (state) => {
      // Assigns the shared initial object itself. Later reducers change Immer's copy of it, so the
      // initial values are the same at the next reset.
      state.addAccessory = initialState.addAccessory;
    },
    setAccessoryData: ({ addAccessory }, { payload }: PayloadAction<Transmitter>) => {
      addAccessory.accessory = payload;
    },
    setAccessoryByKey: ({ addAccessory }, { payload }: PayloadAction<MemberOf<Transmitter>>) => {
      // Works without an accessory too: the first member that is set starts the object. The
      // payload's type ties the value to its key, so a value of another member's type does not
      // compile.
      addAccessory.accessory = { ...addAccessory.accessory, [payload.key]: payload.value };
    },
    setIsScannedByQr: ({ addAccessory }, { payload }: PayloadAction<boolean>) => {
      addAccessory.isScannedByQr = payload;
    },
    setRadioType: ({ addAccessory }, { payload }: PayloadAction<boolean>) => {
      addAccessory.radioControl.isSetting = payload;
    },
    setRadioControlInfo: (
      { addAccessory, allTransmittersData },
      { payload }: PayloadAction<{ automationId: number; data: RadioControlButton[] }>,
    ) => {
      // Undefined when the automation's transmitters are not held, and it is passed on like that.
      const held = allTransmittersData.transmitters.data[payload.automationId];
      // The buttons are compared with the list held at this moment. Transmitters that arrive later
      // do not change the marks until this action is sent again.
      addAccessory.radioControl.buttons = markEditedButtons(payload.data, held);
    },
    setSelectedButton: ({ addAccessory }, { payload }: PayloadAction<number>) => {
      addAccessory.selected = payload;
    },
    setIndexCreated: ({ addAccessory }, { payload }: PayloadAction<number[]>) => {
      addAccessory.indexCreated = payload;
    },

    // The automation or the gateway that is being added
    setAutomationData: ({ automation }, { payload }: PayloadAction<MemberOf<NewAutomationData>>) => {
      // Collects the new automation one member at a time, so a step of the flow can set its own
      // values without knowing the others.
      automation.data = { ...automation.data, [payload.key]: payload.value };
    },
    resetAutomationData: ({ automation }) => {
      // Resets the entered data only and sets `autodetected` to false explicitly. The loader and
      // the rest of `automation` stay, unlike with `resetAutomation`.
      automation.data = { ...initialState.automation.data, autodetected: false };
    },
    resetAutomation: (state) => {
      state.automation = initialState.automation;
    },
    resetCreateAutomation: ({ deviceCreated }) => {
      // Forgets only the created automation. A created gateway and the shared error remain until
      // they are reset by their own actions.
      deviceCreated.createdAutomation = undefined;
    },
    resetLocalTransmitterError: resetDeviceCreatedError,
    resetGroupError: resetDeviceCreatedError,
    resetCreateGatewayError: resetDeviceCreatedError,
    resetCreateSubGatewayError: resetDeviceCreatedError,
    resetCreateAutomationError: resetDeviceCreatedError,
    setDoGatewayPercentage: ({ initResult }, { payload }: PayloadAction<number>) => {
      initResult.percentage = payload;
    },
    setDoInitGatewaySuccess: ({ initResult }, { payload }: PayloadAction<boolean>) => {
      initResult.success = payload;
    },

    // Automations
    clearAutomationCommandsError: ({ executeCommand }) => {
      executeCommand.loader = false;
      executeCommand.error = undefined;
    },
    addAutomationSafetyInputAct: (
      { automationSafetyInputs },
      { payload }: PayloadAction<{ deviceId: number; safetyInputsCategory: SafetyInputCategory[] }[]>,
    ) => {
      // The list of each named device is replaced, not merged, and other devices keep theirs. When
      // a device appears twice in the payload, its last entry counts.
      for (const { deviceId, safetyInputsCategory } of payload)
        automationSafetyInputs.data[deviceId] = safetyInputsCategory;
    },
    deleteAutomationSafetyInputActPerDevice: ({ automationSafetyInputs }, { payload }: PayloadAction<number>) => {
      delete automationSafetyInputs.data[payload];
    },
    clearAutomationSafetyInputs: (state) => {
      // Clears more than the inputs of all devices: the selection, the loader and the error return
      // to their initial values as well.
      state.automationSafetyInputs = initialState.automationSafetyInputs;
    },
    setAutomationSelectedSafetyinput: ({ automationSafetyInputs }, { payload }: PayloadAction<SelectedSafetyInput>) => {
      automationSafetyInputs.selected = payload;
      // Selecting an input also ends the loading state, so a screen that waits on the loader
      // continues with the selection.
      automationSafetyInputs.loader = false;
    },
    resetAutomationSelectedSafetyinput: ({ automationSafetyInputs }) => {
      automationSafetyInputs.selected = undefined;
    },
    /** Deletes the features together with all else that was read from the device's board. */
    deleteAutomationFeaturesActPerDevice: (state, { payload }: PayloadAction<number>) => {
      // Deleting a key that a record lacks does nothing, so no check is needed. Transmitter lists
      // and safety inputs are not in these records and have actions of their own.
      for (const records of knownFromBoards(state)) delete records[payload];
    },
    // Both flags change in one action, so no screen sees a discovery that is done and still in
    // progress.
    connectedAutomationsDiscoverCompleted: ({ connectedAutomationsDiscover }) => {
      connectedAutomationsDiscover.done = true;
      connectedAutomationsDiscover.inProgress = false;
    },

    // Scenarios, notices and the data of the older installer app
    setUserIdForScenariosList: ({ scenariosList }, { payload }: PayloadAction<number | undefined>) => {
      scenariosList.userId = payload;
    },
    setSiteIdForScenariosList: ({ scenariosList }, { payload }: PayloadAction<number | undefined>) => {
      scenariosList.siteId = payload;
    },
    clearScenariosList: (state) => {
      // The user and the site of the list are part of this branch, so they return to their initial
      // values with it. Set them after clearing, not before.
      state.scenariosList = initialState.scenariosList;
    },
    setNotificationRead: ({ notifications }, { payload }: PayloadAction<number>) => {
      // The list may not be there yet, and the notice may not be in it. In both cases nothing
      // changes.
      const notice = notifications.data?.find(({ notificationId }) => notificationId === payload);
      if (notice) notice.read = true;
    },
    setLocalDataToMigrate: ({ checkLocalDataToMigrate }, { payload }: PayloadAction<boolean | undefined>) => {
      checkLocalDataToMigrate.newUpdates = payload;
    },
    setStartLocalDataMigration: ({ startLocalDataMigration }, { payload }: PayloadAction<boolean | undefined>) => {
      startLocalDataMigration.done = payload;
    },
  },
  // Registers the handlers of the operations. An operation takes part only if it has an entry in
  // `operationReducers`, and its key there has to be the same in `INSTALLATION_ACTIONS`. The cast
  // is needed because `Object.keys` returns plain strings.
  extraReducers: (builder) => {
    for (const key of Object.keys(operationReducers) as (keyof OperationResults)[])
      onOperation(builder, INSTALLATION_ACTIONS[key], operationReducers[key]);
    // The builder accepts `addCase` only before any `addMatcher`, so the registrations in the loop
    // above have to be cases too, or this call has to move in front of them.
    builder.addCase<string, PayloadAction<string>>(SSID_READ, ({ selectedBoard }, { payload }) => {
      // Only null is filled in. A board whose `keySsid` is undefined or already a name keeps it,
      // so the first name read after the selection stays even when the phone changes its network.
      // Without a selected board, the action has no effect here.
      if (selectedBoard?.keySsid === null) selectedBoard.keySsid = payload;
    });
  },
});
