/*
 * Queues the commands for a panel, runs them one by one and turns each reply into a result record.
 * `addCommandToQueue` stores a command and starts it if none is running; `runCommand` calls it,
 * and the inherited senders wrap its packet and come back to `sendData`, which hands the frame to
 * the transport. The inherited readers then fill the caller's record. They judge a reply by the
 * current main operation, so that has to be set before a command runs. While an events callback is
 * set, received frames go to that callback instead of answering commands.
 */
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

/**
 * The `this` type allows a method to be queued unbound, as in
 * `addCommandToQueue(manager.sendWelcomePacket, ...)`.
 */
export type CommandFunction<Params extends unknown[]> = (this: JNManager, ...params: Params) => Promise<Uint8Array>;

/**
 * A waiting command, together with the functions that settle its caller's promise.
 * `jsonObjectResponse` belongs to the caller and is filled in place.
 */
type QueueItem = {
  commandFunction: CommandFunction<unknown[]>;
  commandFunctionParams: unknown[];
  commandFunctionName: string;
  callerFunctionName: string;
  resolveFunction: (result: JNResult) => void;
  rejectFunction: (result: JNResult) => void;
  jsonObjectResponse: JNResult;
  requestId: number;
  /** Counts all attempts, not only the repeated ones */
  maxSendRetries: number;
};

type ProgLog = { Timestamp: Date; Label: string; Packet: string; Write: boolean };

/** The start byte, the type byte and the Q5 start byte */
const TAG_REPORT_HEAD_SIZE = 3;

/**
 * Recognises the marker text that stands for "no reply came, and none was needed". Comparing the
 * length first avoids decoding every long frame.
 */
const isNoResponse = (bytes: Uint8Array) =>
  bytes.length === NO_RESPONSE_DATA.length && decodeText(bytes) === NO_RESPONSE_DATA;

/**
 * Only failures of the transport are worth another attempt. An empty packet would be just as empty
 * the next time.
 */
const mayBeResent = (failure: unknown) =>
  failure instanceof SendPacketResponseError && failure.code !== SendPacketResponseCode.EMPTY_PACKET_ERROR;

/**
 * A transport failure is reported by code, any other failure by its message. A command with a
 * single attempt also gets MAX_RETRIES_REACHED_ERROR.
 */
const failureRecord = (failure: unknown): JNResult => {
  if (!(failure instanceof SendPacketResponseError)) return { Success: false, ErrorMessage: messageOf(failure) };
  const code = mayBeResent(failure) ? ErrorCode.MAX_RETRIES_REACHED_ERROR : ErrorCode.EMPTY_PACKET_ERROR;
  return { Success: false, ErrorCode: code };
};

/** The connection to one entry panel. A queue sends one command at a time, with pauses that the panel needs. */
export class JNManager extends Senders {
  private readonly transport = new Transport();
  private readonly queue = new Queue<QueueItem>(MAX_COMMAND_ITEMS_IN_QUEUE);
  /**
   * Stays true during the pause after a command, so that a command added in that time waits in the
   * queue.
   */
  private isCommandInProgress = false;
  /**
   * Being set is what marks a collection as running; see `isCollecting`.
   */
  private asyncEventsCallback?: (text: string) => void;
  /** Packets stay bytes until the log is read: an upload logs tens of thousands of them. */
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

  /** `packet` is given as bytes or as hexadecimal text. */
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

  /** Closes the connection; the next command opens it again. */
  releaseConnection() {
    this.transport.close();
  }

  /**
   * The operation is set before the welcome packet goes out, because its reply is refused under
   * UNKNOWN. With a manual session, or in the bootloader's recovery mode, no packet is sent and
   * the empty result counts as success.
   */
  sessionProgramStart(operation: MainOperation, toolProgManualSessionIsStarted = false, recoveryMode = false) {
    this.clearLogs();
    this.setCurrMainOperation(operation);
    const isInBootloader = operation === MainOperation.ENTRY_PANEL_BOOTLOADER_FW_UPDATE && recoveryMode;
    return toolProgManualSessionIsStarted || isInBootloader ? sendNothing() : this.sendWelcomePacket();
  }

  /**
   * From here on a late reply to a welcome packet is refused, as the operation is UNKNOWN again.
   */
  sessionProgramEnd(toolProgManualSessionIsStarted = false) {
    this.setCurrMainOperation(MainOperation.UNKNOWN);
    return toolProgManualSessionIsStarted ? sendNothing() : this.sendGoodbyePacket();
  }

  /** Resolves with the record that the reply was read into. Rejects with a record as well, never with an `Error`. */
  async addCommandToQueue<Params extends unknown[]>(
    commandFunction: CommandFunction<Params>,
    jsonObjectResponse: JNResult,
    requestId: number,
    commandFunctionParams?: Params,
    callerFunctionName = '',
    maxSendRetries = DEFAULT_CMD_MAX_RETRIES_NUM,
  ) {
    // The executor runs at once, so the item is in the queue before the next command is looked
    // for. A full queue throws, which becomes a rejection with a record.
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
    // The caller gets `outcome` only after the pause. Until then a rejection must not count as unhandled.
    outcome.catch(() => {});
    // When no command is running, this runs the new one and ends after its pause. Otherwise it
    // returns at once, and the command gets its turn when those before it are done.
    await this.execNextCommandInQueue();
    return outcome;
  }

