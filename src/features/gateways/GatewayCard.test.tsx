/*
 * Checks which text a gateway card shows for a device's status and which presses it reports. Each
 * test renders through one helper that passes the status as a prop and also puts the same device,
 * models and texts into the store, because the card reads from both. The tables combine
 * conditions, so the expected texts fix which condition wins.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { installationsActions } from '../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../domain/installations/installations.actionTypes';
import type { DeviceStatus } from '../../domain/records/devices';
import type { Installation } from '../../domain/records/installations';
import { renderWithServices } from '../../testing/openScreen';
import { GatewayCard, type GatewayCardProps } from './GatewayCard';
import { GatewayCardType } from './gatewayCardTypes';

const GATE = 210;
const WITH_TERMINALS = 314;
/**
 * Only the second model has boardInputs. With the same fault it is expected to show its
 * description instead of the fault text.
 */
const models = {
  [GATE]: { id: GATE, description: 'Sliding gate', boardProductName: 'SLG24' },
  [WITH_TERMINALS]: { id: WITH_TERMINALS, description: 'IO device', boardInputs: 4 },
};

/**
 * A status that leads to no mark, so a test names just the fields it is about. The empty error has
 * no code, which the card counts as 0.
 */
const inOrder = { id: 1, online: true, configured: 0, error: {}, state: {} } as DeviceStatus;

const show = (
  status: Partial<DeviceStatus> | undefined,
  props: Partial<GatewayCardProps> & { modelId?: number } = {},
) => {
  // modelId is not a prop of the card, so it is split off and used for both the gateway and the
  // stored device.
  const { modelId = GATE, ...others } = props;
  const { store } = renderWithServices(
    <GatewayCard
      type={GatewayCardType.NONE}
      gateway={{ Id: 1, Name: 'Gate', ModelId: modelId, ModelName: 'Aare', CategoryId: 7 }}
      deviceModels={models}
      status={status && { ...inOrder, ...status }}
      {...others}
    />,
  );
  // Dispatches the action of a finished fetch, so the store is filled without a request.
  const fulfil = (key: keyof typeof INSTALLATION_ACTIONS, payload: unknown) =>
    store.dispatch({ type: `${INSTALLATION_ACTIONS[key]}/fulfilled`, payload });
  // The card is already mounted here. One act around all dispatches makes sure it has rendered
  // with the full store before a test looks at it.
  act(() => {
    const devices = [{ id: 1, siteId: 9, modelId }];
    store.dispatch(installationsActions.addInstallation({ id: 9, isLocal: props.isLocal, devices } as Installation));
    // An undefined status gives an empty list, so that prop and store agree on it being unknown.
    fulfil('FETCH_ALL_DEVICES_STATUS', status ? [{ ...inOrder, ...status }] : []);
    fulfil('FETCH_DEVICE_MODELS', models);
    fulfil('FETCH_AUTOMATIONS_ERRORS', [{ id: 5, description: 'Encoder fault' }]);
    // Texts exist for one model and the codes 1, 7 and 255. Code 9, or another model, therefore
    // has none, which some rows below rely on.
    fulfil('FETCH_DEVICES_MODEL_CONFIGURATION_STATES', {
      [GATE]: [
        { id: 1, description: 'Failed' },
        { id: 7, description: 'Being set up' },
        { id: 255, description: 'To be set up' },
      ],
    });
  });
  return store;
};

const UPDATING = 2;
const UPDATE_FAILED = 4;
const FAULT = { error: { code: 5 } };

