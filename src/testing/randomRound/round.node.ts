import { setImmediate as nextTurn } from 'node:timers/promises';
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { createWorld } from '../../../simulator/world';
import { authActions, authAsync, authSelectors } from '../../account';
import { qiroHttpClient } from '../../api/httpClients';
import { QIRO_ENV } from '../../app/environment';
import { settingsActions } from '../../app/settings';
import { isMarked } from '../../domain/installations/offlineMarks';
import { userFolderOf } from '../../operations/files/userFolder';
import { canReachCloud, getLocalInstallations, isLoggedIn } from '../../operations/sync/sync.selectors';
import { PHASES, type Tell } from '../../operations/sync/syncFields';
import { isEndState, SyncState } from '../../operations/sync/syncState';
import { createChance } from './chance.node';
import { disk, FILES, isStoreSaved, tableOf } from './disk.node';
import { backupsOnPhone, type Item, itemsInCloud, itemsOnPhone, tagOf } from './facts.node';
import { type Change, createLedger } from './ledger.node';
import { createNetwork } from './network.node';
import { changeElsewhere, createElsewhere } from './otherPhone.node';
import { startApp } from './phone.node';
import { drawUserChange } from './userChanges.node';
import { watchRequests } from './watchRequests.node';

const TINA = { id: 1, username: 'tina@example.com', password: 'Technician1' };
const ACCOUNTS = [
  { ...TINA, env: QIRO_ENV.PROD },
  { ...TINA, env: QIRO_ENV.STAGING },
  { id: 3, username: 'marco@example.com', password: 'Technician3', env: QIRO_ENV.PROD },
];

/** Longer than the store collects changes before it saves them */
const QUIET_MS = 700;

const inWords = (items: Item[]) =>
  items.flatMap(({ id, facts }) => [...facts].map((fact) => `${id} ${fact.join(': ')}`));

/**
 * Plays one phone from its first start: a technician makes `changeCount` changes while everything goes wrong, then the
 * faults stop. Returns the faults against the properties that the test lists. Needs Jest's fake timers and the disk of
 * `disk.node`.
 */
