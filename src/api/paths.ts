/*
 * Turns identifiers and texts into the addresses of the app's requests, grouped by area in
 * constant objects. Fixed addresses are mostly plain strings; the others are functions that insert
 * their values through the `path` tag and append optional query parts with `whenGiven`. Nothing
 * here sends a request or keeps state. The HTTP method is the caller's choice, which is why
 * several entries can share one address.
 */
import { expo } from '../../app.json';
import { FwStage } from '../domain/enumerations/firmware';
import { DEFAULT_LANGUAGE } from '../i18n/languages';
import { BVQDefines } from '../platform/boardServices';
import { HttpError } from './httpError';
import { ResponseCodes } from './responseCodes';

/**
 * Both kinds are written as text, so 7 and '7' give the same address. The difference shows only in
 * `whenGiven`, where the number 0 is dropped but the text '0' is kept.
 */
type Id = number | string;

/**
 * Used for the two state addresses with a fixed category; `GET_SINGLE_AUTOMATION_STATE` takes its
 * category from the caller.
 */
const { StateCategoryId } = BVQDefines;

/** `encodeURIComponent` leaves !'()* as they are; here they are encoded, too. */
const encoded = (value: Id) =>
  encodeURIComponent(value).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/** Every inserted value is encoded, so that none can change where a request goes. */
const path = (texts: TemplateStringsArray, ...values: Id[]) => {
  // `String.raw` joins the fixed texts and the encoded values in turn. Only the values are
  // encoded, so slashes and question marks in the template keep their meaning: 'a/b' inserted
  // after `/sites/` gives `/sites/a%2Fb`.
  const written = String.raw({ raw: texts }, ...values.map(encoded));
  // Dots cannot be encoded, so a value of "." or ".." would change the path.
  if (/\/\.\.?(?![^/?])/.test(written)) {
    // The pattern needs a slash before the dots and the end, a slash or a "?" after them.
    // `/sites/..` is refused, while `/sites/..a` and `?keycode=..` pass. The error is thrown while
    // the address is being written, so the request is never started and the caller gets an
    // exception, not a rejected promise.
    throw new HttpError({ success: false, errorCode: ResponseCodes.RESP_CODE_INVALID_PARAM });
  }
  return written;
};

/** An optional part with its "?" or "&". Left out without a value; 0 counts as no value. */
const whenGiven = (name: string, value?: Id) => (value ? name + encoded(value) : '');

/** Some callers pass the address already encoded. Only an address that is not encoded has an "@". */
const encodedOnce = (email: string) =>
  email.includes('@') ? encoded(email) : encoded(email).replace(/%25(?=[\dA-F]{2})/gi, '%');

/**
 * Ends with a slash because `SIGN_UP` appends the type directly: 'user' gives
 * `/oauth/signup/user`.
 */
export const SIGN_UP_URI = '/oauth/signup/';
/**
 * Only the beginning of the address. `GET_DEVICES_STATUS` adds the identifiers in square brackets,
 * so 12 and 15 end it with `[12,15]`.
 */
export const URI_DEVICES_STATUS = 'v1/devices/status?deviceIds=';

export const QIRO_AUTH_API = {
  LOGIN: '/oauth/token',
  LOGOUT: '/oauth/revoke',
  // Plain joining is enough, because the type admits just two words and neither needs encoding.
  SIGN_UP: (type: 'technician' | 'user') => SIGN_UP_URI + type,
  // Expects the address as the user writes it. One that is already encoded would be encoded again,
  // since this does not go through `encodedOnce`. Encoding matters for "+", which is commonly read
  // as a space in a query.
  RESET_PASSWORD: (email: string) => path`/oauth/password/reset?email=${email}`,
  DELETE_USER: '/oauth/delete/user',
};

/**
 * Some addresses begin with a slash and others do not. The tests compare such texts exactly, so a
 * change of form shows up there.
 */
