import type { AppDispatch } from '../../../app/store';
import type { Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';

/** One operation on the board. It raises its `ThunkError`. */
export type Step = () => Promise<unknown>;

/**
 * The steps of each way of saving, in the order in which the board has to see them.
 *
 * A save of which one step failed is repeated whole. What an earlier try has done must not be done again: a second
 * creation would be refused, and a second deletion could hit whoever has taken the place meanwhile.
 */
export const createBoardUserSaves = (dispatch: AppDispatch, automationId: number, group?: TransmitterGroup) => {
  /** By code: where an earlier step has put a board user, or that it has deleted it. */
  const done = new Map<string | undefined, { position?: number } | 'deleted'>();

  const createNew = async (data: Transmitter) => {
    const created = await dispatch(installationsAsync.createTransmitter({ automationId, data })).unwrap();
    done.set(data.code, { position: created.data.position });
  };

  const create = (boardUser: Transmitter): Step => {
    const before = done.get(boardUser.code);
    return before && before !== 'deleted' ? edit(boardUser) : () => createNew(boardUser);
  };

  const edit = (boardUser: Transmitter): Step => {
    const before = done.get(boardUser.code);
    if (before === 'deleted') return () => createNew(boardUser);
    return () => dispatch(installationsAsync.editTransmitter({ ...boardUser, automationId, ...before })).unwrap();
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

  /** What an earlier try has created, and the user has switched off since. */
  const removeUnwanted = (wanted: Transmitter[]) =>
    [...done.keys()]
      .filter((code) => hasCreated(code) && !wanted.some((boardUser) => boardUser.code === code))
      .map((code) => remove({ code }));

  /** Which remote control it is, the store's selected group tells. */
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
      ...edited.map(edit),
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
    ) => [...edited.map(edit), ...created.map(create), rename(name), ...deleted.map(remove)],
  };
};

/** A step that fails does not stop the others. Tells whether all have succeeded. */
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
