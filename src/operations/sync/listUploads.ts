/*
 * Uploads offline work on one list, the kind of list being a parameter. runListLoop picks an
 * unsent item, sends it through the uploadItem operation, saves the store, and repeats until
 * nothing is due or a failure stops it, then fetches the list. New entries go to createInCloud,
 * which leaves a late change behind if the user touched the entry meanwhile. The next pass finds
 * that change in the store and gives it to sendLateChange. Progress is kept in the sync fields
 * under the kind's phase name.
 */
import { authActions, authSelectors } from '../../account';
import type { EntryOf, VersionedList } from '../../account/operations/versionedLists';
import { INCOMPLETE_ANSWER } from '../../api/answers';
import { KEY_ERROR_CODE, ResponseCodes } from '../../api/responseCodes';
import type { RootState } from '../../app/store';
import type { LateChange } from '../../domain/records/people';
import { describeFailure, info } from '../../platform/logger';
import { requireCloud, requireStorage } from '../installations/requirements';
import { type OperationContext, operationsOf, refuse } from '../operation';
import type { ThunkError } from '../returnError';
import { boundToSession } from '../session';
import type { ListKind } from './listKinds';
import { FILE, nextItem, noteOutcome, type Sync, until } from './syncFields';

type Entry = EntryOf<VersionedList>;

const entriesOf = (state: RootState, { list }: ListKind): Entry[] => authSelectors.getUserInfo(state)?.[list] ?? [];

/**
 * An empty string stands for a list without a known version. It is read anew before each request,
 * since a finished upload or fetch may have changed it.
 */
const versionOf = (state: RootState, { list }: ListKind) => authSelectors.getUserInfo(state)?.[`${list}Version`] ?? '';

/** The entries and changes of a list that the cloud does not have yet */
export const unsentOf = (state: RootState, kind: ListKind): (Entry | LateChange)[] => [
  ...(authSelectors.getUserInfo(state)?.lateChanges?.filter(({ list }) => list === kind.list) ?? []),
  ...entriesOf(state, kind).filter(({ createdOffline }) => createdOffline),
];

/**
 * The presence of the property decides, not its value: a late edit carries isDeleted false and is
 * still a late change.
 */
const isLateChange = (item: Entry | LateChange) => 'isDeleted' in item;

/**
 * Creates the entry with the data as picked, then compares that with what the store holds now.
 */
const createInCloud = async (kind: ListKind, sent: Entry, context: OperationContext) => {
  const { dispatch, getState } = context;
  await requireStorage(context);
  const created = await kind.create(sent, versionOf(getState(), kind), dispatch).catch(refuse);

  // The user may have edited or deleted the entry during its upload.
  const held = entriesOf(getState(), kind).find(({ id }) => id === sent.id);
  // Only the editable part is compared. A difference is recorded under the cloud's identifier, and
  // the following pass sends it.
  if (!held || JSON.stringify(kind.editable(held)) !== JSON.stringify(kind.editable(sent))) {
    dispatch(authActions.addLateChange({ list: kind.list, id: created.id, isDeleted: !held }));
  }
  // The held entry is spread first, so edits made during the upload survive unless the cloud's
  // answer has the same field. A deleted entry must not be brought back here.
  if (held) await kind.takeCloudId({ ...held, ...created, createdOffline: false }, sent.id, context);
};

/**
 * An edit sends the entry as it is now. If that entry is gone, no request is made and the change
 * is simply dropped.
 */
const sendLateChange = async (kind: ListKind, change: LateChange, { dispatch, getState }: OperationContext) => {
  requireCloud(getState());
  const version = versionOf(getState(), kind);
  const held = entriesOf(getState(), kind).find(({ id }) => id === change.id);
  const request = change.isDeleted
    ? kind.remove(change.id, version, dispatch)
    : held && kind.edit(held, version, dispatch);
  // An item that the cloud does not have needs no further change, so that failure counts as
  // success.
  await request?.unwrap().catch((failure: ThunkError) => {
    if (Number(failure.code) !== ResponseCodes.RESP_CODE_NOT_FOUND) refuse(failure);
  });
  dispatch(authActions.removeLateChange(change));
};

const uploadItem = operationsOf(FILE)(
  'localDataSync/upload-item',
  'uploadItem',
  async ({ kind, item }: { kind: ListKind; item: Entry | LateChange }, unbound) => {
    const context = boundToSession(unbound);
    await (isLateChange(item) ? sendLateChange(kind, item, context) : createInCloud(kind, item, context));
    // If the app is killed before this save, its next start creates the entry in the cloud a second time.
    await context.extra.save();
  },
);

/** Uploads the items of a list one by one, then fetches the list. A restart of the engine ends it between two items. */
export const runListLoop = async (sync: Sync, kind: ListKind) => {
  const { dispatch, getState, fields, set } = sync;
  const { phase } = kind;
  // A restart raises doubt about this loop's right to go on, so the count at its start is
  // remembered and compared after each wait.
  const { restarts } = fields();
  const isAbandoned = () => fields().restarts !== restarts;
  const untilFetched = () => until(sync, () => !kind.isFetching(getState()));
  // Items whose upload got an incomplete answer are skipped for the rest of this run, otherwise
  // the loop would pick them again without end.
  const passedOver: number[] = [];
  const isDue = (item: Entry | LateChange) =>
    !passedOver.includes(item.id) && (isLateChange(item) || !kind.isHeldBack?.(item, getState()));

  /** False if a failure has stopped the uploads. */
  const uploadAll = async () => {
    for (;;) {
      await untilFetched();
      const item = nextItem(fields(), phase, unsentOf(getState(), kind).filter(isDue));
      if (!item || isAbandoned()) return true;

      const version = versionOf(getState(), kind);
      set({ [`${phase}ItemInFlight`]: true });
      const outcome = await dispatch(uploadItem({ kind, item }));
      // A rejection may come without a payload. The empty object keeps it a failure.
      const failure = uploadItem.rejected.match(outcome) ? (outcome.payload ?? {}) : undefined;
      const isOutdated = Number(failure?.code) === KEY_ERROR_CODE.NEWER_VERSION_ON_CLOUD;
      // A version conflict is not noted as the item's own failure.
      noteOutcome(sync, phase, item.id, !!failure && !isOutdated);
      set({ [`${phase}ItemInFlight`]: false });

      if (isOutdated) {
        // The refused operation has started to fetch the list. With its old version the cloud would refuse again.
        await untilFetched();
        // If the version went from A to B, the same item is tried again with B. If it is still A,
        // the fetch brought nothing new and the loop gives up.
        if (versionOf(getState(), kind) === version) return false;
      } else if (failure?.message === INCOMPLETE_ANSWER) passedOver.push(item.id);
      else if (failure) return false;
    }
  };

  const fetchAll = () =>
    kind
      .fetch(dispatch, true)
      .unwrap()
      .then(
        () => true,
        (failure) => {
          const { functionName, message } = kind.finalFetchLog;
          info({ file: FILE, functionName, message: `${message}${describeFailure(failure)}` });
          return false;
        },
      );

  set({ [`${phase}SyncRunning`]: true, [`${phase}SyncError`]: false });
  // Passed-over items do not prevent the final fetch, but they still make the run count as failed.
  const isDone = (await uploadAll()) && !isAbandoned() && (await fetchAll()) && !passedOver.length;
  // After a restart these flags are no longer this loop's to change.
  if (!isAbandoned()) set({ [`${phase}SyncRunning`]: false, [`${phase}SyncError`]: !isDone });
};