export const QIRO_USERS_API = {
  GET_USER: (username: string) => path`/users/username/${username}`,
  GET_CUSTOMERS: '/users/customers',
  GET_ALL_HEADQUARTERS: '/users/headquarters',
  GET_TECHNICIAN_LIST: '/users/technicians',
  // A code of '../1?x=1' is not refused: its slash becomes `%2F`, so the dots no longer form a
  // segment of their own and the text stays one value.
  SEARCH_TECHNICIA_BY_CODE: (code: string) => path`/users/by/technician-code/${code}`,
  ASSIGN_TECHNICIAN_TO_USER: (code: string) => path`/users/technicians/techcode?technicianCode=${code}`,
  UNASSIGN_TECHNICIAN_TO_USER: (technicianId: Id) => path`/users/technicians/unassign?technicianId=${technicianId}`,
  FINAL_USERS_LIST: (deviceId: Id) => path`/users/final-users/by-device/${deviceId}`,
  EDIT_USER_PROFILE: (userId: Id) => path`/users/${userId}`,
  CONTACTS: 'v1/local/users',
  SINGLE_CONTACT: (contactId: Id) => path`v1/local/users/${contactId}`,
  // The version goes into the query, as in the addresses that delete local installations,
  // templates and lists of board users.
  DELETE_SINGLE_CONTACT: (contactId: Id, version: Id) => path`v1/local/users/${contactId}?version=${version}`,
};

/**
 * Optional identifiers are dropped here when they are 0, with the exception of
 * `GET_ALL_BOARDUSERSLISTS`. Check which rule an entry follows before passing it a 0.
 */
