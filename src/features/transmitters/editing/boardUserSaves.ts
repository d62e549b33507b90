import { settingsSelectors } from '../../../app/settings';
import type { AppStore } from '../../../app/store';
import { isSameCode } from '../../../domain/boardUsers/codes';
import { installationsSelectors } from '../../../domain/installations';
import type { Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { keepOthersChanges } from './keepOthersChanges';

/** One operation on the board. Rejects with a `ThunkError`. */
export type Step = () => Promise<unknown>;

/**
 * The steps of each kind of save, in the order in which the board needs them.
 *
 * If a step fails, the user repeats the whole save. Steps that have succeeded must not run again: creating a board user
 * twice would be refused, and deleting one twice could delete another that has taken its position in the meantime.
 */
export const createBoardUserSaves = (
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
  automationId: number,
  group?: TransmitterGroup,
) => {
  const listed = () => installationsSelectors.getTransmitters(getState(), automationId);
  const find = (boardUsers: Transmitter[], wanted: Transmitter) => boardUsers.find((held) => isSameCode(held, wanted));
  /** The board users as the form was opened with them, preceded by those that an earlier try has saved */
  const opened = [...listed()];

  /**
   * Reads the board users once for all steps of a save: others may have changed them in the cloud since the form was
   * opened. On site, a board has no other user.
   */
  const readOnce = () => {
    let reading: Promise<Transmitter[] | undefined> | undefined;
    const read = async () => {
      const fetching = dispatch(installationsAsync.getBoardusers({ automationId, data: listed() }));
      return (await fetching.unwrap()).data;
    };
    return async () => {
      if (settingsSelectors.isLocalConnection(getState())) return undefined;
      reading ??= read();
      return reading;
    };
  };

  /** The result of earlier steps by the board user's code: its position after a creation, or that it was deleted */
  const done = new Map<string | undefined, { position?: number } | 'deleted'>();

  const createNew = async (data: Transmitter) => {
    const created = await dispatch(installationsAsync.createTransmitter({ automationId, data })).unwrap();
    done.set(data.code, { position: created.data.position });
  };

  const create = (boardUser: Transmitter): Step => {
    const before = done.get(boardUser.code);
    return before && before !== 'deleted' ? edit(boardUser) : () => createNew(boardUser);
  };

  const edit = (boardUser: Transmitter, readNow = readOnce()): Step => {
    const before = done.get(boardUser.code);
    if (before === 'deleted') return () => createNew(boardUser);
    return async () => {
      const asOpened = find(opened, boardUser);
      const now = asOpened && (await readNow());
      const merged = now ? keepOthersChanges(boardUser, asOpened, find(now, boardUser)) : boardUser;
      await dispatch(installationsAsync.editTransmitter({ ...merged, automationId, ...before })).unwrap();
      opened.unshift(boardUser);
    };
  };

  const editAll = (boardUsers: Transmitter[]) => {
    const readNow = readOnce();
    return boardUsers.map((boardUser) => edit(boardUser, readNow));
  };

  const remove =
    (boardUser: Transmitter): Step =>
    async () => {
      const before = done.get(boardUser.code);
      if (before === 'deleted') return;
      await dispatch(installationsAsync.deleteTransmitter({ ...boardUser, automationId, ...before })).unwrap();
      done.set(boardUser.code, 'deleted');
    };

  const hasCreated = (code?: string) => done.has(code) && done.get(code) !== 'deleted';

  /** Deletes the buttons that an earlier try has created and that the user has switched off since. */
  const removeUnwanted = (wanted: Transmitter[]) =>
    [...done.keys()]
      .filter((code) => hasCreated(code) && !wanted.some((boardUser) => boardUser.code === code))
      .map((code) => remove({ code }));

  /** Renames the remote control that is selected in the store. */
  const rename =
    (name?: string): Step =>
    async () => {
      const newName = name || group?.name;
      if (!group || !newName) return;
      const info = { name: newName, typeDescription: group.typeDescription ?? '' };
      await dispatch(installationsAsync.editTransmitterGroup({ automationId, info })).unwrap();
    };

  const createGroup =
    (name?: string): Step =>
    () =>
      dispatch(installationsAsync.createTransmitterGroup({ automationId, groupName: name || undefined })).unwrap();

  return {
    hasCreated,
    rename,
    createGroup,
    createTransmitter: (boardUser: Transmitter) => [create(boardUser)],
    editTransmitter: (boardUser: Transmitter) => [edit(boardUser)],
    createMultiTransmitter: (created: Transmitter[], name?: string) => [
      ...removeUnwanted(created),
      ...created.map(create),
      createGroup(name),
    ],
    createMultiTransmitterInExistingGroup: (created: Transmitter[], name?: string) => [
      ...created.map(create),
      rename(name),
    ],
    editMultiTransmitter: (edited: Transmitter[], deleted: Transmitter[], name?: string) => [
      ...deleted.map(remove),
      ...editAll(edited),
      rename(name),
    ],
    deleteMultiTransmitter: (deleted: Transmitter[], name?: string) => [
      ...deleted.map(remove),
      ...(group?.items.some(({ code }) => !deleted.some((boardUser) => boardUser.code === code)) ? [rename(name)] : []),
    ],
    editOnlyGroupName: (name?: string) => [rename(name)],
    editAndCreateMultiTransmitter: (
      created: Transmitter[],
      edited: Transmitter[],
      deleted: Transmitter[],
      name?: string,
    ) => [...editAll(edited), ...created.map(create), rename(name), ...deleted.map(remove)],
  };
};

/** Runs all steps, even after one has failed. Resolves with whether all have succeeded. */
export const runSteps = async (steps: Step[], onFailure: (failure: ThunkError) => void) => {
  let hasFailed = false;
  for (const step of steps) {
    await step().catch((failure) => {
      hasFailed = true;
      onFailure(failure);
    });
  }
  return !hasFailed;
};
