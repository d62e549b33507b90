/*
 * Reads and changes single automations: their features, information, texts, general state, errors
 * and safety inputs. An operation that can work in read-only mode answers from the store before it
 * looks for a connection. Otherwise `roadTo` decides whether the board on site or the cloud is
 * asked, and both answers are brought into the same `{ id, data }` form. Answers pass through
 * `accepted` or `acceptedByBoard` before their data is used, so a refused request ends the
 * operation before it changes the store.
 */
import { devicesApi } from '../../api';
import { getAutomationFeatures, getAutomationState, getAutomationStateGeneral } from '../../devicelibs';
import { revertToOriginalSafetiesArray, transformedSafetiesInFlatArray } from '../../domain/automations/safetyInputs';
import { findByIdInDevices } from '../../domain/devices/deviceKinds';
import { AutomationFeaturesEnum } from '../../domain/enumerations/automations';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { AutomationFeature } from '../../domain/records/devices';
import { i18n } from '../../i18n/i18n';
import { BVQDefines } from '../../platform/boardServices';
import { accepted, acceptedByBoard, refuse } from '../operation';
import { isBoardSelected, roadTo } from '../roadTo';
import { fetchCommandsForVirtualDevice } from './automationCommands';
import { infoOfBoard } from './boardInfo';
import { namedSafetyInputsOfBoard } from './boardSafetyInputs';
import { installationsOperation } from './installationsOperation';
import { requireWriteAccess } from './requirements';
import { type DeviceEdit, textsToSend } from './siteInCloud';

const { isReadOnlyMode } = installationsSelectors;

/** The features that the app itself offers for every board */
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
    // One snapshot serves all decisions below, so that the mode, the selection and the road belong
    // to the same moment.
    const state = getState();
    // The board library knows the features without a connection, but only those of the selected automation.
    if (isLocalInstallation && isBoardSelected(state, id)) {
      return { id, data: [...accepted(getAutomationFeatures()).data, ...FEATURES_OF_APP] };
    }
    // The stored list is returned without FEATURES_OF_APP. An earlier result of this operation
    // already ends with them, and adding them again would double them.
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAutomationFeatures(state, id) ?? [] };
    // The result is not used: whichever road it names, the features are then asked from the cloud.
    roadTo(state, id);
    return { id, data: [...accepted(await devicesApi.getAutomationFeatures(id)).data, ...FEATURES_OF_APP] };
  },
);

export const fetchAdditionalAutomationInfo = installationsOperation(
  'FETCH_ADDITIONAL_AUTOMATION_INFO',
  'fetchAdditionalAutomationInfo',
  async (id: number, context) => {
    const state = context.getState();
    // Nothing stored yet gives an empty object, so that a caller can read `data` without a check.
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAdditionalAutomationInfo(state, id) ?? {} };
    // On this road the operation can also change the store, because `infoOfBoard` takes over the
    // connected automations that the board reports.
    if (roadTo(state, id) === 'board') return { id, data: await infoOfBoard(id, context) };
    // A device that the store doesn't know has no model here and is treated as a real automation,
    // not as a virtual one.
    if (installationsSelectors.getDeviceById(state, id)?.modelId !== GatewayModelID.VIRTUAL_DEVICE) {
      return { id, data: accepted(await devicesApi.getAutomationInfo(id)).info };
    }
    // Not awaited: the store keeps the state of this fetch beside the commands.
    context.dispatch(fetchCommandsForVirtualDevice(id));
    // Comes after the dispatch, so the commands are requested even if this request fails.
    return { id, data: accepted(await devicesApi.getVirtualAutomationInfo(id)).info };
  },
);

export const modifyAutomation = installationsOperation(
  'MODIFY_AUTOMATION',
  'modifyAutomation',
  async (edit: DeviceEdit, { dispatch, getState }) => {
    const { deviceId, siteId } = edit;
    // The store is read again after this wait, so that the device below is the current one.
    const { name, description, iconName } = await textsToSend(edit, getState());
    const installation = installationsSelectors.getInstallationById(getState(), siteId);
    // May be undefined. The cloud is then still changed, and only the update of the store is left
    // out.
    const device = findByIdInDevices(installation?.devices, deviceId);
    // A missing icon is sent as an explicit null, because a field that is undefined would drop out
    // of the JSON.
    const change = { Name: name, Description: description, IconName: iconName ?? null };
    const answer = await devicesApi.modifyAutomation(deviceId, change);
    // Uses the cloud's own text as the message of the refusal. The store is changed only after
    // this line, so a refused rename leaves the old name in place.
    accepted(answer, { message: answer.error });
    if (device) dispatch(installationsActions.updateDeviceAct({ ...device, name, description, iconName }));
  },
);