export const QIRO_DEVICES_API = {
  // Catalogue
  GET_DEVICES_CATEGORIES: () => '/device-models/categories',
  // The default language steps in only for undefined or null; an empty text is kept and gives
  // `language=`.
  GET_DEVICES_MODELS_V1: (options?: { language?: string }) =>
    path`v1/devices/models?size=0&language=${options?.language ?? DEFAULT_LANGUAGE}`,
  GET_DEVICE_MODEL_ERRORS: (language: string) => path`device-models/errorcodes?language=${language}`,
  GET_AUTOMATIONS_ERRORS: (language: string) => path`device-models/gateerrors?language=${language}`,
  GET_AUTOMATIONS_STATES: (language: string) => path`device-models/gatestates?language=${language}`,
  GET_DEVICE_MODEL_COONFIGURATION_STATE: (modelId: Id, language: string) =>
    path`device-models/model/${modelId}/configurationstates?language=${language}`,
  SERVICE_ERRORS: (language: string) => path`/device-models/serviceerrors?language=${language}`,
  // The keycode wins if both are given, and `serial` is then ignored: 'KC', 'S1' and 3 give
  // `?keycode=KC&userid=3`. An empty keycode counts as missing. Either branch has already written
  // a "?", so the user's part can begin with "&".
  GET_REGISTRY: (keycode?: string, serial: Id = '', userId?: Id) =>
    (keycode ? path`/device-models/registry?keycode=${keycode}` : path`/device-models/registry?serial=${serial}`) +
    whenGiven('&userid=', userId),
  GET_TRANSLATIONS: (language: string) => path`/v1/devices/tr/${language}`,

  // States
  GET_DEVICES_STATUS: (deviceIds: number[]) => `${URI_DEVICES_STATUS}[${deviceIds.join(',')}]`,
  GET_DEVICE_STATE_GENERAL: (deviceId: Id) => path`/v1/devices/${deviceId}/states/${StateCategoryId.GENERAL}`,
  GET_DEVICE_STATE_ERRORS_LIST: (deviceId: Id) => path`/v1/devices/${deviceId}/states/${StateCategoryId.ERRORS_LIST}`,
  GET_SINGLE_AUTOMATION_STATE: (automationId: Id, category: Id) =>
    path`/automations/${automationId}/states/${category}`,

  // Automations
  DEVICE: (deviceId: Id) => path`/devices/${deviceId}`,
  CREATE_CONNECTED_AUTOMATION: '/devices/automations',
  START_CONNECTED_AUTOMATIONS_DISCOVER: (automationId: Id) => path`/automations/${automationId}/discover`,
  GET_AUTOMATION_COMMANDS: (automationId: Id, language: string) =>
    path`/automations/${automationId}/commands?language=${language}`,
  EXECUTE_AUTOMATION_COMMAND: (automationId: Id, command: Id) => path`/automations/${automationId}/commands/${command}`,
  GET_AUTOMATION_INFO: (automationId: Id) => path`/automations/${automationId}/info`,
  GET_AUTOMATION_FEATURES: (automationId: Id) => path`/automations/${automationId}/features`,
  GET_AUTOMATION_SAFETY_INPUTS: (automationId: Id) => path`/automations/${automationId}/safetyinputs`,
  // The language is always written, so the category follows with "&". A category of 0 is left out,
  // as if none had been asked for.
  SETTINGS: (automationId: Id, language: string, category?: Id) =>
    path`/automations/${automationId}/settings?language=${language}` + whenGiven('&category=', category),
  UPDATE_SETTINGS: (automationId: Id) => path`/automations/${automationId}/settings`,
  PASSWORD_VERIFY: (automationId: Id) => path`/automations/${automationId}/password/verify`,
  PASSWORD_CHANGE: (automationId: Id) => path`/automations/${automationId}/password`,
  // Virtual automations live under `/multiio`, not `/automations`, so their identifiers must not
  // be given to the entries above.
  GET_VIRTUAL_AUTOMATION_INFO: (automationId: Id) => path`/multiio/${automationId}/info`,
  GET_VIRTUAL_AUTOMATION_COMMANDS: (automationId: Id) => path`/multiio/${automationId}/commands`,
  EXECUTE_VIRTUAL_AUTOMATION_COMMAND: (automationId: Id, command: Id) =>
    path`/multiio/${automationId}/commands/${command}`,
  EDIT_TERMINAL_VIRTUAL_AUTOMATION: (automationId: Id) => path`/multiio/${automationId}/terminal`,

  // Board users
  TRANSMITTERS: (automationId: Id) => path`/automations/${automationId}/boardusers?nopagination=true`,
  // The query alone narrows this down to one entry: without `position` and `code` the address
  // equals that of `DELETE_ALL_TRANSMITTERS`.
  DELETE_TRANSMITTERS: (automationId: Id, position: Id, code: Id) =>
    path`/automations/${automationId}/boardusers?position=${position}&code=${code}`,
  DELETE_ALL_TRANSMITTERS: (automationId: Id) => path`/automations/${automationId}/boardusers`,
  TRANSMITTER_GROUP: (automationId: Id) => path`/automations/${automationId}/boardusers/groups`,
  TRANSMITTERS_INFO: (automationId: Id, language: string) =>
    path`/automations/${automationId}/boardusers/info?language=${language}`,
  // `seconds` goes out under the name `timeout`.
  LOCAL_ACQUISITION: (automationId: Id, mode: Id, seconds: number) =>
    path`/automations/${automationId}/boardusers/acquire?mode=${mode}&timeout=${seconds}`,

  // Exported lists of board users
  BOARDUSERS_IMPORT: (automationId: Id, listId: Id, userId?: Id) =>
    path`/automations/${automationId}/boardusers/${listId}/import` + whenGiven('?userId=', userId),
  /** Here 0 is a valid identifier: only a missing one is left out. */
  GET_ALL_BOARDUSERSLISTS: (userId?: Id | null, modelId?: Id | null) => {
    // `!= null` is false for null and undefined but lets 0 through, which `whenGiven` would drop.
    // A missing part is `false` and gets filtered out, so no stray "&" remains: 0 and 4 give
    // `userId=0&modelId=4`, undefined and 4 give `modelId=4`.
    const query = [userId != null && path`userId=${userId}`, modelId != null && path`modelId=${modelId}`]
      .filter(Boolean)
      .join('&');
    // Without any part the "?" is left out as well.
    return query ? `/v1/devices/boardusers?${query}` : '/v1/devices/boardusers';
  },
  GET_BOARDUSERSLIST: (listId: Id, userId?: Id) =>
    path`/v1/devices/boardusers/${listId}` + whenGiven('?userId=', userId),
  CREATE_BOARDUSERSLIST: (userId?: Id) => `/v1/devices/boardusers/export${whenGiven('?userId=', userId)}`,
  // The same address as `GET_BOARDUSERSLIST`; reading and renaming differ in the HTTP method.
  RENAME_BOARDUSERSLIST: (listId: Id, userId?: Id) =>
    path`/v1/devices/boardusers/${listId}` + whenGiven('?userId=', userId),
  // The version is required and opens the query, so the user's part begins with "&" here and with
  // "?" in the two entries above.
  DELETE_BOARDUSERSLIST: (listId: Id, version: Id, userId?: Id) =>
    path`/v1/devices/boardusers/${listId}?version=${version}` + whenGiven('&userId=', userId),

  // Tasks
  CREATE_TASK: (automationId: Id) => path`/automations/${automationId}/boardusers/synctask`,
  // `running` is a switch: false and undefined both leave the part out, and `running=false` is
  // never sent. `reverseorder` is always there, so each optional part can begin with "&". The
  // arguments 7, 0, undefined and true give `?running=true&reverseorder=true&size=0&userid=7`.
  GET_TASKS: (userId?: Id, siteId?: Id, deviceId?: Id, running?: boolean) =>
    `/tasks?${running ? 'running=true&' : ''}reverseorder=true&size=0` +
    whenGiven('&userid=', userId) +
    whenGiven('&siteid=', siteId) +
    whenGiven('&deviceid=', deviceId),
  GET_TASKS_STATES: (language: string) => path`/tasks/states?language=${language}`,
  // Here the user is the only query part, so it brings its own "?"; without a user the address is
  // just `/tasks/abort`.
  ABORT_TASKS: (userId?: Id) => `/tasks/abort${whenGiven('?userid=', userId)}`,

  // Sharing
  SHARE_DEVICE: '/devices/share',
  // The address is appended after the template, not inserted into it. `path` would encode the
  // result of `encodedOnce` a second time and turn `a%2Bb%40c.it` into `a%252Bb%2540c.it`.
  DELETE_PENDING_SHARE_DEVICE_REQUEST: (deviceId: Id, email: string) =>
    path`/share-device-pending-invitations?deviceId=${deviceId}&email=` + encodedOnce(email),
  DELETE_SHARE_DEVICE_TO_USER: (deviceId: Id, userId: Id) =>
    path`/devices/delete/share?deviceId=${deviceId}&userId=${userId}`,

  // Timers, special days and clock. The position -1 stands for all entries.
  GET_TIMERS_INFO: (automationId: Id, language?: string) =>
    path`/automations/${automationId}/timers/info` + whenGiven('?language=', language),
  TIMERS: (automationId: Id) => path`/automations/${automationId}/timers`,
  // `??` is essential here: 0 is the first position, and `||` would turn it into -1, which
  // addresses all timers instead of one.
  DELETE_TIMERS: (automationId: Id, position?: number | null) =>
    path`/automations/${automationId}/timers?position=${position ?? -1}`,
  GET_SPECIALDAYS_INFO: (automationId: Id, language?: string) =>
    path`/automations/${automationId}/timers/specialdays/info` + whenGiven('?language=', language),
  SPECIALDAYS: (automationId: Id) => path`/automations/${automationId}/timers/specialdays`,
  // Null gives -1 just as undefined does, so a caller that means a single special day must make
  // sure that it has a position.
  DELETE_SPECIALDAY: (automationId: Id, position?: number | null) =>
    path`/automations/${automationId}/timers/specialdays?position=${position ?? -1}`,
  SET_RTC: (automationId: Id) => path`/automations/${automationId}/setrtc`,

  // Backups and templates
  GET_BACKUPS: (deviceId: Id, userId?: Id, model?: Id, name?: string, page = 1, size = 5) =>
    path`/v1/devices/backups?page=${page}&size=${size}&deviceId=${deviceId}` +
    whenGiven('&name=', name) +
    whenGiven('&model=', model) +
    whenGiven('&userId=', userId),
  // The same collection that `GET_BACKUPS` reads, here without paging and filters.
  EXPORT_BACKUP: (userId?: Id) => `v1/devices/backups${whenGiven('?userId=', userId)}`,
  RENAME_BACKUP: (backupId: Id, userId?: Id) => path`v1/devices/backups/${backupId}` + whenGiven('?userId=', userId),
  DELETE_BACKUPS: (backupId: Id, userId?: Id) => path`/v1/devices/backups/${backupId}` + whenGiven('?userId=', userId),
  // Names only the backup and no automation, unlike `RESTORE_TEMPLATE`, which needs the automation
  // that is to receive the template.
  RESTORE_BACKUP: (backupId: Id, userId?: Id) =>
    path`/automations/backups/${backupId}/restore` + whenGiven('?userId=', userId),
  // The parameter goes out as `bvq`: 'B 1' gives `?bvq=B%201`, and no value leaves the bare
  // collection.
  GET_TEMPLATES: (boardClass?: Id) => `/v1/devices/templates${whenGiven('?bvq=', boardClass)}`,
  CREATE_TEMPLATE: 'v1/devices/templates',
  RENAME_TEMPLATE: (templateId: Id) => path`v1/devices/templates/${templateId}`,
  // Deleting needs the template's version, while the address for renaming carries none.
  DELETE_TEMPLATES: (templateId: Id, version: Id) => path`/v1/devices/templates/${templateId}?version=${version}`,
  RESTORE_TEMPLATE: (automationId: Id, templateId: Id) =>
    path`/automations/${automationId}/templates/${templateId}/restore`,
};

