// The board library of the app, and its numbers. On a phone the maker's own takes the place of the stand-in here.

export { BVQDefines } from './standIn/BVQDefines';
export { createStandIn as createLibrary } from './standIn/standIn';
