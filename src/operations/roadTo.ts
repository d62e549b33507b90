import { CLOUD_OUT_OF_REACH } from '../api/httpError';
import { ResponseCodes } from '../api/responseCodes';
import { settingsSelectors } from '../app/settings';
import type { RootState } from '../app/store';
import { setAutomationData } from '../devicelibs';
import { installationsActions, installationsSelectors } from '../domain/installations';
import { findInstallationByDeviceId } from '../domain/installations/finders';
import { answerInTime } from '../platform/answerInTime';
import { wifi } from '../platform/wifi';
import { refuse, type StoreAccess } from './operation';

// The board library talks to whichever board the QIRO KEY is plugged into. An operation on one automation must not
// reach another, so each one asks `roadTo` whether to use the board or the cloud.

/** Selects an automation in the board library, without marking it as connected. False when its board is unknown. */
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
  const keySsid = settingsSelectors.getCurrentWifiSsid(getState()) ?? null;
  dispatch(installationsActions.setSelectedBoard({ automationId, keySsid }));
};

export const isBoardSelected = (state: RootState, automationId: number) =>
  installationsSelectors.getSelectedBoard(state)?.automationId === automationId;

/**
 * Whether the phone is on the QIRO KEY through which the automation was connected, and the automation is still
 * selected.
 */
export const isConnectedOnSite = (state: RootState, automationId: number) =>
  isBoardSelected(state, automationId) &&
  settingsSelectors.isLocalConnection(state) &&
  installationsSelectors.getSelectedBoard(state)?.keySsid === settingsSelectors.getCurrentWifiSsid(state);

/**
 * For operations that take long: whether the phone has joined another network since they began, or another board was
 * selected. A name that can't be read at the moment says nothing: the board has just answered.
 */
export const hasLeftBoard = (state: RootState, automationId: number) => {
  const ssid = settingsSelectors.getCurrentWifiSsid(state);
  const { keySsid } = installationsSelectors.getSelectedBoard(state) ?? {};
  return !isBoardSelected(state, automationId) || (!!ssid && ssid !== keySsid);
};

/** Screens have a text for this message. Those that only show the code say that the device does not answer. */
export const NOT_CONNECTED_ON_SITE = {
  message: 'ERROR NO CONNECTED TO LOCAL SITE',
  code: ResponseCodes.RESP_CODE_FIELD_NO_REPLY,
};

/** For operations that only a board can do. */
export const requireBoard = (state: RootState, automationId: number) => {
  if (!isConnectedOnSite(state, automationId)) refuse(NOT_CONNECTED_ON_SITE);
};

/**
 * Whether an operation on an automation goes to its board or to the cloud. Refuses if it could only reach another
 * board.
 */
export const roadTo = (state: RootState, automationId: number) => {
  const installation = findInstallationByDeviceId(installationsSelectors.getInstallations(state), automationId);
  if (installation?.isLocal) {
    requireBoard(state, automationId);
    return 'board';
  }
  return settingsSelectors.isLocalConnection(state) ? refuse(CLOUD_OUT_OF_REACH) : 'cloud';
};

/** The same for requests that are not sent to the cloud while the phone is offline. */
export const roadWhileOnline = (state: RootState, automationId: number) => {
  const road = roadTo(state, automationId);
  return road === 'cloud' && settingsSelectors.isOffline(state) ? refuse(CLOUD_OUT_OF_REACH) : road;
};

/**
 * For commands that move a gate: refuses if the phone has joined another network since the app last read its name,
 * which it does every three seconds. A name that can't be read refuses nothing.
 */
export const refuseOnOtherNetwork = async (state: RootState) => {
  const ssid = await answerInTime(wifi.getCurrentSsid()).catch(() => undefined);
  if (ssid && ssid !== settingsSelectors.getCurrentWifiSsid(state)) refuse(NOT_CONNECTED_ON_SITE);
};
