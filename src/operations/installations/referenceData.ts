/*
 * Fetches the reference tables in the language of the app and returns each in the form in which
 * the store keeps it. The operations choose their source by the connection: some return the stored
 * table when offline, and those for automation errors and states use the board library on a local
 * connection. Models are fetched with the translations from the store, so the translations have to
 * be loaded before them. The configuration states are read for each model, either for all of the
 * user's devices or for one model on demand.
 */
import { devicesApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { getAvailableAutomationErrors, getAvailableAutomationStates } from '../../devicelibs';
import type { DeviceConfigurationStates } from '../../domain/devices/deviceStatus';
import type { DeviceModels } from '../../domain/devices/modelCatalogue';
import { installationsSelectors } from '../../domain/installations';
import { accepted, refuse } from '../operation';
import { installationsOperation } from './installationsOperation';

const { getAppLanguageCodeFormattedBE, isLocalConnection, isOffline } = settingsSelectors;

// The texts and tables that name devices, their states and their errors on every screen. Offline, and when the cloud
// sends none, those in the store stay.

export const fetchTranslations = installationsOperation(
  'FETCH_TRANSLATIONS',
  'fetchTranslations',
  async (_, { getState }) => {
    // This path takes the language in lower case, such as en-en, while the other requests send
    // en-EN.
    const answer = await devicesApi.getTranslations(getAppLanguageCodeFormattedBE(getState()).toLowerCase());
    return accepted(answer, { message: 'ERROR ON FETCH TRANSLATIONS' }).data;
  },
);

export const fetchDeviceCategories = installationsOperation(
  'FETCH_DEVICE_CATEGORIES',
  'fetchDeviceCategories',
  async (_, { getState }) => {
    const state = getState();
    if (isOffline(state)) return installationsSelectors.getCurrentState(state).deviceCategories.data;
    const answer = await devicesApi.getDeviceCategories();
    const { items } = accepted(answer, { message: 'ERROR ON FETCH DEVICE CATEGORIES' });
    // An empty list becomes undefined, which means that nothing was sent. An empty array would
    // count as a new table and wipe out the categories.
    return items.length ? items : undefined;
  },
);

export const fetchDeviceModels = installationsOperation(
  'FETCH_DEVICE_MODELS',
  'fetchDeviceModels',
  async (_, { getState }): Promise<DeviceModels | undefined> => {
    const state = getState();
    if (isOffline(state)) return installationsSelectors.getDeviceModels(state);
    // The cloud describes a model by a key, and the translations passed here turn it into words.
    // If they are fetched later, the models have to be fetched again to get their texts.
    const answer = await devicesApi.getDeviceModels(
      { page: 1, size: 0, language: getAppLanguageCodeFormattedBE(state) },
      installationsSelectors.getTranlsations(state),
    );
    const { items } = accepted(answer, { message: 'ERROR ON FETCH DEVICE MODELS' });
    // Turns the list into a table by id, so models 210 and 250 are found under those keys. If an
    // id came twice, the last one would win.
    return items.length ? Object.fromEntries(items.map((model) => [model.id, model])) : undefined;
  },
);

export const fetchDeviceModelsErrorCodes = installationsOperation(
  'FETCH_DEVICE_MODELS_ERROR_CODE',
  'fetchDeviceModelsErrorCodes',
  async (_, { getState }) => {
    const state = getState();
    return isOffline(state)
      ? installationsSelectors.getDevicesModelErrorscode(state)
      : accepted(await devicesApi.getDeviceModelsErrorCodes(getAppLanguageCodeFormattedBE(state))).errorCodes;
  },
);

export const fetchServiceErrors = installationsOperation(
  'FETCH_SERVICE_ERRORS',
  'fetchServiceErrors',
  async (_, { getState }) => {
    const state = getState();
    return isOffline(state)
      ? installationsSelectors.getServiceErrors(state)
      : accepted(await devicesApi.getServiceErrors(getAppLanguageCodeFormattedBE(state))).data.items;
  },
);

export const fetchAutomationErrors = installationsOperation(
  'FETCH_AUTOMATIONS_ERRORS',
  'fetchAutomationErrors',
  async (_, { getState }) => {
    const state = getState();
    // Decided by the local connection and not by `isOffline`: the board library has this table
    // itself, so a phone that is joined to a board gets it without the cloud.
    return isLocalConnection(state)
      ? getAvailableAutomationErrors().errors
      : accepted(await devicesApi.getAutomationModelsErrors(getAppLanguageCodeFormattedBE(state))).errors;
  },
);

export const fetchAutomationStates = installationsOperation(
  'FETCH_AUTOMATIONS_STATES',
  'fetchAutomationStates',
  async (_, { getState }) => {
    const state = getState();
    return isLocalConnection(state)
      ? getAvailableAutomationStates().states
      : accepted(await devicesApi.getAutomationModelsStates(getAppLanguageCodeFormattedBE(state))).states;
  },
);

/** The configuration states of every model that the user has. */
export const fetchAllDeviceModelsConfigurationStates = installationsOperation(
  'FETCH_DEVICES_MODEL_CONFIGURATION_STATES',
  'fetchAllDeviceModelsConfigurationStates',
  async (_, { getState }) => {
    const state = getState();
    // Starts empty instead of from the held table, so models that the user no longer has drop out.
    const states: DeviceConfigurationStates = {};
    // The set makes one request for each model, however many devices share it. The requests run
    // one after another.
    for (const modelId of new Set(installationsSelectors.getAllUserDevices(state).map((device) => device.modelId))) {
      // A device may have no model id, and then there is nothing to ask for.
      if (!modelId) continue;
      const answer = await devicesApi.getDeviceModelsConfiguration(modelId, getAppLanguageCodeFormattedBE(state));
      // A model that is refused is left out without stopping the others. As it is then missing
      // from the table, the operation for a single model can still fetch it later.
      if (answer.success && answer.data) states[modelId] = answer.data;
    }
    return states;
  },
);

export const fetchAllDeviceModelsConfigurationSingleId = installationsOperation(
  'FETCH_DEVICES_MODEL_CONFIGURATION_SINGLE_ID',
  'fetchAllDeviceModelsConfigurationSingleId',
  async (modelId: number, { getState }) => {
    const state = getState();
    const held = installationsSelectors.getDeviceModelsConfiguration(state);
    // A model that is already held costs no request. The whole table is returned, because the
    // result has the same form in both cases.
    if (held[modelId]) return held;
    const { success, data, errorMessage, errorCode } = await devicesApi.getDeviceModelsConfiguration(
      modelId,
      getAppLanguageCodeFormattedBE(state),
    );
    // The new model is added to a copy, so the table in the store isn't changed directly. A
    // success without data is refused like a failure; storing it would leave an empty entry for
    // the model.
    return success && data ? { ...held, [modelId]: data } : refuse({ message: errorMessage, code: errorCode });
  },
);
