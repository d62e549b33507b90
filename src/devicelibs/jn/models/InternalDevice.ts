import type { Device } from './Device';

/** A device inside a dwelling, as plant programming reads it. What it supports is for the caller's model to say. */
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
