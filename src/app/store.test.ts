/*
 * Runs the app's store against a simulated cloud and checks what becomes of a user's data and
 * session through restarts, logouts, changes of user or environment, failing storage and expired
 * tokens. Before each test the storage is emptied, a new `world` is served, `settings` are pointed
 * at it and `startApp` builds a store, restores its data and hooks the HTTP client to it. The
 * tests act on the shared `phone` and read or disturb the shared `world`. `restart` replaces
 * `phone`, so a store taken from it earlier is stale afterwards. Requests are held back by faults
 * and released by moving the world's clock, which fixes the order of events without real waiting.
 */
import { serveWorld } from '../../simulator/server';
import { createWorld, type World } from '../../simulator/world';
import { authActions, authAsync, authSelectors } from '../account';
import { forgetDeletedAccount } from '../account/operations/deletedAccount.thunks';
import { qiroHttpClient } from '../api/httpClients';
import { HTTP_CANCEL_MESSAGE } from '../api/httpError';
import { installationsActions } from '../domain/installations';
import type { Installation } from '../domain/records/installations';
import { STORE_KEY } from '../domain/storeKey';
import { firmwaresAsync } from '../features/firmware';
import { i18n } from '../i18n/i18n';
import { changeAppLanguage } from '../i18n/translationManager';
import { technicianQiroKeyActions } from '../local/qiroKey';
import { installationsAsync } from '../operations/installations';
import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStore } from '../platform/secureStore';
import { settings } from '../platform/settings';
import { simulatedWorldSettings } from '../platform/simulatedWorld';
import { chooseEnvironment, QIRO_ENV } from './environment';
import {
  readQiroEnvFromSecureStore,
  removeUserCredentials,
  saveQiroEnvInSecureStore,
} from './environment/secureStoreFunctions';
import { copyOf } from './persistence/persistConfig';
import { persistedSlices } from './persistence/persistedSlices';
import { cancelAllFetch, cancelFetch } from './requests/fetch.slice';
import { installRequestHooks } from './requests/requestHooks';
import { settingsActions } from './settings';
import { createStore, type RootState } from './store';

const TINA = { username: 'tina@example.com', password: 'Technician1' };
const OTTO = { username: ' Otto@Example.com ', password: 'Owner1234' };

let world: World;
let stopWorld: () => Promise<void>;
let phone: Awaited<ReturnType<typeof startApp>>;

/** Restarts the app on the same phone: the memory is lost, but the stored data stay. */
const startApp = async () => {
  const { store, persistence } = createStore();
  await persistence.start(store);
  // The environment has no slice that is persisted here, so each start reads it from the secure
  // store and dispatches the matching action.
  store.dispatch(chooseEnvironment[await readQiroEnvFromSecureStore()]());
  // `qiroHttpClient` is shared by the whole module, so the hooks of one run must be removed before
  // the next run installs its own. Otherwise requests would also pass through the hooks of the old
  // store.
  return { ...store, persistence, save: persistence.save, removeHooks: installRequestHooks(qiroHttpClient, store) };
};

/**
 * Saves first, so that only the memory is lost. A save that fails resolves with false and does not
 * stop the restart, which the tests of failing writes rely on. To start from a copy planted in the
 * storage, call `startApp` directly, because the save here could replace that copy.
 */
const restart = async () => {
  await phone.save();
  phone.removeHooks();
  phone = await startApp();
};

/**
 * `unwrap` turns a failed login into a rejection, so a test stops here instead of failing later
 * for an unclear reason.
 */
const logIn = (person: typeof TINA) => phone.dispatch(authAsync.loginWithCredentials(person)).unwrap();
const logOut = () => phone.dispatch(authAsync.sendLogout()).unwrap();

/**
 * The environment must be chosen before `followOwner` looks for the data of its user. The write to
 * the secure store is what lets a later `restart` come back to the same environment.
 */
const switchTo = async (env: QIRO_ENV) => {
  phone.dispatch(chooseEnvironment[env]());
  await saveQiroEnvInSecureStore(env);
  await phone.dispatch(authAsync.followOwner());
};

const add = (name: string) => phone.dispatch(installationsActions.addInstallation({ id: 1, name } as Installation));
const held = () => phone.getState().installations.installations.data.map(({ name }) => name);

