import { openTcpSocket } from '../../../platform/tcpSocket';
import type { TcpSocket, TcpTarget } from '../../../platform/tcpSocket.types';
import { concatBytes, encodeText, messageOf } from '../utils';

/** A time-out of this value means that no reply is expected. The frame gets this much time to leave the phone. */
export const NO_RESPONSE_TIMEOUT = 100;
/** Passed to `onData` when no reply is expected. */
export const NO_RESPONSE_DATA = 'NO_RESPONSE_DATA';

const CONNECT_TIMEOUT = 5000;
/** Several times the longest possible frame with every byte escaped. */
const MAX_GATHERED_BYTES = 4096;
const NOTHING = new Uint8Array();

export enum SendPacketResponseCode {
  EMPTY_PACKET_ERROR = 1,
  CONNECTION_ERROR = 2,
  TIMEOUT_ERROR = 3,
}

export class SendPacketResponseError extends Error {
  constructor(
    readonly code: SendPacketResponseCode,
    message: string,
  ) {
    super(message);
  }
}

export type Send = {
  target: TcpTarget;
  bytes: Uint8Array;
  timeout: number;
  keepConnectionAlive: boolean;
  findFrame: (bytes: Uint8Array) => { Found: boolean; StartIndex: number; EndIndex: number };
  /** Gets the reply, and then each frame that the peer sends by itself until the next send. */
  onData: (frame: Uint8Array) => void;
  onError: (error: SendPacketResponseError) => void;
};

/** A connection to one peer, with one send at a time. Each send connects if the socket is closed. */
export class Transport {
  private socket?: TcpSocket;
  private send?: Send;
  private state: 'idle' | 'connecting' | 'awaitingReply' | 'awaitingNothing' = 'idle';
  private timer?: ReturnType<typeof setTimeout>;
  private gathered: Uint8Array = NOTHING;

  createConnectionSendData(send: Send) {
    this.send = send;
    if (this.socket) this.write(send);
    else this.connect(send);
  }

  /** Makes a send in progress fail. */
  close() {
    this.lose('The connection was released');
  }

  private connect(send: Send) {
    const socket = openTcpSocket(send.target, {
      onConnect: () => socket === this.socket && this.write(send),
      onData: (bytes) => socket === this.socket && this.receive(bytes),
      onClose: (failure) => socket === this.socket && this.lose(failure),
    });
    this.socket = socket;
    this.state = 'connecting';
    this.startTimer(CONNECT_TIMEOUT, () => this.lose('No connection in time'));
  }

  private write(send: Send) {
    // The rest of an earlier reply must not become the beginning of the next one.
    this.gathered = NOTHING;
    if (send.timeout === NO_RESPONSE_TIMEOUT) {
      this.state = 'awaitingNothing';
      this.startTimer(send.timeout, () => this.deliver(encodeText(NO_RESPONSE_DATA)));
    } else {
      this.state = 'awaitingReply';
      this.startTimer(send.timeout, () => this.fail(SendPacketResponseCode.TIMEOUT_ERROR, 'No reply in time'));
    }
    try {
      this.socket?.write(send.bytes);
    } catch (failure) {
      this.lose(messageOf(failure));
    }
  }

  private receive(bytes: Uint8Array) {
    this.gathered = this.gathered.length ? concatBytes(this.gathered, bytes) : bytes;
    while (this.send && this.gathered.length) {
      const { Found, StartIndex, EndIndex } = this.send.findFrame(this.gathered);
      if (!Found) break;
      const frame = this.gathered.slice(StartIndex, EndIndex + 1);
      this.gathered = this.gathered.subarray(EndIndex + 1);
      if (this.state !== 'awaitingNothing') this.deliver(frame);
    }
    if (this.gathered.length > MAX_GATHERED_BYTES) this.gathered = NOTHING;
  }

  /**
   * Without a `failure` the peer has closed the connection, as it may after a frame that needs no reply, such as
   * GOODBYE.
   */
  private lose(failure?: string) {
    this.disconnect();
    if (this.state === 'idle' || (this.state === 'awaitingNothing' && !failure)) return;
    this.fail(SendPacketResponseCode.CONNECTION_ERROR, failure ?? 'The connection was closed');
  }

  private deliver(bytes: Uint8Array) {
    this.settle();
    this.send?.onData(bytes);
  }

  private fail(code: SendPacketResponseCode, message: string) {
    this.settle();
    this.send?.onError(new SendPacketResponseError(code, message));
  }

  private settle() {
    clearTimeout(this.timer);
    this.state = 'idle';
    if (!this.send?.keepConnectionAlive) this.disconnect();
  }

  private disconnect() {
    const { socket } = this;
    this.socket = undefined;
    this.gathered = NOTHING;
    socket?.close();
  }

  private startTimer(milliseconds: number, onElapsed: () => void) {
    clearTimeout(this.timer);
    this.timer = setTimeout(onElapsed, milliseconds);
  }
}
