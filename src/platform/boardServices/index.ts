import type { BVQServices } from './boardServices.types';
import { createStandIn } from './standIn/standIn';

export * as BoardUsers from './BoardUsers';
export { BVQDefines } from './BVQDefines';
export type * from './boardRecords';
export type { ProgressListener } from './boardServices.types';

/** The one instance of the board library. On a phone the maker's library is made here instead of the stand-in. */
export const boardServices: BVQServices = createStandIn();

boardServices.setVerboseLogging(false);
