import { ResponseCodes } from '../api/responseCodes';
import { settingsSelectors } from '../app/settings';
import type { RootState } from '../app/store';
import { setAutomationData } from '../devicelibs';
import { installationsActions, installationsSelectors } from '../domain/installations';
import { findInstallationByDeviceId } from '../domain/installations/finders';
import { refuse, type StoreAccess } from './operation';

// The board library speaks to whichever board the QIRO KEY is plugged into. What is meant for one automation must not
// reach another: every operation on an automation asks here for its road.

/** Sets the board library to an automation, which does not count as connected yet. False when its board is unknown. */
export const selectBoard = (
  automationId: number,
  board: Parameters<typeof setAutomationData>[0],
  { dispatch }: Pick<StoreAccess, 'dispatch'>,
) => {
  dispatch(installationsActions.setSelectedBoard(undefined));
  const isKnown = setAutomationData(board);
  if (isKnown) dispatch(installationsActions.setSelectedBoard({ automationId }));
  return isKnown;
};

/** From now on the automation's operations go through the QIRO KEY that the phone is joined to. */
export const markConnected = (automationId: number, { dispatch, getState }: StoreAccess) => {
  const keySsid = settingsSelectors.getCurrentWifiSsid(getState()) ?? undefined;
  dispatch(installationsActions.setSelectedBoard({ automationId, keySsid }));
};

export const isBoardSelected = (state: RootState, automationId: number) =>
  installationsSelectors.getSelectedBoard(state)?.automationId === automationId;

/** Whether the phone is on the QIRO KEY through which the automation was connected, and no other was selected since. */
export const isConnectedOnSite = (state: RootState, automationId: number) =>
  isBoardSelected(state, automationId) &&
  settingsSelectors.isLocalConnection(state) &&
  installationsSelectors.getSelectedBoard(state)?.keySsid === settingsSelectors.getCurrentWifiSsid(state);

// The messages have texts of their own. A screen that shows only the code says that the device, or the cloud, is silent.
export const NOT_CONNECTED_ON_SITE = {
  message: 'ERROR NO CONNECTED TO LOCAL SITE',
  code: ResponseCodes.RESP_CODE_FIELD_NO_REPLY,
};
export const CLOUD_OUT_OF_REACH = {
  message: 'ERROR NO CONNECTED TO INTERNET',
  code: ResponseCodes.RESP_CODE_SERVICE_UNAVAILABLE,
};

/** For what only a board can take. */
export const requireBoard = (state: RootState, automationId: number) => {
  if (!isConnectedOnSite(state, automationId)) refuse(NOT_CONNECTED_ON_SITE);
};

/** Where an operation on an automation goes. Ends the operation where it could only reach another board. */
export const roadTo = (state: RootState, automationId: number) => {
  const installation = findInstallationByDeviceId(installationsSelectors.getInstallations(state), automationId);
  if (installation?.isLocal) {
    requireBoard(state, automationId);
    return 'board';
  }
  return settingsSelectors.isLocalConnection(state) ? refuse(CLOUD_OUT_OF_REACH) : 'cloud';
};

/** The same for what the cloud is not even asked while the phone is offline. */
export const roadWhileOnline = (state: RootState, automationId: number) => {
  const road = roadTo(state, automationId);
  return road === 'cloud' && settingsSelectors.isOffline(state) ? refuse(CLOUD_OUT_OF_REACH) : road;
};
