import { findGoodPacket } from '../codec';
import {
  DEFAULT_CMD_DELAY,
  DEFAULT_CMD_MAX_RETRIES_NUM,
  DEFAULT_CMD_TIMEOUT,
  ErrorCode,
  MAX_COMMAND_ITEMS_IN_QUEUE,
  MainOperation,
} from '../defines';
import type { JNResult } from '../types';
import { decodeText, messageOf, printError, Queue, sleep, toHexString } from '../utils';
import { Senders, sendNothing } from './Senders';
import { NO_RESPONSE_DATA, SendPacketResponseCode, SendPacketResponseError, Transport } from './transport';

export type CommandFunction<Params extends unknown[]> = (this: JNManager, ...params: Params) => Promise<Uint8Array>;

type QueueItem = {
  commandFunction: CommandFunction<unknown[]>;
  commandFunctionParams: unknown[];
  commandFunctionName: string;
  callerFunctionName: string;
  resolveFunction: (result: JNResult) => void;
  rejectFunction: (result: JNResult) => void;
  jsonObjectResponse: JNResult;
  requestId: number;
  /** Attempts in all, not resends */
  maxSendRetries: number;
};

type ProgLog = { Timestamp: Date; Label: string; Packet: string; Write: boolean };

/** The start byte, the type byte and the Q5 start byte */
const TAG_REPORT_HEAD_SIZE = 3;

const isNoResponse = (bytes: Uint8Array) =>
  bytes.length === NO_RESPONSE_DATA.length && decodeText(bytes) === NO_RESPONSE_DATA;

const mayBeResent = (failure: unknown) =>
  failure instanceof SendPacketResponseError && failure.code !== SendPacketResponseCode.EMPTY_PACKET_ERROR;

const failureRecord = (failure: unknown): JNResult => {
  if (!(failure instanceof SendPacketResponseError)) return { Success: false, ErrorMessage: messageOf(failure) };
  const code = mayBeResent(failure) ? ErrorCode.MAX_RETRIES_REACHED_ERROR : ErrorCode.EMPTY_PACKET_ERROR;
  return { Success: false, ErrorCode: code };
};

/** The link to one entry panel: a queue that keeps one command on the wire at a time, and paces the panel. */
export class JNManager extends Senders {
  private readonly transport = new Transport();
  private readonly queue = new Queue<QueueItem>(MAX_COMMAND_ITEMS_IN_QUEUE);
  private isCommandInProgress = false;
  private asyncEventsCallback?: (text: string) => void;
  /** An upload logs tens of thousands of frames that nobody may ever read, so they become text only when asked for. */
  private exchanges: { time: number; label: string; packet: string | Uint8Array; isSent: boolean }[] = [];

  constructor(
    private readonly host = '192.168.1.10',
    private readonly port = 2000,
  ) {
    super();
  }

  get progLogs(): ProgLog[] {
    return this.exchanges.map(({ time, label, packet, isSent }) => ({
      Timestamp: new Date(time),
      Label: label,
      Packet: `0x${typeof packet === 'string' ? packet : toHexString(packet)}`,
      Write: isSent,
    }));
  }

  /** The packet as bytes, or as hexadecimal text */
  appendProgLog(label: string, packet: string | Uint8Array, isSent: boolean) {
    this.exchanges.push({ time: Date.now(), label, packet, isSent });
  }

  clearLogs() {
    this.exchanges = [];
  }

  get isCollecting() {
    return this.asyncEventsCallback !== undefined;
  }

  setAsyncEventsCallback(callback: (text: string) => void) {
    this.asyncEventsCallback = callback;
  }

  resetAsyncEventsCallback() {
    this.asyncEventsCallback = undefined;
  }

  /** The next command connects again. */
  releaseConnection() {
    this.transport.close();
  }

  sessionProgramStart(operation: MainOperation, toolProgManualSessionIsStarted = false, recoveryMode = false) {
    this.clearLogs();
    this.setCurrMainOperation(operation);
    const isInBootloader = operation === MainOperation.ENTRY_PANEL_BOOTLOADER_FW_UPDATE && recoveryMode;
    return toolProgManualSessionIsStarted || isInBootloader ? sendNothing() : this.sendWelcomePacket();
  }

  sessionProgramEnd(toolProgManualSessionIsStarted = false) {
    this.setCurrMainOperation(MainOperation.UNKNOWN);
    return toolProgManualSessionIsStarted ? sendNothing() : this.sendGoodbyePacket();
  }

