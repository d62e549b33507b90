/*
 * Checks the selectors and label functions of an automation's status. The light tests describe a
 * situation, turn it into the state of a real store by dispatching the results of fetches, and
 * compare both the lights and the offline flag. The label tests need no store: they override
 * single fields of one default source and compare the whole label.
 */
import { settingsActions } from '../../../app/settings';
import { createStore } from '../../../app/store';
import { installationsActions } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import type { AutomationStateDescription, DeviceStatus } from '../../../domain/records/devices';
import type { Installation } from '../../../domain/records/installations';
import { i18n } from '../../../i18n/i18n';
import { TECHNICIAN_QIRO_KEY_ACTIONS } from '../../../local/qiroKey/qiroKey.actionTypes';
import { markConnected } from '../../../operations/roadTo';
import { getIsAutomationOffline, getLights } from './automationStatus.selectors';
import { getConnectedLabel, getStatusLabel, type LabelSource } from './statusLabels';

// The expected labels are English. The promise is returned so that the tests wait for the language
// to be set.
beforeAll(() => i18n.changeLanguage('en'));

/**
 * An online status without an error for automation 1; `more` is spread last and can override each
 * of these defaults.
 */
const statusOf = (state: DeviceStatus['state'], more: Partial<DeviceStatus> = {}) =>
  ({ id: 1, online: true, error: {}, state, ...more }) as DeviceStatus;

/**
 * An empty situation is an installation not marked as local, a phone on an ordinary Wi-Fi, no
 * connection on site and no status.
 */
type Situation = {
  status?: DeviceStatus;
  isLocal?: boolean;
  isOnKey?: boolean;
  /**
   * The id of the automation that the phone is connected to, which need not be automation 1, the
   * one under test.
   */
  connected?: number;
  isReadOnly?: boolean;
  /**
   * The number of the input whose polarization setting is 0.
   */
  unused?: number;
};

const stateIn = ({ status, isLocal, isOnKey, connected, isReadOnly = false, unused }: Situation) => {
  // A new store for each case, so that what one case dispatches does not reach the next.
  const { store } = createStore();
  // Sends the action with which a thunk reports success, so the reducers get their data without
  // the thunk being run.
  const fulfil = (type: string, payload: unknown) => store.dispatch({ type: `${type}/fulfilled`, payload });
  const devices = [{ id: 1, siteId: 9, modelId: 314 }];
  store.dispatch(installationsActions.addInstallation({ id: 9, isLocal, devices } as Installation));
  store.dispatch(installationsActions.setReadOnlyMode(isReadOnly));
  store.dispatch(settingsActions.setCurrentWifiSsid(isOnKey ? 'QIRO_KEY_0042' : 'Office'));
  if (connected) markConnected(connected, store);
  fulfil(INSTALLATION_ACTIONS.FETCH_DEVICE_MODELS, { 314: { id: 314, boardInputs: 3 } });
  fulfil(INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS, status ? [status] : []);
  // Without `unused` the name is "input_undefined_polarization", which contains no terminal
  // number. No input then finds a setting, and all of them count as in use.
  const settings = [{ id: 5, name: `input_${unused}_polarization`, value: 0, controlItem: { type: 'combo' } }];
  fulfil(TECHNICIAN_QIRO_KEY_ACTIONS.FETCH_AUTOMATION_SETTINGS, {
    automationId: 1,
    data: [{ category: 'inputs', settings }],
  });
  return store.getState();
};

/**
 * Four bits for a board with three inputs, one of them neither 0 nor 1: this covers both the cut
 * to the board's count and the reading of 2 as off.
 */
const status = statusOf({ inputsBitmask: [1, 0, 2, 1] });
const DARK = 'unknown unknown unknown';