export const playRound = async (seed: number, changeCount: number) => {
  const chance = createChance(seed);
  const world = createWorld();
  const faults: string[] = [];
  const report = (property: number, fault: string) => void faults.push(`${property}. ${fault} (seed ${seed})`);
  const counts = {
    changes: 0,
    conflicts: 0,
    conflictsOfFullPhone: 0,
    endedApps: 0,
    logouts: 0,
    givenUp: 0,
    lost: 0,
    doubled: 0,
    secondCopies: 0,
  };
  let lastNumber = 0;

  // Not from `chance`: libraries call it when they are first loaded, and a seed must always give the same round.
  let ofThisMoment = { at: 0, chance };
  Math.random = () => {
    if (ofThisMoment.at !== Date.now()) ofThisMoment = { at: Date.now(), chance: createChance(seed + Date.now()) };
    const { happens, next } = ofThisMoment.chance;
    // The phone's random identifiers often equal those that the cloud gives out, from 10,001 on.
    return happens(0.3) ? 0.1 + next() / 500 : next();
  };
  jest.clearAllTimers();
  jest.setSystemTime(Date.UTC(2026, 0, 1));
  disk.tables.clear();
  Object.assign(disk, { isFull: false, refusedAt: 0 });

  const accounts = ACCOUNTS.map((one) => ({ ...one, cloud: world.clouds[one.env], ledger: createLedger() }));
  for (const cloud of new Set(accounts.map((one) => one.cloud))) {
    for (const seeded of [
      cloud.localSites,
      cloud.olderLocalSites,
      cloud.contacts,
      cloud.templates,
      cloud.boardUserLists,
    ]) {
      seeded.length = 0;
    }
  }
  for (const { cloud, id, ledger } of accounts) createElsewhere(cloud, id, ledger, ++lastNumber);
  let [account] = accounts;

  /** The changes that the user is waiting for */
  let underWay: Change[] = [];

  const tell: Tell = (_problem, name) => {
    if (name === undefined) return;
    const tag = tagOf(name);
    const inCloud = itemsInCloud(account.cloud, account.id).findLast((item) => item.tag === tag);
    const givenUp = account.ledger.adopt(tag, inCloud?.facts ?? new Map());
    const { cause } = account.ledger.conflictCauses.get(tag) ?? {};
    if (cause === 'another phone') {
      counts.conflicts += 1;
      counts.givenUp += givenUp;
    } else if (cause === 'a full phone') counts.conflictsOfFullPhone += 1;
    else report(3, `No other phone had changed ${tag}`);
    account.ledger.note(underWay);
  };

  const isUploading = () =>
    app.getState().installations.uploadLocalInstallationData.loader ||
    PHASES.some((phase) => phase !== 'localSites' && app.engine.fields()[`${phase}ItemInFlight`]);

  /** The app is to be killed as soon as its next upload has ended. */
  let endsAfterUpload = false;
  const startWatchedApp = () => {
    const started = startApp(tell);
    let wasUploading = false;
    started.engine.subscribe(() => {
      if (started !== app || !isLoggedIn(app.getState())) return;
      if (wasUploading && !isUploading()) {
        if (isStoreSaved()) requests.onUploadsEnded();
        isEndDue ||= endsAfterUpload;
      }
      wasUploading = isUploading();
    });
    return started;
  };
  let sendToBackground = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    sendToBackground = () => (listener as (state: AppStateStatus) => void)('background');
    return { remove: () => {} } as NativeEventSubscription;
  });
  let app = startWatchedApp();

  const requests = watchRequests({
    world,
    report,
    getState: () => app.getState(),
    ledgerOf: (env, id) => accounts.find((one) => one.env === env && one.id === id)?.ledger,
  });
  const network = createNetwork(world, chance, requests.watch);
  qiroHttpClient.defaults.adapter = network.adapter;

  let fileChanges = 0;
  disk.onFileAccess = (path, isChange) => {
    if (isChange) fileChanges += 1;
    if (path !== 'users' && !path.startsWith(`users/${account.env}.${account.id}`)) report(7, `${path} was touched`);
  };

  // Time

  let busyAt = 0;
  let isEndDue = false;
  /** Versions that the phone has received from the cloud, but has not saved yet */
  const taken = new Set<string>();

  /** An unknown version in the cloud excuses conflicts only until the phone has received and saved that version. */
  const followVersions = () => {
    const { conflictCauses, savedSoon } = account.ledger;
    for (const { name, version } of getLocalInstallations(app.getState())) {
      const tag = tagOf(name);
      const cause = conflictCauses.get(tag);
      if (!cause || !version || cause.version !== version || taken.has(version)) continue;
      taken.add(version);
      savedSoon(() => conflictCauses.get(tag) === cause && conflictCauses.delete(tag));
    }
  };

  const step = async () => {
    await nextTurn();
    await network.atWork;
    const fields = app.engine.fields();
    followVersions();
    if (isStoreSaved()) requests.onSaved();
    if (fields.currentSiteId || underWay.length || PHASES.some((phase) => fields[`${phase}ItemInFlight`]))
      busyAt = Date.now();
    else if (Date.now() - busyAt > QUIET_MS && isStoreSaved()) requests.onRest();
  };

  /** Advances the fake clock until a condition holds. False if the app has to be killed before that. */
  const passUntil = async (holds: () => boolean) => {
    for (await step(); !holds() && !isEndDue; await step()) {
      if (!jest.getTimerCount())
        throw new Error(`The app hangs in state ${app.engine.fields().currentSyncState} (seed ${seed})`);
      jest.advanceTimersToNextTimer();
    }
    return !isEndDue;
  };

  /** Whether the work has succeeded before the app has to be killed */
  const finish = async (work: Promise<unknown>) => {
    let isWell: boolean | undefined;
    work
      .then(
        () => true,
        () => false,
      )
      .then((outcome) => {
        isWell = outcome;
      });
    return (await passUntil(() => isWell !== undefined)) && !!isWell;
  };
  const pass = (ms: number) => finish(new Promise((resolve) => setTimeout(resolve, ms)));

  // What happens to the phone

  const setNetwork = (isUp: boolean) => {
    network.isUp = isUp;
    app.dispatch(settingsActions.setIsOffline(!isUp));
  };

  let pendingEvents: ReturnType<typeof setTimeout>[] = [];
  const soon = (event: () => void) =>
    pendingEvents.push(setTimeout(event, chance.below(chance.oneOf([30, 300, 3000]) ?? 0)));

  const signIn = async (next: typeof account) => {
    const { isFaulty } = network;
    for (const event of pendingEvents) clearTimeout(event);
    pendingEvents = [];
    isEndDue = false;
    endsAfterUpload = false;
    network.isFaulty = false;
    setNetwork(true);
    const settle = account.ledger.endWaiting();
    if (!disk.isFull) settle();
    taken.clear();
    // The changes that the previous user has not saved yet still belong to that user.
    await pass(100);
    account = next;
    if (!(await finish(app.signIn(next)))) throw new Error(`The login failed (seed ${seed})`);
    network.isFaulty = isFaulty;
    for (const { tag } of itemsOnPhone(app.getState())) {
      if (!account.ledger.owns(tag)) report(7, `${tag} is held for another account`);
    }
  };

  const nextAccount = () => (chance.happens(0.6) ? accounts[0] : (chance.oneOf(accounts) ?? account));

  const restartApp = async () => {
    if (chance.happens(0.5)) {
      isEndDue = false;
      const settle = account.ledger.endWaiting();
      sendToBackground();
      if ((await pass(100)) && !disk.isFull) settle();
    }
    const now = Date.now();
    counts.endedApps += 1;
    requests.onInterruption();
    account.ledger.endWaiting();
    // Everything that the killed app was waiting for was a timer.
    jest.clearAllTimers();
    jest.setSystemTime(now + 1);
    app = startWatchedApp();
    await signIn(chance.happens(0.8) ? account : nextAccount());
    if (chance.happens(0.5)) setNetwork(false);
  };

  const signOutAndIn = async (next: typeof account) => {
    counts.logouts += 1;
    if (!network.isUp) app.dispatch(authActions.logoutOffline());
    else if (!(await finish(app.dispatch(authAsync.sendLogout()).unwrap()))) return;
    requests.onInterruption();
    await signIn(next);
  };

  const recover = async () => {
    if (isEndDue) return restartApp();
    if (isLoggedIn(app.getState())) return;
    // The logout reached the cloud, which ended the session, but its answer was lost.
    requests.onInterruption();
    await signIn(account);
  };

  const change = async () => {
    const drawn = drawUserChange({ app, chance, ledger: account.ledger, newNumber: () => ++lastNumber });
    if (!drawn) return;
    counts.changes += 1;
    const settle = account.ledger.note(drawn.changes);
    underWay = drawn.changes;
    if (await finish(Promise.resolve(drawn.run()))) account.ledger.savedSoon(settle);
    underWay = [];
  };

  const changeOnOtherPhone = () => {
    const { cloud, id, ledger } = account;
    const site = chance.oneOf(cloud.localSites.filter(({ OwnerId }) => OwnerId === id));
    const tag = tagOf(site?.Name);
    const held = getLocalInstallations(app.getState()).filter(({ name }) => tagOf(name) === tag);
    // Skip a leftover second copy, and an installation whose creation may still leave one.
    const isSettled = held.length === 1 && held[0].id === site?.Id && !requests.isCreating(tag);
    const copies = cloud.localSites.filter(({ Name }) => tagOf(Name) === tag);
    if (site && isSettled && copies.length === 1 && !ledger.wasRemoved(tag))
      changeElsewhere(cloud, site, ledger, chance);
  };

  const retryByHand = () => {
    const { commands } = app.engine;
    const siteId = chance.oneOf(getLocalInstallations(app.getState()))?.id;
    if (!siteId) return;
    chance.oneOf([
      () => commands.startLocalInstallationsSync(siteId),
      () => commands.startLocalInstallationsSync(siteId),
      () => commands.onGetLocalInstallationDataSync(siteId),
      commands.startAddressBookSync,
      commands.startTemplateUploadSync,
      commands.startBoardusersListsUploadSync,
    ])?.();
  };

  const isAtRest = () => isEndState(app.engine.fields().currentSyncState);
  const isExchanging = () => {
    const fields = app.engine.fields();
    return !!fields.currentSiteId || PHASES.some((phase) => fields[`${phase}ItemInFlight`]);
  };

  /** Deletes a backup file from an installation that waits for its upload. The cloud has the backup too. */
  const loseBackupFile = async () => {
    // Wait until the offline mark is saved. Without the mark, a killed app would forget that an upload is due.
    if (!(await pass(1000)) || !isStoreSaved()) return;
    const state = app.getState();
    const inCloud = itemsInCloud(account.cloud, account.id);
    const paths = getLocalInstallations(state)
      .filter(({ editedOffline, createdOffline }) => editedOffline && !createdOffline)
      .flatMap(({ id: siteId, devices = [] }) => {
        const names = [
          ...(inCloud.find(({ id, tag }) => id === siteId && tag.startsWith('site'))?.facts.values() ?? []),
        ];
        return devices.flatMap((device) =>
          backupsOnPhone(state, device.id)
            .filter(({ name }) => names.includes(name))
            .map(({ id }) => `${userFolderOf(state)}/backups/${device.id}/backup.${id}.json`),
        );
      });
    tableOf(FILES).delete(chance.oneOf(paths) ?? '');
  };

  // The next three situations would be too rare in a short round if they were left to chance.

  /** A logout deletes files that the cloud has too. The user works on before they are downloaded again. */
  const workAfterLogout = async () => {
    setNetwork(true);
    if (!(await passUntil(() => !canReachCloud(app.getState()) || isAtRest()))) return;
    await recover();
    await signOutAndIn(account);
    for (let count = 0; count < 4 && !isEndDue && isLoggedIn(app.getState()); count += 1) {
      await change();
      await pass(1);
    }
  };

  const pressDuringUpload = async () => {
    await passUntil(() => !canReachCloud(app.getState()) || isUploading() || isAtRest());
    const { currentSiteId } = app.engine.fields();
    app.engine.commands.onRestartLocalDataSyncProcess(true);
    if (currentSiteId) app.engine.commands.startLocalInstallationsSync(currentSiteId);
  };

  const endAppAfterUpload = async () => {
    endsAfterUpload = true;
    setNetwork(true);
    await passUntil(() => !canReachCloud(app.getState()) || isAtRest());
    endsAfterUpload = false;
  };

  await signIn(account);
  await passUntil(isAtRest);
  network.isFaulty = true;
  while (counts.changes < changeCount) {
    await chance.weighted<() => unknown>([
      [40, change],
      [10, () => pass(1 + chance.below(chance.oneOf([20, 300, 2000]) ?? 0))],
      // So that the next event happens during an upload or a download
      [12, () => passUntil(() => !canReachCloud(app.getState()) || isExchanging() || isAtRest())],
      [network.isUp ? 3 : 6, () => soon(() => setNetwork(!network.isUp))],
      [5, () => app.engine.commands.onRestartLocalDataSyncProcess(chance.happens(0.8))],
      [3, retryByHand],
      [3, changeOnOtherPhone],
      [1, () => signOutAndIn(nextAccount())],
      [0.7, workAfterLogout],
      [2, pressDuringUpload],
      [2, endAppAfterUpload],
      [2, loseBackupFile],
      [
        1.5,
        () =>
          soon(() => {
            isEndDue = true;
          }),
      ],
      [
        disk.isFull ? 8 : 0.5,
        () => {
          disk.isFull = !disk.isFull;
        },
      ],
    ])();
    // No two events happen in the same millisecond.
    await pass(1);
    await recover();
  }

  for (const event of pendingEvents) clearTimeout(event);
  network.isFaulty = false;
  disk.isFull = false;
  setNetwork(true);

  /** The app may notice only now that the cloud has ended the session. */
  const passUntilRest = async () => {
    do {
      await recover();
      await passUntil(() => !isLoggedIn(app.getState()) || (isAtRest() && !isExchanging()));
    } while (!isLoggedIn(app.getState()));
  };

  const synchronise = async () => {
    await pass(10_000);
    await passUntilRest();
    app.engine.commands.onRestartLocalDataSyncProcess(false);
    await passUntilRest();
    // The files of the board user lists are written after the run.
    await pass(10_000);
  };

  for (const next of [account, ...accounts.filter((one) => one !== account)]) {
    if (next !== account) await signOutAndIn(next);
    await synchronise();
    const state = app.getState();
    const {
      contacts = [],
      templates = [],
      boardusersLists = [],
      lateChanges = [],
    } = authSelectors.getUserInfo(state) ?? {};
    const offlineEntries = [...contacts, ...templates, ...boardusersLists].filter(
      ({ createdOffline }) => createdOffline,
    );
    for (const { id } of [...getLocalInstallations(state).filter(isMarked), ...offlineEntries, ...lateChanges])
      report(1, `${id} is still marked`);
    if (app.engine.fields().currentSyncState !== SyncState.SYNC_DONE) report(1, 'The last run ended with an error');

    const inCloud = itemsInCloud(next.cloud, next.id);
    const [here, there] = [inWords(itemsOnPhone(state)), inWords(inCloud)];
    for (const fact of here) if (!there.includes(fact)) report(1, `Only the phone has ${fact}`);
    for (const fact of there) if (!here.includes(fact)) report(1, `Only the cloud has ${fact}`);
    if (here.length > there.length) report(1, 'The phone has more than the cloud');

    const written = requests.writes() + fileChanges;
    await synchronise();
    if (requests.writes() + fileChanges !== written) report(1, 'A further run wrote something');

    const { lost, doubled, secondCopies } = next.ledger.compare(inCloud);
    for (const fault of lost) report(2, fault);
    for (const fault of doubled) report(4, fault);
    counts.lost += lost.length;
    counts.doubled += doubled.length;
    counts.secondCopies += secondCopies;
  }

  return { faults: [...faults, ...world.complaints], counts };
};
