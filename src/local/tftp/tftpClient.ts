/*
 * Uploads one file over UDP, one block at a time. Opening the socket starts the chain: once it
 * listens, the file is read and the write request goes out as block 0, and each matching
 * acknowledgement then releases the next block until no data is left. `unanswered` and `timeout`
 * hold the whole state of the exchange: one datagram in flight and at most one timer that resends
 * it. Success and failure of a transfer both go through `end`, which frees the client for another
 * `start` with the same bytes.
 */
import { files } from '../../platform/files';
import * as logger from '../../platform/logger';
import { readFilesWithEconding } from '../../platform/textFiles';
import { openUdpSocket } from '../../platform/udpSocket';
import {
  INITIAL_TFTP_STATUS,
  TEST_FILE_NAME,
  TFTP_DATA_TIMEOUT,
  TFTP_LAST_TIMEOUT,
  TFTP_LOCAL_PORT,
  TFTP_MAXRETRY,
  TFTP_WRQ_TIMEOUT,
  TftpError,
  TftpLogLevel,
  TftpState,
  type TftpStatus,
} from './tftp.types';
import { checkAck, dataDatagram, getPercentageSent, isLastDatagramToSent, reqDatagram } from './tftp.utils';

type Upload = {
  path: string;
  host: string;
  port: number;
  logLevel: TftpLogLevel;
  isTestMode: boolean;
  onChange: (status: TftpStatus) => void;
  onEnd: (state: TftpState) => void;
};

/** The datagram that waits for its acknowledgement. The write request is block 0. */
type Unanswered = { block: number; datagram: Uint8Array; resends: number };

const { ERROR, WARNING, INFO, DEBUG } = TftpLogLevel;
const LOGGERS = { [ERROR]: logger.error, [WARNING]: logger.warning, [INFO]: logger.info, [DEBUG]: logger.debug };
/**
 * Progress is reported when it is more than this above the last reported value. After 0, a 5 is
 * held back and a 5.2 is shown, and the next one must then exceed 10.2.
 */
const SHOWN_STEP = 5;