/**
 * Checks every 5 ms and returns quietly when `atMost` milliseconds have passed, without throwing.
 * An expectation has to follow wherever the outcome matters.
 */
const until = async (isSo: () => boolean, atMost = 5000) => {
  for (const start = Date.now(); !isSo() && Date.now() - start < atMost; ) {
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
};

/** With fake timers, writes that fail for lack of storage are not tried again after the test. */
const useTimersOfPhone = () =>
  jest.useFakeTimers({
    advanceTimers: true,
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance', 'Date'],
  });

/**
 * Clears the entries instead of deleting the databases, because a deletion has to wait until all
 * open connections are closed. Each step is awaited, so `startApp` finds nothing left from the
 * test before.
 */
const emptyPhone = async () => {
  for (const { name = '' } of await indexedDB.databases()) {
    const opened = await new Promise<IDBDatabase>((resolve) => {
      const request = indexedDB.open(name);
      request.onsuccess = () => resolve(request.result);
    });
    const entries = opened.transaction('entries', 'readwrite').objectStore('entries').clear();
    await new Promise((resolve) => entries.addEventListener('success', resolve));
  }
};

beforeEach(async () => {
  await emptyPhone();
  world = createWorld();
  const { address, stop } = await serveWorld(world);
  stopWorld = stop;
  // Changes the shared object in place, so modules that have already imported `settings` see the
  // new address. This must come before the start of the app and after the server has reported its
  // address.
  Object.assign(settings, simulatedWorldSettings(address));
  phone = await startApp();
});
afterEach(async () => {
  // Otherwise this phone's pending writes would end up in the storage of the next test.
  await phone.save();
  phone.removeHooks();
  await stopWorld();
  // Fails a test whose own expectations hold if the simulated world has noted a complaint. It
  // comes last, so that the hooks and the server are already gone when it throws.
  expect(world.complaints).toEqual([]);
});

describe("a user's data on the phone", () => {
  test('are restored after a restart, for this user only', async () => {
    await logIn(TINA);
    add("Tina's site");
    await restart();
    expect(held()).toEqual(["Tina's site"]);

    // There is no logout in between, so the login itself has to put away Tina's data and bring in
    // Otto's.
    await logIn(OTTO);
    expect(held()).toEqual([]);
    add("Otto's site");
    await restart();
    expect(held()).toEqual(["Otto's site"]);

    await logIn(TINA);
    expect(held()).toEqual(["Tina's site"]);
  });

  test('are the same in every persisted slice after a restart', async () => {
    await logIn(TINA);
    await phone.dispatch(authAsync.fetchUserInfo(TINA.username)).unwrap();
    await phone.dispatch(authAsync.fetchDataForElaboration(true)).unwrap();
    // Waits until the notices are in the state, so that the comparison covers them, too.
    await until(() => !!phone.getState().installations.notifications.data);
    phone.dispatch(settingsActions.setRememberLoginInfo(true));
    await phone.dispatch(firmwaresAsync.fetchFirmwaresList()).unwrap();
    // Compares the copies of the persisted slices rather than the whole state, which also holds
    // slices of a single run, such as `fetch`.
    const kept = () =>
      Object.entries(persistedSlices).map(([key, config]) => copyOf(config, phone.getState()[key as keyof RootState]));
    const before = kept();
    await restart();
    expect(kept()).toEqual(before);
  });

  test('contain no empty text where the cloud sent null', async () => {
    const [tractor] = world.clouds.prod.localSites[0].LocalDevices?.[0].Boardusers ?? [];
    Object.assign(tractor, { GroupName: undefined, TypeDesc: undefined });
    await logIn(TINA);
    await phone.dispatch(authAsync.fetchUserInfo(TINA.username));
    await phone.dispatch(installationsAsync.getLocalInstallationDataById(201)).unwrap();
    // The first round checks the state as it was filled from the cloud, the second the same state
    // after saving and restoring. A missing text must stay undefined in both.
    for (const again of [async () => {}, restart]) {
      await again();
      const [boardUser] = phone.getState().installations.allTransmittersData.transmitters.data[2001];
      expect([boardUser.name, boardUser.groupName, boardUser.typeDescription]).toEqual([
        'Tractor',
        undefined,
        undefined,
      ]);
    }
  });

  test('are removed from the store by a logout, and restored by the next login', async () => {
    await logIn(TINA);
    // Set to false so that the true expected at the end can only come from the logout.
    phone.dispatch(authActions.setIsFirstLogin(false));
    add('Made offline');
    await logOut();
    expect(held()).toEqual([]);
    // The store has been emptied, but the logout has also stopped the persistence. This change and
    // the save after it must therefore not replace Tina's stored installations with the empty
    // list.
    phone.dispatch(settingsActions.setRememberLoginInfo(false));
    await phone.save();

    await logIn(TINA);
    expect(held()).toEqual(['Made offline']);
    // Every login after a logout shows the carousel.
    expect(authSelectors.getIsFirstLogin(phone.getState())).toBe(true);
    // Keeps the login form open until the user's data are fetched.
    expect(authSelectors.getIsFirstLogout(phone.getState())).toBe(false);
  });

  test('include a logout, after which the next login shows the carousel, even after a restart', async () => {
    await logIn(TINA);
    phone.dispatch(authActions.setIsFirstLogin(false));
    // Puts false into the storage first. If the logout did not save its own change, the login
    // after the restart would bring this false back.
    await phone.save();
    await logOut();
    // Without stored credentials the restarted app does not know Tina, so her flag has to come
    // from her stored data at the next login.
    await removeUserCredentials(QIRO_ENV.PROD);
    await restart();
    await logIn(TINA);
    expect(authSelectors.getIsFirstLogin(phone.getState())).toBe(true);
  });

  test.each([
    { how: 'with the cloud', leave: logOut },
    { how: 'offline', leave: async () => phone.dispatch(authActions.logoutOffline()) },
  ])('lose the tokens at a logout $how', async ({ leave }) => {
    await logIn(TINA);
    // Makes sure that the tokens are stored, so that the logout has something to remove.
    await phone.save();
    await leave();
    await restart();
    const { username, accessToken, refreshToken } = authSelectors.getLoginData(phone.getState()) ?? {};
    // `toEqual` ignores properties that are undefined, so this demands that both tokens are
    // missing while the user name stays.
    expect({ username, accessToken, refreshToken }).toEqual({ username: TINA.username });
  });

  test("are kept apart from another user's data when the two take turns", async () => {
    await logIn(TINA);
    add("Tina's site");
    await logOut();
    await removeUserCredentials(QIRO_ENV.PROD);
    await logIn(OTTO);
    expect(held()).toEqual([]);
    add("Otto's site");
    await logOut();
    await logIn(TINA);
    expect(held()).toEqual(["Tina's site"]);
    await restart();
    expect(held()).toEqual(["Tina's site"]);
  });

  test('include the language, which the app uses again after the login', async () => {
    await logIn(TINA);
    phone.dispatch(settingsActions.setAppLanguageCode('it'));
    await logIn(OTTO);
    phone.dispatch(settingsActions.setAppLanguageCode('de'));
    // Changes the language really in use to German. Otherwise Italian might still be active from
    // before, and the last expectation would prove nothing.
    await changeAppLanguage('de');
    await logIn(TINA);
    expect(i18n.language).toBe('it');
  });

  test('leave the language on the phone after a logout, also for the restarted app and the next user', async () => {
    await logIn(TINA);
    phone.dispatch(settingsActions.setAppLanguageCode('de'));
    // The counterpart to the language: a setting of the user, which the logout resets to
    // undefined, while the root reducer carries the language over.
    phone.dispatch(settingsActions.setBusConsumptionCalculationDontShow(true));
    await logOut();
    await removeUserCredentials(QIRO_ENV.PROD);
    await restart();
    const { appLanguageCode, busConsumptionCalculationDontShow } = phone.getState().settings;
    expect([appLanguageCode, busConsumptionCalculationDontShow]).toEqual(['de', undefined]);
    await logIn(OTTO);
    expect(phone.getState().settings.appLanguageCode).toBe('de');
  });

  test('are kept apart in two environments', async () => {
    await logIn(TINA);
    add('In production');
    await switchTo(QIRO_ENV.STAGING);
    expect(held()).toEqual([]);
    await logIn(TINA);
    add('In staging');
    // Comes back to staging only because `switchTo` has saved the environment.
    await restart();
    expect(held()).toEqual(['In staging']);
    await switchTo(QIRO_ENV.PROD);
    expect(held()).toEqual(['In production']);
  });

  test('are restored however large they are', async () => {
    await logIn(TINA);
    // Twice, because a new text is stored beside the old one.
    for (const name of ['First', 'Second']) {
      // 'First' gives 150,000 characters and 'Second' 180,000. Each text is then used once as a
      // description and three times as a name.
      const description = name.repeat(30_000);
      phone.dispatch(
        installationsActions.addInstallation({ id: 1, name, description, localUserId: undefined } as Installation),
      );
      for (let id = 2; id < 5; id += 1) add(description);
      await phone.save();
    }
    const before = phone.getState().installations.installations.data;
    await restart();
    expect(phone.getState().installations.installations.data).toEqual(before);
  });

  test('are written only where they have changed, and are kept when a write fails', async () => {
    const setUsers = (deviceId: number, name: string) => {
      // All 200 entries of a device carry the same name, so a written text shows by that name
      // which version of a device it contains.
      const transmitters = Array.from({ length: 200 }, (_, position) => ({ name, position }));
      phone.dispatch(installationsActions.addTransmittersAct([{ deviceId, transmitters }]));
    };
    const users = () => phone.getState().installations.allTransmittersData.transmitters.data;
    await logIn(TINA);
    for (let deviceId = 1; deviceId <= 20; deviceId += 1) setUsers(deviceId, 'Old');
    await phone.save();

    const { set } = keyValueStorage;
    // The spy still writes through to the storage. `mockClear` drops earlier calls, so that only
    // the writes of the two changes below are counted.
    const written = jest.spyOn(keyValueStorage, 'set').mockClear();
    for (const name of ['New', 'Newer']) {
      setUsers(3, name);
      await phone.save();
    }
    // Only device 3 has changed, and it no longer holds "Old". A text with "Old" would mean that
    // some of the other 19 devices were written again for nothing. The quotation marks match the
    // name as it stands in the JSON.
    expect(written.mock.calls.filter(([, text]) => text.includes('"Old"'))).toEqual([]);

    const saved = users();
    written.mockImplementation((key, text) =>
      key.endsWith('_prod') ? Promise.reject(new Error('Full')) : set(key, text),
    );
    useTimersOfPhone();
    setUsers(3, 'Never saved');
    await restart();
    jest.useRealTimers();
    written.mockRestore();
    expect(users()).toEqual(saved);
  });

  test('are reported once as not stored, and written again until that succeeds', async () => {
    await logIn(TINA);
    await phone.save();
    const told = jest.fn();
    phone.persistence.onUnwritten(told);
    const { set } = keyValueStorage;
    const storage = jest.spyOn(keyValueStorage, 'set');
    useTimersOfPhone();
    for (const name of ['First', 'Second']) {
      storage.mockRejectedValue(new Error('Full'));
      add(name);
      // Two failures in a row, of which only the first may be reported.
      for (let attempts = 0; attempts < 2; attempts += 1) expect(await phone.save()).toBe(false);

      // Clears the recorded calls, because the refused writes contained the name as well and would
      // end the wait below at once. From here on the storage works again.
      storage.mockClear().mockImplementation(set);
      // Brings the next attempt due without a real wait. The writing itself is asynchronous, so
      // the loop below gives way through `setImmediate`, which is not faked, until the name has
      // been handed to the storage.
      jest.advanceTimersByTime(5000);
      while (!storage.mock.calls.some(([, text]) => text.includes(name))) await new Promise(setImmediate);
    }
    jest.useRealTimers();
    storage.mockRestore();
    // One report for each of the two rounds, although each had at least two failures: the success
    // in between makes the next failure news again.
    expect(told).toHaveBeenCalledTimes(2);
  });

  test('are deleted with the account, however large they are, and those of other users are kept', async () => {
    await logIn(OTTO);
    add("Otto's site");
    await logIn(TINA);
    // The spies start after Tina's login and still write through. They collect the keys under
    // which her data are stored, so the test need not know them all.
    const written = [jest.spyOn(keyValueStorage, 'set'), jest.spyOn(secureStore, 'setItem')];
    // Each name has 160,000 characters, enough for the stored text to be split over several keys.
    for (let copies = 0; copies < 4; copies += 1) add('Long'.repeat(40_000));
    await phone.save();
    // Without the stored user name, as after a refused logout, a start cannot find her data.
    await removeUserCredentials(QIRO_ENV.PROD);

    await phone.dispatch(authAsync.deleteUser(TINA.password));
    await phone.dispatch(forgetDeletedAccount());
    // The language is the phone's, not hers.
    const keys = written.flatMap(({ mock }) => mock.calls.map(([key]) => key)).filter((key) => !/nobody/.test(key));
    // Proves that the data were really split. Without it, the loop below could pass without having
    // looked at a single further part.
    expect(keys).toContain('INSTALLATIONS_tina@example.com_prod_1');
    for (const key of keys)
      expect((await keyValueStorage.getString(key)) ?? (await secureStore.getItem(key))).toBeUndefined();

    await logIn(OTTO);
    expect(held()).toEqual(["Otto's site"]);
  });

  test('are never overwritten by a run that could not read them', async () => {
    await logIn(TINA);
    add('Precious');
    await restart();

    // Makes all reads fail during the next start, so that the app runs with an empty store
    // although data exist. Reading works again afterwards, but this run must still not write over
    // what it has never seen.
    const read = jest.spyOn(keyValueStorage, 'getString').mockRejectedValue(new Error('The database is busy'));
    await restart();
    read.mockRestore();
    add('Made in a blind run');
    // Reports the failure, because a logout would otherwise delete the backups of installations that were not read.
    expect(await phone.save()).toBe(false);
    await restart();
    expect(held()).toEqual(['Precious']);
  });

  test('are not uploaded while the settings cannot be read, but after a restart that has read them', async () => {
    const upload = () => phone.dispatch(installationsAsync.uploadLocalInstallationData(201)).unwrap();
    await logIn(TINA);
    await phone.dispatch(authAsync.fetchUserInfo(TINA.username));
    phone.dispatch(settingsActions.setAppLanguageCode('en'));
    await phone.dispatch(installationsAsync.getLocalInstallationDataById(201)).unwrap();
    // This change waits for the upload. At the end the cloud must hold it as `{ RegId: 11, Value:
    // 9 }`.
    const setting = [{ regId: 11, value: 9 }];
    phone.dispatch(technicianQiroKeyActions.addSettingsDataForSyncAct([{ deviceId: 2001, setting }]));
    await phone.save();

    const { getString } = keyValueStorage;
    // Only the entries with the waiting settings cannot be read. Everything else is restored, so
    // the installation is there and looks ready for an upload.
    const read = jest
      .spyOn(keyValueStorage, 'getString')
      .mockImplementation((key) =>
        key.startsWith(STORE_KEY.STATE_TECHNICIAN_QIRO_KEY) ? Promise.reject(new Error('Busy')) : getString(key),
      );
    await restart();
    read.mockRestore();
    // Reading works again by now, so the refusal rests on the failed read at the start. An upload
    // now would leave out the waiting change.
    await expect(upload()).rejects.toEqual({ message: 'ERROR ON READ LOCAL DATA' });

    // This restart saves first, which must not replace the stored change with the empty state of
    // the run that could not read it.
    await restart();
    await upload();
    expect(world.clouds.prod.localSites[0].LocalDevices?.[0].Settings).toEqual([{ RegId: 11, Value: 9 }]);
  });

  test.each([
    { label: 'damaged', copy: '{"installations":{"data":[{"id":1' },
    { label: 'of another form', copy: '{"installations":{"data":{"1":{}}},"deviceModels":"none"}' },
    { label: 'no copy at all', copy: '[]' },
  ])('start empty when the stored copy is $label', async ({ copy }) => {
    await logIn(TINA);
    await restart();
    await keyValueStorage.set('INSTALLATIONS_tina@example.com_prod', copy);
    // Starts without a save, which could overwrite the copy planted above.
    phone.removeHooks();
    phone = await startApp();
    expect(held()).toEqual([]);
    // Unlike data that could not be read, a copy that was read and found useless may be replaced:
    // the new installation must be stored.
    add('New');
    await restart();
    expect(held()).toEqual(['New']);
  });

  // A list stays a list without its unusable entries, so `[null]` gives `[]`. The object and the
  // text are no lists and give undefined. In all three cases the installation stored beside them
  // must survive.
  test.each([
    { notices: [null], restored: [] },
    { notices: { 1: {} }, restored: undefined },
    { notices: 'none', restored: undefined },
  ])('are restored when the stored notices are $notices', async ({ notices, restored }) => {
    await logIn(TINA);
    await restart();
    const copy = { installations: { data: [{ id: 1, name: 'Precious' }] }, notifications: { data: notices } };
    await keyValueStorage.set('INSTALLATIONS_tina@example.com_prod', JSON.stringify(copy));
    phone.removeHooks();
    phone = await startApp();
    expect([held(), phone.getState().installations.notifications.data]).toEqual([['Precious'], restored]);
  });
});

test('no password, token or code that opens a gate is written where others can read it', async () => {
  const written = jest.spyOn(keyValueStorage, 'set');
  // Keeps the output quiet and records it, so that the log can be searched together with the
  // stored texts.
  const logged = jest.spyOn(console, 'log').mockImplementation(() => {});
  const { accessToken, refreshToken } = await logIn(TINA);
  const remote = { automationId: 1, position: 0, code: '00000000005C1E07A3' };
  // The refusal makes the app log a request that concerns a remote with a code, which is when the
  // code could slip into the log.
  world.clouds.prod.faults.answerNextWith('/boardusers', 500);
  await phone.dispatch(installationsAsync.deleteTransmitter(remote));
  await restart();

  const texts = JSON.stringify([written.mock.calls, logged.mock.calls]);
  // Shows that the failure was really logged. Without this, the search for secrets would also pass
  // on an empty log.
  expect(texts).toContain('/boardusers answered 500');
  for (const secret of [TINA.password, accessToken, refreshToken, remote.code]) expect(texts).not.toContain(secret);
  // The restart has restored the tokens from the secure store.
  expect(authSelectors.getLoginData(phone.getState())).toMatchObject({ accessToken, refreshToken });
});

describe('an expired token', () => {
  const sessions = () => world.clouds.prod.sessions;
  const faults = () => world.clouds.prod.faults;
  // Sends the three requests together, so that all of them are under way with the same expired
  // token.
  const askThrice = () =>
    Promise.all(
      ['/users/customers', '/users/technicians', '/device-models/categories'].map((path) => qiroHttpClient.get(path)),
    );

  test('is refreshed once for all requests that meet it', async () => {
    await logIn(TINA);
    sessions().expireAll();
    const answers = await askThrice();
    expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
    expect(sessions().state.refreshes).toBe(1);
  });

  test('is refreshed a second time with the refresh token that the first time brought', async () => {
    await logIn(TINA);
    // The count goes on over both rounds: 1 after the first and 2 after the second, so each expiry
    // costs exactly one refresh.
    for (const refreshes of [1, 2]) {
      sessions().expireAll();
      await askThrice();
      expect(sessions().state.refreshes).toBe(refreshes);
    }
  });

  test('does not repeat a request that was cancelled meanwhile', async () => {
    await logIn(TINA);
    sessions().expireAll();
    faults().delayNext('/oauth/token', 5000);
    const request = qiroHttpClient.get('/users/customers');
    // Waits until the refresh is being held back. Cancelling earlier would only stop the first
    // attempt of the request and not test its repetition.
    await until(faults().haveMet);
    phone.dispatch(cancelFetch('/users/customers'));
    world.clock.advance(5000);
    await expect(request).rejects.toThrow(HTTP_CANCEL_MESSAGE);
  });

  test('is refreshed even if a screen cancels all requests', async () => {
    await logIn(TINA);
    sessions().expireAll();
    faults().delayAnswerTo('/oauth/token', 5000);
    const request = qiroHttpClient.get('/users/customers');
    await until(faults().haveMet);
    phone.dispatch(cancelAllFetch());
    world.clock.advance(5000);
    // The request itself may fail, as it was cancelled. What counts is the next one, which
    // succeeds only if the session has outlived the cancelling.
    await Promise.allSettled([request]);
    expect(await qiroHttpClient.get('/users/customers')).toMatchObject({ status: 200 });
  });

  test.each([
    { when: 'the cloud refuses it', fault: () => sessions().revokeAll(), isSignedIn: false },
    {
      when: 'the cloud refuses it, and the logout, too',
      fault: () => {
        sessions().revokeAll();
        faults().answerNextWith('/oauth/revoke', 400, '', 9);
      },
      isSignedIn: false,
    },
    {
      when: 'the cloud has a fault',
      fault: () => faults().answerNextWith('/oauth/token', 500, '', 2),
      isSignedIn: true,
    },
    { when: 'no answer comes', fault: () => faults().ignoreNext('/oauth/token', 2), isSignedIn: true },
  ])('that cannot be refreshed because $when leaves the user signed in: $isSignedIn', async ({ fault, isSignedIn }) => {
    await logIn(TINA);
    phone.dispatch(authActions.setIsLoggedIn(true));
    sessions().expireAll();
    fault();
    // Shortens the wait for the case in which no answer comes.
    qiroHttpClient.defaults.timeout = 300;
    const outcomes = await Promise.allSettled([
      qiroHttpClient.get('/users/customers'),
      qiroHttpClient.get('/users/technicians'),
    ]);
    expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    const isLoggedIn = () => authSelectors.getUserLoggedIn(phone.getState());
    // The logout follows the failed requests with some delay. Where it is expected, the test waits
    // up to 5 seconds for it. Where it must not happen, it watches for 100 ms that it does not.
    await until(() => !isLoggedIn(), isSignedIn ? 100 : 5000);
    expect(isLoggedIn()).toBe(isSignedIn);
  });
});

describe('a request that outlasts its session', () => {
  const cloud = () => world.clouds.prod;
  const createSite = () => phone.dispatch(installationsAsync.createInstallation({ name: "Tina's site", timezone: '' }));

  test.each([
    { what: 'adds no data', delay: () => cloud().faults.delayAnswerTo('/sites', 5000), request: createSite },
    { what: 'is not repeated', delay: () => cloud().faults.delayNext('/sites', 5000), request: createSite },
    {
      what: 'does not end the session',
      delay: () => cloud().faults.delayAnswerTo('/oauth/revoke', 5000),
      request: () => phone.dispatch(authAsync.sendLogout()),
    },
  ])('$what for the next user', async ({ delay, request }) => {
    await logIn(TINA);
    delay();
    // Not awaited, because the request has to stay open while the users change. It ends only after
    // the clock has been moved, when Otto is already logged in.
    const outcome = request();
    await until(cloud().faults.haveMet);
    await logOut();
    await logIn(OTTO);
    world.clock.advance(5000);
    await outcome;

    expect(authSelectors.getLoginData(phone.getState())).toMatchObject({ username: 'otto@example.com' });
    expect(held()).toEqual([]);
    const owner = cloud().accounts.find(({ username }) => username === 'otto@example.com');
    // Looks in the cloud as well as in the store: a request repeated with Otto's token would have
    // created Tina's site in his account.
    expect(cloud().sites.filter(({ name, ownerId }) => name === "Tina's site" && ownerId === owner?.id)).toEqual([]);
  });

  test('does not log out somebody who has signed in again meanwhile', async () => {
    await logIn(TINA);
    cloud().faults.delayAnswerTo('/oauth/revoke', 5000);
    const logout = phone.dispatch(authAsync.sendLogout());
    await until(cloud().faults.haveMet);
    // This login starts while the answer to the logout is still held back. If that answer were
    // accepted later, the root reducer would treat it as a logout and empty the new session.
    await logIn(TINA);
    world.clock.advance(5000);
    await logout;
    expect(authSelectors.getLoginData(phone.getState())).toMatchObject({ username: TINA.username });
  });
});

test('a secure store that fails counts as empty', async () => {
  // Fails a single read only. The environment then falls back to production, as if none had been
  // saved.
  jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('locked'));
  expect(await readQiroEnvFromSecureStore()).toBe(QIRO_ENV.PROD);
});
