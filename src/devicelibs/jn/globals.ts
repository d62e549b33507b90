/**
 * A single shared object, so a changed flag reaches every module that imports it.
 */
export const Globals = { verboseLogging: false };
