import type {
  CommandType,
  ControlItemEnum,
  SafetyInputsCategoriesList,
  SafetyInputsEnabled,
  SafetyInputsState,
  StateCategory,
  VirtualAutomationStateActiveValue,
} from '../enumerations/automations';
import type { AutodiscoverStates, CloudFwUpgradeStates } from '../enumerations/devices';
import type { ConnectedAutomation } from './installations';

/** A model in the cloud's catalogue. */
export type DeviceModelEntry = {
  id: number;
  /** One of `CategoryDevice` */
  categoryId?: number;
  categoryName?: string;
  boardClass?: number;
  /** Tells boards of one class apart */
  boardId?: number;
  boardName?: string;
  boardProductName?: string;
  boardProductCode?: string;
  boardDescription?: string;
  boardPower?: string;
  boardInputs?: number;
  boardOutputs?: number;
  /** Terminals that virtual automations may use */
  localInputs?: number;
  localOutputs?: number;
  productName?: string;
  seriesName?: string;
  description?: string;
  iconName?: string;
  motorProductCode?: string;
  motorPower?: string;
  motorDescription?: string;
  maxAutomations?: number;
  maxSubGateways?: number;
  availableServices?: unknown;
  sharable?: boolean;
  vpn?: boolean;
  mobileRemotes?: boolean;
  signalLevel?: boolean;
};

export type DeviceCategory = { id: number; name: string };

export type DeviceErrorCode = { errorCodeId: number; name: string; description: string };

export type DeviceConfigurationState = { id: number; name: string; description: string };

export type ServiceErrorDescription = { id: number; name: string; description: string };

export type AutomationErrorDescription = { id: number; name: string; description: string; errorLevel: number };

export type AutomationStateDescription = AutomationErrorDescription & { statusCategory: StateCategory };

/** Translations of the cloud's texts, by the text or by its key. */
export type CloudTranslations = Record<string, string>;

export type AutomationGeneralState = {
  needMaintenance?: boolean;
  releaseHatchOpen?: boolean;
  automationMoving?: boolean;
  batteryPowerSupply?: boolean;
  commandInExecution?: boolean;
  motorUnlocked?: boolean;
  barNotInstalled?: boolean;
  greenPowerActive?: boolean;
  ioModuleAvailable?: boolean;
  rtcUpdate?: boolean;
  eventsUpdate?: boolean;
};

export type ConnectedAutomationState = {
  /** One of `BvqItemIdEnum` */
  id: number;
  connected?: boolean;
  /** A state of the board, or `AUTOMATION_CONNECTED_OFFLINE_STATE` */
  openingState?: number;
  errorState?: number;
};

export type AutomationState = {
  state?: number;
  description?: string;
  general?: AutomationGeneralState;
  /** A 1 for each active terminal, terminal 1 first */
  inputsBitmask?: number[];
  outputsBitmask?: number[];
  connectedAutomations?: ConnectedAutomationState[];
  connectedAutomationsFlags?: { automsUpdate?: boolean; automsSearch?: boolean };
};

/** A terminal of a virtual automation, and its state in words. */
export type TerminalState = { id: number; state?: string };

export type DeviceStatus = {
  id: number;
  /** One of `ConfiguredStates`; any other number while the configuration is in progress */
  configured?: number;
  online?: boolean;
  limbo: boolean;
  autodiscover: AutodiscoverStates;
  fwUpdate?: CloudFwUpgradeStates;
  state: AutomationState;
  inputs?: TerminalState[];
  outputs?: TerminalState[];
  error: { code?: number; description?: string };
  maneuvers: { opening?: number; closing?: number };
  lastSeen?: string;
};

export type DeviceStateError = { code: number; name: string };

export type SingleAutomationState = {
  operationId?: number;
  commendId?: number;
  errorCode?: number;
  data?: unknown;
};

/** The cloud's registry entry of a keycode or a serial number. */
export type RegistryCheckResult = {
  id?: number;
  serial?: string;
  keycode?: string;
  modelId?: number;
  boardType?: number;
  hwVersion?: string;
  fwVersion?: string;
  hasOwner?: boolean;
  belongsToMe?: boolean;
  online: boolean;
};

/** The details of a gateway or a sub-gateway. */
export type GatewayInfo = {
  id: number;
  name?: string;
  description?: string;
  modelId?: number;
  keycode?: string;
  serial?: string;
  siteId?: number;
  boardType?: number;
  fwVersion?: string;
  lteFwVersion?: string;
  hwVersion?: string;
  iconName?: string;
  remotesMax?: number;
  /** Terminals that a new virtual automation may use */
  allowedInputs?: number[];
  allowedOutputs?: number[];
};