// Rows with two conditions fix the priority. Offline with an update running says "FW updating...",
// so the update beats the connection; offline with configured 255 says "Device disconnected", so
// the connection beats the configuration; configured 255 with a fault says "To be set up".
test.each<{ is: string; status?: Partial<DeviceStatus>; isLocal?: boolean; modelId?: number; says: string }>([
  { is: 'of unknown status', says: 'Sliding gate' },
  { is: 'in order', status: {}, says: 'Sliding gate' },
  { is: 'offline during an update', status: { fwUpdate: UPDATING, online: false }, says: 'FW updating...' },
  { is: 'offline after a failed update', status: { fwUpdate: UPDATE_FAILED, online: false }, says: 'FW update error' },
  { is: 'offline and not configured', status: { online: false, configured: 255 }, says: 'Device disconnected' },
  { is: 'not configured and at fault', status: { configured: 255, ...FAULT }, says: 'To be set up' },
  { is: 'wrongly configured', status: { configured: 1 }, says: 'Failed' },
  { is: 'being configured', status: { configured: 7 }, says: 'Being set up' },
  { is: 'in a state without a text', status: { configured: 9 }, says: 'Sliding gate' },
  { is: 'at fault', status: FAULT, says: 'Encoder fault' },
  { is: 'at fault and has terminals', status: FAULT, modelId: WITH_TERMINALS, says: 'IO device' },
  { is: 'local', status: { online: false, fwUpdate: UPDATING }, isLocal: true, says: 'Sliding gate - SLG24' },
  { is: 'local, at fault and not connected', status: FAULT, isLocal: true, says: 'Automation offline' },
])('the card of a device that is $is says "$says"', ({ status, isLocal, modelId, says }) => {
  show(status, { isLocal, modelId });
  expect(screen.getByText(says)).toBeTruthy();
});

// The mode is switched after rendering, so this also covers the card reacting to a change in the
// store.
test('in read-only mode the card says "Read only" instead of the fault', () => {
  const store = show(FAULT);
  act(() => void store.dispatch(installationsActions.setReadOnlyMode(true)));
  expect(screen.getByText('Read only')).toBeTruthy();
});

// The priority differs from the tree: offline with configured 255 says "To be set up" here, but
// "Device disconnected" there.
test.each<{ is: string; status?: Partial<DeviceStatus>; modelId?: number; says?: string }>([
  { is: 'of unknown status gives no reason' },
  { is: 'offline says "Device disconnected"', status: { online: false }, says: 'Device disconnected' },
  {
    is: 'offline and not configured says "To be set up"',
    status: { online: false, configured: 255 },
    says: 'To be set up',
  },
  { is: 'of a model without texts says "Unknown"', status: { configured: 255 }, modelId: 1, says: 'Unknown' },
])('in the error list a device that is $is', ({ status, modelId, says }) => {
  const onCardPress = jest.fn();
  show(status, { type: GatewayCardType.ERROR, modelId, onCardPress });
  // Gathers all three reasons that are on screen, so an extra one fails the test as much as a
  // missing one.
  const reasons = ['Device disconnected', 'To be set up', 'Unknown'].filter((text) => screen.queryByText(text));
  expect(reasons).toEqual(says ? [says] : []);

  // The name and the arrow are separate press targets with the same callback, hence two calls.
  fireEvent.press(screen.getByText('Gate'));
  fireEvent.press(screen.getByTestId('forward'));
  expect(onCardPress).toHaveBeenCalledTimes(2);
});

test.each([GatewayCardType.NONE, GatewayCardType.DRAWER])('a disabled card of type %s reports no press', (type) => {
  const onCardPress = jest.fn();
  const setShowSubGateway = jest.fn();
  const child = { Id: 2, Name: 'Below' };
  const gateway = { Id: 1, Name: 'Gate', Children: [child] };
  show(undefined, { type, gateway, onCardPress, setShowSubGateway, showSubGateway: true, disabled: true });
  fireEvent.press(screen.getByText('Gate'));
  expect(onCardPress).not.toHaveBeenCalled();
  // The choice layout has no arrow, so the rest applies to the tree row alone.
  if (type === GatewayCardType.DRAWER) return;

  // The arrow keeps working on a disabled card. As the children are shown, the press asks to hide
  // them.
  fireEvent.press(screen.getByTestId('forward'));
  expect(setShowSubGateway).toHaveBeenCalledWith(false);
});
