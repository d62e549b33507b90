/*
 * Lists which parts of each slice are stored on the phone, and wraps the reducers so that they
 * take these parts back. One configuration object serves both sides: the wrapped reducer restores
 * by it, and the table at the end offers it under the slice's key in the store. A part that is not
 * listed is not stored, and keeps its current value when copies are restored.
 */
import { authInitialState } from '../../account';
import { installationsInitialState } from '../../domain/installations';
import { STORE_KEY } from '../../domain/storeKey';
import { vykaInitialState } from '../../features/accesscontrol/data';
import { backupConfigurationInitialState } from '../../features/backups';
import { firmwaresInitialState } from '../../features/firmware';
import { ticketsInitialState } from '../../features/support';
import { timersInitialState } from '../../features/timers';
import { technicianQiroKeyInitialState } from '../../local/qiroKey';
import { settingsInitialState } from '../settings';
import type { PersistConfig } from './persistConfig';
import { persistReducer } from './persistReducer';

/**
 * `login.data` is a single record here. Its two tokens are cut out of the open copy and stored as
 * one entry under that path, while its other members stay in the open copy. With `customers.data`
 * among the lists, a stored value that is not a list is ignored; otherwise its undefined initial
 * value would let any type through.
 */
const authPersistConfig: PersistConfig = {
  key: STORE_KEY.STATE_AUTH,
  kept: ['user.data', 'login.data', 'customers.data', 'isFirstLogin'],
  lists: ['customers.data'],
  secrets: { records: 'login.data', members: ['accessToken', 'refreshToken'] },
  // A login gets new tokens, and shows the carousel again.
  freshAfterLogout: ['login.data', 'isFirstLogin'],
};

/**
 * The name of the current Wi-Fi network is part of this slice but not kept, so a copy never brings
 * back an old connection.
 */
const settingsPersistConfig: PersistConfig = {
  key: STORE_KEY.STATE_SETTINGS,
  kept: ['rememberLoginInfo', 'appLanguageCode', 'busConsumptionCalculationDontShow'],
  ofPhone: ['appLanguageCode'],
};

/**
 * Most paths end at `data`, so members next to it are left out unless they have a path of their
 * own, as `notifications.error` has. Changes are found by comparing the value at each path by
 * identity, so a change elsewhere in the slice does not count.
 */
const installationsPersistConfig: PersistConfig = {
  key: STORE_KEY.STATE_INSTALLATIONS,
  kept: [
    'installations.data',
    'allAutomationErrors',
    'allAutomationStates',
    'allServiceErrors.data',
    'deviceModels.data',
    'taskStates',
    'deviceModels.errorCodes',
    'deviceModels.configurationObjects',
    'allTransmittersData.transmitters.data',
    'allTransmittersData.transmitters.versions',
    'allTransmittersData.transmittersInfo.data',
    'automationSafetyInputs.data',
    'automationCommands.data',
    'automationErrorsList.data',
    'additionalAutomationInfo.data',
    'persistentDeviceFlags',
    'missingBoardUsers',
    'deviceCategories.data',
    'automationFeatures.data',
    'additionalGatewayInfo.data',
    'notifications.data',
    'notifications.error',
    'translations.data',
  ],
  lists: ['deviceModels.errorCodes', 'deviceCategories.data', 'notifications.data'],
};

/**
 * With the star, each member of `localQiroKeys` is a record with an entry of its own. For a record
 * `a`, the entry has the path `localQiroKeys.a` and holds `password` and the two passwords nested
 * in `wifiInfo`; restoring merges them without losing the other members of `wifiInfo`. A new
 * secret member must be added here, or it ends up in the open copy.
 */
const technicianPersistConfig: PersistConfig = {
  key: STORE_KEY.STATE_TECHNICIAN_QIRO_KEY,
  kept: ['localQiroKeys', 'automationParams.data', 'automationParams.settingsDataForSync'],
  secrets: { records: 'localQiroKeys.*', members: ['password', 'wifiInfo.ap.password', 'wifiInfo.station.password'] },
};

/**
 * With an empty list there is no path to copy or to restore, so the slice goes through a restore
 * unchanged.
 */
const ticketsPersistConfig: PersistConfig = { key: STORE_KEY.STATE_TICKETS, kept: [] };

const firmwaresPersistConfig: PersistConfig = {
  key: STORE_KEY.STATE_FIRMWARES,
  kept: ['fwCategories', 'stage', 'lastDateCheck'],
};

const backupConfigurationPersistConfig: PersistConfig = {
  key: STORE_KEY.STATE_BACKUP_CONFIGURATION,
  kept: ['showBackupInfo', 'showConfigurationInfo'],
};

/**
 * Works the other way round: a new top-level member of this slice is stored without a change here,
 * unless it is added to `allBut`.
 */
const timersPersistConfig: PersistConfig = { key: STORE_KEY.STATE_TIMERS, kept: { allBut: ['error', 'loader'] } };

const vykaPersistConfig: PersistConfig = { key: STORE_KEY.STATE_VYKA, kept: [] };

/**
 * The second argument serves as the slice's reducer: `persistReducer` calls it with the state and
 * the action.
 */
export const authPersistReducer = persistReducer(authPersistConfig, authInitialState);
export const settingsPersistReducer = persistReducer(settingsPersistConfig, settingsInitialState);
export const installationsPersistReducer = persistReducer(installationsPersistConfig, installationsInitialState);
export const technicianPersistReducer = persistReducer(technicianPersistConfig, technicianQiroKeyInitialState);
export const ticketsPersistReducer = persistReducer(ticketsPersistConfig, ticketsInitialState);
export const firmwaresPersistReducer = persistReducer(firmwaresPersistConfig, firmwaresInitialState);
export const backupConfigurationPersistReducer = persistReducer(
  backupConfigurationPersistConfig,
  backupConfigurationInitialState,
);
export const timersPersistReducer = persistReducer(timersPersistConfig, timersInitialState);
export const vykaPersistReducer = persistReducer(vykaPersistConfig, vykaInitialState);

/** The configurations of the persisted slices, by their keys in the store. */
export const persistedSlices = {
  auth: authPersistConfig,
  settings: settingsPersistConfig,
  installations: installationsPersistConfig,
  technician_qiro_key: technicianPersistConfig,
  tickets: ticketsPersistConfig,
  firmware: firmwaresPersistConfig,
  backupConfiguration: backupConfigurationPersistConfig,
  timers: timersPersistConfig,
  vyka: vykaPersistConfig,
};
