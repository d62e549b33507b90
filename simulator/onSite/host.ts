import type { Board } from '../equipment';
import type { EntryPanel } from './entryPanel/entryPanel';
import type { WifiDevice } from './wifiDevice';

/** What the phone reaches through the access point that it has joined */
export type Host = {
  /** The device that answers by HTTP */
  device?: WifiDevice;
  /** The board that a QIRO KEY is plugged into */
  board?: Board;
  /** The entry panel that a QIRO KEY is plugged into */
  entryPanel?: EntryPanel;
  /** The TCP services by port. `listen` opens a real port on this machine and returns its number. */
  tcpPorts?: Record<number, { listen: () => Promise<number> } | undefined>;
};