// The read-only case is dark without being offline, because the offline check returns false in
// that mode while the lights check the mode themselves.
test.each<Situation & { is: string; lights: string; isOffline?: boolean }>([
  { is: 'without a status', lights: DARK },
  { is: 'online', status, lights: 'on off off' },
  { is: 'with fewer inputs in its status', status: statusOf({ inputsBitmask: [0, 1] }), lights: 'off on' },
  { is: 'with an unused input', status, unused: 1, lights: 'unknown off off' },
  { is: 'offline', status: { ...status, online: false }, lights: DARK, isOffline: true },
  { is: 'offline in read-only mode', status: { ...status, online: false }, isReadOnly: true, lights: DARK },
  { is: 'connected in a local installation', status, isLocal: true, isOnKey: true, connected: 1, lights: 'on off off' },
  {
    is: 'in a local installation while another one is connected',
    status,
    isLocal: true,
    isOnKey: true,
    connected: 2,
    lights: DARK,
    isOffline: true,
  },
  { is: 'in a local installation without the KEY', status, isLocal: true, lights: DARK, isOffline: true },
  { is: 'in a cloud installation while the phone is on a KEY', status, isOnKey: true, lights: DARK, isOffline: true },
])('the inputs of a board ($is) show "$lights"', ({ lights, isOffline = false, ...situation }) => {
  const state = stateIn(situation);
  // Joined into one string, so a wrong number of lights fails just like a wrong state.
  expect(getLights(state, 1, 'inputs').join(' ')).toBe(lights);
  expect(getIsAutomationOffline(state, 1)).toBe(isOffline);
});

/**
 * Number 2 is left out, so number 3 is in second place and number 4 in third; a lookup by place
 * would find the wrong entry. The openingState 99 has no description in the source below.
 */
const connectedAutomations = [
  { id: 1, openingState: 3, errorState: 0 },
  { id: 3, openingState: 255, errorState: 1 },
  { id: 4, openingState: 99, errorState: 1 },
];

/**
 * By default the error code 2 leads to "Obstacle" and the state 3 to "Open". The changes replace
 * whole fields, so a case that passes a `status` loses the connected automations too.
 */
const sourceWith = (changes: Partial<LabelSource> = {}): LabelSource => ({
  t: i18n.t,
  status: statusOf({ state: 3, connectedAutomations }, { error: { code: 2 } }),
  states: [{ id: 3, description: 'Open', statusCategory: 3 } as AutomationStateDescription],
  errors: [{ id: 2, name: '', description: 'Obstacle', errorLevel: 1 }],
  isReadOnly: false,
  isOffline: false,
  hasTerminals: false,
  ...changes,
});

test.each<[string, Partial<LabelSource>, number | undefined, object]>([
  ['in error', {}, undefined, { title: 'Obstacle', statusLabel: 'Open', statusCategory: 3 }],
  ['without a status', { status: undefined }, undefined, {}],
  ['offline', { isOffline: true }, undefined, { title: 'Automation offline' }],
  ['read-only', { isReadOnly: true }, undefined, { title: 'Read only', statusLabel: 'Read only', statusCategory: 0 }],
  ['with terminals', { hasTerminals: true }, undefined, { statusLabel: 'Online', statusCategory: 3 }],
  ['offline with terminals', { hasTerminals: true, isOffline: true }, 1, { statusLabel: 'Offline', statusCategory: 1 }],
  ['connected to a board', { hasTerminals: true }, 1, { statusLabel: 'Open', statusCategory: 3 }],
])('the status label of an automation (%s)', (_is, changes, bvqItemId, label) => {
  // toEqual ignores properties that are undefined, so {} also matches a label whose three fields
  // are all undefined.
  expect(getStatusLabel(sourceWith(changes), bvqItemId)).toEqual(label);
});

// Number 2 is not in the list and falls back to the unknown label. Number 3 has an error as well,
// but gets no title because the offline check returns first. Number 4 takes its title from the
// board's error code.
test.each([
  [2, { statusLabel: 'Unknown', statusCategory: 0 }],
  [3, { statusLabel: 'Offline', statusCategory: 1 }],
  [4, { title: 'Obstacle', statusLabel: 'Unknown', statusCategory: 0 }],
])('connected automation %d is found by its number, not by its place', (bvqItemId, label) => {
  expect(getConnectedLabel(sourceWith(), bvqItemId)).toEqual(label);
});
