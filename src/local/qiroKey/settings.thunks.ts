/*
 * Reads and writes the settings of one automation. A read takes its values from the store in
 * read-only mode, from the board when the phone is connected on site, and from the cloud
 * otherwise; a write needs write access and then goes to the board or the cloud. What the board
 * reports or accepts is also carried into the list for the next upload, so that changes made on
 * site can reach the cloud later. A write sends only settings that were edited in the store, so it
 * depends on an earlier read.
 */
import { devicesApi } from '../../api';
import { transformerGetAutomationParamsSettings } from '../../api/devices/automations.transformers';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { readSettings, readSettingsStructure, writeSettings } from '../../devicelibs';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { findInstallationByDeviceId } from '../../domain/installations/finders';
import type { SettingsCategory } from '../../domain/records/devices';
import { requireWriteAccess } from '../../operations/installations/requirements';
import { accepted, type OperationContext, refuse } from '../../operations/operation';
import { hasLeftBoard, NOT_CONNECTED_ON_SITE, roadTo } from '../../operations/roadTo';
import { BVQDefines } from '../../platform/boardServices';
import { debug } from '../../platform/logger';
import { holdAcceptedSettings } from './acceptedSettings';
import { TECHNICIAN_QIRO_KEY_ACTIONS } from './qiroKey.actionTypes';
import { getAutomationParamsSettingsDataForSync, getAutomationParamsState } from './qiroKey.selectors';
import { technicianQiroKeyActions } from './qiroKey.slice';
import { hasValue, type SettingsWriteOutcome, undoEdit } from './qiroKey.state';
import { FILE, operation } from './qiroKeyOperation';

const { getAppLanguageCodeFormattedBE } = settingsSelectors;

/** The settings in the store: as last read, with later edits */
const heldSettings = (state: RootState, automationId: number): SettingsCategory[] =>
  getAutomationParamsState(state).data[automationId] ?? [];

/**
 * The board library answers with a list, and only its first answer is used here.
 */
const categoriesOf = ([answer]: Awaited<ReturnType<typeof readSettings>>) =>
  accepted(transformerGetAutomationParamsSettings(answer)).data;

/** For the read-only mode. A local installation shows the values of its next upload, any other the last read ones. */
const settingsWithoutBoard = async (state: RootState, automationId: number) => {
  // An automation whose installation is not found is treated like a connected one. If it was never
  // read, the result is an empty list, not an error.
  const installation = findInstallationByDeviceId(installationsSelectors.getInstallations(state), automationId);
  if (!installation?.isLocal)
    return heldSettings(state, automationId).map((category) => ({
      ...category,
      settings: category.settings.map(undoEdit),
    }));

  // Only the structure comes from the library; the values come from the upload list, matched by
  // identifier. With 65 held for setting 30, that setting gets 65 and a setting without an entry
  // gets null. A held 0 is kept.
  const known = new Map(
    getAutomationParamsSettingsDataForSync(state, automationId).map(({ regId, value }) => [regId, value]),
  );
  return categoriesOf(await readSettingsStructure()).map((category) => ({
    ...category,
    settings: category.settings.map((setting) => ({ ...setting, value: known.get(setting.id) ?? null })),
  }));
};

/**
 * The state is asked for anew after each step, because the read takes time and the dispatch
 * changes the upload list. Nothing may be stored before the check that the phone is still at this
 * board, or the values of one device would be filed under another.
 */
const settingsOfBoard = async (deviceId: number, { dispatch, getState }: OperationContext) => {
  const params = categoriesOf(await readSettings());
  // The phone may have joined another KEY meanwhile.
  if (hasLeftBoard(getState(), deviceId)) refuse(NOT_CONNECTED_ON_SITE);
  // This has to come before the check below, since it sets the marks that the check looks for: a
  // held 70 against 85 on the board gives an edited setting, and that marks the whole installation
  // as changed offline.
  dispatch(technicianQiroKeyActions.alignSettingsDataForSyncWithAutomationParamsAct({ deviceId, params }));
  if (getAutomationParamsSettingsDataForSync(getState(), deviceId).some(({ edited }) => edited)) {
    dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
  }
  return params;
};

export const fetchAutomationSettings = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.FETCH_AUTOMATION_SETTINGS,
  'fetchAutomationSettings',
  async ({ automationId }: { automationId: number }, context) => {
    debug({ file: FILE, functionName: 'fetchAutomationSettings' });
    const state = context.getState();
    // Read-only mode is decided first, so it applies wherever the phone is.
    if (installationsSelectors.isReadOnlyMode(state)) {
      return { automationId, data: await settingsWithoutBoard(state, automationId) };
    }
    if (roadTo(state, automationId) === 'board')
      return { automationId, data: await settingsOfBoard(automationId, context) };
    const answer = await devicesApi.getAutomationParamsSettings(automationId, getAppLanguageCodeFormattedBE(state));
    return { automationId, data: accepted(answer).data };
  },
);

/**
 * Of the answers to a write only the last one counts. If there is none, or it reports failure or
 * has no settings, the whole write is refused; an empty message becomes 'Error' and a missing code
 * 0. Otherwise the accepted values are held for upload, and each setting is returned with its own
 * result: null as the error code when the board took it, else the response code, so a response of
 * 1 gives an error code of 1.
 */
const writeToBoard = async (deviceId: number, settings: { id: number; value: number }[], context: OperationContext) => {
  const last = (await writeSettings(settings)).at(-1);
  if (!last?.Success || !last.Data?.Settings) {
    return refuse({ message: last?.ErrorMessage || 'Error', code: last?.ErrorCode ?? 0 });
  }
  holdAcceptedSettings(deviceId, settings, last.Data.Settings, context);
  return last.Data.Settings.map(({ Id: id, ResponseCode: responseCode }) => ({
    id,
    responseCode,
    errorCode: responseCode === BVQDefines.CommandResult.OK ? null : responseCode,
  }));
};

/** Writes the edited settings. Refused settings do not make it fail: they are in the result. */
export const writeAutomationSettings = operation(
  TECHNICIAN_QIRO_KEY_ACTIONS.WRITE_AUTOMATION_SETTINGS,
  'writeAutomationSettings',
  async (automationId: number, context) => {
    debug({ file: FILE, functionName: 'writeAutomationSettings' });
    const state = context.getState();
    requireWriteAccess(state);
    // Settings without a value are dropped before the edited ones are picked, which also narrows
    // the value to a number for the write.
    const edited = heldSettings(state, automationId)
      .flatMap(({ settings }) => settings)
      .filter(hasValue)
      .filter((setting) => setting.edited)
      .map(({ id, value }) => ({ id, value }));
    if (!edited.length) refuse({ message: 'No settings', code: 0 });

    // Both roads end in the same list of results per setting. The cloud expects capitalised keys,
    // so the settings are renamed for it.
    const results =
      roadTo(state, automationId) === 'board'
        ? await writeToBoard(automationId, edited, context)
        : accepted(
            await devicesApi.updateSettings(automationId, {
              Settings: edited.map(({ id: Id, value: Value }) => ({ Id, Value })),
            }),
          ).data.Settings;
    // Success means that the write was carried out. A caller has to look through the results to
    // find refused settings.
    const data: SettingsWriteOutcome = { success: true, data: { Settings: results }, errorMessage: '', errorCode: 0 };
    return { automationId, data };
  },
);
