/*
 * Reads the installations branch of the store for screens and thunks. Two small factories,
 * `select` and `selectOfDevice`, turn a reader of that branch into a selector of the whole root
 * state, the second one with a device identifier as its key. Where a list has to be filtered,
 * flattened or indexed, `createSelector` keeps the outcome until its input changes, and lookups by
 * identifier then go through the kept index. The installation list feeds two such chains: one
 * gives the installations by identifier, the other the devices of the installations and then those
 * by identifier. Nothing here changes the state.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../app/store';
import { BVQDefines } from '../../platform/boardServices';
import { cloudFwUpgradeStateInError, cloudFwUpgradeStateInProgress } from '../devices/deviceStates';
import { getDeviceModelByModelId } from '../devices/modelCatalogue';
import { AutomationFeaturesEnum, DEFAULT_PASSWORD_AUTOMATION_SIZE } from '../enumerations/automations';
import { CategoryDevice, CloudFwUpgradeStates } from '../enumerations/devices';
import type { Transmitter } from '../records/boardUsers';
import type { AutomationFeature } from '../records/devices';
import type { Installation, SiteDevice } from '../records/installations';
import { isTaskRunning } from '../tasks/taskStates';
import type { InstallationsState } from './installations.state';

// The same state has to give the same object, or screens would re-render after every action. So fallbacks are
// constants, and whatever a selector builds is memoised.

const NO_INSTALLATIONS: Installation[] = [];
/**
 * Shared by the automations whose transmitters are not held. It must stay unchanged, because the
 * same array goes to each caller.
 */
const NO_TRANSMITTERS: Transmitter[] = [];
/**
 * The answer for a call without an automation, which is different from the undefined given for an
 * automation with unknown features.
 */
const NO_FEATURES: AutomationFeature[] = [];

/**
 * The single place that knows where the branch sits in the root state. The two factories below
 * read through it.
 */
export const getCurrentState = ({ installations }: RootState): InstallationsState => installations;

/**
 * The selector passes on what `read` returns and memoises nothing. So `read` should return
 * something that the state holds, a constant or a primitive; a reader that builds an array or
 * object belongs in `createSelector`.
 */
const select =
  <Value>(read: (state: InstallationsState) => Value) =>
  (state: RootState) =>
    read(getCurrentState(state));

/**
 * For records keyed by device or automation identifier. The return type adds undefined because an
 * identifier without an entry is normal, for example before the first fetch, and callers have to
 * handle it.
 */
const selectOfDevice =
  <Held>(readAll: (state: InstallationsState) => Record<number, Held>) =>
  (state: RootState, deviceId: number): Held | undefined =>
    readAll(getCurrentState(state))[deviceId];

/** Where several entries have the same identifier, the first one counts. */
const firstById = <Entry extends { id: number }>(entries: Entry[]) => {
  // The check with `has` is what lets the first entry win, since `set` alone would overwrite it.
  // For entries with the identifiers 4, 7 and 4, the map gets two keys, and 4 leads to the first
  // entry.
  const found = new Map<number, Entry>();
  for (const entry of entries) if (!found.has(entry.id)) found.set(entry.id, entry);
  return found;
};

// Installations and their devices

export const getInstallations = select((state) => state.installations?.data ?? NO_INSTALLATIONS);
export const getInstallationsLoader = select((state) => state.installations.loader);
export const getInstallationsLoaderDelete = select((state) => state.installations.loaderDelete);
export const getInstallationsLoaderModify = select((state) => state.installations.loaderModify);
export const getInstallationsError = select((state) => state.installations.error);

/**
 * The map is built once per installation list, so many lookups on one list cost a single pass.
 */
export const getInstallationsById = createSelector([getInstallations], firstById);
/**
 * Undefined when the list has no such installation. The returned object is the one in the state,
 * so it needs no memoisation of its own.
 */
export const getInstallationById = (state: RootState, installationId: number) =>
  getInstallationsById(state).get(installationId);

