/*
 * Keeps the loaders, errors and results in the slice's state in step with the operations on
 * automations. Each followed operation gets three handlers, for its start, success and failure,
 * which `follow` registers under the action types derived from its name. Detecting and creating
 * share one set of handlers, while reading and writing settings have their own. Reading fills
 * `automationParams.data`, and a successful write then clears the edit marks in it.
 */
import type { ActionReducerMapBuilder, PayloadAction } from '@reduxjs/toolkit';
import type { SettingsCategory } from '../../domain/records/devices';
import type { ThunkError } from '../../operations/returnError';
import { TECHNICIAN_QIRO_KEY_ACTIONS } from './qiroKey.actionTypes';
import type { SettingsWriteOutcome, TechnicianQiroKeyState } from './qiroKey.state';

// The operations import the slice, so the slice refers to them only by their action types.

type Failure = PayloadAction<ThunkError | undefined>;
/**
 * The payload carries the automation's id, because `data` is kept per automation and the handlers
 * see nothing else that identifies it.
 */
type OfAutomation<Data> = PayloadAction<{ automationId: number; data: Data }>;

/**
 * Serves both detection and creation, so the loader alone does not tell which of the two is
 * running.
 */
const createAutomationStart = ({ createAutomation }: TechnicianQiroKeyState) => {
  createAutomation.loader = true;
};
const createAutomationSuccess = ({ createAutomation }: TechnicianQiroKeyState) => {
  createAutomation.loader = false;
};
/**
 * The payload may be undefined, and then `error` ends up undefined although the operation failed.
 */
const createAutomationError = ({ createAutomation }: TechnicianQiroKeyState, { payload }: Failure) => {
  createAutomation.loader = false;
  createAutomation.error = payload;
};

const getAutomationParamsStart = ({ automationParams }: TechnicianQiroKeyState) => {
  automationParams.loader = true;
};
const getAutomationParamsSuccess = (
  { automationParams }: TechnicianQiroKeyState,
  { payload: { automationId, data } }: OfAutomation<SettingsCategory[]>,
) => {
  automationParams.loader = false;
  // Replaces the automation's whole list, including edits in it that were not written yet. Other
  // automations keep theirs.
  automationParams.data[automationId] = data;
};
const getAutomationParamsError = ({ automationParams }: TechnicianQiroKeyState, { payload }: Failure) => {
  automationParams.loader = false;
  automationParams.error = payload;
};

const updateAutomationSettingsStart = ({ updateAutomationSettings }: TechnicianQiroKeyState) => {
  updateAutomationSettings.loader = true;
};
const updateAutomationSettingsSuccess = (
  { automationParams, updateAutomationSettings }: TechnicianQiroKeyState,
  { payload: { automationId, data } }: OfAutomation<SettingsWriteOutcome>,
) => {
  updateAutomationSettings.loader = false;
  updateAutomationSettings.response = data;
  // The list may be absent, for instance after `deleteAutomationParamsPerId`; then there are no
  // marks to clear.
  for (const { settings } of automationParams.data[automationId] ?? [])
    for (const setting of settings) {
      // The value itself stays. A setting read as 20 and edited to 25 has `previousValue` 20; from
      // here on it is an unedited 25, and `undoEdit` returns it unchanged.
      setting.edited = false;
      // Otherwise a later undo would restore a value that is no longer on the board.
      delete setting.previousValue;
    }
};
const updateAutomationSettingsError = (
  { automationParams, updateAutomationSettings }: TechnicianQiroKeyState,
  { payload }: Failure,
) => {
  updateAutomationSettings.loader = false;
  // Goes to `automationParams`, not to `updateAutomationSettings`, which has no error field.
  // `getWriteSettingsError` reads it there and `clearErrors` removes it; a failed read uses the
  // same field.
  automationParams.error = payload;
};

export const operationReducers = (builder: ActionReducerMapBuilder<TechnicianQiroKeyState>) => {
  // `PayloadAction<never>` lets handlers with different payloads share this signature. The price
  // is that the compiler does not check whether a handler's payload fits the operation.
  const follow = (
    operation: keyof typeof TECHNICIAN_QIRO_KEY_ACTIONS,
    start: (state: TechnicianQiroKeyState) => void,
    success: (state: TechnicianQiroKeyState, action: PayloadAction<never>) => void,
    error: (state: TechnicianQiroKeyState, action: Failure) => void,
  ) => {
    // For CREATE_AUTOMATION the start is handled under
    // `technician_qiro_key/create-automation/pending`. These endings are the ones that Redux
    // Toolkit gives to async thunks.
    const type: string = TECHNICIAN_QIRO_KEY_ACTIONS[operation];
    builder
      .addCase(`${type}/pending`, start)
      .addCase<string, PayloadAction<never>>(`${type}/fulfilled`, success)
      .addCase<string, Failure>(`${type}/rejected`, error);
  };

  follow('AUTODETECT_QIRO_KEY', createAutomationStart, createAutomationSuccess, createAutomationError);
  follow('CREATE_AUTOMATION', createAutomationStart, createAutomationSuccess, createAutomationError);
  follow('FETCH_AUTOMATION_SETTINGS', getAutomationParamsStart, getAutomationParamsSuccess, getAutomationParamsError);
  follow(
    'WRITE_AUTOMATION_SETTINGS',
    updateAutomationSettingsStart,
    updateAutomationSettingsSuccess,
    updateAutomationSettingsError,
  );
};
