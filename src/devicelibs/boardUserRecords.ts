/*
 * Converts board user records between the library's capitalised fields and the app's own types.
 * Two functions read records into a `Transmitter`, and `toBoardRecord` goes the other way for a
 * new user. Only that last one fills in a value: a missing state becomes ACTIVE, while a state of
 * 0 is kept.
 */
import { fieldsOf } from '../api/devices/generic.transformers';
import type { BoardUserEntry, Transmitter } from '../domain/records/boardUsers';
import { type BoardUserRecord, BVQDefines } from '../platform/boardServices';

/**
 * The added fields are optional, so a plain record from the library fits as well.
 */
type DescribedRecord = BoardUserRecord & { Name?: string; TypeDescription?: string; automationId?: number };

/** Only copies fields, without default values. */
export const parseTransmitter = (record?: DescribedRecord): Transmitter => ({
  ...fieldsOf(
    record,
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
  automationId: record?.automationId,
});

/**
 * Takes just these five fields. Name, commands, dates and `automationId` are left out, so use
 * `parseTransmitter` where they matter.
 */
export const parseAcquiredLocalTransmitter = (record?: BoardUserRecord): Transmitter =>
  fieldsOf(record, 'Code', 'Position', 'Type', 'Mode', 'State');

/** The part of a new board user that the board stores. The board chooses the position itself. */
export const toBoardRecord = (boardUser: BoardUserEntry): BoardUserRecord => ({
  Code: boardUser.code,
  Mode: boardUser.mode,
  Type: boardUser.type,
  State: boardUser.state ?? BVQDefines.BoardUsersState.ACTIVE,
  Autom1Cmd: boardUser.autom1Cmd,
  Autom2Cmd: boardUser.autom2Cmd,
  Autom3Cmd: boardUser.autom3Cmd,
  Autom4Cmd: boardUser.autom4Cmd,
  DateFrom: boardUser.dateFrom,
  DateTo: boardUser.dateTo,
});
