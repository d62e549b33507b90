export type TcpTarget = { host: string; port: number };

type TcpListeners = {
  onConnect(): void;
  /** The bytes come as TCP cuts and joins them. */
  onData(bytes: Uint8Array): void;
  /** With a failure the connection could not be made or broke; without, the peer ended it. The first telling counts. */
  onClose(failure?: string): void;
};

export interface TcpSocket {
  /** Only after `onConnect` */
  write(bytes: Uint8Array): void;
  close(): void;
}

/** No listener is called before this has returned. It sets no time-out of its own. */
export type OpenTcpSocket = (target: TcpTarget, listeners: TcpListeners) => TcpSocket;
