/*
 * Turns an automation's status into the texts and the category that its screens show. The
 * functions are pure: all data and the translate function come in through one source object. The
 * main label function handles the automation itself and, for a board with terminals and a given
 * number, hands over to the label of the connected automation. The order of its checks is the
 * precedence: read-only mode comes before offline, and offline before the reported state.
 */
import { AUTOMATION_CONNECTED_OFFLINE_STATE, StateCategory } from '../../../domain/enumerations/automations';
import type {
  AutomationErrorDescription,
  AutomationStateDescription,
  DeviceStatus,
} from '../../../domain/records/devices';
import type { Translate } from '../../../i18n/i18n';

export type AutomationStatusLabel = {
  /** The title of the warning card */
  title?: string;
  /** The text of the status pill, which is hidden without one */
  statusLabel?: string;
  statusCategory?: StateCategory;
};

/** The data from which an automation's status texts are made. */
export interface LabelSource {
  t: Translate;
  status?: DeviceStatus;
  states: AutomationStateDescription[];
  errors: AutomationErrorDescription[];
  isReadOnly: boolean;
  isOffline: boolean;
  hasTerminals: boolean;
}

const { STATE_CATEGORY_UNKNOWN, STATE_CATEGORY_CLOSED, STATE_CATEGORY_OPENED } = StateCategory;

/**
 * A missing number, a 0, a missing status and a number that is not in the list all give undefined,
 * so the functions below treat them alike.
 */
const connectedEntry = (status: DeviceStatus | undefined, bvqItemId?: number) =>
  bvqItemId ? status?.state?.connectedAutomations?.find(({ id }) => id === bvqItemId) : undefined;

export const isConnectedOffline = (status: DeviceStatus | undefined, bvqItemId?: number) =>
  connectedEntry(status, bvqItemId)?.openingState === AUTOMATION_CONNECTED_OFFLINE_STATE;

/**
 * Each errorState other than 0 is an error, while an automation that is not in the list is not in
 * error.
 */
export const isConnectedInError = (status: DeviceStatus | undefined, bvqItemId?: number) => {
  const entry = connectedEntry(status, bvqItemId);
  return !!entry && entry.errorState !== 0;
};

/**
 * Gives undefined, and so no title, while the list of errors has no entry for the code.
 */
const errorText = ({ status, errors }: LabelSource) => errors.find(({ id }) => id === status?.error.code)?.description;

const offlinePill = (t: Translate) => ({
  statusLabel: t('AUTOMATION_DETAILS.STATUS.DEVICE_OFFLINE'),
  statusCategory: STATE_CATEGORY_CLOSED,
});

export const getConnectedLabel = (
  source: LabelSource,
  bvqItemId?: number,
): AutomationStatusLabel & { statusLabel: string } => {
  const { t, status, states } = source;
  // Checked before the error and the state, so an offline automation gets just the offline pill,
  // even if its errorState is not 0.
  if (isConnectedOffline(status, bvqItemId)) return offlinePill(t);

  const entry = connectedEntry(status, bvqItemId);
  // An openingState of 3 finds the state with id 3. If the entry or its description is missing,
  // the fallbacks below still give the pill a text and a category.
  const known = entry && states.find(({ id }) => id === entry.openingState);
  return {
    // A connected automation has no error code of its own; the text is that of the board's error code.
    title: isConnectedInError(status, bvqItemId) ? errorText(source) : undefined,
    statusLabel: known?.description ?? t('AUTOMATION_DETAILS.STATUS.UNKNOWN'),
    statusCategory: known?.statusCategory ?? STATE_CATEGORY_UNKNOWN,
  };
};

export const getStatusLabel = (source: LabelSource, bvqItemId?: number): AutomationStatusLabel => {
  const { t, status, states, isReadOnly, isOffline, hasTerminals } = source;
  // Comes first, so that neither the offline flag nor a stored state can replace the read-only
  // text.
  if (isReadOnly) {
    const text = t('AUTOMATION_DETAILS.STATUS.READ_ONLY_MODE');
    return { title: text, statusLabel: text, statusCategory: STATE_CATEGORY_UNKNOWN };
  }

  if (hasTerminals) {
    if (isOffline) return offlinePill(t);
    if (!bvqItemId)
      return { statusLabel: t('AUTOMATION_DETAILS.STATUS.DEVICE_ONLINE'), statusCategory: STATE_CATEGORY_OPENED };
    // The title is left out, so the error of a connected automation puts no warning card on the
    // board through this label; getConnectedLabel itself still returns it.
    const { statusLabel, statusCategory } = getConnectedLabel(source, bvqItemId);
    return { statusLabel, statusCategory };
  }

  // Without a statusLabel the pill is hidden, which leaves only the card's title.
  if (isOffline) return { title: t('AUTOMATION_DETAILS.STATUS.OFFLINE') };
  // Before the first status no state is found, and all three fields below are undefined.
  const known = states.find(({ id }) => id === status?.state?.state);
  return {
    title: status?.error.code ? errorText(source) : undefined,
    statusLabel: known?.description,
    statusCategory: known?.statusCategory,
  };
};
