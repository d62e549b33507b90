/*
 * Reads tasks, their results and the names of their states from the cloud's envelopes. A task is
 * read from the outside in: its own fields, then its result, then the operation that failed in it.
 * Parts that the cloud did not send are left out as keys, while progress, end and error fields get
 * a fixed default, so callers can rely on them.
 */
import type { AxiosResponse } from 'axios';
import type { CloudTask, CloudTaskResult, FailedTaskOperation, TaskStateDescription } from '../../domain/records/tasks';
import type { Envelope } from '../answers';
import { type FullEnvelope, fieldsOf, transformerGeneric, type Wire } from './generic.transformers';

/**
 * These wire types loosen the app's records, since the cloud may omit nested parts and calls the
 * type description `TypeDesc`.
 */
type WireFailedOperation = Omit<Wire<FailedTaskOperation>, 'ErrorParams' | 'Data'> & {
  ErrorParams?: { Type?: number; Position?: number };
  Data?: Omit<Wire<NonNullable<FailedTaskOperation['data']>>, 'TypeDescription'> & { TypeDesc?: string };
};

type WireTaskResult = {
  Ended?: boolean;
  Success?: boolean;
  ErrorCode?: number | null;
  ErrorMessage?: string | null;
  LastTaskOpFailed?: WireFailedOperation;
  Data?: { Configured?: number | boolean };
};

type WireTask = Omit<Wire<CloudTask>, 'Progress' | 'EndedAt' | 'Result'> & {
  Progress?: number;
  EndedAt?: string | null;
  Result?: WireTaskResult;
};

/**
 * Spreading `undefined` or an empty text adds no key. A failure whose `Data` has an empty `Code`
 * therefore has no `data` at all, which means that it concerns no board user.
 */
const readFailedOperation = (operation: WireFailedOperation): FailedTaskOperation => ({
  ...fieldsOf(operation, 'Ended', 'Success', 'ErrorCode', 'ErrorMessage'),
  ...(operation.ErrorParams && { errorParams: fieldsOf(operation.ErrorParams, 'Type', 'Position') }),
  ...(operation.Data?.Code && {
    data: {
      ...fieldsOf(operation.Data, 'Code', 'Name', 'Mode', 'Type', 'State', 'Position', 'DeviceId'),
      typeDescription: operation.Data.TypeDesc,
    },
  }),
});

/**
 * The error fields are present even on success, then as null. A `Configured` of 0 or false counts
 * as nothing to report and drops `data`.
 */
const readResult = (result: WireTaskResult): CloudTaskResult => ({
  ...fieldsOf(result, 'Ended', 'Success'),
  errorCode: result.ErrorCode ?? null,
  errorMessage: result.ErrorMessage ?? null,
  ...(result.LastTaskOpFailed && { lastTaskOpFailed: readFailedOperation(result.LastTaskOpFailed) }),
  ...(result.Data?.Configured && { data: { configured: result.Data.Configured } }),
});

/**
 * Progress is rounded down, so 99.9 gives 99 and a task does not look complete too early.
 */
const readTask = (task: WireTask): CloudTask => ({
  ...fieldsOf(task, 'Id', 'UserId', 'DeviceId', 'SiteId', 'Type', 'Status', 'CreatedAt', 'UpdatedAt'),
  progress: Math.floor(task.Progress ?? 0),
  endedAt: task.EndedAt ?? null,
  ...(task.Result && { result: readResult(task.Result) }),
});

/**
 * Works without a body too, which then counts as a failure with no tasks. `Items` is read only if
 * `Success` is exactly true.
 */
export const transformerGetTask = ({ data: body }: AxiosResponse<FullEnvelope<{ Items: WireTask[] }> | undefined>) => ({
  success: body?.Success === true,
  data: body?.Success === true ? body.Data.Items.map(readTask) : [],
  errorCode: body?.ErrorCode ?? null,
  errorMessage: body?.ErrorMessage ?? null,
});

/**
 * On failure `data` is 0, set after the spread so that nothing from the generic answer replaces
 * it.
 */
export const transformerGetSyncTask = ({ data: body }: AxiosResponse<Envelope<{ Id: number }>>) =>
  body.Success === true ? { success: true, data: body.Data?.Id } : { ...transformerGeneric(body), data: 0 };

export const transformerGetTaskStates = (body: FullEnvelope<{ Items: Wire<TaskStateDescription>[] }>) => ({
  ...transformerGeneric(body),
  data: body.Data.Items.map((state): TaskStateDescription => fieldsOf(state, 'Id', 'Name', 'Description')),
});
