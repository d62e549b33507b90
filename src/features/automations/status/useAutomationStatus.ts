/*
 * Gathers what the screens need to know about one automation into a single object: data selected
 * from the store, values derived from it on each render, and a flag saying that the connected
 * automations have to be fetched again. The selected data goes into one source object, from which
 * the label functions make the texts. The flag is kept both as state and in a ref, which one
 * setter writes together; the hook itself never calls that setter but leaves it to the code that
 * uses the result.
 */
import { useCallback, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '../../../app/storeHooks';
import { AutomationFeaturesEnum, AutomationLabelStatusType } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import {
  getGeneralState,
  getInstallationOfAutomation,
  getIsAutomationOffline,
  getLights,
  getModelOfAutomation,
} from './automationStatus.selectors';
import { getConnectedLabel, getStatusLabel, isConnectedInError, isConnectedOffline } from './statusLabels';

const { INPUTS, OUTPUTS } = AutomationFeaturesEnum;

/**
 * Without terminals a `bvqItemId` makes no difference. With them it decides between the connected
 * automation and the board itself.
 */
const labelTypeOf = (hasTerminals: boolean, bvqItemId?: number) => {
  if (!hasTerminals) return AutomationLabelStatusType.AUTOMATION_TYPE;
  return bvqItemId ? AutomationLabelStatusType.CONNECTED_AUTOMATION_TYPE : AutomationLabelStatusType.INPUT_OUTPUT_TYPE;
};

/**
 * The current status of an automation or, with `bvqItemId`, of one connected to it. This hook fetches nothing: the
 * automation's main screen polls.
 */
export const useAutomationStatus = (automationId: number, bvqItemId?: number) => {
  const { t } = useTranslation();
  const automation = useAppSelector((state) => installationsSelectors.getDeviceById(state, automationId));
  const installation = useAppSelector((state) => getInstallationOfAutomation(state, automationId));
  const model = useAppSelector((state) => getModelOfAutomation(state, automationId));
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, automationId));
  const automationStateGeneral = useAppSelector((state) => getGeneralState(state, automationId));
  // With the default comparison by reference, each change in the store would render the component
  // again, even if no light had changed. The entries are strings, so a shallow comparison is
  // enough.
  const inputsStatus = useAppSelector((state) => getLights(state, automationId, INPUTS), shallowEqual);
  const outputsStatus = useAppSelector((state) => getLights(state, automationId, OUTPUTS), shallowEqual);
  const isOffline = useAppSelector((state) => getIsAutomationOffline(state, automationId));
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  const states = useAppSelector(installationsSelectors.getAutomationStates);
  const errors = useAppSelector(installationsSelectors.getAutomationsErrors);

  const [needToRefreshSite, setShownNeed] = useState(false);
  // A ref for functions that read the flag after an await
  const needToRefreshSiteRef = useRef(false);
  // The ref changes at once, the state only with the next render. The empty dependency list keeps
  // the setter's identity stable between renders.
  const setNeedToRefreshSite = useCallback((isNeeded: boolean) => {
    needToRefreshSiteRef.current = isNeeded;
    setShownNeed(isNeeded);
  }, []);

  // Both counts are 0 until the model is loaded, so a board is treated until then as an automation
  // without terminals.
  const numberOfInputs = model?.boardInputs ?? 0;
  const numberOfOutputs = model?.boardOutputs ?? 0;
  const hasTerminals = numberOfInputs > 0 || numberOfOutputs > 0;
  // Built anew on each render; the label functions returned below keep working with the data of
  // the render they came from.
  const source = { t, status, states, errors, isReadOnly, isOffline, hasTerminals };

  return {
    automation,
    installation,
    automationState: status,
    automationStateGeneral,
    numberOfInputs,
    numberOfOutputs,
    inputsStatus,
    outputsStatus,
    isAutomationOffline: isOffline,
    /** Undefined until the first status arrives */
    isInError: status && (!!status.error.code || isOffline),
    automationLabelStatusType: labelTypeOf(hasTerminals, bvqItemId),
    automationStateLabel: getStatusLabel(source, bvqItemId),
    // Called without a number, these three functions answer for the hook's own `bvqItemId`; with
    // one, they can serve each entry of a list. If both are missing, the label is the unknown one
    // and the two checks are false.
    getAutomationConnectedStatusLabel: (id = bvqItemId) => getConnectedLabel(source, id),
    isAutomationConnectedOffline: (id = bvqItemId) => isConnectedOffline(status, id),
    isAutomationConnectedInError: (id = bvqItemId) => isConnectedInError(status, id),
    isSearchingConnectedAutoms: status?.state?.connectedAutomationsFlags?.automsSearch,
    needsToUpdateConnectedAutoms: status?.state?.connectedAutomationsFlags?.automsUpdate,
    needToRefreshSite,
    needToRefreshSiteRef,
    setNeedToRefreshSite,
  };
};

/**
 * Taken from the hook's result, so components that pick fields from it fail to compile when a
 * field is renamed.
 */
export type LiveAutomation = ReturnType<typeof useAutomationStatus>;
