// The screen names of the features' own stacks. They are defined here so that features can open each other's screens
// without importing each other.

export enum VykaStackScreen {
  /**
   * React Navigation finds a screen by this exact string and refuses two screens of the same name
   * in one navigator, so a new member needs a value that no other member here has.
   */
  CHOOSE_MODE_CONNECT = 'ChooseModeConnect',
  RESET_TO_DEFAULT = 'ResetToDefault',
  ONBOARDING_FIRST_STEP = 'OnboardingFirstStep',
  ONBOARDING_SECOND_STEP = 'OnboardingSecondStep',
  MODULE_MANAGEMENT = 'ModuleManagement',
  MODULE_CONFIGURATION = 'ModuleConfiguration',
  MODULE_SETTINGS = 'ModuleSettings',
  MODULE_EDIT_NAME = 'ModuleEditName',
  MODULE_ADD = 'ModuleAdd',
  MODULE_WELCOME_MSG = 'ModuleWelcomeMsg',
  MODULE_WELCOME_MSG_PAGE = 'ModuleWelcomeMsgPage',
  MANAGE_TONE_DTMF = 'ManageToneDtmf',
  ADD_EDIT_TONE = 'AddEditTone',
  UNIT_MANAGEMENT = 'UnitManagement',
  UNIT_ADD_EDIT = 'UnitAddEdit',
  CONTACT_MANAGEMENT = 'ContactManagement',
  CONTACT_ADD_EDIT = 'ContactAddEdit',
  /**
   * Route names are compared with their case, and this value has a capital P in the middle.
   * Compare a route with the member, not with a string typed by hand.
   */
  KEYPAD_MANAGEMENT = 'KeyPadManagement',
  KEYPAD_ADD_EDIT = 'KeyPadAddEdit',
  TAG_MANAGEMENT = 'TagManagement',
  TAG_ADD_EDIT = 'TagAddEdit',
  TAG_ADD_LOCAL = 'TagAddLocal',
  TAG_ADD_QRCODE = 'TagAddQrcode',
  TAG_ADD_RECAP = 'TagAddRecap',
  FIRMWARE_REMOTE_UPDATE = 'FirmwareRemoteUpdate',
  RECOVERY = 'Recovery',
  TIMESLICES_MANAGEMENT = 'TimeslicesManagement',
  TIMESLICE_ADD_EDIT = 'TimesliceAddEdit',
  RULES_MANAGEMENT = 'RulesManagement',
  RULE_ADD_EDIT = 'RuleAddEdit',
  SELECTION_ITEM = 'SelectionItem',
  CONTACTS_OF_UNIT_LIST = 'ContactsOfUnitList',
  CONTACT_OF_UNIT_EDIT = 'ContactOfUnitEdit',
}

/**
 * Another feature reaches these through the main stack: it navigates to
 * MainStackScreen.TICKETS_STACK with an object such as { screen: TicketsStackScreen.TICKET_DETAIL,
 * params }.
 */
export enum TicketsStackScreen {
  REQUEST_HISTORY = 'RequestHistory',
  TICKET_DETAIL = 'TicketDetail',
  CLOSE_TICKET = 'CloseTicket',
  ADD_TECHNICIAN = 'AddTechnician',
  SUPPORT_REQUEST = 'SupportRequest',
  TECHNICIAN_LIST = 'TechnicianList',
  TECHNICIAN_DETAIL = 'TechnicianDetail',
  OWNER_DETAIL = 'OwnerDetail',
  MODIFY_ASSOCIATED_INSTALLATIONS = 'ModifyAssociatedInstallations',
  CREATE_TICKET_FIRST_STEP = 'CreateTicketFirstStep',
  /**
   * The value begins with a small letter, unlike the others in this enum, so a string built from
   * the member's name would not match the route.
   */
  CREATE_TICKET_SECOND_STEP = 'createTicketSecondStep',
}

/**
 * The order of the members does not decide which screen the stack opens first. The navigator does,
 * by its initial route or else by its first screen.
 */
