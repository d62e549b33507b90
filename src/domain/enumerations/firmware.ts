/** The release stage: the test stage also offers test releases. */
export const FwStage = { PROD: 'prod', TEST: 'test' } as const;
export type FwStage = (typeof FwStage)[keyof typeof FwStage];

export const FirmwareCategory = {
  AUTOMATIONS: 'automations',
  GATEWAYS: 'gateways',
  VIDEOENTRYSYSTEMS: 'videoentrysystems',
} as const;
export type FirmwareCategory = (typeof FirmwareCategory)[keyof typeof FirmwareCategory];

/** The names of the QIRO KEY and the gateways in the firmware catalogue. The phone itself updates these devices. */
export const FirmwareGateway = {
  QIROKEY: 'qirokey',
  HYLSH: 'hylsh',
  HYL: 'hyl',
  QIROKEYGW: 'qirokeygw',
  VYKAC: 'vykac',
  VYKACUS: 'vykacus',
} as const;
export type FirmwareGateway = (typeof FirmwareGateway)[keyof typeof FirmwareGateway];

/** The parts of a device that the cloud can update. */
export const FwUpdateComponent = {
  VYKAC: 'VYKAC',
  VYKACLTE: 'VYKACLTE',
  VYKDY: 'VYKDY',
  VYKRFID: 'VYKRFID',
  VYKBFVS: 'VYKBFVS',
  GW4GFW: 'GW4GFW',
  GW4GLTE: 'GW4GLTE',
} as const;
export type FwUpdateComponent = (typeof FwUpdateComponent)[keyof typeof FwUpdateComponent];

/** Prefixes of the names of a board's files. A resource file's version number follows its prefix. */
export const AutomationFileType = {
  FW_VERSION: 'FW_',
  GUI_RES_VERSION: 'guires_v',
  LANG_RES_VERSION: 'lngres_v',
} as const;
