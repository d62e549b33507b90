import type { Board } from '../equipment';

/** A device with an access point, as the phone reaches it once it has joined. */
export type Host = {
  /** The board that a QIRO KEY is plugged into */
  board?: Board;
};
