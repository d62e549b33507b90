/*
 * Turns the cloud's answers about exported lists of board users into the app's own records. One
 * helper reads the fields that a list has in every answer, another derives success from the HTTP
 * status and copies the error fields. The transformers for reading and creating lists combine
 * these with a check of the content that their call should deliver. The last two transformers take
 * the body instead of the whole HTTP answer, so the caller has to unwrap it first.
 */
import type { AxiosResponse } from 'axios';
import type { BoardUserEntry, ExportedBuList } from '../../domain/records/boardUsers';
import { type Envelope, type VersionedBody, withIdentifier, withListOrVersion } from '../answers';
import { readBoardUser } from './boardUsers.transformers';
import { fieldsOf, transformerGeneric, type Wire } from './generic.transformers';

/** In lists `TypeDescription` is called `TypeDesc`. */
export type WireListedBoardUser = Omit<Wire<BoardUserEntry>, 'TypeDescription'> & { TypeDesc?: string };

type WireList = Pick<
  Wire<ExportedBuList>,
  'Id' | 'Name' | 'CreatedAt' | 'UpdatedAt' | 'RemoteControls' | 'Keyboards' | 'Transponders' | 'Compatibility'
> & { BvqClassId?: number; BvqBoardId?: number };

/**
 * The two ids are renamed by hand because their names change. `Compatibility` is left out here,
 * and only the transformer for all lists adds it.
 */
const readList = (list: WireList): ExportedBuList => ({
  ...fieldsOf(list, 'Id', 'Name', 'CreatedAt', 'UpdatedAt', 'RemoteControls', 'Keyboards', 'Transponders'),
  boardClass: list.BvqClassId,
  boardId: list.BvqBoardId,
});

/**
 * Only a status of exactly 200 counts as success, so 204 would not. The body must be an object,
 * because its error fields are read without a check.
 */
const outcome = ({ status, data }: AxiosResponse<VersionedBody>) => ({
  success: status === 200,
  errorCode: data.ErrorCode,
  errorMessage: data.ErrorMessage,
});

/**
 * The raw `Lists` goes into the check, which can so tell a missing list from an empty one, while
 * the data falls back to an empty array.
 */
export const transformerGetAllExportedBuList = (answer: AxiosResponse<VersionedBody<{ Lists?: WireList[] }>>) => ({
  ...withListOrVersion(outcome(answer), answer.data.Lists, answer.data.Version),
  data: {
    boardusersLists: (answer.data.Lists ?? []).map((list) => ({
      ...readList(list),
      compatibility: list.Compatibility,
    })),
    version: answer.data.Version ?? '',
    updatedAt: answer.data.UpdatedAt ?? '',
  },
});

/**
 * `TypeDesc` is taken out of each board user and put back as `TypeDescription`, the name used by
 * the wire type of a single board user.
 */
export const transformerGetExportedBuList = (
  answer: AxiosResponse<VersionedBody<WireList & { Boardusers?: WireListedBoardUser[] }>>,
) => ({
  ...withIdentifier(outcome(answer), answer.data.Id),
  data: {
    ...readList(answer.data),
    boardusers: (answer.data.Boardusers ?? []).map(({ TypeDesc, ...boardUser }) =>
      readBoardUser({ ...boardUser, TypeDescription: TypeDesc }),
    ),
  },
});

export const transformerCreateExportedBuList = (answer: AxiosResponse<VersionedBody<{ Id: number }>>) => ({
  ...withIdentifier(outcome(answer), answer.data.Id),
  data: { id: answer.data.Id, version: answer.data.Version, updatedAt: answer.data.UpdatedAt },
});

/**
 * Renaming a list uses this too. Version and time stand beside `success`, not under `data`.
 */
export const transformerDeleteExportedBuList = (answer: AxiosResponse<VersionedBody>) => ({
  ...outcome(answer),
  version: answer.data.Version,
  updatedAt: answer.data.UpdatedAt,
});

export const transformerCheckExportedBuList = (body: Envelope) => ({ ...transformerGeneric(body), data: body.Data });

export const transformerImportBuList = (body: Envelope<{ Id: number }>) => ({
  ...transformerGeneric(body),
  data: body.Data?.Id,
});
