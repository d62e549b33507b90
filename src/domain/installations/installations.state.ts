import type { DeviceConfigurationStates } from '../devices/deviceStatus';
import type { DeviceModels } from '../devices/modelCatalogue';
import { UserStates } from '../enumerations/boardUsers';
import type { AddAccessoryState, Transmitter, TransmitterGroup, TransmitterInfo } from '../records/boardUsers';
import type {
  AdditionalAutomationInfo,
  AutomationCommand,
  AutomationErrorDescription,
  AutomationFeature,
  AutomationGeneralState,
  AutomationStateDescription,
  CloudTranslations,
  DeviceCategory,
  DeviceErrorCode,
  DeviceStatus,
  GatewayInfo,
  NewAutomationData,
  PersistentDeviceFlags,
  RegistryCheckResult,
  SafetyInput,
  SafetyInputCategory,
  ServiceErrorDescription,
} from '../records/devices';
import type { Installation, InstallationFilters, LocalSiteData, TransferRequest } from '../records/installations';
import type { Notification, Scenario } from '../records/notices';
import type { FinalUser } from '../records/people';
import type { CloudTask, TaskStateDescription } from '../records/tasks';
import type { ThunkError } from '../records/thunkError';
import type { DataVersion, LocalSiteVersion } from '../records/versions';

/** The progress and the error of an asynchronous operation; several operations may share one record. */
export type OperationState = { loader: boolean; error?: ThunkError };

/** Values by device identifier. */
type PerDevice<Value> = Record<number, Value>;

export type DeviceCreatedState = OperationState & {
  createdGateway?: number;
  createdSubGateway?: number;
  createdAutomation?: number;
  createdLocalTransmitter?: Transmitter;
};

export type SelectedSafetyInput = { category: SafetyInputCategory['category']; input: SafetyInput };

/**
 * `keySsid` is the network name of the QIRO KEY that the board was connected through; absent before it is connected,
 * and null if the phone could not tell the name then.
 */
export type SelectedBoard = { automationId: number; keySsid?: string | null; hasReadBoardUsers?: boolean };

export type InstallationsState = {
  installations: OperationState & { data: Installation[]; loaderDelete: boolean; loaderModify: boolean };

  /** The outcome of the last fetch of the installations; absent before the first one ends. */
  listAnswer?: { failure?: ThunkError };
  /** The last device that was deleted successfully */
  deletedDeviceId?: number;

  filters?: InstallationFilters;
  selectedTransmitter?: Transmitter;
  selectedGroup?: TransmitterGroup;
  /** Keeps synchronisation runs from starting by themselves. */
  disableLocalDataSync?: boolean;
  /** Operations refuse changes and answer from the store. */
  isReadOnlyModeAutomation?: boolean;
  /** The automation whose board is selected in the board library */
  selectedBoard?: SelectedBoard;
  /** The automation whose board password was entered or is not needed; reset when the last of its screens closes. */
  unlockedAutomationId?: number;
  connectionAttempts: number;

  // Tables of the cloud
  allAutomationErrors: AutomationErrorDescription[];
  allAutomationStates: AutomationStateDescription[];
  taskStates: TaskStateDescription[];
  allServiceErrors: OperationState & { data: ServiceErrorDescription[] };
  deviceCategories: OperationState & { data?: DeviceCategory[] };
  deviceModels: OperationState & {
    data?: DeviceModels;
    errorCodes?: DeviceErrorCode[];
    configurationObjects: DeviceConfigurationStates;
  };
  translations: OperationState & { data?: CloudTranslations };

  // Polled
  installationsDevicesStatus: OperationState & { allStatus: PerDevice<DeviceStatus> };
  standaloneAutomationsStateGeneral: OperationState & { states: PerDevice<AutomationGeneralState> };
  /** The tasks of the installation that was polled last, and those without an installation. */
  syncTask: CloudTask[];
  syncTaskError?: ThunkError;

  additionalGatewayInfo: OperationState & { data: PerDevice<GatewayInfo> };
  allTransmittersData: {
    /**
     * `versions` are the versions that the boards had when these lists were read, and 0 where that is unknown. A list
     * without a version was never read, and may lack board users.
     */
    transmitters: OperationState & { data: PerDevice<Transmitter[]>; versions: PerDevice<number> };
    transmittersInfo: OperationState & { data: PerDevice<TransmitterInfo> };
  };
  additionalAutomationInfo: OperationState & { data: PerDevice<AdditionalAutomationInfo> };
  automationCommands: OperationState & { data: PerDevice<AutomationCommand[]> };
  automationSafetyInputs: OperationState & {
    data: PerDevice<SafetyInputCategory[]>;
    /** The safety input that is being renamed */
    selected?: SelectedSafetyInput;
  };
  automationErrorsList: OperationState & { data: PerDevice<AutomationErrorDescription[]> };
  automationFeatures: OperationState & { data: PerDevice<AutomationFeature[]> };
  persistentDeviceFlags: PerDevice<PersistentDeviceFlags>;
  /**
   * Board users that a board no longer had when its list was read. They keep their names for a later reading, because
   * the QIRO KEY may have been in another board of the same model.
   */
  missingBoardUsers: PerDevice<Transmitter[]>;
  /** The users of the gateway that was asked for last; other gateways have no entry. */
  sharedUsersOnDevice: PerDevice<FinalUser[]>;

  deviceCreated: DeviceCreatedState;
  automation: OperationState & { data: NewAutomationData };
  initResult: { percentage: number; loader: boolean; success: boolean };
  addAccessory: AddAccessoryState;

  /**
   * `isCurrent`: whether the list is as the cloud has it. Absent before the first successful fetch: an empty list then
   * does not mean that there are no requests.
   */
  transferRequest: OperationState & { data: TransferRequest[]; isCurrent?: boolean };
  executeCommand: OperationState & { data?: unknown };
  editAutomationSafetyInput: OperationState;
  /** `userId` and `siteId` tell whose scenarios these are. */
  scenariosList: OperationState & { data: Scenario[]; userId?: number; siteId?: number };
  editScenario: OperationState;
  removeScenario: OperationState;
  executeScenario: OperationState;
  createLocalInstallation: OperationState & { data?: LocalSiteVersion };
  editLocalInstallation: OperationState & { data?: DataVersion };
  deleteLocalInstallation: OperationState;
  fetchLocalInstallationsList: OperationState;
  getLocalInstallationData: OperationState & { data?: LocalSiteData['localSiteData'] };
  uploadLocalInstallationData: OperationState & { data?: DataVersion & { id: number } };
  notifications: OperationState & { data?: Notification[] };
  /** `newUpdates`: the cloud holds data of the older installer app. */
  checkLocalDataToMigrate: OperationState & { newUpdates?: boolean };
  startLocalDataMigration: OperationState & { done?: boolean };
  connectedAutomationsDiscover: OperationState & { inProgress?: boolean; done?: boolean };
  importBuList: OperationState & { taskImportId?: number };
  readWriteAutomationPassword: OperationState;
  registryCheck: OperationState & { data?: RegistryCheckResult };
};

