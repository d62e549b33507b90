/*
 * Fetches reference data about devices, such as models, error texts and states, and converts it
 * into the app's records. Each method of the api joins one GET path to one transformer and keeps
 * nothing between calls. The transformers treat missing data differently, and callers depend on
 * it: categories and models fall back to an empty list, whereas most other lists are mapped
 * without a fallback, so that an incomplete answer fails. The translations are passed on as they
 * come, and their success is judged by the HTTP status.
 */
import type { AxiosResponse } from 'axios';
import type {
  AutomationErrorDescription,
  AutomationStateDescription,
  CloudTranslations,
  DeviceCategory,
  DeviceConfigurationState,
  DeviceErrorCode,
  DeviceModelEntry,
  RegistryCheckResult,
  ServiceErrorDescription,
} from '../../domain/records/devices';
import type { CloudPaging } from '../../domain/records/paging';
import { type ApiClient, answered, answeredBody, type Envelope } from '../answers';
import { QIRO_DEVICES_API } from '../paths';
import { type FullEnvelope, fieldsOf, transformerGeneric, type Wire } from './generic.transformers';

/**
 * A refusal gives `success: false` with an empty list, and its error code and message are not
 * passed on. The default name replaces only an undefined `CategoryName`, not a null.
 */
export const transformerDeviceCategories = (
  body: Envelope<{ Categories?: { CategoryId: number; CategoryName?: string }[] }>,
) => ({
  success: body.Success,
  items: (body.Data?.Categories ?? []).map(
    ({ CategoryId, CategoryName = '' }): DeviceCategory => ({ id: CategoryId, name: CategoryName }),
  ),
});

/**
 * Only the listed fields are copied. If a required field of `DeviceModelEntry` is missing from the
 * list, the compiler complains, but a forgotten optional one is dropped silently.
 */
const readModel = (model: Wire<DeviceModelEntry>): DeviceModelEntry =>
  fieldsOf(
    model,
    'Id',
    'CategoryId',
    'CategoryName',
    'BoardClass',
    'BoardId',
    'BoardName',
    'BoardProductName',
    'BoardProductCode',
    'BoardDescription',
    'BoardPower',
    'BoardInputs',
    'BoardOutputs',
    'LocalInputs',
    'LocalOutputs',
    'ProductName',
    'SeriesName',
    'Description',
    'IconName',
    'MotorProductCode',
    'MotorPower',
    'MotorDescription',
    'MaxAutomations',
    'MaxSubGateways',
    'AvailableServices',
    'Sharable',
    'Vpn',
    'MobileRemotes',
    'SignalLevel',
  );

/** The catalogue comes without an envelope. An empty one is a success, too. */
export const transformerDeviceModels = (body?: { Models?: Wire<DeviceModelEntry>[]; Paging?: Wire<CloudPaging> }) => ({
  success: true,
  items: (body?.Models ?? []).map(readModel),
  pagingData: body?.Paging,
});

/** In the catalogue a model's description is the key of a translation. */
export const translateDeviceModels = <Result extends { items?: DeviceModelEntry[] }>(
  models: Result,
  translations?: CloudTranslations,
): Result => {
  // Without translations the very same object goes back, and the descriptions remain keys.
  if (!translations || !models.items) return models;
  // `||` makes an empty translation fall back to the key, as a missing one does: `SLIDING_GATE`
  // becomes `Schiebetor` in German, but `BARRIER` without an entry stays `BARRIER`. The models are
  // copied, so the caller's objects keep their keys.
  const items = models.items.map((model) => ({
    ...model,
    description: translations[model.description ?? ''] || model.description,
  }));
  // The spread keeps the other fields of the result, such as `success` and `pagingData`.
  return { ...models, items };
};

/**
 * `Data` is read without `?.` here, so an answer that lacks it makes the call fail, even when it
 * is a refusal.
 */
export const transformerDeviceModelsErrorCodes = (body: FullEnvelope<{ ErrorCodes: Wire<DeviceErrorCode>[] }>) => ({
  ...transformerGeneric(body),
  errorCodes: body.Data.ErrorCodes.map(
    (errorCode): DeviceErrorCode => fieldsOf(errorCode, 'ErrorCodeId', 'Name', 'Description'),
  ),
});

/**
 * The `?.` covers only `Data`. A refusal without `Data` gives `data: undefined` and keeps its
 * error fields, but a `Data` without `ConfigurationStates` throws.
 */