/** A phone that uses a shared gateway. */
export type RemoteClient = {
  /** Identifies the slot that the phone takes */
  id: number;
  clientId?: string;
  enabled?: boolean;
  locked?: boolean;
  clientInfo?: string;
};

/** How many phones a final user may use with a gateway, and which ones do. */
export type RemoteSlotQuota = { maxSlots: number; claimedSlots: RemoteClient[] };

export type AutomationCommand = {
  /** One of `AutomationCommandsEnum` */
  id: number;
  name?: string;
  description?: string;
  default?: boolean;
  alias?: string;
  /** The connected automation that the command is for; absent for the board itself */
  bvqItemId?: number;
  /** The terminal that the command drives; only for a virtual automation */
  outputId?: number;
};

export type VirtualAutomationCommand = Pick<AutomationCommand, 'id' | 'description' | 'outputId'>;

export type VirtualAutomationTerminal = {
  /** Zero or absent for an output */
  inputId?: number;
  /** Zero or absent for an input */
  outputId?: number;
  commandType?: CommandType;
  /** Seconds */
  commandDuration?: number;
  commandLabelActivate?: string;
  commandLabelDeactivate?: string;
  commandLabelTimed?: string;
  stateActive?: VirtualAutomationStateActiveValue;
  stateLabelActive?: string;
  stateLabelInactive?: string;
};

export type AdditionalAutomationInfo = {
  bvqAddress?: number;
  fwVersion?: string;
  description?: string;
  iconName?: string;
  id?: number;
  modelId?: number;
  name?: string;
  parentId?: number | null;
  rootId?: number | null;
  siteId?: number | null;
  remotesMax?: number;
  terminals?: VirtualAutomationTerminal[];
  // Only when the board was read on site
  hwVersion?: number;
  guiResVersion?: number;
  langResVersion?: number;
  motorBoardFwVersion?: string;
  connectedAutomations?: Pick<ConnectedAutomation, 'bvqClassName' | 'bvqItemId' | 'class' | 'boardId'>[];
};

export type AutomationFeature = {
  /** One of `AutomationFeaturesEnum`, or of `VYKAFeaturesEnum` for an access-control gateway */
  name: string;
  /** One of `AccessRightsEnum` */
  accessRights?: string;
  minFwVer?: string;
  inputs?: number;
  outputs?: number;
  size?: number;
};

export type SafetyInput = {
  enabled: SafetyInputsEnabled;
  name: string;
  /** Within its category, from 0 */
  position: number;
  state: SafetyInputsState;
};

export type SafetyInputCategory = { category: SafetyInputsCategoriesList; safetyInputs: SafetyInput[] };

/** Bounds and step are in stored units; `displayScale` turns a stored value into the one shown. */
export type SettingControlItem = {
  type?: ControlItemEnum;
  min?: number;
  max?: number;
  stepSize?: number;
  displayScale?: number | string;
  items?: { value: number; description: string; color?: string }[];
};

export type AutomationSetting = {
  /** The register on the board */
  id: number;
  /** Null while no value is known */
  value?: number | null;
  name: string;
  description?: string;
  accessRights?: string;
  function?: unknown;
  offset?: unknown;
  controlItem: SettingControlItem;
  /** The value before the first edit that has not been written */
  previousValue?: number | null;
  edited?: boolean;
};

export type SettingsCategory = {
  /** For terminals, one of `AutomationFeaturesEnum` */
  category: string;
  description?: string;
  settings: AutomationSetting[];
};

export type SettingWriteResult = {
  id: number;
  errorCode?: number | null;
  /** The board library's `CommandResult` */
  responseCode?: number;
};

export type AutomationPasswordCheck = { supported?: boolean; enabled?: boolean; valid?: boolean };

/** The disclaimers that still have to be shown for a device. */
export type PersistentDeviceFlags = { showSettingsDisclaimer?: boolean; showQuickSetupDisclaimer?: boolean };

export type NewAutomationData = {
  automationClass?: number;
  automationSeriesName?: string;
  /** The product's name */
  automationModelName?: string;
  automationBoardName?: string;
  automationBoardProductName?: string;
  /** A text once the user has edited the field */
  bvqItemId: number | string;
  automationName: string;
  automationDescription: string;
  iconName?: string;
  inputs: number[];
  outputs: number[];
  autodetected?: boolean;
};