const IDLE: OperationState = { loader: false };

const newButton = (id: number) => ({
  id,
  activated: id === 1,
  mode: -1,
  state: UserStates.STATE_ACTIVE,
  edited: false,
});

export const initialState: InstallationsState = {
  installations: { ...IDLE, data: [], loaderDelete: false, loaderModify: false },

  isReadOnlyModeAutomation: false,
  connectionAttempts: 0,

  allAutomationErrors: [],
  allAutomationStates: [],
  taskStates: [],
  allServiceErrors: { ...IDLE, data: [] },
  deviceCategories: IDLE,
  deviceModels: { ...IDLE, configurationObjects: {} },
  translations: IDLE,

  installationsDevicesStatus: { ...IDLE, allStatus: {} },
  standaloneAutomationsStateGeneral: { ...IDLE, states: {} },
  syncTask: [],

  additionalGatewayInfo: { ...IDLE, data: {} },
  allTransmittersData: { transmitters: { ...IDLE, data: {}, versions: {} }, transmittersInfo: { ...IDLE, data: {} } },
  additionalAutomationInfo: { ...IDLE, data: {} },
  automationCommands: { ...IDLE, data: {} },
  automationSafetyInputs: { ...IDLE, data: {} },
  automationErrorsList: { ...IDLE, data: {} },
  automationFeatures: { ...IDLE, data: {} },
  persistentDeviceFlags: {},
  missingBoardUsers: {},
  sharedUsersOnDevice: {},

  deviceCreated: IDLE,
  automation: {
    ...IDLE,
    data: { bvqItemId: 1, inputs: [], outputs: [], automationName: '', automationDescription: '' },
  },
  initResult: { percentage: 0, loader: false, success: false },
  addAccessory: {
    isScannedByQr: false,
    selected: 1,
    radioControl: { buttons: [1, 2, 3, 4].map(newButton) },
    accessory: {},
  },

  transferRequest: { ...IDLE, data: [] },
  executeCommand: IDLE,
  editAutomationSafetyInput: IDLE,
  scenariosList: { ...IDLE, data: [] },
  editScenario: IDLE,
  removeScenario: IDLE,
  executeScenario: IDLE,
  createLocalInstallation: IDLE,
  editLocalInstallation: IDLE,
  deleteLocalInstallation: IDLE,
  fetchLocalInstallationsList: IDLE,
  getLocalInstallationData: IDLE,
  uploadLocalInstallationData: IDLE,
  notifications: IDLE,
  checkLocalDataToMigrate: IDLE,
  startLocalDataMigration: IDLE,
  connectedAutomationsDiscover: IDLE,
  importBuList: IDLE,
  readWriteAutomationPassword: IDLE,
  registryCheck: IDLE,
};
