import { devicesApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { getAutomationBoardUsers, getAutomationBoardUsersInfo } from '../../devicelibs';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Transmitter } from '../../domain/records/boardUsers';
import { accepted, refuse, type StoreAccess } from '../operation';
import { hasLeftBoard, NOT_CONNECTED_ON_SITE, roadTo } from '../roadTo';
import { installationsOperation } from './installationsOperation';

const { getAppLanguageCodeFormattedBE, isLocalConnection } = settingsSelectors;

/** On a gateway's access point other operations count as offline; these still ask the cloud. */
const isAnsweredFromStore = (state: RootState) =>
  installationsSelectors.isReadOnlyMode(state) || (state.settings.isOffline && !isLocalConnection(state));

/** `data`: the board users known so far. Their names are kept, because a board stores none. */
type KnownBoardUsers = { automationId: number; data: Transmitter[] };

/** Reads the whole list through the QIRO KEY. A long list takes minutes. */
export const readListOfBoard = async ({ automationId, data }: KnownBoardUsers, { dispatch, getState }: StoreAccess) => {
  // 0 for a board without versions: a list without any counts as never read.
  const { version = 0 } = accepted(await getAutomationBoardUsersInfo()).data;
  const known = [...data, ...(installationsSelectors.getMissingBoardUsers(getState(), automationId) ?? [])];
  const { items } = accepted(await getAutomationBoardUsers(known, automationId)).data;
  // If the phone has joined another KEY meanwhile, the list is another board's.
  if (hasLeftBoard(getState(), automationId)) refuse(NOT_CONNECTED_ON_SITE);
  const codes = new Set(items.map(({ code }) => code));
  const missing = known.filter(({ code }) => !codes.has(code?.toUpperCase()));
  dispatch(installationsActions.setMissingBoardUsers({ automationId, missing }));
  const connected = installationsSelectors.getSelectedBoard(getState());
  if (connected) dispatch(installationsActions.setSelectedBoard({ ...connected, hasReadBoardUsers: true }));
  return { automationId, data: items, version };
};

export const getBoardusers = installationsOperation(
  'GET_BOARDUSERS',
  'getBoardusers',
  async ({ automationId, data }: KnownBoardUsers, context) => {
    const state = context.getState();
    if (isAnsweredFromStore(state)) return { automationId, data };
    if (roadTo(state, automationId) === 'board') return readListOfBoard({ automationId, data }, context);
    const version = installationsSelectors.getTransmitterInfo(state, automationId)?.version;
    return { automationId, data: accepted(await devicesApi.getTransmitters(automationId)).data.items, version };
  },
);

export const fetchTransmitterInfo = installationsOperation(
  'FETCH_TRANSMITTERS_INFO',
  'fetchTransmitterInfo',
  async (automationId: number, { getState }) => {
    const state = getState();
    if (isAnsweredFromStore(state)) {
      return { automationId, data: installationsSelectors.getTransmitterInfo(state, automationId) ?? {} };
    }
    if (roadTo(state, automationId) === 'board')
      return { automationId, data: accepted(await getAutomationBoardUsersInfo()).data };
    const answer = await devicesApi.getTransmittersInfo(automationId, getAppLanguageCodeFormattedBE(state));
    return { automationId, data: accepted(answer).data };
  },
);
