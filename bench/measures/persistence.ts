import { createStore } from '../../src/app/store';
import { INSTALLATION_ACTIONS } from '../../src/domain/installations/installations.actionTypes';
import { createInstallations } from './installations';
import { median } from './times';

const INSTALLATIONS = 2_000;
const RUNS = 9;

/** Runs something and gives the longest time for which nothing else had a turn meanwhile. */
const longestBlockDuring = async (work: () => Promise<unknown>) => {
  const { port1, port2 } = new MessageChannel();
  let longest = 0;
  let last = performance.now();
  port2.onmessage = () => {
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
    port1.postMessage(null);
  };
  port1.postMessage(null);
  await work();
  port1.close();
  return longest;
};

/** How long a press may have to wait while all that is held of 10,000 devices is written. */
export const measurePersistence = async () => {
  const { store, persistence } = createStore();
  await persistence.start(store);
  const blocks: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    store.dispatch({
      type: `${INSTALLATION_ACTIONS.FETCH_INSTALLATIONS}/fulfilled`,
      payload: createInstallations(INSTALLATIONS).map((site) => ({ ...site, description: `Run ${run}` })),
    });
    // What creating the installations left behind is not part of the writing.
    await new Promise((resolve) => setTimeout(resolve, 100));
    blocks.push(await longestBlockDuring(persistence.save));
  }
  return { longestBlockWhileWriting: median(blocks) };
};
