export type TcpTarget = { host: string; port: number };

type TcpListeners = {
  onConnect(): void;
  /** TCP may split and join the bytes: one call is not one message. */
  onData(bytes: Uint8Array): void;
  /**
   * Called with a reason if the connection failed or broke, and without one if the peer closed it. Only the first call
   * counts.
   */
  onClose(failure?: string): void;
};

export interface TcpSocket {
  /** Allowed only after `onConnect`. */
  write(bytes: Uint8Array): void;
  close(): void;
}

/** Calls no listener before it returns. It has no time-out of its own. */
export type OpenTcpSocket = (target: TcpTarget, listeners: TcpListeners) => TcpSocket;
