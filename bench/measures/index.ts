import { measurePersistence } from './persistence';
import { measurePolling, measureTrees } from './polling';

declare global {
  /** What the page has measured; the run that opened it waits for it. */
  var measured: Promise<Record<string, number>>;
}

globalThis.measured = (async () => ({
  ...(await measurePersistence()),
  ...(await measurePolling()),
  ...measureTrees(),
}))();