/**
 * Devices follow the order of their installations, and an installation without `devices` adds
 * nothing. Three installations with 2, no and 1 devices give a list of 3.
 */
export const getAllUserDevices = createSelector([getInstallations], (installations) =>
  installations.flatMap(({ devices }) => devices ?? []),
);

/**
 * A device that appears under two installations is found as it stands in the earlier one, because
 * the flat list keeps the order of the installations.
 */
export const getDevicesById = createSelector([getAllUserDevices], firstById);
/**
 * Any change to the installation list leads to a new index at the next call, even when the device
 * itself is unchanged. The device object is still the same one then, so what depends on it is not
 * rebuilt.
 */
export const getDeviceById = (state: RootState, deviceId: number) => getDevicesById(state).get(deviceId);

/** The device's connected automations in the form that the board library expects. */
export const getConnectedAutomationsData = createSelector([getDeviceById], (device) =>
  device?.connectedAutomations?.map((automation) => ({
    Class: automation.class ?? BVQDefines.AutomationClass.UNKNOWN,
    BoardId: automation.boardId ?? 0,
    BvqAddress: automation.bvqItemId,
  })),
);

// What is selected on the screens

export const getFilters = select((state) => state.filters);
export const getSelectedTransmitter = select((state) => state.selectedTransmitter);
export const getSelectedGroup = select((state) => state.selectedGroup);
export const getListAnswer = select((state) => state.listAnswer);
export const getDeletedDeviceId = select((state) => state.deletedDeviceId);
export const getDisableLocalDataSync = select((state) => state.disableLocalDataSync);
/**
 * `resetReadOnlyMode` stores undefined, which counts as not read-only here.
 */
export const isReadOnlyMode = select((state) => state.isReadOnlyModeAutomation ?? false);
/**
 * Its `keySsid` can be null at first and filled in later, when the settings report the network
 * name that was read.
 */
export const getSelectedBoard = select((state) => state.selectedBoard);
/**
 * `updateDeviceId` moves this along when the automation gets a new identifier, so compare it with
 * the current identifier and not with a remembered one.
 */
export const getUnlockedAutomationId = select((state) => state.unlockedAutomationId);
export const getConnectionAttempts = select((state) => state.connectionAttempts);

// Tables of the cloud

export const getDeviceModels = select((state) => state.deviceModels.data);
/**
 * `modelId` is optional so that a caller can pass on the model of a device that may not exist, as
 * `getBoardNameOfDevice` does.
 */
export const getSingleDeviceModel = (state: RootState, modelId?: number) =>
  getDeviceModelByModelId(getDeviceModels(state), modelId);
/** Empty for a model that the catalogue lacks. */
export const getBoardNameOfDevice = (state: RootState, deviceId: number) =>
  getSingleDeviceModel(state, getDeviceById(state, deviceId)?.modelId)?.boardName ?? '';
export const getDevicesModelErrorscode = select((state) => state.deviceModels.errorCodes);
export const getDeviceModelsConfiguration = select((state) => state.deviceModels.configurationObjects);
export const getAutomationsErrors = select((state) => state.allAutomationErrors);
export const getAutomationStates = select((state) => state.allAutomationStates);
export const getTaskStates = select((state) => state.taskStates);
export const getServiceErrors = select((state) => state.allServiceErrors.data);
export const getTranlsations = select((state) => state.translations.data);

/**
 * Filtering the catalogue builds an array, so it is kept until the catalogue changes. A catalogue
 * that is not there yet gives an empty list.
 */
const getAutomationModels = createSelector([getDeviceModels], (models) =>
  Object.values(models ?? {}).filter(({ categoryId }) => categoryId === CategoryDevice.Automation),
);
/**
 * Board and class have to match together: a model with the same board but another class is passed
 * over. The first match counts, and undefined means that the catalogue has none. `find` returns an
 * object that the catalogue holds, so only the filtered list before it needs memoising.
 */