export const transformerDeviceModelsConfiguration = (
  body: Envelope<{ ConfigurationStates: Wire<DeviceConfigurationState>[] }>,
) => ({
  ...transformerGeneric(body),
  data: body.Data?.ConfigurationStates.map(
    (state): DeviceConfigurationState => fieldsOf(state, 'Id', 'Name', 'Description'),
  ),
});

/** Also reads the board library's answer. */
export const transformerAutomationsModelsErrors = (body: Envelope<{ Errors: Wire<AutomationErrorDescription>[] }>) => ({
  ...transformerGeneric(body),
  errors: body.Data?.Errors.map(
    (error): AutomationErrorDescription => fieldsOf(error, 'Id', 'Name', 'Description', 'ErrorLevel'),
  ),
});

/** Also reads the board library's answer. */
export const transformerAutomationsModelsStates = (body: Envelope<{ States: Wire<AutomationStateDescription>[] }>) => ({
  ...transformerGeneric(body),
  states: body.Data?.States.map(
    (state): AutomationStateDescription => fieldsOf(state, 'Id', 'Name', 'Description', 'ErrorLevel', 'StatusCategory'),
  ),
});

/**
 * `data` is an object even for a refusal without `Data`; its `language` and `items` are then
 * undefined.
 */
export const transformerServiceErrors = (
  body: Envelope<{ Language?: string; Items: Wire<ServiceErrorDescription>[] }>,
) => ({
  ...transformerGeneric(body),
  data: {
    language: body.Data?.Language,
    items: body.Data?.Items.map((error): ServiceErrorDescription => fieldsOf(error, 'Id', 'Name', 'Description')),
  },
});

/**
 * `Online` is typed as unknown because the wire value is compared as a number while the record
 * holds a boolean. Only the number 1 means online: 0, `true`, the text '1' and a missing value all
 * give false.
 */
export const transformerRegistry = (
  body: Envelope<Omit<Wire<RegistryCheckResult>, 'Online'> & { Online?: unknown }>,
) => ({
  ...transformerGeneric(body),
  data: {
    ...fieldsOf(
      body.Data,
      'Id',
      'Serial',
      'Keycode',
      'ModelId',
      'BoardType',
      'HwVersion',
      'FwVersion',
      'HasOwner',
      'BelongsToMe',
    ),
    online: body.Data?.Online === 1,
  } satisfies RegistryCheckResult,
});

/**
 * This answer has no envelope, so success comes from the status, and only 200 counts. A 204, for
 * example, would be reported as unsuccessful.
 */
export const transformerTranslations = ({ status, data }: AxiosResponse<CloudTranslations>) => ({
  success: status === 200,
  data,
});

/** Device models, categories, error and state texts, in the requested language. */
export const createCatalogueApi = ({ client }: ApiClient) => ({
  getDeviceCategories: () =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_DEVICES_CATEGORIES()), transformerDeviceCategories),

  /** Ignores `page` and `size`: the cloud always sends the whole catalogue. */
  getDeviceModels: (options?: { page?: number; size?: number; language?: string }, translations?: CloudTranslations) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_DEVICES_MODELS_V1(options)), (body) =>
      translateDeviceModels(transformerDeviceModels(body), translations),
    ),

  getDeviceModelsErrorCodes: (language: string) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_DEVICE_MODEL_ERRORS(language)), transformerDeviceModelsErrorCodes),

  getDeviceModelsConfiguration: (modelId: number, language: string) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_DEVICE_MODEL_COONFIGURATION_STATE(modelId, language)),
      transformerDeviceModelsConfiguration,
    ),

  // To look a gateway up by its serial number, pass undefined as the keycode. `userId` is needed
  // only for a customer's gateway.
  getRegistry: (keycode?: string, serial?: string, userId?: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_REGISTRY(keycode, serial, userId)), transformerRegistry),

  getAutomationModelsErrors: (language: string) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_AUTOMATIONS_ERRORS(language)), transformerAutomationsModelsErrors),

  getAutomationModelsStates: (language: string) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_AUTOMATIONS_STATES(language)), transformerAutomationsModelsStates),

  getServiceErrors: (language: string) =>
    answeredBody(client.get(QIRO_DEVICES_API.SERVICE_ERRORS(language)), transformerServiceErrors),

  // Uses `answered` instead of `answeredBody`, because the transformer needs the status as well as
  // the body.
  getTranslations: (language: string) =>
    answered(client.get(QIRO_DEVICES_API.GET_TRANSLATIONS(language)), transformerTranslations),
});