export const QIRO_GATEWAYS_API = {
  // The keycode forms a whole segment of the path, so "." and ".." make this throw. A caller that
  // takes the text from a label has to expect that error.
  CREATE_GATEWAY: (keycode: string) => path`/devices/gateways/${keycode}`,
  CREATE_SUBGATEWAY: (keycode: string) => path`/devices/subgateways/${keycode}`,
  GET_GATEWAY_INFO: (gatewayId: Id) => path`/gateways/${gatewayId}/info`,
  GET_SUBGATEWAY_INFO: (subGatewayId: Id) => path`/subgateways/${subGatewayId}/info`,
  GET_GATEWAY_SIGNAL: (gatewayId: Id) => path`/gateways/${gatewayId}/signallevel`,
  GET_SUBGATEWAY_SIGNAL: (subGatewayId: Id) => path`/subgateways/${subGatewayId}/signallevel`,
  DO_GATEWAY_INIT: (gatewayId: Id) => path`/gateways/${gatewayId}`,
  DO_SUBGATEWAY_INIT: (gatewayId: Id, subGatewayId: Id) => path`/gateways/${gatewayId}/subgateways/${subGatewayId}`,
  // An automation can be addressed directly below a gateway, as here, or below a subgateway, as in
  // the next entry, which then needs all three identifiers.
  DO_AUTOMATION_GATEWAY_INIT: (gatewayId: Id, automationId: Id) =>
    path`/gateways/${gatewayId}/automations/${automationId}`,
  DO_AUTOMATION_SUBGATEWAY_INIT: (gatewayId: Id, subGatewayId: Id, automationId: Id) =>
    path`/gateways/${gatewayId}/subgateways/${subGatewayId}/automations/${automationId}`,
  DO_VIRTUAL_DEVICE_INIT: (deviceId: Id) => path`/multiio/${deviceId}`,
  REMOTE_CLIENTS: (gatewayId: Id, userId: Id) => path`/gateways/${gatewayId}/remoteclients?userid=${userId}`,
  // All parameters have the type `Id`, so the compiler does not notice swapped arguments. The
  // order follows the path: first the gateway, then what lies below it.
  EDIT_REMOTE_CLIENTS: (gatewayId: Id, slotId: Id) => path`/gateways/${gatewayId}/remoteclients/${slotId}`,
  // The user is part of the path here, whereas `REMOTE_CLIENTS` passes the user in the query.
  MANAGE_REMOTE_MAX_ENABLED: (gatewayId: Id, userId: Id) => path`/gateways/${gatewayId}/share/${userId}`,
};

