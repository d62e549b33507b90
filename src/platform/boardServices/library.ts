// The board library and its constants. For real boards, export the maker's library here in place of the stand-in.

export { BVQDefines } from './standIn/BVQDefines';
export { createStandIn as createLibrary } from './standIn/standIn';
