/*
 * Binds every operation to the reducers for its start, success and failure. The helpers from the
 * phases module supply the common part: `tracked` switches a loader and an error on a chosen
 * record and then runs the specific reducer, while `untracked` does without both. Results that
 * need merging go to the reducers imported from the neighbouring modules; short ones are handled
 * in the table itself. Several operations point at the same record, so their loaders and errors
 * influence each other, and the data of an operation may lie in another record than its loader.
 */
import {
  acquireLocalTransmitterSuccess,
  createTransmitterSuccess,
  deleteTransmitterSuccess,
  editGroupSuccess,
  editTransmitterSuccess,
  fetchTransmitterInfoSuccess,
  fetchTransmittersSuccess,
} from './installations.boardUserReducers';
import {
  changeInstallation,
  fetchInstallationsSuccess,
  fetchLocalInstallationsListSuccess,
} from './installations.listReducers';
import {
  type Phases,
  type Success,
  tracked,
  trackedData,
  trackedDeviceData,
  trackedOutcome,
  untracked,
} from './installations.phases';
import {
  fetchAllStatesSuccess,
  fetchAutomationStateGeneralSuccess,
  getTaskSuccess,
} from './installations.polledReducers';
import type { OperationResults } from './installations.results';
import {
  deletePendingShareRequestSuccess,
  deleteShareDeviceToFinalUserSuccess,
  getFinalUsersSuccess,
  shareDeviceToFinalUserSuccess,
} from './installations.sharingReducers';
import type { InstallationsState } from './installations.state';

const createConnectedAutomationAutomationSuccess: Success<'CREATE_CONNECTED_AUTOMATION'> = (
  state,
  { automationId },
) => {
  state.deviceCreated.createdAutomation = automationId;
  // `automation` is a separate record from `deviceCreated`, whose loader and error `tracked` has
  // already reset, so its flags have to be cleared here.
  state.automation.loader = false;
  state.automation.error = undefined;
};

const fetchAutomationErrorSuccess: Success<'FETCH_AUTOMATIONS_ERRORS'> = (state, errors) => {
  // The answer replaces the whole collection, so entries it lacks disappear. A result of null or
  // undefined does not get this far, because `tracked` filters it out.
  state.allAutomationErrors = errors;
};

const fetchAutomationStateSuccess: Success<'FETCH_AUTOMATIONS_STATES'> = (state, states) => {
  state.allAutomationStates = states;
};

const fetchNotificationsSuccess: Success<'GET_NOTIFICATION'> = ({ notifications }, notices) => {
  // Before the first answer `data` may be absent; the map is then empty and the notices are taken
  // as they come.
  const held = new Map(notifications.data?.map((notice) => [notice.notificationId, notice]));
  notifications.data = notices.map((notice) => {
    const known = held.get(notice.notificationId);
    // The held `read` flag wins over the arrived one: a notice held as read stays read even if the
    // answer still says unread. All other fields come from the answer, and notices missing from it
    // are dropped.
    return known ? { ...notice, read: known.read } : notice;
  });
};

// Records that several operations share: whichever ends first turns the loader off.
const installations = (state: InstallationsState) => state.installations;
/**
 * Also carries the loader and error for the automation errors and states, although their results
 * are stored outside this record.
 */
const deviceModels = (state: InstallationsState) => state.deviceModels;
/**
 * Some operations on this record keep their error until a reset, but that holds for their own
 * success alone. If CREATE_GATEWAY fails and CREATE_SUB_GATEWAY then succeeds, the error is
 * cleared all the same.
 */
const deviceCreated = (state: InstallationsState) => state.deviceCreated;
const transferRequest = (state: InstallationsState) => state.transferRequest;
const transmitters = (state: InstallationsState) => state.allTransmittersData.transmitters;

/**
 * One set of reducers serves gateways and subgateways. Both store their info under its own id in
 * the same map, so a later answer for an id replaces the earlier one.
 */
const gatewayInfo = tracked<OperationResults['FETCH_ADDITIONAL_GATEWAY_INFO']>((state) => state.additionalGatewayInfo, {
  success: (state, info) => {
    state.additionalGatewayInfo.data[info.id] = info;
  },
});

/**
 * Shared by two operations that write the same field: the answer for a single id replaces the
 * states from the general request instead of being merged into them.
 */
