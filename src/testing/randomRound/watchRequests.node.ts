/*
 * Follows each writing request from sending to its end and compares it with the ledger of the
 * account that sent it. `watch` returns hooks that the network calls around the cloud's work:
 * `beforeCloud`, `afterCloud`, then `end`. They share the sets of uploads in flight, of exchanges
 * the phone has not settled, and of changes it could not save. The caller has to signal saving,
 * rest and interruptions, because these decide whether an exchange is dropped quietly or excuses a
 * later copy or conflict.
 */
import type { World } from '../../../simulator/world';
import { authSelectors } from '../../account';
import type { RootState } from '../../app/store';
import { getLocalInstallations } from '../../operations/sync/sync.selectors';
import { disk } from './disk.node';
import { siteInCloud, tagOf } from './facts.node';
import type { Ledger } from './ledger.node';
import type { Request, Watcher } from './network.node';

type Setting = {
  world: World;
  getState: () => RootState;
  ledgerOf: (env: Request['env'], accountId: number) => Ledger | undefined;
  report: (property: number, fault: string) => void;
};

/** A change that the cloud has made, while the phone has not saved the outcome yet */
type Exchange = { ledger: Ledger; tag: string; isCreation: boolean; hasAnswer: boolean; hasEnded?: boolean };

/**
 * Anchored at the end, so `local/users` counts as a creation, but `local/users/5` does not.
 */
const CREATIONS = /(local\/users|templates|export)$/;

/** Checks what every request sends, and notes which conflicts and copies are excused by faults of the network. */
export const watchRequests = ({ world, getState, ledgerOf, report }: Setting) => {
  const inFlight = new Set<string>();
  const open = new Set<Exchange>();
  /** Changes sent while the disk was full, so that the phone could not note them */
  const unsaved = new Set<() => void>();
  let writes = 0;

  const excuse = (exchange: Exchange) => {
    // An exchange is open only after the cloud has answered 200. Without that there is nothing to
    // excuse, and a second call does nothing.
    if (!open.delete(exchange)) return;
    if (exchange.isCreation && !exchange.hasEnded) exchange.ledger.allowCopy(exchange.tag);
  };

  const temporaryIds = () => {
    const { contacts = [], templates = [], boardusersLists = [] } = authSelectors.getUserInfo(getState()) ?? {};
    const offlineIds = (items: { id: number; createdOffline?: boolean }[]) =>
      items.filter(({ createdOffline }) => createdOffline).map(({ id }) => id);
    return {
      ofSites: offlineIds(getLocalInstallations(getState())),
      ofEntries: offlineIds([...contacts, ...templates, ...boardusersLists]),
    };
  };

  const watch = ({ env, method, url, token, body = '' }: Request): Watcher => {
    const cloud = world.clouds[env];
    const ledger = ledgerOf(env, Number(cloud.sessions.accountOf(token)?.id));
    const { ofSites, ofEntries } = temporaryIds();
    // Comes before the early return, so reading requests are checked as well.
    if (ofEntries.some((id) => `${url}${body}`.includes(`${id}`)))
      report(6, `${method} ${url} names an entry made offline`);
    if (method === 'get' || url.includes('oauth') || !ledger) return {};

    writes += 1;
    const sent = body ? JSON.parse(body) : {};
    // Falls back to the number in the URL: `local/sites/42` gives 42. Without any id this is NaN,
    // which matches no site.
    const siteId = sent.Localsite?.Id ?? sent.LocalsiteId ?? Number(/local\/sites\/(\d+)/.exec(url)?.[1]);
    if (ofSites.includes(siteId)) report(6, `${method} ${url} names the installation ${siteId}, made offline`);
    const devices = cloud.localSites.flatMap(({ LocalDevices = [] }) => LocalDevices);
    const device = getLocalInstallations(getState()).find(
      (site) => site.createdOffline && site.devices?.some(({ id }) => id === sent.LocaldeviceId),
    );
    // A device of an offline site is fine once the cloud knows its id, even if the phone has not
    // caught up yet.
    if (device && !devices.some(({ Id }) => Id === sent.LocaldeviceId))
      report(6, `${method} ${url} names a device made offline`);

    // Looked up anew at each call, since the cloud's sites may differ before and after the
    // request.
    const site = () => (url.includes('local/sites') ? cloud.localSites.find(({ Id }) => Id === siteId) : undefined);
    const tag = tagOf(sent.Localsite?.Name ?? site()?.Name ?? sent.FirstName ?? sent.Name);
    if (tag && !ledger.owns(tag)) report(7, `${tag} was sent for another account`);
    const isUpload = !!sent.Localsite || CREATIONS.test(url);
    if (isUpload && inFlight.has(tag)) report(6, `${tag} is uploaded twice at once`);
    if (isUpload) inFlight.add(tag);

    // Read when the request is sent, because the disk may have changed by the time the cloud
    // answers.
    const isForgotten = disk.isFull;
    if (isForgotten && sent.Localsite && !sent.Localsite.Id)
      report(4, `${tag} went up, and cannot be held as uploaded`);
    // A site sent with an id updates an existing one, so repeating it makes no second copy.
    const exchange = { ledger, tag, isCreation: isUpload && !sent.Localsite?.Id, hasAnswer: false };
    const factsInCloud = () => {
      const held = site();
      return held ? [...siteInCloud(cloud, held).facts.keys()] : [];
    };
    let before: string[] = [];
    return {
      beforeCloud: () => {
        before = factsInCloud();
      },
      afterCloud: (status) => {
        if (status !== 200) return;
        open.add(exchange);
        const { Version: version } = site() ?? {};
        if (isForgotten) {
          // Kept back until an interruption: if the phone manages to save first, `onSaved`
          // discards it. A cause already noted is not overwritten.
          unsaved.add(() => {
            if (!ledger.conflictCauses.has(tag)) ledger.conflictCauses.set(tag, { cause: 'a full phone', version });
          });
        }
        const after = factsInCloud();
        // Facts the user removed may vanish, and so may a contact assignment; any other loss
        // through an upload is reported.
        const gone = before.filter(
          (key) => !after.includes(key) && !ledger.wasRemoved(key) && !key.endsWith('/contact'),
        );
        if (isUpload && gone.length) report(5, `An upload removed ${gone}`);
      },
      end: (hasAnswer) => {
        if (isUpload) inFlight.delete(tag);
        exchange.hasAnswer = hasAnswer;
        // Without an answer the phone cannot know that the cloud made the change, and may send it
        // again. Answered exchanges stay open until the app rests.
        if (!hasAnswer) excuse(exchange);
      },
    };
  };

  return {
    watch,
    writes: () => writes,
    isCreating: (tag: string) => [...open].some((exchange) => exchange.isCreation && exchange.tag === tag),
    /** No upload is under way. Faults from here on excuse no second copy of what has been uploaded. */
    onUploadsEnded: () => {
      // Answered creations are marked as ended, so a later interruption closes them without
      // allowing a copy.
      for (const exchange of open) exchange.hasEnded ||= exchange.hasAnswer;
    },
    /** The app has nothing under way and nothing left to save. */
    onRest: () => {
      for (const exchange of open) if (exchange.hasAnswer) open.delete(exchange);
    },
    onSaved: () => unsaved.clear(),
    /** The app was killed or the user signed out: the requests under way are never completed. */
    onInterruption: () => {
      // Answered exchanges are included, as their outcome may not have been saved. The conflict
      // causes held back are noted before the set is emptied.
      for (const exchange of open) excuse(exchange);
      for (const forget of unsaved) forget();
      unsaved.clear();
      inFlight.clear();
    },
  };
};
