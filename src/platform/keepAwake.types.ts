/**
 * Keeps the screen on during a transfer. Neither call rejects: a phone that refuses is no reason to stop the transfer.
 */
export interface KeepAwake {
  activate(): Promise<void>;
  deactivate(): Promise<void>;
}
