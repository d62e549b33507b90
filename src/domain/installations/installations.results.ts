import type { DeviceConfigurationStates } from '../devices/deviceStatus';
import type { DeviceModels } from '../devices/modelCatalogue';
import type { Transmitter, TransmitterGroupRequest, TransmitterInfo } from '../records/boardUsers';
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
  RegistryCheckResult,
  SafetyInputCategory,
  ServiceErrorDescription,
} from '../records/devices';
import type { Installation, LocalSiteData, TransferRequest } from '../records/installations';
import type { Notification, Scenario } from '../records/notices';
import type { FinalUser } from '../records/people';
import type { CloudTask, TaskStateDescription } from '../records/tasks';
import type { DataVersion, LocalSiteVersion } from '../records/versions';

// `data` is absent when the answer of the cloud or of the board had none.
type OfDevice<Data> = { id: number; data?: Data };
type OfAutomation<Data> = { automationId: number; data?: Data };
/**
 * `version` is the board's version after the operation; absent when somebody else may have changed the board meanwhile.
 */
type OfBoardUsers<Data> = OfAutomation<Data> & { version?: number };

/**
 * The result of each operation that the store follows, by the operation's key in `INSTALLATION_ACTIONS`. Results that
 * the store does not read are `unknown`.
 */
export type OperationResults = {
  FETCH_INSTALLATIONS: Installation[];
  MODIFY_INSTALLATION: unknown;
  DELETE_INSTALLATION: unknown;
  CREATE_LOCAL_INSTALLATION: LocalSiteVersion;
  EDIT_LOCAL_INSTALLATION: DataVersion;
  DELETE_LOCAL_INSTALLATION: unknown;
  GET_LOCAL_INSTALLATION_LIST: {
    data: { localInstallation: Installation[]; localSiteVersion: LocalSiteVersion[] };
    /** The list is complete: an installation that it lacks was deleted in the cloud. */
    removeAll: boolean;
  };
  /** Undefined without a network, like the result of the upload */
  GET_LOCAL_INSTALLATION_DATA: LocalSiteData['localSiteData'] | undefined;
  UPLOAD_LOCAL_INSTALLATION_DATA: (DataVersion & { id: number }) | undefined;
  CHECK_LOCAL_DATA_TO_MIGRATE: boolean | undefined;
  START_LOCAL_DATA_MIGRATION: true;

  TRANSFER_INSTALLATION: unknown;
  FETCH_PENDING_TRANSFER_SITES: TransferRequest[];
  DELETE_TRANSFER: number;
  ASSINGN_TECHNICIAN_TO_INSTALLATION: { siteId: number; technicianId: number };
  UNASSIGN_TECHNICIAN_TO_INSTALLATION: number;
  /** `id` is the contact's; only local installations have a version. */
  ASSOCIATE_CONTACT_TO_INSTALLATION: DataVersion & { siteId: number; id: number };
  REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION: DataVersion & { siteId: number };
  GET_FINAL_USERS: { deviceId: number; users?: FinalUser[] };
  SHARE_DEVICE_TO_FINAL_USER: { deviceId: number; user: FinalUser };
  DELETE_SHARE_DEVICE_TO_FINAL_USER: { deviceId: number; userId: number };
  DELETE_PENDING_SHARE_DEVICE_REQUEST: { deviceId: number; email: string };

  // Undefined without a network, unless the store has the data
  FETCH_DEVICE_CATEGORIES: DeviceCategory[] | undefined;
  FETCH_DEVICE_MODELS: DeviceModels | undefined;
  FETCH_DEVICE_MODELS_ERROR_CODE: DeviceErrorCode[] | undefined;
  FETCH_DEVICES_MODEL_CONFIGURATION_STATES: DeviceConfigurationStates;
  FETCH_DEVICES_MODEL_CONFIGURATION_SINGLE_ID: DeviceConfigurationStates;
  FETCH_SERVICE_ERRORS: ServiceErrorDescription[];
  FETCH_TRANSLATIONS: CloudTranslations;
  FETCH_ALL_DEVICES_STATUS: DeviceStatus[];
  FETCH_ADDITIONAL_GATEWAY_INFO: GatewayInfo;
  FETCH_ADDITIONAL_SUBGATEWAY_INFO: GatewayInfo;
  CREATE_GATEWAY: { gatewayId: number; installationId: number };
  CREATE_SUB_GATEWAY: { gatewayId: number; installationId?: number };
  DELETE_DEVICE: unknown;
  GET_REGISTRY_CHECK: RegistryCheckResult;

  GET_BOARDUSERS: OfBoardUsers<Transmitter[]>;
  FETCH_TRANSMITTERS_INFO: OfAutomation<TransmitterInfo>;
  CREATE_TRANSMITTER: OfBoardUsers<Transmitter>;
  ACQUIRE_LOCAL_TRANSMITTER: OfBoardUsers<Transmitter>;
  /** Undefined without an automation, like the result of the deletion */
  EDIT_TRANSMITTER: OfBoardUsers<Transmitter> | undefined;
  DELETE_TRANSMITTER: { automationId: number; position: number; version?: number } | undefined;
  DELETE_ALL_TRANSMITTERS: number;
  CREATE_TRANSMITTER_GROUP: unknown;
  EDIT_TRANSMITTER_GROUP: OfAutomation<TransmitterGroupRequest>;
  /** The cloud's task; 0 when the list went straight to the board */
  IMPORT_BOARDUSERS_LIST: number;

  CREATE_CONNECTED_AUTOMATION: { automationId: number; installationId?: number | null };
  MODIFY_AUTOMATION: unknown;
  FETCH_AUTOMATIONS_ERRORS: AutomationErrorDescription[];
  FETCH_AUTOMATIONS_STATES: AutomationStateDescription[];
  FETCH_ADDITIONAL_AUTOMATION_INFO: OfDevice<AdditionalAutomationInfo>;
  FETCH_AUTOMATION_STATE_GENERAL: OfDevice<AutomationGeneralState>;
  FETCH_FEATURES: OfDevice<AutomationFeature[]>;
  FETCH_AUTOMATION_COMMANDS: OfDevice<AutomationCommand[]>;
  FETCH_COMMANDS_FOR_VIRTUAL_DEVICES: OfDevice<AutomationCommand[]>;
  EXECUTE_AUTOMATION_COMMAND: unknown;
  FETCH_AUTOMATION_ERRORS_LIST: OfDevice<AutomationErrorDescription[]>;
  DELETE_AUTOMATION_ERRORS_LIST: number;
  FETCH_AUTOMATION_SAFETY_INPUTS: OfDevice<SafetyInputCategory[]>;
  /** Undefined when the input was renamed through the cloud */
  EDIT_AUTOMATION_SAFETY_INPUT: OfDevice<SafetyInputCategory[]> | undefined;
  START_CONNECTED_AUTOMATIONS_DISCOVER: boolean;
  READ_PASSWORD: unknown;
  WRITE_PASSWORD: unknown;

  GET_TASKS: { siteId?: number; tasks?: CloudTask[] };
  FETCH_TASK_STATES: TaskStateDescription[];
  GET_NOTIFICATION: Notification[];
  FETCH_SCENARIOS_LIST: Scenario[];
  EDIT_SCENARIO: Scenario;
  REMOVE_SCENARIO: number;
  EXECUTE_SCENARIO: unknown;
};