export const getDeviceModelByAutomation = (
  state: RootState,
  { automationBoardId, automationClass }: Pick<SiteDevice, 'automationBoardId' | 'automationClass'>,
) =>
  getAutomationModels(state).find(
    ({ boardId, boardClass }) => boardId === automationBoardId && boardClass === automationClass,
  );

// Live data

export const getAllInstallationDevicesStatusLoader = select((state) => state.installationsDevicesStatus.loader);
export const getAllInstallationDevicesStatus = select((state) => state.installationsDevicesStatus.allStatus);
/**
 * Undefined until a status for the device is held. The firmware selectors below turn that into a
 * definite state.
 */
export const getInstallationDeviceStatus = selectOfDevice((state) => state.installationsDevicesStatus.allStatus);

/**
 * Both a device without a status and a status without `fwUpdate` count as ready. The two checks
 * below therefore get a defined state in either case.
 */
export const getInstallationDeviceFWStatus = (state: RootState, deviceId: number) =>
  getInstallationDeviceStatus(state, deviceId)?.fwUpdate ?? CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_READY;
export const getInstallationDeviceFWStatusIsInProgress = (state: RootState, deviceId: number) =>
  cloudFwUpgradeStateInProgress(getInstallationDeviceFWStatus(state, deviceId));
export const getInstallationDeviceFWStatusIsInError = (state: RootState, deviceId: number) =>
  cloudFwUpgradeStateInError(getInstallationDeviceFWStatus(state, deviceId));
/**
 * Looks at the statuses that are held, whichever installation they belong to, and is false when
 * there are none. The result is a boolean, so memoising only spares the scan. Unlike the check for
 * one device, it passes on `fwUpdate` without a fallback.
 */
export const someAllInstallationDeviceFWStatusAreInError = createSelector(
  [getAllInstallationDevicesStatus],
  (statuses) => Object.values(statuses).some(({ fwUpdate }) => cloudFwUpgradeStateInError(fwUpdate)),
);

export const getStandaloneAutomationsStateGeneralLoader = select(
  (state) => state.standaloneAutomationsStateGeneral.loader,
);
export const getStandaloneAutomationsStateGeneralStates = select(
  (state) => state.standaloneAutomationsStateGeneral.states,
);

export const getSyncTask = select((state) => state.syncTask);
/**
 * Searches finished tasks as well as running ones, and gives undefined for an unknown task.
 */
export const getSyncTaskById = (state: RootState, taskId: number) => getSyncTask(state).find(({ id }) => id === taskId);
/**
 * The two selectors below start from this list, so a change to the tasks filters them anew once
 * for both.
 */
export const getRunningTasks = createSelector([getSyncTask], (tasks) => tasks.filter(isTaskRunning));
/**
 * With several running tasks for one device, the first in the list is returned.
 */
export const getRunningTaskByDeviceId = (state: RootState, deviceId: number) =>
  getRunningTasks(state).find((task) => task.deviceId === deviceId);
/**
 * Gives a list, in spite of the singular name: a site can have several running tasks, and one
 * without any gets an empty list. The second input only hands on `siteId`, so that a call for
 * another site is not answered with the previous site's list.
 */
export const getRunningTaskBySiteId = createSelector(
  [getRunningTasks, (_: RootState, siteId: number) => siteId],
  (tasks, siteId) => tasks.filter((task) => task.siteId === siteId),
);

// Data by device

export const getAdditionalGatewayInfo = selectOfDevice((state) => state.additionalGatewayInfo.data);
/**
 * One loader serves the requests for all gateways, so it does not tell which gateway is being
 * loaded.
 */
export const getAdditionalGatewayInfoLoader = select((state) => state.additionalGatewayInfo.loader);

const getHeldTransmitters = selectOfDevice((state) => state.allTransmittersData.transmitters.data);
/**
 * Gives an empty list both for an automation without transmitters and for one whose transmitters
 * were never fetched. Code that has to tell these apart cannot do it with this selector.
 */
export const getTransmitters = (state: RootState, automationId: number) =>
  getHeldTransmitters(state, automationId) ?? NO_TRANSMITTERS;
