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

/** Where the phone is: it has a network, or none, or is joined to the access point of a device. */
const PLACES = {
  online: () => [settingsActions.setIsOffline(false), settingsActions.clearCurrentWifiSsid()],
  offline: () => [settingsActions.setIsOffline(true)],
  'on a pocket device': () => [settingsActions.setCurrentWifiSsid('QIRO_KEY_0042')],
  'on a gateway': () => [settingsActions.setCurrentWifiSsid('QIRO_GW_0042')],
};

export type Place = keyof typeof PLACES;

type AnyOperation = ThunkAction<Promise<{ payload?: unknown }>, RootState, OperationTypes['extra'], UnknownAction>;

/** A phone whose user is known, and the cloud that it talks to. `sent` grows with every request. */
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
    /** What an operation ends with, a rejection included. */
    outcomeOf: async (operation: AnyOperation) => (await store.dispatch(operation)).payload,
    goTo: (place: Place) => {
      for (const action of PLACES[place]()) store.dispatch(action);
    },
    /**
     * Really joins the QIRO KEY, so that the cloud is out of reach, and selects the board behind it: that of the barn
     * gate unless another is plugged in.
     */
    joinKey: async (plugged?: Board) => {
      const board = joinKey(world, plugged);
      store.dispatch(settingsActions.setCurrentWifiSsid(KEY_SSID));
      await boardServices.doDataXmlDownload();
      boardServices.setAutomationData(board.class, board.boardId, board.bvqAddress);
      return board;
    },
    /** As after a successful connection to an automation: its operations go through the KEY that the phone is on. */
    connect: (automationId: number) => markConnected(automationId, store),
    leaveKey: () => {
      leaveKey(world);
      store.dispatch(settingsActions.clearCurrentWifiSsid());
    },
    /** Of an automation in the cloud */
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
    /** Also tells of requests that the app should never send. */
    stop: async () => {
      qiroHttpClient.interceptors.request.eject(recorder);
      persistence.stop();
      await stopCloud();
      expect(world.complaints).toEqual([]);
    },
  };
};

export type TestPhone = Awaited<ReturnType<typeof startTestPhone>>;