  /**
   * Runs the next command, then calls itself for the one after it. There is no `await` between the
   * check of the flag and its setting, so two calls cannot both start a command.
   */
  async execNextCommandInQueue() {
    const item = this.isCommandInProgress ? undefined : this.queue.shift();
    if (!item) return;
    this.isCommandInProgress = true;
    const { isPauseDue } = await this.runCommand(item);
    // Commands that need no reply leave this field alone, so they would otherwise inherit the
    // names set by the command before them.
    this.awaitedReplies = undefined;
    if (isPauseDue) await sleep(DEFAULT_CMD_DELAY);
    this.isCommandInProgress = false;
    // Not awaited, as the caller of the finished command would otherwise wait for the rest of the
    // queue.
    this.execNextCommandInQueue();
  }

  /**
   * Settles the item's promise and tells whether the panel needs a pause before the next command.
   * Between attempts the promise stays open.
   */
  private async runCommand(item: QueueItem, attempt = 1): Promise<{ isPauseDue: boolean }> {
    try {
      const reply = await item.commandFunction.apply(this, item.commandFunctionParams);
      const result = item.jsonObjectResponse;
      const awaitedNoReply = isNoResponse(reply);
      // The marker means that no reply was needed, and an empty array that nothing was sent; both
      // are successes. For a real frame, `parsePacket` sets `Success`. A refused frame rejects the
      // command without a repetition and leaves the rest of its request queued.
      if (awaitedNoReply || !reply.length) result.Success = true;
      else this.parsePacket(reply, result);
      if (result.Success) item.resolveFunction(result);
      else item.rejectFunction(result);
      return { isPauseDue: awaitedNoReply };
    } catch (failure) {
      printError(item.callerFunctionName, item.commandFunctionName, messageOf(failure));
      // With `maxSendRetries` 2, a failure of attempt 1 leads to attempt 2, and a failure of
      // attempt 2 is final.
      if (mayBeResent(failure) && attempt < item.maxSendRetries) {
        await sleep(DEFAULT_CMD_DELAY);
        return this.runCommand(item, attempt + 1);
      }
      // The waiting commands of the same request are rejected first, so none of them runs after
      // the failed one.
      this.clearCommandsQueue(item.requestId);
      item.rejectFunction(failureRecord(failure));
      return { isPauseDue: true };
    }
  }

  /** Rejects the queued commands of one request, or all of them. A running command continues. */
  clearCommandsQueue(requestId = -1) {
    // Any negative id matches every item, so a command queued with one would empty the whole queue
    // when it fails.
    const removed = this.queue.remove((item) => requestId < 0 || item.requestId === requestId);
    const result = { Success: false, ErrorMessage: 'Removed from queue' };
    for (const item of requestId < 0 ? removed : removed.reverse()) item.rejectFunction(result);
  }

  /**
   * Turns the transport's callbacks into a promise for the received frame. `logged` replaces
   * `bytes` in the log when a part of them is secret.
   */
  sendData(
    bytes: Uint8Array,
    label: string,
    timeout = DEFAULT_CMD_TIMEOUT,
    keepConnectionAlive = true,
    logged = bytes,
  ) {
    return new Promise<Uint8Array>((resolve, reject) => {
      // Inside the executor a throw becomes a rejection, so `runCommand` handles it like any other
      // failure.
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
          // During a collection every frame counts as a report, so a command never gets its reply. Pending, it would
          // block the command that stops the collection.
          reject(new Error('A collection is running'));
          // The command has been rejected by now, but its frame may still be a report.
          this.dispatchEvent(received);
        },
        onError: reject,
      });
    });
  }

  /**
   * In a tag collection only the first three bytes are logged, which keeps the tag's code out of
   * the log.
   */
  private logResponse(received: Uint8Array) {
    if (isNoResponse(received)) return;
    const mayHoldTag = this.currMainOperation() === MainOperation.RFID_COLLECT_ONGOING;
    this.appendProgLog('Response', mayHoldTag ? received.subarray(0, TAG_REPORT_HEAD_SIZE) : received, false);
  }

  /**
   * Passes on a serial number or a tag's code, depending on the operation. A tag's code takes
   * several frames, and `Code` is set only by the one that completes it, so the earlier ones
   * trigger no callback.
   */
  private dispatchEvent(received: Uint8Array) {
    const operation = this.currMainOperation();
    const isOfDevices = operation === MainOperation.ID_COLLECT_ONGOING;
    if (!isOfDevices && operation !== MainOperation.RFID_COLLECT_ONGOING) return;
    const report: JNResult = {};
    if (!this.findAndParseGoodPackets(received, report)) return;
    const text = isOfDevices ? report.SerialNumber : report.Code;
    if (text) this.asyncEventsCallback?.(text);
  }

  /** Reads all frames into the same record. Returns whether the last one is accepted. */
  findAndParseGoodPackets(bytes: Uint8Array, result: JNResult) {
    let counts = false;
    for (let rest = bytes; ; ) {
      const { Found, StartIndex, EndIndex } = findGoodPacket(rest);
      if (!Found) return counts;
      counts = this.parsePacket(rest.subarray(StartIndex, EndIndex + 1), result);
      // `EndIndex` is the frame's last byte: after a frame at 0 to 8, the search goes on at 9. The
      // rest gets shorter each time, so the loop ends.
      rest = rest.subarray(EndIndex + 1);
    }
  }
}
