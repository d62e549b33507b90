/**
 * Decides which role may perform which action. A table lists the granted roles by section and
 * action; when the module loads, it is turned into one object per role, in which each listed
 * action is true or false. `RoleProvider` picks one of these objects and searches it for an action
 * by name alone, without a section. The order of the sections therefore matters, and an action
 * that no section lists gives `undefined`, which `RoleProvider` treats as a refusal.
 */
export enum PERMISSION {
  TECHNICIAN_OWNER = 'TECHNICIAN_OWNER',
  TECHNICIAN_SUPPORT = 'TECHNICIAN_SUPPORT',
  USER_OWNER = 'USER_OWNER',
  /**
   * No grant in the table names this role, so all its listed actions come out as false.
   */
  USER_FINAL = 'USER_FINAL',
}

/**
 * The values are what the search looks for, and they don't say which section is meant. Two keys
 * with the same value, such as those for `canOpenDrawer` or `seeTechnicianCards`, always get the
 * same answer, so a different grant in the later section would have no effect.
 */
export const ACTIONS_PERMISSIONS = {
  INSTALLATION_DETAILS_EDIT_INSTALLATION_INFO: 'editInstallationInfo',
  INSTALLATION_DETAILS_TRANSFER_INSTALLATION: 'transferInstallation',
  INSTALLATION_DETAILS_DELETE_INSTALLATION: 'deleteInstallation',
  INSTALLATION_DETAILS_ADD_DEVICE_INSTALLATION: 'addDeviceInstallation',
  INSTALLATION_DETAILS_ASK_SUPPORT: 'askSupport',
  INSTALLATION_DETAILS_SEE_REQUESTS: 'seeRequests',
  INSTALLATION_DETAILS_OPEN_DRAWER: 'openDrawer',
  AUTOMATION_DETAILS_SEE_ALL_FEATURES: 'seeAllFeatures',
  AUTOMATION_DETAILS_EDIT_AUTOMATION_INFO: 'editAutomationInfo',
  AUTOMATION_DETAILS_DELETE_AUTOMATION: 'deleteAutomation',
  GATEWAY_DETAILS_EDIT_DEVICE_INFO: 'editDeviceInfo',
  GATEWAY_DETAILS_DELETE_DEVICE: 'deleteDevice',
  GATEWAY_DETAILS_ADD_DEVICE_GATEWAY: 'addDeviceGateway',
  GATEWAY_DETAILS_SHARE_DEVICE: 'shareDevice',
  TRANSMITTER_LIST_ADD_BOARD_USER_FROM_LIST: 'addBoarduserFromList',
  TRANSMITTER_LIST_OPEN_DRAWER: 'canOpenDrawer',
  TRANSMITTER_LIST_DELETE_ALL_TRANSMITTERS: 'deleteAllTransmitters',
  TRANSMITTER_LIST_EXPORT_IMPORT_BU: 'exportImportBoarduser',
  TRANSMITTER_DETAILS_EDIT_TRANSMITTER: 'editTransmitter',
  TRANSMITTER_DETAILS_DELETE_TRANSMITTER: 'deleteTransmitter',
  TRANSMITTER_DETAILS_EDIT_GROUP_NAME: 'editGroupName',
  TRANSMITTER_DETAILS_OPEN_DRAWER: 'canOpenDrawer',
  QIRO_HUB_SEE_TECHNICIAN_CARDS: 'seeTechnicianCards',
  HOME_SEE_TECHNICIAN_CARDS: 'seeTechnicianCards',
  HOME_SEE_GATEWAY_QIRO_KEY_CARD: 'seeGatewayQiroKeyCard',
  HOME_SEE_MANUALS_AND_CLUB_SECTION: 'seeManualsAndClubSection',
  HOME_SEE_SUPPORT_CARD: 'seeSupportCard',
  SUPPORT_REQUEST_NEW_REQUEST: 'newRequest',
  TICKET_DETAIL_SEE_OWNER_INFO_AND_ICON: 'seeOwnerInfoAndIcon',
  CLOSE_TICKET_NAVIGATE_TO_INSTALLATIONS: 'navigateToInstallations',
  BACKUP_CONFIGURATION_SEE_BACKUPS: 'seeBackups',
  BACKUP_CONFIGURATION_SEE_TEMPLATES: 'seeTemplates',
} as const;

/**
 * A union of the values, not of the keys. It depends on `as const` above, without which it would
 * widen to `string` and misspelt actions would compile.
 */
export type Action = (typeof ACTIONS_PERMISSIONS)[keyof typeof ACTIONS_PERMISSIONS];

