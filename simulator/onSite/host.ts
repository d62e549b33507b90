import type { Board } from '../equipment';
import type { EntryPanel } from './entryPanel/entryPanel';
import type { WifiDevice } from './wifiDevice';

/** A device with an access point, as the phone reaches it once it has joined. */
export type Host = {
  /** What answers by HTTP */
  device?: WifiDevice;
  /** The board that a QIRO KEY is plugged into */
  board?: Board;
  /** The entry panel that a QIRO KEY is plugged into */
  entryPanel?: EntryPanel;
  /** What it serves by TCP. `listen` gives the port of this machine where that really happens. */
  tcpPorts?: Record<number, { listen: () => Promise<number> } | undefined>;
};
