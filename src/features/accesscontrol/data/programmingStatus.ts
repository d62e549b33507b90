import { VykaStatus } from '../../../domain/enumerations/accessControl';

// What the status of a gateway's programming means. The cloud may also tell none.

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
