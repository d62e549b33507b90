import type { TaskState, TaskType } from '../enumerations/tasks';
import type { BoardUserEntry } from './boardUsers';

export type FailedTaskOperation = {
  ended?: boolean;
  success?: boolean;
  errorCode?: number;
  errorMessage?: string;
  /** The board user, or only the type, that caused the error */
  errorParams?: { type?: number; position?: number };
  /** The board user that was being written */
  data?: Pick<BoardUserEntry, 'code' | 'name' | 'mode' | 'type' | 'state' | 'position' | 'typeDescription'> & {
    deviceId?: number;
  };
};

export type CloudTaskResult = {
  ended?: boolean;
  success?: boolean;
  errorCode: number | null;
  errorMessage: string | null;
  lastTaskOpFailed?: FailedTaskOperation;
  data?: { configured?: number | boolean };
};

/** Long work that the cloud does on a device. */
export type CloudTask = {
  id: number;
  userId?: number;
  deviceId?: number;
  /** Null for a task of no installation */
  siteId?: number | null;
  type?: TaskType;
  status?: TaskState;
  /** Whole percent */
  progress: number;
  createdAt?: string;
  updatedAt?: string;
  endedAt: string | null;
  result?: CloudTaskResult;
};

export type TaskStateDescription = { id: number; name: string; description: string };
