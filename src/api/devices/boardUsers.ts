/*
 * Offers the calls that read and change the board users of one automation through the cloud. Each
 * method builds its path from the automation's number, starts the request with the shared client
 * and hands the pending answer to `answeredBody` together with the transformer that fits it.
 * Callers therefore deal with converted results and not with raw envelopes. No state is kept
 * between calls.
 */
import { WAITING_TRANSMITTER_SECONDS } from '../../domain/enumerations/boardUsers';
import type { BoardUserEntry, TransmitterGroupRequest } from '../../domain/records/boardUsers';
import { type ApiClient, answeredBody } from '../answers';
import { REQUEST_MEDIUM_TIMEOUT } from '../httpClients';
import { QIRO_DEVICES_API } from '../paths';
import {
  transformerAcquireLocalTransmitter,
  transformerCreateTransmitter,
  transformerCreateTransmitterGroup,
  transformerDeleteTransmitter,
  transformerEditTransmitter,
  transformerGetTransmitters,
  transformerTransmitterInfo,
} from './boardUsers.transformers';
import type { Wire } from './generic.transformers';

/** Without a position, which the board chooses itself. */
export type NewTransmitterRequest = Wire<Omit<BoardUserEntry, 'used' | 'groupName' | 'position'>>;
/** A null removes the command. */
type EditTransmitterRequest = NewTransmitterRequest &
  Required<Pick<NewTransmitterRequest, 'Autom1Cmd' | 'Autom2Cmd' | 'Autom3Cmd' | 'Autom4Cmd'>> & { Position?: number };

/** The remote controls, keypad codes and transponders that a board obeys. */
export const createBoardUsersApi = ({ client }: ApiClient) => ({
  getTransmitters: (automationId: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.TRANSMITTERS(automationId)), transformerGetTransmitters),

  // The request has no position, so a caller that needs it must take it from `data.position` of
  // the answer.
  createTransmitter: (automationId: number, transmitter: NewTransmitterRequest) =>
    answeredBody(client.post(QIRO_DEVICES_API.TRANSMITTERS(automationId), transmitter), transformerCreateTransmitter),

  // The position travels in the body, not in the path. All four commands are required by the type,
  // so a caller has to decide about each of them and cannot drop one by forgetting it.
  editTransmitter: (automationId: number, transmitter: EditTransmitterRequest) =>
    answeredBody(client.patch(QIRO_DEVICES_API.TRANSMITTERS(automationId), transmitter), transformerEditTransmitter),

  // Position and code both go into the path, and the answer is reduced to success and error
  // fields.
  deleteTransmitter: (automationId: number, position: number, code: string) =>
    answeredBody(
      client.delete(QIRO_DEVICES_API.DELETE_TRANSMITTERS(automationId, position, code)),
      transformerDeleteTransmitter,
    ),

  deleteAllTransmitters: (automationId: number) =>
    answeredBody(client.delete(QIRO_DEVICES_API.DELETE_ALL_TRANSMITTERS(automationId)), transformerDeleteTransmitter),

  // The answer's `data` is not renamed, so its fields keep the names that the cloud gave them.
  createTransmitterGroup: (automationId: number, group: TransmitterGroupRequest) =>
    answeredBody(
      client.patch(QIRO_DEVICES_API.TRANSMITTER_GROUP(automationId), group),
      transformerCreateTransmitterGroup,
    ),

  /** Waits until a transmitter is pressed near the board, or until the time is over. */
  createLocalTransmitter: (automationId: number, mode: number, seconds = WAITING_TRANSMITTER_SECONDS) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.LOCAL_ACQUISITION(automationId, mode, seconds), { timeout: REQUEST_MEDIUM_TIMEOUT }),
      transformerAcquireLocalTransmitter,
    ),

  getTransmittersInfo: (automationId: number, language: string) =>
    answeredBody(client.get(QIRO_DEVICES_API.TRANSMITTERS_INFO(automationId, language)), transformerTransmitterInfo),
});
