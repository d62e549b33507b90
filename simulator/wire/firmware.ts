/** The release stage: the test stage also offers test releases. */
export const FwStage = { PROD: 'prod', TEST: 'test' } as const;
export type FwStage = (typeof FwStage)[keyof typeof FwStage];

/** What the cloud can update on a device. */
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

export const FirmwareCategory = {
  AUTOMATIONS: 'automations',
  GATEWAYS: 'gateways',
  VIDEOENTRYSYSTEMS: 'videoentrysystems',
} as const;
export type FirmwareCategory = (typeof FirmwareCategory)[keyof typeof FirmwareCategory];

/** The catalogue's names of the QIRO KEY and of the gateways that the phone updates */
export const FirmwareGateway = {
  QIROKEY: 'qirokey',
  HYLSH: 'hylsh',
  HYL: 'hyl',
  QIROKEYGW: 'qirokeygw',
  VYKAC: 'vykac',
  VYKACUS: 'vykacus',
} as const;
export type FirmwareGateway = (typeof FirmwareGateway)[keyof typeof FirmwareGateway];
