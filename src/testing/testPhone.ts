import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { Board } from '../../simulator/equipment';
import { joinKey, KEY_SSID, leaveKey } from '../../simulator/onSite/joinKey';
import { startTestCloud } from '../../simulator/testCloud';
import { authAsync } from '../account';
import { qiroHttpClient } from '../api/httpClients';
import { settingsActions } from '../app/settings';
import { createStore, type RootState } from '../app/store';
import { installationsActions, installationsSelectors } from '../domain/installations';
import type { Installation } from '../domain/records/installations';
import { i18n } from '../i18n/i18n';
import type { OperationTypes } from '../operations/returnError';
import { markConnected } from '../operations/roadTo';
import { boardServices } from '../platform/boardServices';
import { settings } from '../platform/settings';

/** The phone's network: internet, none, or the access point of a device. */
const PLACES = {
  online: () => [settingsActions.setIsOffline(false), settingsActions.clearCurrentWifiSsid()],
  offline: () => [settingsActions.setIsOffline(true)],
  'on a pocket device': () => [settingsActions.setCurrentWifiSsid('QIRO_KEY_0042')],
  'on a gateway': () => [settingsActions.setCurrentWifiSsid('QIRO_GW_0042')],
};

export type Place = keyof typeof PLACES;

type AnyOperation = ThunkAction<Promise<{ payload?: unknown }>, RootState, OperationTypes['extra'], UnknownAction>;

/** A phone with a logged-in user, and its cloud. `sent` records every request. */
export const startTestPhone = async (username = 'tina@example.com') => {
  i18n.changeLanguage('en');
  const { world, cloud, client, address, stop: stopCloud } = await startTestCloud({ username });
  Object.assign(qiroHttpClient.defaults, client.defaults);
  settings.simulatedWorld = address;
  const { store, persistence } = createStore();
  store.dispatch(settingsActions.setAppLanguageCode('en'));
  await store.dispatch(authAsync.fetchUserInfo(username)).unwrap();

  const sent: string[] = [];
  const recorder = qiroHttpClient.interceptors.request.use((request) => {
    sent.push(`${request.method} ${request.url}`);
    return request;
  });

  return {
    world,
    cloud,
    client,
    sent,
    store,
    persistence,
    dispatch: store.dispatch,
    getState: store.getState,
    subscribe: store.subscribe,
    /** The payload of the operation's last action, also of a rejection. */
    outcomeOf: async (operation: AnyOperation) => (await store.dispatch(operation)).payload,
    goTo: (place: Place) => {
      for (const action of PLACES[place]()) store.dispatch(action);
    },
    /**
     * Joins the QIRO KEY in the simulated world, so that the cloud is out of reach, and selects the board that the KEY
     * is plugged into. By default this is the barn gate's board.
     */
    joinKey: async (plugged?: Board) => {
      const board = joinKey(world, plugged);
      store.dispatch(settingsActions.setCurrentWifiSsid(KEY_SSID));
      await boardServices.doDataXmlDownload();
      boardServices.setAutomationData(board.class, board.boardId, board.bvqAddress);
      return board;
    },
    /** Marks the automation as connected, so that its operations go through the KEY. */
    connect: (automationId: number) => markConnected(automationId, store),
    leaveKey: () => {
      leaveKey(world);
      store.dispatch(settingsActions.clearCurrentWifiSsid());
    },
    /** The simulated board of an automation in the cloud */
    boardOf: (deviceId: number) => {
      const board = cloud.devices.find(({ id }) => id === deviceId)?.board;
      if (!board) throw new Error(`Device ${deviceId} has no board`);
      return board;
    },
    hold: (...installations: Installation[]) => {
      for (const installation of installations) store.dispatch(installationsActions.addInstallation(installation));
    },
    held: (siteId: number) => installationsSelectors.getInstallationById(store.getState(), siteId),
    heldIds: () => installationsSelectors.getInstallations(store.getState()).map(({ id }) => id),
    /** Also fails the test if the app has sent an invalid request. */
    stop: async () => {
      qiroHttpClient.interceptors.request.eject(recorder);
      persistence.stop();
      await stopCloud();
      expect(world.complaints).toEqual([]);
    },
  };
};

export type TestPhone = Awaited<ReturnType<typeof startTestPhone>>;
