import { measurePanelUpload } from './panelUpload';
import { measurePersistence } from './persistence';
import { measurePolling, measureTrees } from './polling';

type Measured = Record<string, number>;

declare global {
  /** What the run that opened this page can have it measure. */
  var measures: Record<string, () => Measured | Promise<Measured>>;
}

globalThis.measures = {
  panelUpload: measurePanelUpload,
  persistence: measurePersistence,
  polling: measurePolling,
  trees: measureTrees,
};
