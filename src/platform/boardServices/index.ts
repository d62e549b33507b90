import type { BVQServices } from './boardServices.types';
import { createLibrary } from './library';

export * as BoardUsers from './BoardUsers';
export type * from './boardRecords';
export type { ProgressListener } from './boardServices.types';
export { BVQDefines } from './library';

/** The one instance of the board library. */
export const boardServices: BVQServices = createLibrary();

boardServices.setVerboseLogging(false);
