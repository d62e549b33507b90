type UdpTarget = { host: string; port: number };

export type UdpListeners = {
  onListening(): void;
  onDatagram(bytes: Uint8Array, fromHost: string): void;
  /** The port could not be bound, or the socket broke. */
  onError(reason: string): void;
};

interface UdpSocket {
  /** Only after `onListening`. An answer may be told before `onSent` is. */
  send(bytes: Uint8Array, target: UdpTarget, onSent: (failure?: Error | null) => void): void;
  close(): void;
}

/** An IPv4 socket. No listener is called before this has returned. */
export type OpenUdpSocket = (options: { localPort: number; debug?: boolean }, listeners: UdpListeners) => UdpSocket;
