import { createStore } from '../../src/app/store';
import { INSTALLATION_ACTIONS } from '../../src/domain/installations/installations.actionTypes';
import { createInstallations } from './installations';
import { longestBlockDuring, median } from './times';

const INSTALLATIONS = 2_000;
const RUNS = 9;

/** The longest time that a press waits while the stored data of 10,000 devices are written. */
export const measurePersistence = async () => {
  const { store, persistence } = createStore();
  await persistence.start(store);
  const blocks: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    store.dispatch({
      type: `${INSTALLATION_ACTIONS.FETCH_INSTALLATIONS}/fulfilled`,
      payload: createInstallations(INSTALLATIONS).map((site) => ({ ...site, description: `Run ${run}` })),
    });
    // Wait for any work that creating the installations has left, which is not part of the writing.
    await new Promise((resolve) => setTimeout(resolve, 100));
    blocks.push(await longestBlockDuring(persistence.save));
  }
  return { longestBlockWhileWriting: median(blocks) };
};
