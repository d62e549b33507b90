/*
 * Measures what a status poll costs with 10,000 devices in the store, and how long a lookup in a
 * device tree takes. For the poll it draws 300 rows that each read one status, then dispatches new
 * statuses and counts how many rows are drawn again. A plain deep comparison of the same data
 * serves as a yardstick for the time of the poll.
 */
import { AppRegistry, Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from '../../src/app/store';
import { useAppSelector } from '../../src/app/storeHooks';
import { installationsSelectors } from '../../src/domain/installations';
import { findByIdInDeviceTree } from '../../src/domain/installations/deviceTree';
import { INSTALLATION_ACTIONS } from '../../src/domain/installations/installations.actionTypes';
import type { DeviceStatus } from '../../src/domain/records/devices';
import { createInstallations, createStatuses } from './installations';
import { timeOf } from './times';

const INSTALLATIONS = 2_000;
const ROWS = 300;

/**
 * Shared by all rows and set to 0 before each counted step, so these steps must not overlap.
 */
let drawings = 0;

const Row = ({ deviceId }: { deviceId: number }) => {
  drawings += 1;
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, deviceId));
  return <Text>{status?.state.description}</Text>;
};

/**
 * Compares by content: equal numbers of keys, then each value in turn. `typeof null` is 'object',
 * hence the separate test for empty values before the keys are read.
 */
const isSame = (one: unknown, other: unknown): boolean => {
  if (one === other) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const names = Object.keys(one) as (keyof typeof one)[];
  return names.length === Object.keys(other).length && names.every((name) => isSame(one[name], other[name]));
};

/** The time that a status poll of every device takes, and the re-renders that it causes. */
export const measurePolling = async () => {
  const installations = createInstallations(INSTALLATIONS);
  const { store } = createStore();
  const poll = (payload: DeviceStatus[]) =>
    store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/fulfilled`, payload });
  const held = createStatuses(installations);
  poll(held);

  AppRegistry.registerComponent('rows', () => () => (
    <Provider store={store}>
      {held.slice(0, ROWS).map(({ id }) => (
        <Row key={id} deviceId={id} />
      ))}
    </Provider>
  ));
  AppRegistry.runApplication('rows', { rootTag: document.getElementById('root') });
  // The first wait lets earlier drawing end before the count restarts; the second gives React time
  // to draw what `work` has changed.
  const drawingsOf = async (work: () => void) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    drawings = 0;
    work();
    await new Promise((resolve) => setTimeout(resolve, 300));
    return drawings;
  };

  // Equal in content to `held` but made of new objects, and created here so that their creation
  // isn't timed.
  const same = createStatuses(installations);
  const [first, ...others] = createStatuses(installations);
  // The order counts. The poll with one change leaves the first device offline, so the first run
  // of `samePoll` still changes it back. The other 14 runs bring no change, and the median hides
  // the first.
  return {
    drawingsAfterSamePoll: await drawingsOf(() => poll(same)),
    drawingsAfterOneChange: await drawingsOf(() => poll([{ ...first, online: false }, ...others])),
    comparison: timeOf(() => isSame(held, same)),
    samePoll: timeOf(() => poll(same)),
  };
};

/** How the time to find a device in its installation's tree grows with the number of installations. */
export const measureTrees = () => {
  const find = (count: number) => {
    const installations = createInstallations(count);
    const { devicesTree, devices = [] } = installations[count - 1];
    // The last device of the last installation, for example 2004 among 20 installations. Every
    // tree has five devices, so only the number of installations differs between the two figures.
    const sought = devices[devices.length - 1].id;
    return timeOf(() => {
      // A single lookup is too short to time, so the result is the time of 10,000.
      for (let time = 0; time < 10_000; time += 1) if (devicesTree) findByIdInDeviceTree(devicesTree, sought);
    });
  };
  return { treeAmongFew: find(20), treeAmongMany: find(INSTALLATIONS) };
};
