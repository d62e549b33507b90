/*
 * Puts the measures on the global object of the page, where a script outside can call them by
 * name. The keys are the names that `inPage` takes.
 */
import { measureFirmwareCheck } from './firmwareCheck';
import { measurePanelUpload } from './panelUpload';
import { measurePersistence } from './persistence';
import { measurePolling, measureTrees } from './polling';
import { measureTftpUpload } from './tftpUpload';

type Measured = Record<string, number>;

/**
 * `var` is needed here: `let` and `const` don't become properties of `globalThis`.
 */
declare global {
  /** The measures that `inPage` can run in this page. */
  var measures: Record<string, () => Measured | Promise<Measured>>;
}

globalThis.measures = {
  firmwareCheck: measureFirmwareCheck,
  panelUpload: measurePanelUpload,
  persistence: measurePersistence,
  polling: measurePolling,
  tftpUpload: measureTftpUpload,
  trees: measureTrees,
};
