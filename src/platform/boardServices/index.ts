import type { BoardServices } from './boardServices.types';
import { createStandIn } from './standIn';

export { BVQDefines } from './BVQDefines';

/** The one instance of the board library. On a phone the maker's library is made here instead of the stand-in. */
export const boardServices: BoardServices = createStandIn();
