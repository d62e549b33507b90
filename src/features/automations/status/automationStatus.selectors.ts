/*
 * Derives an automation's situation from the store: its installation and model, whether it can be
 * reached, its general state and the lights of its terminals. The selectors build on each other:
 * lights are live only if the offline check passes, and that check first asks whether the phone's
 * network can reach the automation, which depends on the kind of installation. They tolerate a
 * missing device, model or status, so they can run before the data has arrived.
 */
import { settingsSelectors } from '../../../app/settings';
import type { RootState } from '../../../app/store';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import { getAutomationParamsSettings } from '../../../local/qiroKey/qiroKey.selectors';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { BVQDefines } from '../../../platform/boardServices';
import { LedStatusTypes } from './leds';
import { getInputPolarizationValue, getOutputPolarizationValue } from './terminalSettings';

const { getDeviceById, getInstallationDeviceStatus, isReadOnlyMode } = installationsSelectors;
const { AutomationClass } = BVQDefines;

export const getInstallationOfAutomation = (state: RootState, automationId: number) => {
  const siteId = getDeviceById(state, automationId)?.siteId;
  // The loose comparison lets a siteId of 0 through; only a missing device or site ends the lookup
  // here.
  return siteId == null ? undefined : installationsSelectors.getInstallationById(state, siteId);
};

export const isInLocalInstallation = (state: RootState, automationId: number) =>
  !!getInstallationOfAutomation(state, automationId)?.isLocal;

export const getModelOfAutomation = (state: RootState, automationId: number) => {
  const automation = getDeviceById(state, automationId);
  return automation && installationsSelectors.getSingleDeviceModel(state, automation.modelId);
};

/** Whether the phone is on a network from which the automation cannot be reached. */
export const getIsOutOfReach = (state: RootState, automationId: number) => {
  const installation = getInstallationOfAutomation(state, automationId);
  // Without an installation neither rule below applies, and the automation does not count as out
  // of reach.
  if (!installation) return false;
  // A local installation needs a connection to this very automation, so being connected to another
  // one is not enough. Any other installation is out of reach while the phone is on a local
  // connection.
  return installation.isLocal ? !isConnectedOnSite(state, automationId) : settingsSelectors.isLocalConnection(state);
};

export const getIsAutomationOffline = (state: RootState, automationId: number) => {
  // Read-only mode is never reported as offline, so getLights has to check the mode itself to
  // darken the lights.
  if (isReadOnlyMode(state)) return false;
  if (getIsOutOfReach(state, automationId)) return true;
  const status = getInstallationDeviceStatus(state, automationId);
  // A status that has not arrived does not count as offline, but one whose `online` is missing
  // does, since only true passes.
  return !!status && status.online !== true;
};

/** A board with terminals sends its general state with its status; from other boards it is fetched separately. */
export const getGeneralState = (state: RootState, automationId: number) => {
  // A model that is not loaded also ends up as UNKNOWN, so no general state is given until the
  // board's class is known.
  const boardClass = getModelOfAutomation(state, automationId)?.boardClass ?? AutomationClass.UNKNOWN;
  if (boardClass === AutomationClass.UNKNOWN) return undefined;
  if (boardClass === AutomationClass.IO) return getInstallationDeviceStatus(state, automationId)?.state?.general;
  return installationsSelectors.getStandaloneAutomationsStateGeneralStates(state)[automationId];
};

const TERMINALS = {
  [AutomationFeaturesEnum.INPUTS]: {
    count: 'boardInputs',
    bitmask: 'inputsBitmask',
    polarizationOf: getInputPolarizationValue,
  },
  [AutomationFeaturesEnum.OUTPUTS]: {
    count: 'boardOutputs',
    bitmask: 'outputsBitmask',
    polarizationOf: getOutputPolarizationValue,
  },
} as const;

/** The lights of a board's terminals, starting with terminal 1. Always a new array: compare it by content. */
export const getLights = (state: RootState, automationId: number, kind: keyof typeof TERMINALS): LedStatusTypes[] => {
  const terminals = TERMINALS[kind];
  const count = getModelOfAutomation(state, automationId)?.[terminals.count] ?? 0;
  // Surplus bits are cut off: with 3 inputs, [1, 0, 2, 1] becomes [1, 0, 2]. If there are fewer
  // bits than terminals, only those bits get a light.
  const bits = getInstallationDeviceStatus(state, automationId)?.state?.[terminals.bitmask]?.slice(0, count) ?? [];
  if (!bits.length) return Array(count).fill(LedStatusTypes.UNKNOWN);

  const isLive = !isReadOnlyMode(state) && !getIsAutomationOffline(state, automationId);
  const settings = getAutomationParamsSettings(state, automationId).find(({ category }) => category === kind);
  // Bits are indexed from 0 but settings are numbered from 1, hence `index + 1`. A terminal
  // without a polarization setting yields -1, which is truthy, so it is treated as in use.
  return bits.map((bit, index) => {
    // A polarization of 0 means that the terminal is not in use.
    if (!isLive || !terminals.polarizationOf(index + 1, settings)) return LedStatusTypes.UNKNOWN;
    // Only 1 is on, so [1, 0, 2] shows on, off, off.
    return bit === 1 ? LedStatusTypes.ON : LedStatusTypes.OFF;
  });
};
