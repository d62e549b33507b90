import { getUserInfo } from '../../account/auth.selectors';
import { devicesApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { findByIdInDevices } from '../../domain/devices/deviceKinds';
import { AutomationFeaturesEnum } from '../../domain/enumerations/automations';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { AutomationFeature } from '../../domain/records/devices';
import type { Installation } from '../../domain/records/installations';
import { i18n } from '../../i18n/i18n';
import { deviceLibraryMissing } from '../deviceLibraryMissing';
import { accepted, refuse } from '../operation';
import { fetchCommandsForVirtualDevice } from './automationCommands';
import { installationsOperation } from './installationsOperation';
import { requireWriteAccess } from './requirements';

const { isLocalConnection } = settingsSelectors;
const { isReadOnlyMode } = installationsSelectors;

const hasEmail = (state: RootState) => !!getUserInfo(state)?.email;

/** What the app itself offers for every board */
const FEATURES_OF_APP: AutomationFeature[] = [
  { name: AutomationFeaturesEnum.QUICK_SETUP },
  { name: AutomationFeaturesEnum.CLOUD },
];

export const fetchAutomationFeatures = installationsOperation(
  'FETCH_FEATURES',
  'fetchAutomationFeatures',
  async (
    { automationId: id, isLocalInstallation }: { automationId: number; isLocalInstallation?: boolean },
    { getState },
  ) => {
    const state = getState();
    if (isLocalConnection(state) || isLocalInstallation) return deviceLibraryMissing();
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAutomationFeatures(state, id) ?? [] };
    return { id, data: [...accepted(await devicesApi.getAutomationFeatures(id)).data, ...FEATURES_OF_APP] };
  },
);

export const fetchAdditionalAutomationInfo = installationsOperation(
  'FETCH_ADDITIONAL_AUTOMATION_INFO',
  'fetchAdditionalAutomationInfo',
  async (id: number, { dispatch, getState }) => {
    const state = getState();
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAdditionalAutomationInfo(state, id) ?? {} };
    if (isLocalConnection(state)) return deviceLibraryMissing();
    if (installationsSelectors.getDeviceById(state, id)?.modelId !== GatewayModelID.VIRTUAL_DEVICE) {
      return { id, data: accepted(await devicesApi.getAutomationInfo(id)).info };
    }
    // Nobody waits for the commands: how their fetch ends is held beside them.
    dispatch(fetchCommandsForVirtualDevice(id));
    return { id, data: accepted(await devicesApi.getVirtualAutomationInfo(id)).info };
  },
);

export const modifyAutomation = installationsOperation(
  'MODIFY_AUTOMATION',
  'modifyAutomation',
  async (
    {
      deviceId,
      siteId,
      name,
      description,
      iconName,
    }: { deviceId: number; siteId: number; name: string; description: string; iconName?: string },
    { dispatch, getState },
  ) => {
    const installation = installationsSelectors.getInstallationById(getState(), siteId);
    const device = findByIdInDevices(installation?.devices, deviceId);
    const change = { Name: name, Description: description, IconName: iconName ?? null };
    const answer = await devicesApi.modifyAutomation(deviceId, change);
    accepted(answer, { message: answer.error });
    if (device) dispatch(installationsActions.updateDeviceAct({ ...device, name, description, iconName }));
  },
);

type StateOfAutomation = { automationId: number; selectedInstallation?: Installation };

export const fetchAutomationStateGeneral = installationsOperation(
  'FETCH_AUTOMATION_STATE_GENERAL',
  'fetchAutomationStateGeneral',
  async ({ automationId: id, selectedInstallation }: StateOfAutomation) =>
    selectedInstallation?.isLocal
      ? deviceLibraryMissing()
      : { id, data: accepted(await devicesApi.getDeviceStateGeneral(id)).data },
);

export const fetchAutomationErrorsList = installationsOperation(
  'FETCH_AUTOMATION_ERRORS_LIST',
  'fetchAutomationErrorsList',
  async ({ automationId: id, selectedInstallation }: StateOfAutomation, { getState }) => {
    const state = getState();
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAutomationErrorsList(state, id) ?? [] };
    if (selectedInstallation?.isLocal && hasEmail(state)) return deviceLibraryMissing();

    const known = new Map(installationsSelectors.getAutomationsErrors(state).map((error) => [error.id, error]));
    const { data } = accepted(await devicesApi.getDeviceStateErrorsList(id));
    return {
      id,
      data: data.map(
        ({ code }) =>
          known.get(code) ?? { id: code, name: 'unknown', description: i18n.t('GLOBAL.UNKNOWN'), errorLevel: 0 },
      ),
    };
  },
);

export const fetchAutomationSafetyInputs = installationsOperation(
  'FETCH_AUTOMATION_SAFETY_INPUTS',
  'fetchAutomationSafetyInputs',
  async (id: number, { getState }) => {
    const state = getState();
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAutomationSafetyInputs(state, id) ?? [] };
    if (isLocalConnection(state) && hasEmail(state)) return deviceLibraryMissing();
    return { id, data: accepted(await devicesApi.getAutomationSafetyInputs(id)).data };
  },
);

/** Names the safety input that is selected; without a name it gets back that of the board. */
export const editAutomationSafetyInput = installationsOperation(
  'EDIT_AUTOMATION_SAFETY_INPUT',
  'editAutomationSafetyInput',
  async ({ automationId, inputName }: { automationId: number; inputName: string }, { getState }) => {
    const state = getState();
    requireWriteAccess(state);
    if (isLocalConnection(state) && hasEmail(state)) return deviceLibraryMissing();

    const selected = installationsSelectors.getAutomationSelectedSafetyInput(state);
    if (!selected) return refuse({ message: 'NO DATA' });
    const SafetyInputs = [{ Name: inputName, Position: selected.input.position }];
    const change = { SafetyInputsCategories: [{ Category: selected.category, SafetyInputs }] };
    accepted(await devicesApi.editAutomationSafetyInputs(automationId, change));
  },
);