export enum FirmwaresStackScreen {
  FIRMWARE_UPGRADE = 'FirmwareUpgrade',
  FIRMWARE_AUTOMATIONS_CATEGORY_LIST = 'FirmwareAutomationsCategoryList',
  FIRMWARE_DEVICES_LIST = 'FirmwareDevicesList',
  FIRMWARE_VERSIONS_LIST = 'FirmwareVersionsList',
  FIRMWARE_VERSION_DETAIL = 'FirmwareVersionDetail',
  FIRMWARE_CHOOSE_UPDATE_TYPE = 'FirmwareChooseUpdateType',
  FIRMWARE_GATEWAY_RESET = 'FirmwareGatewayReset',
  FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE = 'FirmwareLocalQiroKeyAndGwUpdate',
  FIRMWARE_REMOTE_GATEWAY_UPDATE = 'FirmwareRemoteGatewayUpdate',
  FIRMWARE_LOCAL_AUTOMATION_UPDATE = 'FirmwareLocalAutomationUpdate',
  FIRMWARE_REMOTE_AUTOMATION_UPDATE = 'FirmwareRemoteAutomationUpdate',
  FIRMWARE_LOCAL = 'FirmwareLocal',
  FIRMWARE_LOCAL_VYKA_UPDATE = 'FirmwareLocalVykaUpdate',
  FIRMWARE_LOCAL_VYKA_RECOVERY = 'FirmwareLocalVykaRecovery',
}

/**
 * The user profile has a stack of its own with a contact screen, 'ContactDetail'. The detail
 * screen here has a different value, so the name alone tells which of the two is open.
 */
export enum ContactsStackScreen {
  CONTACTS_LIST = 'ContactsList',
  CREATE_NEW_ASSOCIATE_CONTACT = 'CreateNewAssociateContact',
  CONTACT_ASSOCIATE_DETAIL = 'ContactAssociatetDetail',
  EDIT_CONTACT = 'EditContact',
}

export enum UserProfileStackScreen {
  USER_PROFILE_HOME = 'UserProfileHome',
  ADDRESS_BOOK = 'AddressBook',
  CONTACT_DETAIL = 'ContactDetail',
  USER_PROFILE_DETAILS = 'UserProfileDetails',
  EDIT_USER_PROFILE = 'EditUserProfile',
  CHANGE_PASSWORD = 'ChangePassword',
  VERSIONS = 'Versions',
  PERMISSIONS_AND_NOTIFICATIONS = 'PermissionsAndNotifications',
  USER_PROFILE_WEB_VIEW = 'UserProfileWebView',
  LOCAL_DATA_SYNC_STATUS = 'LocalDataSyncStatus',
}

/**
 * These routes lie one level below the main stack. When one of them calls useFinishedSteps, the
 * parent's routes are rebuilt and not those of this stack.
 */
export enum ShareDeviceScreen {
  SHARE_DEVICE_TO_USER = 'ShareDeviceToUser',
  ENABLED_FINAL_USER = 'EnabledFinalUser',
  FINAL_USER_DETAIL = 'FinalUserDetail',
  SHARED_DEVICE_LIST_TO_FINAL_USER = 'SharedDeviceListToFinalUser',
  MANAGE_LICENSES = 'ManageLicenses',
}

export enum BackupConfigurationStackScreen {
  RESTORE_BACKUP_CONFIGURATION = 'RestoreBackupConfiguration',
  EXECUTE_BACKUP_OR_CONFIGURATION = 'ExecuteBackUpOrConfiguration',
  BACKUP_CONFIGURATION_IN_PROGRESS = 'BackupConfigurationInProgress',
  SHOW_BACKUP_CONFIGURATION = 'ShowBackupConfiguration',
  EDIT_BACKUP_CONFIGURATION = 'EditBackupConfiguration',
}

/**
 * The values write the list both as BUList and as BuList, so take the member and do not derive the
 * string from its name.
 */
export enum ExportImportBUListStackScreen {
  EXPORT_BU_LIST = 'ExportBUList',
  SHOW_BU_LIST = 'ShowExportedBuList',
  EDIT_BU_LIST = 'EditexportedBuList',
  IMPORT_BU_LIST = 'ImportBUList',
  IMPORT_BU_LIST_IN_PROGRESS = 'ImportBuListInProgress',
}

export enum ScenariosStackScreen {
  SCENARIOS_LIST = 'ScenariosList',
  SCENARIO_INFO_DETAIL = 'ScenarioInfoDetail',
  EDIT_SCENARIO = 'EditScenario',
}

/**
 * Timers and scenarios are sibling stacks. To get from a timer to a scenario, a screen names
 * MainStackScreen.SCENARIOS_STACK first and the scenario screen inside its parameters.
 */
export enum TimersStackScreen {
  TIMERS_CONFIGURE = 'TimersConfigure',
  TIMERS_LIST = 'TimersList',
  NEW_TIMER = 'NewTimer',
  TIMER_DETAIL = 'TimerDetail',
  TIMER_SPECIAL_DAYS_LIST = 'TimerSpecialDaysList',
  NEW_TIMER_SPECIAL_DAYS = 'NewTimerSpecialDays',
  TIMER_SPECIAL_DAYS_DETAIL = 'TimerSpecialDaysDetail',
}
