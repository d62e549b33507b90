/** The `modelId` of gateways and of devices that behave like one */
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

export enum AutodiscoverStates {
  AUTODISCOVER_NOT_DONE = 0,
  AUTODISCOVER_RUNNING = 1,
  AUTODISCOVER_FAILED = 2,
  AUTODISCOVER_OK = 3,
}

/** The automation boards that the app treats specially */
export enum AutomationModelID {
  AUTOMATION_DVU4 = 131,
  AUTOMATION_KDO230 = 241,
  AUTOMATION_KDO24 = 314,
  AUTOMATION_KDO24_230_AUTODETECT = 972,
}

export enum AutomationWithNoBoardUserModelID {
  KYB8 = 59,
}

/** The icon names that the cloud keeps for devices. */
export const CCRValue = {
  VIRTUALDEVICE: 'virtualdevice',
  ALLARME: 'allarme',
  AUDIO: 'audio',
  BULB: 'bulb',
  CAMERATVCC: 'cameratvcc',
  CARICHI: 'carichi',
  CARICHI2: 'carichi2',
  RELE: 'rele',
  TAPPARELLA: 'tapparella',
  TERMO: 'termo',
  TIMERS: 'timers',
  DEVICE_AUTOMATICDOOR_1: 'device-automaticdoor-1',
  DEVICE_BARRIER_0: 'device-barrier-0',
  DEVICE_SLIDINGGATE_0: 'device-slidinggate-0',
  DEVICE_SWINGGATE_0: 'device-swinggate-0',
  DEVICE_SWINGGATE_1: 'device-swinggate-1',
  DEVICE_SHUTTER_0: 'device-shutter-0',
  DEVICE_TURNSTILE_1: 'device-turnstile-1',
  DEVICE_INDUSTRIALCLOSURES: 'device-industrialclosures',
} as const;
export type CCRValue = (typeof CCRValue)[keyof typeof CCRValue];
