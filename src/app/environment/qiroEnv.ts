/** The cloud environments; the texts are stored and become part of keys. */
export enum QIRO_ENV {
  PROD = 'prod',
  STAGING = 'test',
  DEV = 'dev',
  DEV2 = 'dev2',
}