const configurationStates = tracked<OperationResults['FETCH_DEVICES_MODEL_CONFIGURATION_STATES']>(deviceModels, {
  success: (state, states) => {
    state.deviceModels.configurationObjects = states;
  },
});

/**
 * Marks the held transfer requests as no longer matching the cloud but leaves them in place, so
 * the old list can still be read. A flag that was never set stays unset.
 */
const markTransfersOutdated = (state: InstallationsState) => {
  if (state.transferRequest.isCurrent) state.transferRequest.isCurrent = false;
};

/** The reducers for the phases of each operation. */
export const operationReducers: { [Key in keyof OperationResults]: Phases<OperationResults[Key]> } = {
  FETCH_INSTALLATIONS: tracked(installations, {
    success: fetchInstallationsSuccess,
    error: (state, failure) => {
      // A rejection may carry no payload. The empty object keeps `failure` truthy, which
      // `fetchInstallationsSuccess` relies on to replace a failed answer with a fresh one;
      // `undefined` would look like a list that arrived.
      state.listAnswer = { failure: failure ?? {} };
    },
  }),
  MODIFY_INSTALLATION: tracked(installations, {}, { loader: 'loaderModify' }),
  DELETE_INSTALLATION: tracked(installations, {}, { loader: 'loaderDelete' }),
  CREATE_LOCAL_INSTALLATION: trackedData((state) => state.createLocalInstallation),
  EDIT_LOCAL_INSTALLATION: trackedData((state) => state.editLocalInstallation),
  DELETE_LOCAL_INSTALLATION: tracked((state) => state.deleteLocalInstallation),
  GET_LOCAL_INSTALLATION_LIST: tracked((state) => state.fetchLocalInstallationsList, {
    success: fetchLocalInstallationsListSuccess,
  }),
  GET_LOCAL_INSTALLATION_DATA: trackedOutcome((state) => state.getLocalInstallationData, 'data', {
    forgottenAt: 'error',
  }),
  UPLOAD_LOCAL_INSTALLATION_DATA: trackedOutcome((state) => state.uploadLocalInstallationData, 'data', {
    forgottenAt: 'error',
  }),
  CHECK_LOCAL_DATA_TO_MIGRATE: trackedOutcome((state) => state.checkLocalDataToMigrate, 'newUpdates', {
    errorStaysUntil: 'start',
  }),
  START_LOCAL_DATA_MIGRATION: trackedOutcome((state) => state.startLocalDataMigration, 'done', {
    errorStaysUntil: 'start',
  }),

  // A request without an answer may have reached the cloud, too.
  TRANSFER_INSTALLATION: tracked(transferRequest, { success: markTransfersOutdated, error: markTransfersOutdated }),
  FETCH_PENDING_TRANSFER_SITES: tracked(transferRequest, {
    success: (state, data) => {
      // List and flag are set together, so `isCurrent` becomes true just when a fetched list has
      // been stored.
      Object.assign(state.transferRequest, { data, isCurrent: true });
    },
    error: markTransfersOutdated,
  }),
  DELETE_TRANSFER: tracked(transferRequest, {
    success: (state, id) => {
      // The result is the id of the deleted request. Taking it out here keeps the list in step
      // without another fetch, so `isCurrent` is not touched.
      state.transferRequest.data = state.transferRequest.data.filter((request) => request.id !== id);
    },
    error: markTransfersOutdated,
  }),
  ASSINGN_TECHNICIAN_TO_INSTALLATION: tracked(
    deviceCreated,
    { success: (state, { siteId, technicianId }) => changeInstallation(state, siteId, { technicianId }) },
    { errorStaysUntil: 'reset' },
  ),
  UNASSIGN_TECHNICIAN_TO_INSTALLATION: tracked(
    deviceCreated,
    { success: (state, siteId) => changeInstallation(state, siteId, { technicianId: null }) },
    { errorStaysUntil: 'reset' },
  ),
  ASSOCIATE_CONTACT_TO_INSTALLATION: untracked((state, { siteId, id, version, updatedAt }) =>
    changeInstallation(state, siteId, { localUserId: id, version, updatedAt }),
  ),
  REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION: untracked((state, { siteId, version, updatedAt }) =>
    changeInstallation(state, siteId, { localUserId: undefined, version, updatedAt }),
  ),
  GET_FINAL_USERS: untracked(getFinalUsersSuccess),
  SHARE_DEVICE_TO_FINAL_USER: untracked(shareDeviceToFinalUserSuccess),
  DELETE_SHARE_DEVICE_TO_FINAL_USER: untracked(deleteShareDeviceToFinalUserSuccess),
  DELETE_PENDING_SHARE_DEVICE_REQUEST: untracked(deletePendingShareRequestSuccess),

  FETCH_DEVICE_CATEGORIES: trackedData((state) => state.deviceCategories),
  FETCH_DEVICE_MODELS: trackedData(deviceModels),
  FETCH_DEVICE_MODELS_ERROR_CODE: trackedOutcome(deviceModels, 'errorCodes', { forgottenAt: 'error' }),
  FETCH_DEVICES_MODEL_CONFIGURATION_STATES: configurationStates,
  FETCH_DEVICES_MODEL_CONFIGURATION_SINGLE_ID: configurationStates,
  FETCH_SERVICE_ERRORS: trackedData((state) => state.allServiceErrors),
  FETCH_TRANSLATIONS: trackedData((state) => state.translations),
  FETCH_ALL_DEVICES_STATUS: tracked((state) => state.installationsDevicesStatus, { success: fetchAllStatesSuccess }),
  FETCH_ADDITIONAL_GATEWAY_INFO: gatewayInfo,
  FETCH_ADDITIONAL_SUBGATEWAY_INFO: gatewayInfo,
  CREATE_GATEWAY: tracked(
    deviceCreated,
    {
      success: (state, { gatewayId }) => {
        // A later failure does not clear this id: `tracked` changes the loader and error alone, so
        // the id of the last created gateway remains.
        state.deviceCreated.createdGateway = gatewayId;
      },
    },
    { errorStaysUntil: 'reset' },
  ),
  CREATE_SUB_GATEWAY: tracked(deviceCreated, {
    success: (state, { gatewayId }) => {
      state.deviceCreated.createdSubGateway = gatewayId;
    },
  }),
  DELETE_DEVICE: tracked(installations, {}, { loader: 'loaderDelete' }),
  GET_REGISTRY_CHECK: trackedOutcome((state) => state.registryCheck, 'data', {
    errorStaysUntil: 'start',
    forgottenAt: 'error',
  }),

  GET_BOARDUSERS: tracked(transmitters, { success: fetchTransmittersSuccess }, { errorStaysUntil: 'reset' }),
  FETCH_TRANSMITTERS_INFO: tracked((state) => state.allTransmittersData.transmittersInfo, {
    success: fetchTransmitterInfoSuccess,
  }),
  CREATE_TRANSMITTER: tracked(deviceCreated, { success: createTransmitterSuccess }),
  ACQUIRE_LOCAL_TRANSMITTER: tracked(deviceCreated, { success: acquireLocalTransmitterSuccess }),
  EDIT_TRANSMITTER: tracked(transmitters, { success: editTransmitterSuccess }),
  DELETE_TRANSMITTER: tracked(transmitters, { success: deleteTransmitterSuccess }),
  DELETE_ALL_TRANSMITTERS: tracked(transmitters, {
    success: (state, automationId) => {
      // An empty list, not a missing one: an upload takes missing board users for lost, and fetches them from the
      // cloud.
      state.allTransmittersData.transmitters.data[automationId] = [];
      // The version described the list that was just emptied. With the entry removed,
      // `forgetPlaces` leaves it absent, too, as it sets 0 just where a version is held.
      delete state.allTransmittersData.transmitters.versions[automationId];
    },
  }),
  CREATE_TRANSMITTER_GROUP: tracked(deviceCreated),
  EDIT_TRANSMITTER_GROUP: tracked(deviceCreated, { success: editGroupSuccess }),
  IMPORT_BOARDUSERS_LIST: trackedOutcome((state) => state.importBuList, 'taskImportId', { forgottenAt: 'start' }),

  CREATE_CONNECTED_AUTOMATION: tracked(deviceCreated, { success: createConnectedAutomationAutomationSuccess }),
  MODIFY_AUTOMATION: tracked(installations, {}, { loader: 'loaderModify' }),
  FETCH_AUTOMATIONS_ERRORS: tracked(deviceModels, { success: fetchAutomationErrorSuccess }),
  FETCH_AUTOMATIONS_STATES: tracked(deviceModels, { success: fetchAutomationStateSuccess }),
  FETCH_ADDITIONAL_AUTOMATION_INFO: trackedDeviceData((state) => state.additionalAutomationInfo),
  FETCH_AUTOMATION_STATE_GENERAL: tracked((state) => state.standaloneAutomationsStateGeneral, {
    success: fetchAutomationStateGeneralSuccess,
  }),
  FETCH_FEATURES: trackedDeviceData((state) => state.automationFeatures),
  FETCH_AUTOMATION_COMMANDS: trackedDeviceData((state) => state.automationCommands),
  FETCH_COMMANDS_FOR_VIRTUAL_DEVICES: trackedDeviceData((state) => state.automationCommands),
  EXECUTE_AUTOMATION_COMMAND: trackedOutcome((state) => state.executeCommand, 'data'),
  FETCH_AUTOMATION_ERRORS_LIST: trackedDeviceData((state) => state.automationErrorsList),
  DELETE_AUTOMATION_ERRORS_LIST: tracked((state) => state.automationErrorsList, {
    success: (state, automationId) => {
      // Removes the entry instead of storing an empty list, so the device looks the same as one
      // whose errors were never fetched. The loader is shared with the fetch of that list.
      delete state.automationErrorsList.data[automationId];
    },
  }),
  FETCH_AUTOMATION_SAFETY_INPUTS: trackedDeviceData((state) => state.automationSafetyInputs),
  EDIT_AUTOMATION_SAFETY_INPUT: tracked((state) => state.editAutomationSafetyInput, {
    success: (state, { id, data }) => {
      // The loader and error of the edit lie in `editAutomationSafetyInput`, but the new inputs go
      // where the fetch puts them. They replace the device's whole entry; an answer without data
      // leaves the held inputs alone.
      if (data) state.automationSafetyInputs.data[id] = data;
    },
  }),
  START_CONNECTED_AUTOMATIONS_DISCOVER: tracked(
    (state) => state.connectedAutomationsDiscover,
    {
      success: (state, hasStarted) => {
        // Success here means that the request to start was answered, not that the discovery has
        // ended. `false` is a valid result that also arrives here, since `tracked` skips just null
        // and undefined.
        state.connectedAutomationsDiscover.inProgress = hasStarted;
        // Clears the mark of an earlier discovery, which would otherwise make the new one look
        // finished.
        state.connectedAutomationsDiscover.done = false;
      },
    },
    { errorStaysUntil: 'start' },
  ),
  READ_PASSWORD: tracked((state) => state.readWriteAutomationPassword),
  WRITE_PASSWORD: tracked((state) => state.readWriteAutomationPassword),

  GET_TASKS: {
    ...untracked(getTaskSuccess),
    error: (state, failure) => {
      // There is no loader, and the tasks already held stay. The failure remains until
      // `getTaskSuccess` deletes it, which it does even for an answer without tasks.
      state.syncTaskError = failure;
    },
  },
  FETCH_TASK_STATES: untracked((state, taskStates) => {
    state.taskStates = taskStates;
  }),
  GET_NOTIFICATION: tracked((state) => state.notifications, { success: fetchNotificationsSuccess }),
  FETCH_SCENARIOS_LIST: trackedData((state) => state.scenariosList),
  EDIT_SCENARIO: tracked((state) => state.editScenario, {
    success: ({ scenariosList }, changed) => {
      const held = scenariosList.data.find(({ id }) => id === changed.id);
      // Merges into the held scenario, so fields that the answer lacks keep their values and its
      // place in the list stays. A scenario that is not in the list is not added.
      if (held) Object.assign(held, changed);
    },
  }),
  REMOVE_SCENARIO: tracked((state) => state.removeScenario, {
    success: ({ scenariosList }, removedId) => {
      // The list lies in another record than the loader of this operation; an id that is not held
      // removes nothing.
      scenariosList.data = scenariosList.data.filter(({ id }) => id !== removedId);
    },
  }),
  EXECUTE_SCENARIO: tracked((state) => state.executeScenario),
};
