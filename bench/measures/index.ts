import { measureFirmwareCheck } from './firmwareCheck';
import { measurePanelUpload } from './panelUpload';
import { measurePersistence } from './persistence';
import { measurePolling, measureTrees } from './polling';
import { measureTftpUpload } from './tftpUpload';

type Measured = Record<string, number>;

declare global {
  /** What the run that opened this page can have it measure. */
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