  /** Resolves with the record that the reply was read into, and rejects with a record too, never with an error. */
  async addCommandToQueue<Params extends unknown[]>(
    commandFunction: CommandFunction<Params>,
    jsonObjectResponse: JNResult,
    requestId: number,
    commandFunctionParams?: Params,
    callerFunctionName = '',
    maxSendRetries = DEFAULT_CMD_MAX_RETRIES_NUM,
  ) {
    const outcome = new Promise<JNResult>((resolveFunction, rejectFunction) => {
      try {
        this.queue.push({
          commandFunction: commandFunction as CommandFunction<unknown[]>,
          commandFunctionParams: commandFunctionParams ?? [],
          commandFunctionName: commandFunction.name,
          callerFunctionName,
          resolveFunction,
          rejectFunction,
          jsonObjectResponse,
          requestId,
          maxSendRetries,
        });
      } catch (failure) {
        rejectFunction(failureRecord(failure));
      }
    });
    // The caller sees a rejection only after the pause: until then it must not count as unhandled.
    outcome.catch(() => {});
    await this.execNextCommandInQueue();
    return outcome;
  }

  async execNextCommandInQueue() {
    const item = this.isCommandInProgress ? undefined : this.queue.shift();
    if (!item) return;
    this.isCommandInProgress = true;
    const { isPauseDue } = await this.runCommand(item);
    this.awaitedReplies = undefined;
    if (isPauseDue) await sleep(DEFAULT_CMD_DELAY);
    this.isCommandInProgress = false;
    this.execNextCommandInQueue();
  }

  private async runCommand(item: QueueItem, attempt = 1): Promise<{ isPauseDue: boolean }> {
    try {
      const reply = await item.commandFunction.apply(this, item.commandFunctionParams);
      const result = item.jsonObjectResponse;
      const awaitedNoReply = isNoResponse(reply);
      if (awaitedNoReply || !reply.length) result.Success = true;
      else this.parsePacket(reply, result);
      if (result.Success) item.resolveFunction(result);
      else item.rejectFunction(result);
      return { isPauseDue: awaitedNoReply };
    } catch (failure) {
      printError(item.callerFunctionName, item.commandFunctionName, messageOf(failure));
      if (mayBeResent(failure) && attempt < item.maxSendRetries) {
        await sleep(DEFAULT_CMD_DELAY);
        return this.runCommand(item, attempt + 1);
      }
      this.clearCommandsQueue(item.requestId);
      item.rejectFunction(failureRecord(failure));
      return { isPauseDue: true };
    }
  }

  /** Rejects the waiting commands of one request, or of all. The command that is running ends by itself. */
  clearCommandsQueue(requestId = -1) {
    const removed = this.queue.remove((item) => requestId < 0 || item.requestId === requestId);
    const result = { Success: false, ErrorMessage: 'Removed from queue' };
    for (const item of requestId < 0 ? removed : removed.reverse()) item.rejectFunction(result);
  }

  sendData(
    bytes: Uint8Array,
    label: string,
    timeout = DEFAULT_CMD_TIMEOUT,
    keepConnectionAlive = true,
    logged = bytes,
  ) {
    return new Promise<Uint8Array>((resolve, reject) => {
      if (!bytes.length) throw new SendPacketResponseError(SendPacketResponseCode.EMPTY_PACKET_ERROR, 'Empty packet');
      this.appendProgLog(label, logged, true);
      this.transport.createConnectionSendData({
        target: { host: this.host, port: this.port },
        bytes,
        timeout,
        keepConnectionAlive,
        findFrame: findGoodPacket,
        onData: (received) => {
          this.logResponse(received);
          if (!this.isCollecting) return resolve(received);
          // A command sent during a collection never gets its reply. Left waiting, it would block the stop for good.
          reject(new Error('A collection is running'));
          this.dispatchEvent(received);
        },
        onError: reject,
      });
    });
  }

  private logResponse(received: Uint8Array) {
    if (isNoResponse(received)) return;
    const mayHoldTag = this.currMainOperation() === MainOperation.RFID_COLLECT_ONGOING;
    this.appendProgLog('Response', mayHoldTag ? received.subarray(0, TAG_REPORT_HEAD_SIZE) : received, false);
  }

  private dispatchEvent(received: Uint8Array) {
    const operation = this.currMainOperation();
    const isOfDevices = operation === MainOperation.ID_COLLECT_ONGOING;
    if (!isOfDevices && operation !== MainOperation.RFID_COLLECT_ONGOING) return;
    const report: JNResult = {};
    if (!this.findAndParseGoodPackets(received, report)) return;
    const text = isOfDevices ? report.SerialNumber : report.Code;
    if (text) this.asyncEventsCallback?.(text);
  }

  /** Reads every frame into the same record, and tells whether the last one counts. */
  findAndParseGoodPackets(bytes: Uint8Array, result: JNResult) {
    let counts = false;
    for (let rest = bytes; ; ) {
      const { Found, StartIndex, EndIndex } = findGoodPacket(rest);
      if (!Found) return counts;
      counts = this.parsePacket(rest.subarray(StartIndex, EndIndex + 1), result);
      rest = rest.subarray(EndIndex + 1);
    }
  }
}