/**
 * Holds two families: ordinary installations under `sites`, and those without a gateway under
 * `v1/local/sites`. Their identifiers are not interchangeable between the two.
 */
export const QIRO_INSTALLATIONS_API = {
  // Technicians read their list from another address. A missing flag counts as false and gives
  // `/sites`.
  GET_INSTALLATIONS_LIST: (isTechnician?: boolean) => (isTechnician ? '/sites-ext-techacl' : '/sites'),
  CREATE_NEW_INSTALLATION: '/sites',
  MODIFY_INSTALLATIONS: (siteId: Id) => path`/sites/${siteId}`,
  TRANSFER: '/sites/transfer',
  GET_TRANSFER_SITES: '/transfer-sites',
  DELETE_TRANSFER_SITE: (transferId: Id) => path`/transfer-sites/${transferId}`,
  ASSINGN_TECHNICIAN_TO_INSTALLATION: (siteId: Id, technicianId: Id) =>
    path`/sites/${siteId}/assign-technician/${technicianId}`,
  // Needs no technician, unlike the assignment: the installation alone tells whose assignment
  // ends.
  UNASSIGN_TECHNIACIAN_TO_INSTALLATION: (siteId: Id) => path`/sites/${siteId}/unassign-technician`,
  ASSOCIATE_CONTACT_TO_INSTALLATION: 'v1/sites/assign',
  REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION: (siteId: Id) => path`/v1/sites/${siteId}/unassign`,

  // Installations without a gateway, kept by the cloud as versioned documents
  LOCAL_INSTALLATION: 'v1/local/sites',
  GET_LOCAL_INSTALLATION: (userId?: Id) => `v1/local/sites${whenGiven('?userid=', userId)}`,
  EDIT_LOCAL_INSTALLATION: (siteId: Id) => path`v1/local/sites/${siteId}`,
  DELETE_LOCAL_INSTALLATION: (siteId: Id, version: Id) => path`v1/local/sites/${siteId}?version=${version}`,
  // Apart from the leading slash this is the address of `EDIT_LOCAL_INSTALLATION`; a GET brings
  // the full document with its devices, a PATCH changes the installation.
  GET_LOCAL_SITE_DATA_BY_ID: (siteId: Id) => path`/v1/local/sites/${siteId}`,
  UPLOAD_LOCAL_SITE_DATA: '/v1/local/sites/sync',
  ASSOCIATE_CONTACT_TO_LOCAL_INSTALLATION: 'v1/local/sites/assign',
  // Takes a version, which its counterpart for ordinary installations,
  // `REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION`, does not.
  REMOVE_ASSOCIATE_CONTACT_TO_LOCAL_INSTALLATION: (siteId: Id, version: Id) =>
    path`/v1/local/sites/${siteId}/unassign?version=${version}`,
  LOCAL_DATA_MIGRATION: '/v1/local/migrate',
  GET_ALL_LOCAL_DATA_VERSIONING: 'v1/local/data/versions',

  // Support requests
  TICKETS: 'support/tickets',
  CLOSE_TICKETS: (ticketId: Id) => path`/support/tickets/${ticketId}/close`,
  TICKET_SEEN: (ticketId: Id) => path`/support/tickets/${ticketId}/seen`,
};