const { TECHNICIAN_OWNER, TECHNICIAN_SUPPORT, USER_OWNER } = PERMISSION;
const TECHNICIANS = [TECHNICIAN_OWNER, TECHNICIAN_SUPPORT];
const ALL_BUT_FINAL_USERS = [...TECHNICIANS, USER_OWNER];

/**
 * `Partial` lets a section list just its own actions. The compiler therefore also accepts an
 * action that is in no section at all.
 */
type Sections<Grant> = Record<string, Partial<Record<Action, Grant>>>;

// If two sections contain the same action, the first one decides.
const GRANTS: Sections<PERMISSION[]> = {
  installationDetails: {
    editInstallationInfo: ALL_BUT_FINAL_USERS,
    transferInstallation: [TECHNICIAN_OWNER],
    deleteInstallation: ALL_BUT_FINAL_USERS,
    addDeviceInstallation: ALL_BUT_FINAL_USERS,
    askSupport: [USER_OWNER],
    seeRequests: [USER_OWNER],
    openDrawer: ALL_BUT_FINAL_USERS,
  },
  automationDetails: {
    seeAllFeatures: TECHNICIANS,
    editAutomationInfo: ALL_BUT_FINAL_USERS,
    deleteAutomation: ALL_BUT_FINAL_USERS,
  },
  gatewayDetails: {
    editDeviceInfo: ALL_BUT_FINAL_USERS,
    deleteDevice: ALL_BUT_FINAL_USERS,
    addDeviceGateway: ALL_BUT_FINAL_USERS,
    shareDevice: ALL_BUT_FINAL_USERS,
  },
  transmitterList: {
    addBoarduserFromList: ALL_BUT_FINAL_USERS,
    canOpenDrawer: ALL_BUT_FINAL_USERS,
    deleteAllTransmitters: ALL_BUT_FINAL_USERS,
    exportImportBoarduser: ALL_BUT_FINAL_USERS,
  },
  transmitterDetails: {
    editTransmitter: ALL_BUT_FINAL_USERS,
    deleteTransmitter: ALL_BUT_FINAL_USERS,
    editGroupName: ALL_BUT_FINAL_USERS,
    canOpenDrawer: ALL_BUT_FINAL_USERS,
  },
  qiroHub: { seeTechnicianCards: TECHNICIANS },
  home: {
    seeTechnicianCards: TECHNICIANS,
    seeGatewayQiroKeyCard: TECHNICIANS,
    seeManualsAndClubSection: TECHNICIANS,
    seeSupportCard: TECHNICIANS,
  },
  supportRequest: { newRequest: [USER_OWNER] },
  ticketDetail: { seeOwnerInfoAndIcon: TECHNICIANS },
  closeTicket: { navigateToInstallations: TECHNICIANS },
  backupConfiguration: { seeBackups: TECHNICIANS, seeTemplates: TECHNICIANS },
};

/**
 * Keeps the sections in order and replaces each list of roles by whether it includes this one. For
 * `TECHNICIAN_SUPPORT`, `transferInstallation` becomes false and `deleteInstallation` true. A
 * refused action is stored as false and not left out, so that the search stops at it.
 */
const roleOf = (type: PERMISSION): { type: PERMISSION } & Record<string, unknown> => ({
  type,
  ...Object.fromEntries(
    Object.entries(GRANTS).map(([section, grants]) => [
      section,
      Object.fromEntries(Object.entries(grants).map(([action, granted]) => [action, granted.includes(type)])),
    ]),
  ),
});

/**
 * `RoleProvider` takes `OWNER` if no owner is given or the owner is the user, and the other
 * variant for somebody else's installation.
 */
export const ROLES = {
  TECHNICIAN: { OWNER: roleOf(PERMISSION.TECHNICIAN_OWNER), SUPPORT: roleOf(PERMISSION.TECHNICIAN_SUPPORT) },
  USER: { OWNER: roleOf(PERMISSION.USER_OWNER), FINAL_USER: roleOf(PERMISSION.USER_FINAL) },
};

/**
 * `null` is tested separately because its `typeof` is 'object' too.
 */
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The value of an action in the first section that contains it; `undefined` if none does. */
export const findValueInPermissions = (permissions: Record<string, unknown>, action: string): unknown => {
  // Plain values on this level, such as the `type` of a role, are skipped.
  for (const section of Object.values(permissions).filter(isRecord)) {
    // A section without the action is searched in turn. In `{ one: { inner: { open: true } } }`,
    // `one` has no `open`, so the nested call receives `one` and finds the value in `inner`.
    const value = action in section ? section[action] : findValueInPermissions(section, action);
    // False is a result as well. A test for truthiness would go on and let a later section grant
    // what an earlier one refuses.
    if (value !== undefined) return value;
  }
  return undefined;
};
