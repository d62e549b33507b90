/*
 * Turns the cloud's answers about board users into the app's own records, whose field names start
 * with a small letter. Each transformer takes a whole envelope, carries over its success flag and
 * error fields, and then adds the data. Except for the group answer, whose data passes through
 * unchanged, fields are picked by name, so a new wire field stays invisible until it is listed
 * here. `Data` is read as optional throughout, because a refusal may come without it.
 */
import type { BoardUserEntry, Transmitter, TransmitterInfo } from '../../domain/records/boardUsers';
import type { CloudPaging } from '../../domain/records/paging';
import { type Envelope, withData, withIdentifier } from '../answers';
import { fieldsOf, textOrNone, transformerGeneric, type Wire } from './generic.transformers';

/** `ErrorParams` identify the board user that caused a refusal. */
type BoardUserEnvelope<Data> = Envelope<Data> & { ErrorParams?: { Type?: number; Position?: number } };

/**
 * `Wire` capitalises only the names at the top level, so the two nested records are taken out and
 * spelled out again with their own wire names.
 */
type WireTransmitterInfo = Omit<Wire<TransmitterInfo>, 'ControlItem' | 'Types'> & {
  ControlItem?: Omit<Wire<NonNullable<TransmitterInfo['controlItem']>>, 'Items'> & {
    Items?: { Value: number; Description: string }[];
  };
  Types?: { Id: number; Name: string; Items?: string[] }[];
};

/**
 * A `Code` that is not a string becomes undefined, while the other fields are copied without a
 * check of their type.
 */
export const readBoardUser = (boardUser: Wire<BoardUserEntry>): BoardUserEntry => ({
  code: textOrNone(boardUser.Code),
  ...fieldsOf(
    boardUser,
    'Name',
    'Mode',
    'Type',
    'Used',
    'State',
    'Position',
    'TypeDescription',
    'GroupName',
    'Autom1Cmd',
    'Autom2Cmd',
    'Autom3Cmd',
    'Autom4Cmd',
    'DateFrom',
    'DateTo',
  ),
});

/**
 * A missing `Items` leaves `items` undefined, which callers can tell from an empty list. `paging`
 * is an object in either case, if need be with undefined fields.
 */
export const transformerGetTransmitters = (
  body: Envelope<{ Items?: Wire<BoardUserEntry>[]; Paging?: Wire<CloudPaging> }>,
) => ({
  ...transformerGeneric(body),
  data: {
    paging: fieldsOf(body.Data?.Paging, 'TotalCount', 'TotalPages', 'PageNumber', 'PageSize'),
    items: body.Data?.Items?.map((item): Transmitter => readBoardUser(item)),
  },
});

/**
 * Unlike `readBoardUser`, this leaves out `Used` and `GroupName` and copies `Code` as it comes.
 */
export const transformerEditTransmitter = (body: Envelope<Wire<BoardUserEntry>>) => ({
  ...transformerGeneric(body),
  data: fieldsOf(
    body.Data,
    'Code',
    'Name',
    'Mode',
    'Type',
    'State',
    'Position',
    'TypeDescription',
    'Autom1Cmd',
    'Autom2Cmd',
    'Autom3Cmd',
    'Autom4Cmd',
    'DateFrom',
    'DateTo',
  ),
});

/**
 * The outer `type` and `position` describe the board user behind a refusal. Those of the created
 * one are in `data`, so the two must not be mixed up.
 */
export const transformerCreateTransmitter = (body: BoardUserEnvelope<Wire<BoardUserEntry>>) => ({
  ...withIdentifier(transformerEditTransmitter(body), body.Data?.Code),
  type: body.ErrorParams?.Type,
  position: body.ErrorParams?.Position,
});

export const transformerAcquireLocalTransmitter = (body: BoardUserEnvelope<Wire<BoardUserEntry>>) => ({
  ...withIdentifier(transformerGeneric(body), body.Data?.Code),
  data: fieldsOf(body.Data, 'Code', 'Position', 'Type', 'Mode', 'State', 'TypeDescription'),
  type: body.ErrorParams?.Type,
  position: body.ErrorParams?.Position,
});

export const transformerDeleteTransmitter = transformerGeneric;

export const transformerCreateTransmitterGroup = (body: Envelope) => ({ ...transformerGeneric(body), data: body.Data });

/**
 * `data` must follow the spread, so that the converted record wins over a `data` key from there.
 * `controlItem` is an object even if the board sends none, whereas `types` and the inner `items`
 * stay undefined.
 */
export const transformerTransmitterInfo = (body: Envelope<WireTransmitterInfo>) => ({
  ...withData(transformerGeneric(body), body.Data),
  data: {
    ...fieldsOf(
      body.Data,
      'Language',
      'Name',
      'MinFwVer',
      'ReverseTransponder',
      'AccessRights',
      'UsedDb',
      'Max',
      'Used',
      'Avail',
      'Version',
    ),
    controlItem: {
      ...fieldsOf(body.Data?.ControlItem, 'Type', 'Description'),
      items: body.Data?.ControlItem?.Items?.map((item) => fieldsOf(item, 'Value', 'Description')),
    },
    // Copied, because the store freezes its data and the board library must be able to change its own list.
    types: body.Data?.Types?.map((type) => ({ ...fieldsOf(type, 'Id', 'Name'), items: type.Items?.slice() })),
  } satisfies TransmitterInfo,
});