export const QIRO_FIRMWARES_API = {
  // Test firmware has to be asked for explicitly; without an argument the query is left out
  // altogether.
  GET_FIRMWARES_LIST: (test = false) => (test ? 'firmwares?test=true' : 'firmwares'),
  // The default applies only if `stage` is undefined, so device 7 alone gives
  // `/v1/devices/7/updates?stage=prod`.
  FW_UPDATES: (deviceId: Id, stage: FwStage = FwStage.PROD) => path`/v1/devices/${deviceId}/updates?stage=${stage}`,
};

/**
 * Everything except `GET_MODULES_CONFIG` lies below one gateway, whose identifier is always the
 * first argument.
 */
export const QIRO_VYKA_API = {
  GET_MODULES_CONFIG: 'v1/vyka/modules/config',
  GET_MODULES_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/modules`,
  PATCH_MODULE: (gatewayId: Id, moduleId: Id) => path`v1/vyka/${gatewayId}/modules/${moduleId}`,
  GET_TONES_DTMF_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/dtmftones`,
  PATCH_TONE: (gatewayId: Id, toneId: Id) => path`v1/vyka/${gatewayId}/dtmftones/${toneId}`,
  GET_ACTIONS_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/actions`,
  GET_UNIT_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/units`,
  GET_UNIT: (gatewayId: Id, unitId: Id) => path`v1/vyka/${gatewayId}/units/${unitId}`,
  GET_CONTACTS_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/contacts`,
  GET_CONTACT: (gatewayId: Id, contactId: Id) => path`v1/vyka/${gatewayId}/contacts/${contactId}`,
  ACRULES_LIST_URL: (gatewayId: Id) => path`v1/vyka/${gatewayId}/acrules`,
  ACRULE_URL: (gatewayId: Id, ruleId: Id) => path`v1/vyka/${gatewayId}/acrules/${ruleId}`,
  // The titles belong to a single rule, so this extends `ACRULE_URL` and needs the same two
  // identifiers.
  ACRULE_TITLES_URL: (gatewayId: Id, ruleId: Id) => path`v1/vyka/${gatewayId}/acrules/${ruleId}/titles`,
  GET_KEYPADS_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/keypads`,
  PATCH_KEYPAD: (gatewayId: Id, keypadId: Id) => path`v1/vyka/${gatewayId}/keypads/${keypadId}`,
  GET_TAGS_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/tags`,
  PATCH_TAG: (gatewayId: Id, tagId: Id) => path`v1/vyka/${gatewayId}/tags/${tagId}`,
  START_TAG_ACQUIRE: (gatewayId: Id) => path`v1/vyka/${gatewayId}/tags/acquire/start`,
  STOP_TAG_ACQUIRE: (gatewayId: Id) => path`v1/vyka/${gatewayId}/tags/acquire/stop`,
  GET_TIMESLICES_LIST: (gatewayId: Id) => path`v1/vyka/${gatewayId}/timeslices`,
  PATCH_TIMESLICE: (gatewayId: Id, timesliceId: Id) => path`v1/vyka/${gatewayId}/timeslices/${timesliceId}`,
  WRITE_CONFIG: (gatewayId: Id) => path`v1/vyka/${gatewayId}/writeconfig`,
  GET_TASKS_ACTIVE: (gatewayId: Id) => path`v1/vyka/${gatewayId}/tasks/active`,
  // The task's identifier takes the place in the path where `GET_TASKS_ACTIVE` and `ABORT_TASKS`
  // have the fixed words `active` and `abort`.
  GET_TASK_STATUS: (gatewayId: Id, taskId: Id) => path`v1/vyka/${gatewayId}/tasks/${taskId}`,
  ABORT_TASKS: (gatewayId: Id) => path`v1/vyka/${gatewayId}/tasks/abort`,
  GET_CHANGES: (gatewayId: Id) => path`v1/vyka/${gatewayId}/changes`,
};

export const QIRO_NOTIFICATIONS_API = {
  GET_NOTIFICATIONS: (appId: string, language: string) => path`v1/notifications?appid=${appId}&language=${language}`,
};

export const QIRO_SCENARIOS_API = {
  GET_SCENARIOS_LIST: (userId?: Id) => `sceneries${whenGiven('?userId=', userId)}`,
  EDIT_SCENARIO: (scenarioId: Id) => path`sceneries/${scenarioId}`,
  // The same address as `EDIT_SCENARIO`, so the HTTP method decides whether the scenario is
  // changed or removed.
  REMOVE_SCENARIO: (scenarioId: Id) => path`sceneries/${scenarioId}`,
  // Running a scenario has a root of its own, `schedule/scenery`, in the singular, unlike the
  // collection `sceneries`.
  EXECUTE_SCENARIO: (scenarioId: Id) => path`schedule/scenery/${scenarioId}`,
};

export const QIRO_DATAXML_API = {
  // A function although the address is fixed, like `GET_DEVICES_CATEGORIES`: callers have to call
  // it, and passing the function itself would not give an address.
  GET_DATAXML: () => '/dataxml',
};

/** The requests to a gateway or the QIRO KEY on its own access point. */
export const QIRO_GW_LOCAL_API = {
  GET_DEVICE_INFO: '/client?command=info',
  GET_LOG: '/client?command=log',
  GET_WIFI_INFO: '/config?command=wifi',
  WIFI_SCAN: '/config?command=wifi_scan',
  REBOOT: '/config?command=reboot',
  FACTORY_RESET: '/config?command=factory',
  SET_AP_PASSWORD: '/config?command=ap_cfg',
  SET_STATION_MODE: '/config?command=sta_cfg',
  SET_CLOUD_ENV: '/config?command=cld_cfg',
  SET_ETH_CONFIG: '/config?command=eth_cfg',
};

/** Pages of the cloud's website. */
export const QIRO_CONNECT_PATHS = {
  // Role and language are parts of the file name, not segments of the path: false and 'it' give
  // `condizioni_generali_user_it.html`. The address is written even for a language that has no
  // such page.
  GENERAL_CONDITIONS: (isTechnician: boolean, language: string) =>
    path`/assets/static_pages/condizioni_generali_${isTechnician ? 'technician' : 'user'}_${language}.html`,
  INFO_REGISTERED_DATA: (language: string) => path`/assets/static_pages/informativa_dati_registrati_${language}.html`,
  PRIVACY_POLICY: (language: string) => path`/assets/static_pages/privacy_${language}.html`,
  BUS_CALCULATION: (language: string) => path`/tools/accessories/busCalculation?qiroInfo=false&language=${language}`,
  /** Contains the user's access token: never log or store this address. */
  APP_HELPER: (language: string, token: string) =>
    path`/tools/accessories/helper?qiroInfo=false&language=${language}&token=${token}&appid=${expo.android.package}`,
};
