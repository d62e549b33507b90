import type { Device } from './Device';

/** An indoor device, as plant programming needs it. The caller's model tells which functions it supports. */
export interface InternalDevice extends Device {
  mainCallAddress: number;
  callAddress2: number;
  callAddress3: number;
  intercomAddress: number;
  callFwdAddress: number;
  master: boolean;
  enableLatch: boolean;
  enableAutoDoorOpen: boolean;
  useOldStyleProgramming(): boolean;
  supportsIntercom(): boolean;
  supportsLatch(): boolean;
  canBeMasterSlave(): boolean;
}