/** Sends one file to a device as soon as the socket is bound. After `close` it calls no callbacks. */
export const createTftpClient = ({ path, host, port, logLevel, isTestMode, onChange, onEnd }: Upload) => {
  const target = { host, port };
  // Callers test this before they build a debug message, so that a transfer without debugging
  // doesn't format texts for each block.
  const isDebugging = logLevel >= DEBUG;
  let status = INITIAL_TFTP_STATUS;
  let file: Uint8Array | undefined;
  let unanswered: Unanswered | undefined;
  let timeout: ReturnType<typeof setTimeout> | undefined;
  let isClosed = false;

  // The status is replaced, not mutated, so a listener gets a new object on every change. After
  // `close` it is still merged, but no longer reported.
  const update = (change: Partial<TftpStatus>) => {
    status = { ...status, ...change };
    if (!isClosed) onChange(status);
  };

  const log = (level: TftpLogLevel, functionName: string, message: string) => {
    if (level > logLevel) return;
    const entry = { file: 'useTftpClientState', functionName, message };
    LOGGERS[level](entry);
    // The status keeps just the latest entry, and every message that passes the level causes one
    // `onChange`.
    update({ tftpLog: { ...entry, level } });
  };

  const clearTimeoutID = () => {
    if (timeout === undefined) return;
    if (isDebugging) log(DEBUG, 'clearTimeoutID', `clear timeout with id: ${timeout}`);
    clearTimeout(timeout);
    timeout = undefined;
  };

  const setTimeoutID = (sent: Unanswered, wait: number) => {
    // Clearing first keeps at most one timer pending. With two, a datagram could be resent by a
    // timer that belongs to an earlier one.
    clearTimeoutID();
    timeout = setTimeout(() => timeoutCallback(sent), wait);
    if (isDebugging) log(DEBUG, 'setTimeoutID', `set timeout with id: ${timeout}`);
  };

  const end = (tftpState: TftpState, tftpError: TftpError) => {
    clearTimeoutID();
    // With nothing unanswered, a late acknowledgement or a late send report no longer has any
    // effect.
    unanswered = undefined;
    update({ tftpState, tftpError, tftpUploadingInProgress: false });
    if (!isClosed) onEnd(tftpState);
  };

  const errorCallback = (reason: string) => {
    log(ERROR, 'errorCallback', `error during send datagram:\n${reason}`);
    end(TftpState.TFTP_STATE_TRANSMISSION_ERROR, TftpError.TFTP_SEND_DATAGRAM_FAILED);
  };

  const waitAfter = ({ block, resends }: Unanswered, size: number) => {
    // Block 0 has its own wait on its first try only; a resent request waits as long as a data
    // block.
    if (block === 0) return resends ? TFTP_DATA_TIMEOUT : TFTP_WRQ_TIMEOUT;
    return isLastDatagramToSent(size, block) ? TFTP_LAST_TIMEOUT : TFTP_DATA_TIMEOUT;
  };

  const send = (sent: Unanswered) => {
    // Set before the socket gets the datagram, because the answer may come before the callback. A
    // resend is a new object, so the callback of an earlier try fails the identity check below and
    // can't start a timer.
    unanswered = sent;
    socket.send(sent.datagram, target, (failure) => {
      // A phone may report the acknowledgement before it reports the datagram as sent.
      if (unanswered !== sent || !file) return;
      if (failure) return errorCallback(failure.message);
      if (sent.block === 0 && !sent.resends) {
        update({ tftpState: TftpState.TFTP_STATE_FIRST_DATAGRAM_SENT });
        log(DEBUG, 'onStartTftpUpload', 'first datagram sent!');
      } else if (isDebugging && !sent.resends) log(DEBUG, 'onAckReceived', `datagram sent ${sent.block + 1}`);
      // The wait counts from the moment the socket reports the datagram as sent, not from the
      // call.
      setTimeoutID(sent, waitAfter(sent, file.length));
    });
  };

  const timeoutCallback = (sent: Unanswered) => {
    // This timer has fired, so there is nothing left for `clearTimeoutID` to cancel.
    timeout = undefined;
    log(INFO, 'timeoutCallback', 'timeout elapsed!');
    // The limit counts resends of one block, not of the whole transfer: with a limit of 2, a
    // datagram goes out three times before the transfer fails. The next block starts again at 0.
    if (sent.resends < TFTP_MAXRETRY) return send({ ...sent, resends: sent.resends + 1 });
    log(ERROR, 'timeoutCallback', 'max number of retry reached!');
    end(TftpState.TFTP_STATE_TRANSMISSION_ERROR, TftpError.TFTP_MAX_RETRY_REACHED);
  };

  const equalsTestCopy = async () =>
    (await readFilesWithEconding(path, 'base64')) === (await readFilesWithEconding(TEST_FILE_NAME, 'base64'));

  const complete = async () => {
    unanswered = undefined;
    log(INFO, 'onAckReceived', 'transmission finished!');
    update({ tftpUploadingPercentage: 100 });
    // During this comparison `tftpUploadingInProgress` is still true, so `start` refuses. A
    // difference changes the error only; the state is still that of a completed transmission.
    const differs = isTestMode && !(await equalsTestCopy());
    end(
      TftpState.TFTP_STATE_TRANSMISSION_COMPLETED,
      differs ? TftpError.TFTP_TEST_MODE_ERROR : TftpError.TFTP_NO_ERROR,
    );
  };

  // A repeated acknowledgement is ignored. Otherwise every later block would be sent twice.
  const onAckReceived = (received: Uint8Array, fromHost: string) => {
    if (!unanswered || !file) return log(INFO, 'onAckReceived', 'msg received but not in transmission');
    // A datagram that fails this check leaves the timer running, so the pending block is still
    // resent if its own acknowledgement doesn't come.
    if (fromHost !== host || !checkAck(received, unanswered.block)) {
      return log(INFO, 'onAckReceived', 'msg received but failed ACK check');
    }
    clearTimeoutID();
    if (unanswered.block === 0) update({ tftpState: TftpState.TFTP_STATE_TRANSMISSION_IN_PROGRESS });

    // The acknowledged block is the one in `unanswered`, so the answer to the request, block 0,
    // leads to block 1. When there is no datagram for the next number, the acknowledged block was
    // the last.
    const block = unanswered.block + 1;
    const percentage = getPercentageSent(file.length, block);
    if (isDebugging) log(DEBUG, 'onAckReceived', `percentage ${percentage.toFixed(2)}`);
    if (percentage - status.tftpUploadingPercentage > SHOWN_STEP) update({ tftpUploadingPercentage: percentage });

    const datagram = dataDatagram(file, block);
    if (datagram) send({ block, datagram, resends: 0 });
    else complete();
  };

  const start = () => {
    if (status.tftpUploadingInProgress || !file || isClosed) {
      const reason = status.tftpUploadingInProgress ? 'transfer in progress ' : '';
      log(WARNING, 'onStartTftpUpload', `${reason}start TFTP not allowed!`);
      return false;
    }
    // Without a slash `lastIndexOf` gives -1, so the slice starts at 0 and keeps the whole path.
    const filename = path.slice(path.lastIndexOf('/') + 1);
    log(INFO, 'reqDatagram', `first datagram created with filename ${filename} and size ${file.length}`);
    update({ tftpUploadingInProgress: true, tftpUploadingPercentage: 0 });
    send({ block: 0, datagram: reqDatagram(filename, file.length), resends: 0 });
    return true;
  };

  const readFile = async () => {
    file = await files.readBytes(path).catch(() => undefined);
    // The client may have been closed while the file was being read.
    if (isClosed) return;
    if (!file) {
      log(ERROR, 'readFile', `file ${path} not found!`);
      // No transfer has begun here, so this is reported through `onChange` alone, without `onEnd`.
      return update({ tftpState: TftpState.TFTP_STATE_FILE_NOT_FOUND, tftpError: TftpError.TFTP_ERROR_FILE_NOT_FOUND });
    }
    update({ tftpState: TftpState.TFTP_STATE_FILEDATA_READ });
    log(INFO, 'readFile', `file ${path} read`);
    start();
  };

  const onListening = () => {
    update({ tftpState: TftpState.TFTP_STATE_SOCKET_LISTENING });
    // With an empty path the socket just listens, and `start` refuses because there is no file.
    // The read isn't awaited, so the message below comes before its result.
    if (path) readFile();
    log(INFO, 'onListening', 'listening ok');
  };

  // A port that cannot be bound makes the transfer fail, like a datagram that cannot be sent. After its end it is
  // ignored.
  const onError = (reason: string) => {
    if (unanswered || status.tftpState === TftpState.TFTP_STATE_SOCKET_CREATED) errorCallback(reason);
  };

  const socket = openUdpSocket(
    { localPort: TFTP_LOCAL_PORT, debug: isDebugging },
    { onListening, onDatagram: onAckReceived, onError },
  );
  // This relies on the handlers being called later than this statement. An earlier `onListening`
  // would have its state overwritten here, and `send` needs `socket` to be assigned.
  update({ tftpState: TftpState.TFTP_STATE_SOCKET_CREATED });
  log(INFO, 'createTftpClient', 'socket created');

  return {
    start,
    close: () => {
      // Set first, so that the log calls below still reach the logger but no longer the listener.
      isClosed = true;
      clearTimeoutID();
      unanswered = undefined;
      socket.close();
      log(INFO, 'close', 'close socket');
    },
  };
};
