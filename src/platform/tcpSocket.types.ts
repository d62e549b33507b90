export type TcpTarget = { host: string; port: number };

export type TcpListeners = {
  onConnect(): void;
  /** The bytes come as TCP cuts and joins them. */
  onData(bytes: Uint8Array): void;
  /** The connection could not be made, broke or was ended by the peer. May be told more than once. */
  onClose(reason: string): void;
};

export interface TcpSocket {
  /** Only after `onConnect` */
  write(bytes: Uint8Array): void;
  close(): void;
}

/** No listener is called before this has returned. It sets no time-out of its own. */
export type OpenTcpSocket = (target: TcpTarget, listeners: TcpListeners) => TcpSocket;
