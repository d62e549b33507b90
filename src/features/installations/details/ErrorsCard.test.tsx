/*
 * Feeds device states into a store and checks what the errors card makes of them: its text per
 * kind of device, the route behind its link, and when it shows or hides. `open` mounts the card,
 * loads categories, models and one installation, and then calls `hear`, which replays a status
 * response. A test calls `hear` again to change the states while the same card stays mounted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { installationsActions } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import { openScreen } from '../../../testing/openScreen';
import { ErrorsCard } from './ErrorsCard';

const SITE = 100;
const CATEGORIES = { Gateway: 1, SubGateway: 2, Automation: 7, Support: 8, Alarm: 6 };
type Category = keyof typeof CATEGORIES;

type Device = [category: Category, state: 'online' | 'offline' | 'unconfigured' | 'unheard'];

/**
 * A device's id is its place in the list plus one, here and in `open`, so both lists need the same
 * order. An unheard device gets no entry at all, which differs from being reported offline.
 */
const hear = (store: ReturnType<typeof openScreen>['store'], devices: Device[]) =>
  act(() => {
    const statuses = devices.flatMap(([, state], index) =>
      state === 'unheard'
        ? []
        : { id: index + 1, online: state !== 'offline', configured: state === 'unconfigured' ? 255 : 0, error: {} },
    );
    store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/fulfilled`, payload: statuses });
  });

const open = (devices: Device[]) => {
  const { store, navigation } = openScreen(<ErrorsCard siteId={SITE} />);
  const categories = Object.entries(CATEGORIES).map(([name, id]) => ({ id, name }));
  const models = Object.fromEntries(categories.map(({ id }) => [id, { id, categoryId: id }]));
  act(() => {
    store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_DEVICE_CATEGORIES}/fulfilled`, payload: categories });
    store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_DEVICE_MODELS}/fulfilled`, payload: models });
    store.dispatch(
      installationsActions.addInstallation({
        id: SITE,
        name: 'Yard',
        devices: devices.map(([category], index) => ({
          id: index + 1,
          modelId: CATEGORIES[category],
          categoryId: CATEGORIES[category],
        })),
      }),
    );
  });
  // The statuses come last, once the installation whose devices they describe is in the store.
  hear(store, devices);
  return { store, navigation };
};

// In the second case Support and Automation add up to 2 automations, while the unheard gateway
// adds no line.
test.each<{ devices: Device[]; lines: string[] }>([
  {
    devices: [
      ['Gateway', 'offline'],
      ['Automation', 'offline'],
      ['Gateway', 'offline'],
    ],
    lines: [' 2 gateways disconnected', ' 1 automation disconnected'],
  },
  {
    devices: [
      ['Automation', 'online'],
      ['SubGateway', 'offline'],
      ['Support', 'offline'],
      ['Automation', 'offline'],
      ['Gateway', 'unheard'],
    ],
    lines: [' 2 automations disconnected', ' 1 slave module disconnected'],
  },
  {
    devices: [
      ['Gateway', 'offline'],
      ['Alarm', 'offline'],
    ],
    lines: [' 1 gateway disconnected', ' 1 automation disconnected'],
  },
])('the errors card counts the offline devices: $lines', ({ devices, lines }) => {
  open(devices);
  // The default normalizer trims and collapses white space, so the leading spaces and the line
  // break would go unchecked without this one.
  expect(screen.getByText(lines.join('\n'), { normalizer: (text) => text })).toBeTruthy();
});

test('the errors card opens the error list and, once closed, reappears for another kind of error', () => {
  const { store, navigation } = open([['Gateway', 'unconfigured']]);
  fireEvent.press(screen.getByText('List of errors'));
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'InstallationErrorsList', params: { siteId: SITE } });
  act(() => navigation.goBack());

  fireEvent.press(screen.getByTestId('close'));
  // Hearing the same kind of error again leaves the card's key as it was, so it stays closed. The
  // offline state below changes the key and mounts a fresh card.
  hear(store, [['Gateway', 'unconfigured']]);
  expect(screen.queryByText('List of errors')).toBeNull();
  hear(store, [['Gateway', 'offline']]);
  expect(screen.getByText('List of errors')).toBeTruthy();
  hear(store, [['Gateway', 'online']]);
  expect(screen.queryByText('List of errors')).toBeNull();
});
