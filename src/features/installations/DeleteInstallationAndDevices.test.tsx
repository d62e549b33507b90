/*
 * Renders the deletion sheet with recorders in place of the real deletions and checks the order of
 * its effects. The deletions, the reducer and the two callbacks push to one shared list, so a
 * single comparison shows both what ran and when. The result page is a promise that the test
 * resolves by hand, which lets it look at the loader before and after.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { installationsActions } from '../../domain/installations';
import { i18n } from '../../i18n/i18n';
import { LoaderProvider } from '../../ui';
import {
  DeleteInstallationAndDevices,
  type DeleteInstallationAndDevicesProps,
  DeviceToDelete,
} from './DeleteInstallationAndDevices';

const events: string[] = [];
/**
 * Replaced by the resolver of the pending promise each time `customAction` runs.
 */
let resultPageOpened = () => {};

/**
 * Records the call before it may throw. Without an argument the text is just the name: the empty
 * fallback leaves a trailing space, which `trim` removes.
 */
const mockDeletion = (name: string) => async (what?: unknown) => {
  events.push(`${name} ${JSON.stringify(what) ?? ''}`.trim());
  // One deletion rejects, so that its row proves that the result page opens after a failure too.
  if (name === 'deleteTransmitter') throw new Error('refused');
};

// Jest hoists this call above the imports and accepts the outer `mockDeletion` because its name
// begins with "mock". The proxy answers to every name, so an unexpected deletion is recorded as
// well and breaks the comparison.
jest.mock('./useDeviceDelete', () => ({
  useDeviceDelete: () => new Proxy({}, { get: (_deletions, name: string) => mockDeletion(name) }),
}));

const { INSTALLATION, GATEWAY, SUB_GATEWAY, AUTOMATION, TRANSMITTER } = DeviceToDelete;
const button = { position: 1 };
const group = { name: 'Remote', codeBase: '0', type: 64, items: [button] };

const show = (props: Partial<DeleteInstallationAndDevicesProps>) => {
  const reducer = (_state: unknown, { type }: { type: string }) => {
    if (type === installationsActions.setReadOnlyMode.type) events.push('read-only');
    return {};
  };
  render(
    <Provider store={configureStore({ reducer })}>
      <LoaderProvider>
        <DeleteInstallationAndDevices
          deviceType={TRANSMITTER}
          deviceId={7}
          closeAction={() => events.push('close')}
          customAction={() => {
            events.push('result page');
            return new Promise<void>((resolve) => {
              resultPageOpened = resolve;
            });
          }}
          {...props}
        />
      </LoaderProvider>
    </Provider>,
  );
  // Emptied in place, because the callbacks hold this same array; entries of the previous test
  // must not count.
  events.length = 0;
};

beforeAll(() => i18n.changeLanguage('en'));

test.each<[string, Partial<DeleteInstallationAndDevicesProps>, string[]]>([
  ['Delete installation', { deviceType: INSTALLATION }, ['deleteInstallation']],
  ['Delete device', { deviceType: GATEWAY }, ['read-only', 'deleteDevice']],
  ['Delete device', { deviceType: SUB_GATEWAY }, ['read-only', 'deleteDevice']],
  ['Delete automation', { deviceType: AUTOMATION }, ['read-only', 'deleteDevice']],
  [
    'Delete button',
    { selectedTransmitter: button, transmitterType: 'radio_control', group },
    ['deleteTransmitter {"position":1}'],
  ],
  ['Delete remote control', { group }, [`deleteTransmitterGroup ${JSON.stringify(group)}`]],
  ['Delete all', { enableDeleteAllTransmitters: true }, ['deleteAllTransmitters 7']],
  ['Delete Keypad code', { transmitterType: 'keyboard' }, []],
])('"%s" deletes and opens the result page, even if the deletion fails', async (title, props, deletions) => {
  show(props);
  screen.getByText(title);

  // Not awaited: the press settles only when the result page has opened.
  await act(async () => void fireEvent.press(screen.getByText('Delete')));
  expect(events).toEqual(['close', ...deletions, 'result page']);
  // The deletion is over, but the loader has to stay until the result page has opened.
  expect(screen.getByTestId('loader')).toBeTruthy();
  await act(async () => resultPageOpened());
  expect(screen.queryByTestId('loader')).toBeNull();
});

test('"Cancel deletion" closes the sheet without deleting anything', async () => {
  show({ deviceType: INSTALLATION });
  await act(async () => fireEvent.press(screen.getByText('Cancel deletion')));
  expect(events).toEqual(['close']);
});
