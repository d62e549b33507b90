type UdpTarget = { host: string; port: number };

export type UdpListeners = {
  onListening(): void;
  onDatagram(bytes: Uint8Array, fromHost: string): void;
  /** The port could not be bound, or the socket broke. */
  onError(reason: string): void;
};

interface UdpSocket {
  /** Allowed only after `onListening`. An answer may arrive before `onSent` is called. */
  send(bytes: Uint8Array, target: UdpTarget, onSent: (failure?: Error | null) => void): void;
  close(): void;
}

/** Opens an IPv4 socket. Calls no listener before it returns. */
export type OpenUdpSocket = (options: { localPort: number; debug?: boolean }, listeners: UdpListeners) => UdpSocket;
