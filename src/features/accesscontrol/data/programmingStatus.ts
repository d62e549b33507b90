import { VykaStatus } from '../../../domain/enumerations/accessControl';

// Groups of the statuses that a gateway's programming task can have. The cloud may also send no status.

const isOneOf =
  (...statuses: string[]) =>
  (status: string) =>
    statuses.includes(status);

export const isActive = isOneOf(
  VykaStatus.NEW,
  VykaStatus.RUNNING,
  VykaStatus.WAIT,
  VykaStatus.ABORTING,
  VykaStatus.ERASING,
);
export const taskInError = isOneOf(VykaStatus.ERROR);
export const taskInSuccess = isOneOf(VykaStatus.DONE);
export const taskInPending = isOneOf(VykaStatus.WAIT);
export const taskInAborting = isOneOf(VykaStatus.ABORTING);
export const taskInAborted = isOneOf(VykaStatus.ABORTED);