export const getMissingBoardUsers = selectOfDevice((state) => state.missingBoardUsers);
export const getTransmittersLoader = select((state) => state.allTransmittersData.transmitters.loader);
/**
 * Another name for the same selector: editing and fetching share one loader, so either operation
 * shows up in both.
 */
export const editTransmitterLoader = getTransmittersLoader;
/**
 * The board's version that was stored for the list. `addTransmittersAct` can store a list without
 * one, so a held list does not guarantee a version.
 */
export const getTransmittersVersion = selectOfDevice((state) => state.allTransmittersData.transmitters.versions);
export const getTransmittersError = select((state) => state.allTransmittersData.transmitters.error);

export const getTransmitterInfo = selectOfDevice((state) => state.allTransmittersData.transmittersInfo.data);
export const getTransmittersInfoLoader = select((state) => state.allTransmittersData.transmittersInfo.loader);
export const getTransmitterInfoError = select((state) => state.allTransmittersData.transmittersInfo.error);

export const getAdditionalAutomationInfo = selectOfDevice((state) => state.additionalAutomationInfo.data);
export const getAdditionalAutomationInfoLoader = select((state) => state.additionalAutomationInfo.loader);

export const getAutomationCommands = selectOfDevice((state) => state.automationCommands.data);
export const fetchCommandsLoader = select((state) => state.automationCommands.loader);

export const getAutomationSafetyInputs = selectOfDevice((state) => state.automationSafetyInputs.data);
export const getAutomationSafetyInputsLoader = select((state) => state.automationSafetyInputs.loader);
export const getAutomationSafetyInputsError = select((state) => state.automationSafetyInputs.error);
export const getAutomationSelectedSafetyInput = select((state) => state.automationSafetyInputs.selected);
export const getEditAutomationSafetyInputLoader = select((state) => state.editAutomationSafetyInput.loader);
export const getEditAutomationSafetyInputError = select((state) => state.editAutomationSafetyInput.error);

export const getAutomationErrorsList = selectOfDevice((state) => state.automationErrorsList.data);
export const getAutomationErrorsListLoader = select((state) => state.automationErrorsList.loader);

const getAllAutomationFeatures = select((state) => state.automationFeatures.data);
/** Absent, not empty, while the automation's features are not known. */
export const getAutomationFeatures = (state: RootState, automationId?: number): AutomationFeature[] | undefined =>
  automationId === undefined ? NO_FEATURES : getAllAutomationFeatures(state)[automationId];
/**
 * Object keys are strings, so the identifiers are turned back into numbers: a record with the keys
 * "12" and "31" gives 12 and 31. An automation with an empty feature list is included, since only
 * the key counts.
 */
export const getAutomationFeaturesIds = createSelector([getAllAutomationFeatures], (features) =>
  Object.keys(features ?? {}).map(Number),
);
export const getAutomationFeaturesLoader = select((state) => state.automationFeatures.loader);
/**
 * The default applies in three cases: the features are not known, there is no password feature, or
 * that feature has no size. A size of 0 is not replaced, because `??` only steps in for null and
 * undefined.
 */
export const getAutomationPasswordSize = (state: RootState, automationId: number) =>
  getAutomationFeatures(state, automationId)?.find(({ name }) => name === AutomationFeaturesEnum.PASSWORD)?.size ??
  DEFAULT_PASSWORD_AUTOMATION_SIZE;

export const getPersistentDeviceFlags = selectOfDevice((state) => state.persistentDeviceFlags);
/**
 * `getFinalUsersSuccess` replaces the whole record with the users of one device. After a
 * successful fetch for device 8, the users of device 7 are therefore undefined again, not empty.
 */
export const getSharedUsersOnDevice = selectOfDevice((state) => state.sharedUsersOnDevice);

// Devices and board users that are being added

