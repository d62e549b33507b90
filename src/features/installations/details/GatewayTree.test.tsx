/*
 * Renders the gateway tree with real cards and checks which rows are visible, which rows are drawn
 * again and which presses get through. The tree is Gateway over Slave and Gate, with Barrier below
 * Slave. `open` puts it into the store and reports card presses by device name. Status and task
 * responses are dispatched afterwards, so each test watches how an already mounted tree reacts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { TaskState, TaskType } from '../../../domain/enumerations/tasks';
import { installationsActions } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { renderWithServices } from '../../../testing/openScreen';
import { GatewayTree } from './GatewayTree';

/**
 * Jest hoists the mock above the imports and lets its factory use outer variables whose names
 * start with `mock`. The wrapper notes each draw and then renders the real card.
 */
const mockDrawn: string[] = [];
jest.mock('../../gateways/GatewayCard', () => {
  const { GatewayCard } = jest.requireActual('../../gateways/GatewayCard');
  return {
    GatewayCard: (props: { gateway: { Name: string } }) => {
      mockDrawn.push(props.gateway.Name);
      return <GatewayCard {...props} />;
    },
  };
});

const SITE = 100;
const IDS: Record<string, number> = { Gateway: 1, Slave: 2, Barrier: 3, Gate: 4, Shed: 5, Hatch: 6 };
const node = (Name: string, ...Children: DeviceTreeNode[]): DeviceTreeNode => ({ Id: IDS[Name], Name, Children });
const siteWith = (...nodes: DeviceTreeNode[]) => ({ id: SITE, name: 'Yard', devicesTree: { Id: 0, Children: nodes } });

const open = () => {
  const onCardPress = jest.fn();
  // Barrier is the one device listed as busy, which the blocking cases below depend on.
  const { store } = renderWithServices(
    <GatewayTree
      deviceId={SITE}
      onCardPress={({ Name }) => onCardPress(Name)}
      deviceIdsWithTaskRunning={[IDS.Barrier]}
    />,
  );
  act(() => {
    store.dispatch(
      installationsActions.addInstallation(siteWith(node('Gateway', node('Slave', node('Barrier')), node('Gate')))),
    );
  });
  return { store, onCardPress };
};

/**
 * The names come back in the order of `IDS`, not in the order on screen.
 */
const shown = () => Object.keys(IDS).filter((name) => screen.queryByText(name));
const toggle = (name: string) => fireEvent.press(screen.getByLabelText(name));

test('devices are expanded at first, collapsed ones stay collapsed, and devices added later start collapsed', () => {
  const { store } = open();
  expect(shown()).toEqual(['Gateway', 'Slave', 'Barrier', 'Gate']);
  // Slave is collapsed before its parent, so that reopening Gateway shows whether Slave's own
  // state survived being hidden. Barrier must still be missing then.
  toggle('Slave');
  toggle('Gateway');
  expect(shown()).toEqual(['Gateway']);
  toggle('Gateway');
  expect(shown()).toEqual(['Gateway', 'Slave', 'Gate']);

  // Shed was not there at first, so it starts collapsed and Hatch stays hidden until Shed is
  // toggled.
  const changed = siteWith(node('Gateway', node('Slave', node('Barrier')), node('Gate'), node('Shed', node('Hatch'))));
  act(() => void store.dispatch(installationsActions.updateInstallation(changed)));
  expect(shown()).toEqual(['Gateway', 'Slave', 'Gate', 'Shed']);
  toggle('Shed');
  expect(shown()).toEqual(['Gateway', 'Slave', 'Gate', 'Shed', 'Hatch']);
});

test('a changed device status re-renders only the row of that device', () => {
  const { store } = open();
  const hear = (online: boolean) =>
    act(() => {
      // Each call builds new status objects. The second `hear(true)` therefore proves that equal
      // values in new objects cause no drawing, and not just that the same object is ignored.
      const statuses = ['Barrier', 'Gate'].map((name) => ({
        id: IDS[name],
        online: name === 'Gate' || online,
        error: {},
      }));
      store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/fulfilled`, payload: statuses });
    });
  hear(true);
  // Empties the array in place, because the mock keeps pushing to this same array. It drops the
  // draws of mounting and of the first statuses.
  mockDrawn.length = 0;
  hear(true);
  expect(mockDrawn).toEqual([]);
  hear(false);
  expect(mockDrawn).toEqual(['Barrier']);
});

test.each([
  {
    task: 'restoring a backup blocks the device and its parents',
    type: TaskType.RESTORE_BACKUP,
    status: TaskState.ABORTING,
    opens: ['Gate'],
  },
  {
    task: 'restoring a template blocks the device and its parents',
    type: TaskType.RESTORE_TEMPLATE,
    status: TaskState.PENDING,
    opens: ['Gate'],
  },
  { task: 'a finished restore blocks no device', type: TaskType.RESTORE_BACKUP, status: TaskState.OK },
  { task: 'a synchronisation blocks no device', type: TaskType.SYNC_BOARDUSERS, status: TaskState.RUNNING },
  {
    task: 'restoring a device that is not listed as busy blocks no device',
    type: TaskType.RESTORE_BACKUP,
    status: TaskState.RUNNING,
    on: 'Gate',
  },
])('in the gateway tree, $task', ({ type, status, on = 'Barrier', opens }) => {
  const { store, onCardPress } = open();
  const tasks = [{ id: 1, siteId: SITE, deviceId: IDS[on], type, status, progress: 0, endedAt: null }];
  act(
    () =>
      void store.dispatch({ type: `${INSTALLATION_ACTIONS.GET_TASKS}/fulfilled`, payload: { siteId: SITE, tasks } }),
  );

  // Pressing every visible card shows which ones are disabled. With a restore on Barrier, the
  // presses on Gateway, Slave and Barrier are swallowed and Gate alone is reported.
  for (const name of shown()) fireEvent.press(screen.getByText(name));
  expect(onCardPress.mock.calls.flat()).toEqual(opens ?? ['Gateway', 'Slave', 'Barrier', 'Gate']);
});
