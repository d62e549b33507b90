/** The `modelId` of gateways and of devices that the app treats like one. */
export enum GatewayModelID {
  UNKNOWN = -1,
  /** GSM */
  DWAX001 = 9,
  /** The radio slave module */
  PUNQ001 = 10,
  /** Ethernet */
  PYXE001 = 11,
  /** GSM */
  DWAX001S = 12,
  GATEWAY_4G_RADIO = 14,
  HYL = 15,
  GATEWAY_4G_STANDALONE = 17,
  HYLDOVR7 = 18,
  QIROKEY_SLAVE = 22,
  QIROKEY_GATEWAY = 23,
  /** A virtual automation */
  VIRTUAL_DEVICE = 26,
  /** Access control */
  VYKAC = 27,
  /** Access control */
  VYKAC_US = 40,
}

/** The models of automation boards that need special treatment. */
export enum AutomationModelID {
  AUTOMATION_DVU4 = 131,
  AUTOMATION_KDO230 = 241,
  AUTOMATION_KDO24 = 314,
  AUTOMATION_KDO24_230_AUTODETECT = 972,
}

export enum AutomationWithNoBoardUserModelID {
  KYB8 = 59,
}

export enum CategoryDevice {
  Gateway = 1,
  SubGateway = 2,
  Thermostat = 3,
  HomeAutomation = 4,
  AlarmSystem = 5,
  IntercomSystem = 6,
  Automation = 7,
  Support = 8,
  GatewayDomotic = 9,
}

/** Every other number means that the configuration is in progress. */
export enum ConfiguredStates {
  CONFIGURED_STATE_ADD_DONE = 0,
  CONFIGURED_STATE_ADD_ERROR = 1,
  CONFIGURED_STATE_UNCONFIGURED = 255,
}

export enum AutodiscoverStates {
  AUTODISCOVER_NOT_DONE = 0,
  AUTODISCOVER_RUNNING = 1,
  AUTODISCOVER_FAILED = 2,
  AUTODISCOVER_OK = 3,
}

export enum CloudFwUpgradeStates {
  CLOUD_FW_UPGRADE_STATE_UNKNOWN = -1,
  CLOUD_FW_UPGRADE_STATE_READY = 0,
  CLOUD_FW_UPGRADE_STATE_STARTED = 1,
  CLOUD_FW_UPGRADE_STATE_UPDATING = 2,
  CLOUD_FW_UPGRADE_STATE_FAILED_INIT = 3,
  CLOUD_FW_UPGRADE_STATE_FAILED_TIMEOUT = 4,
  CLOUD_FW_UPGRADE_STATE_FAILED_NOTUPDATED = 5,
  CLOUD_FW_UPGRADE_STATE_FAILED_NOTUPDATABLE = 6,
}

/** The failure that the gateway error screen is opened for. */
export const ErrorCreateGateway = {
  ERROR_INIT: 'ERROR_INIT',
  ERROR_CONNECTION: 'ERROR_CONNECTION',
  ERROR_4G_KC_NOT_UNCLAIMED: 'ERROR_4G_KC_NOT_UNCLAIMED',
  ERROR_4G_INIT: 'ERROR_4G_INIT',
  ERROR_4G_CONNECTION: 'ERROR_4G_CONNECTION',
} as const;
export type ErrorCreateGateway = (typeof ErrorCreateGateway)[keyof typeof ErrorCreateGateway];

export const DeviceEnum = {
  GATEWAY: 'GATEWAY',
  SUB_GATEWAY: 'SUB_GATEWAY',
  AUTOMATION: 'AUTOMATION',
  TRANSMITTER: 'TRANSMITTER',
  VIRTUAL_AUTOMATION: 'VIRTUAL_AUTOMATION',
  UNKNOWN: 'UNKNOWN',
} as const;
export type DeviceEnum = (typeof DeviceEnum)[keyof typeof DeviceEnum];

export const DeviceTypeHeader = {
  Installation: 'installation',
  Device: 'device',
  Transmitter: 'transmitter',
} as const;
export type DeviceTypeHeader = (typeof DeviceTypeHeader)[keyof typeof DeviceTypeHeader];

export const DevicesAndInstallationWithoutAutomation = {
  Installation: 'installation',
  Gateway: 'gateway',
  Subgateway: 'subgateway',
} as const;
export type DevicesAndInstallationWithoutAutomation =
  (typeof DevicesAndInstallationWithoutAutomation)[keyof typeof DevicesAndInstallationWithoutAutomation];
