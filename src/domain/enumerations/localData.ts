/** A contact's role on an installation. */
export const ContactTypeEnum = { ADMIN: 'Administrator', ASSOCIATED: 'Associated', NONE: 'None' } as const;
export type ContactTypeEnum = (typeof ContactTypeEnum)[keyof typeof ContactTypeEnum];

/** The kinds of data that the phone keeps and synchronises with the cloud. */
export const LocalDataSyncType = {
  ADDRESSBOOK: 'AddressBook',
  INSTALLATION: 'Installation',
  TEMPLATE: 'Template',
  BOARDUSERS_LIST: 'BoardusersList',
  DATATOMIGRATE: 'DataToMigrate',
} as const;
export type LocalDataSyncType = (typeof LocalDataSyncType)[keyof typeof LocalDataSyncType];

export enum LocalDataSyncState {
  UNKNOWN = 255,
  GETVERSION_ERROR = -2,
  ERROR = -1,
  OK = 0,
  OUTDATED = 1,
  PENDING = 2,
  RUNNING = 3,
  TODELETE = 4,
  GETVERSION_INPROGRESS = 5,
}