export const fetchAutomationStateGeneral = installationsOperation(
  'FETCH_AUTOMATION_STATE_GENERAL',
  'fetchAutomationStateGeneral',
  async ({ automationId: id }: { automationId: number }, { getState }) => {
    const isOnSite = roadTo(getState(), id) === 'board';
    // The board library takes no identifier and answers for the board it is connected to. It may
    // therefore be asked only when the road to this very automation leads to the board.
    const answer = isOnSite ? getAutomationStateGeneral() : devicesApi.getDeviceStateGeneral(id);
    return { id, data: accepted(await answer).data };
  },
);

/**
 * Reduces the board's answer to bare codes, as `errorsInCloud` does for the cloud, so that both
 * get their descriptions from the same catalogue. A board that sends no list counts as one without
 * errors.
 */
const errorsOfBoard = async () => {
  const { ErrorsList = [] } = acceptedByBoard(await getAutomationState(BVQDefines.StateCategoryId.ERRORS_LIST));
  return ErrorsList.map(({ Code }) => Code);
};

const errorsInCloud = async (automationId: number) =>
  accepted(await devicesApi.getDeviceStateErrorsList(automationId)).data.map(({ code }) => code);

export const fetchAutomationErrorsList = installationsOperation(
  'FETCH_AUTOMATION_ERRORS_LIST',
  'fetchAutomationErrorsList',
  async ({ automationId: id }: { automationId: number }, { getState }) => {
    const state = getState();
    if (isReadOnlyMode(state)) return { id, data: installationsSelectors.getAutomationErrorsList(state, id) ?? [] };

    const codes = await (roadTo(state, id) === 'board' ? errorsOfBoard() : errorsInCloud(id));
    // Indexes the catalogue by code. The order and the duplicates of the reported codes stay: 5,
    // 99, 3 gives three entries in that order, with 99 as "unknown" if the catalogue lacks it. A
    // catalogue not yet fetched makes every error unknown.
    const known = new Map(installationsSelectors.getAutomationsErrors(state).map((error) => [error.id, error]));
    return {
      id,
      data: codes.map(
        (code) =>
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
    // Gets `getState` itself and not the snapshot, so it can read the store as it is after its own
    // waiting.
    if (roadTo(state, id) === 'board') return { id, data: await namedSafetyInputsOfBoard(id, getState) };
    return { id, data: accepted(await devicesApi.getAutomationSafetyInputs(id)).data };
  },
);

/** Renames the selected safety input. An empty name restores the board's own name. */
export const editAutomationSafetyInput = installationsOperation(
  'EDIT_AUTOMATION_SAFETY_INPUT',
  'editAutomationSafetyInput',
  async ({ automationId, inputName }: { automationId: number; inputName: string }, { dispatch, getState }) => {
    const state = getState();
    requireWriteAccess(state);
    // The input to rename is not a parameter. It must have been selected in the store before, and
    // its category and position are taken from there.
    const selected = installationsSelectors.getAutomationSelectedSafetyInput(state);
    if (!selected) return refuse({ message: 'NO DATA' });

    if (roadTo(state, automationId) === 'board') {
      const renamed = { category: selected.category, position: selected.input.position, name: inputName };
      // The new name goes along into the reading of the inputs, so the returned list already
      // contains it. The device is marked as edited only when this has succeeded.
      const data = await namedSafetyInputsOfBoard(automationId, getState, renamed);
      dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId: automationId }));
      return { id: automationId, data };
    }
    const SafetyInputs = [{ Name: inputName, Position: selected.input.position }];
    // The cloud finds the input by category and position, so the change carries both and no old
    // name.
    const change = { SafetyInputsCategories: [{ Category: selected.category, SafetyInputs }] };
    accepted(await devicesApi.editAutomationSafetyInputs(automationId, change));
    // Only the board knows its own name, which an empty text restores.
    if (!inputName) return undefined;
    // Reads the store anew, because the list may have changed during the request.
    const held = installationsSelectors.getAutomationSafetyInputs(getState(), automationId) ?? [];
    // Flattens the categories, renames the one input that matches in category and position, and
    // builds the categories again. A position alone is not enough, since inputs of different
    // categories could share it. The matching input is copied, because objects from the store must
    // not be changed in place.
    const inputs = transformedSafetiesInFlatArray(held).map((input) =>
      input.category === selected.category && input.position === selected.input.position
        ? { ...input, name: inputName }
        : input,
    );
    return { id: automationId, data: revertToOriginalSafetiesArray(inputs) };
  },
);
