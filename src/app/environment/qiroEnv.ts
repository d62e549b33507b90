/** The cloud environments. Their values are stored and are part of storage keys. */
export enum QIRO_ENV {
  PROD = 'prod',
  STAGING = 'test',
  DEV = 'dev',
  DEV2 = 'dev2',
}