export const getAutomation = select((state) => state.automation);
export const getAutomationLoader = select((state) => state.automation.loader);
export const getAddAccessory = select((state) => state.addAccessory);
export const getIsScannedByQrCode = select((state) => state.addAccessory.isScannedByQr);
/**
 * Reads `indexCreated`, the numbers that `setIndexCreated` stores, in spite of the different name.
 */
export const indexEdited = select((state) => state.addAccessory.indexCreated);
export const getCreatedGatewayId = select((state) => state.deviceCreated.createdGateway);
export const getCreatedSubgatewayId = select((state) => state.deviceCreated.createdSubGateway);
export const getCreatedAutomation = select((state) => state.deviceCreated.createdAutomation);
export const getCreatedLocalTransmitter = select((state) => state.deviceCreated.createdLocalTransmitter);
export const getCreatedDeviceLoader = select((state) => state.deviceCreated.loader);
/**
 * Tells only whether there is an error. The add flows share that error, so a screen has to clear
 * it before its own step or it may show the failure of another flow.
 */
export const getCreatedDeviceError = select((state) => !!state.deviceCreated.error);
export const getDoGatewayInitPercentage = select((state) => state.initResult.percentage);
export const getDoGatewayInitSuccess = select((state) => state.initResult.success);

// The progress of single operations

export const getRequest = select((state) => state.transferRequest);
/**
 * The comparison with true makes a missing `isCurrent` count as not current.
 */
export const areTransfersCurrent = select((state) => state.transferRequest.isCurrent === true);
export const getExecuteCommandLoader = select((state) => state.executeCommand.loader);
export const getExecuteCommandError = select((state) => state.executeCommand.error);
export const getScenariosList = select((state) => state.scenariosList.data);
export const getScenariosListLoader = select((state) => state.scenariosList.loader);
export const getUserIdForScenariosList = select((state) => state.scenariosList.userId);
export const getSiteIdForScenariosList = select((state) => state.scenariosList.siteId);
export const getEditScenarioLoader = select((state) => state.editScenario.loader);
export const getRemoveScenarioLoader = select((state) => state.removeScenario.loader);
export const getExecuteScenarioLoader = select((state) => state.executeScenario.loader);
export const getLocalInstallationLoader = select((state) => state.getLocalInstallationData.loader);
export const getLocalInstallationError = select((state) => state.getLocalInstallationData.error);
export const getDeleteLocalInstallationLoader = select((state) => state.deleteLocalInstallation.loader);
export const getDeleteLocalInstallationError = select((state) => state.deleteLocalInstallation.error);
export const getNotifications = select((state) => state.notifications.data);
/**
 * Can be undefined as well as true or false, so a plain truth test treats a missing answer like
 * "nothing to migrate".
 */
export const getDataToMigrate = select((state) => state.checkLocalDataToMigrate.newUpdates);
export const getDataToMigrateLoader = select((state) => state.checkLocalDataToMigrate.loader);
export const getDataToMigrateError = select((state) => state.checkLocalDataToMigrate.error);
export const getStartDataMigrationLoader = select((state) => state.startLocalDataMigration.loader);
export const getStartDataMigrationError = select((state) => state.startLocalDataMigration.error);
export const getDataMigrationDone = select((state) => state.startLocalDataMigration.done);
export const connectedAutomationsDiscoverLoader = select((state) => state.connectedAutomationsDiscover.loader);
export const connectedAutomationsDiscoverError = select((state) => state.connectedAutomationsDiscover.error);
export const connectedAutomationsDiscoverInProgress = select((state) => state.connectedAutomationsDiscover.inProgress);
/**
 * Becomes true in the same action that ends `inProgress`. That action leaves the loader and the
 * error alone, so they have to be read separately.
 */
export const connectedAutomationsDiscoverDone = select((state) => state.connectedAutomationsDiscover.done);
export const getImportBuListLoader = select((state) => state.importBuList.loader);
export const getReadWriteAutomationPasswordLoader = select((state) => state.readWriteAutomationPassword.loader);
export const getReadWriteAutomationPasswordError = select((state) => state.readWriteAutomationPassword.error);
