/*
 * Drives the whole installation screen through a real store and navigator and checks where presses
 * lead, which drawers and toasts appear, and what each role may do. `open` mounts the screen and
 * loads a user, a Wi-Fi name, an installation and device statuses. The HTTP adapter answers cloud
 * requests and can be silenced midway, and a simulated board stands in for the hardware on the
 * KEY. Toasts go to a shared array that `open` empties, so tests read it after opening.
 */
import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { boardOfModel } from '../../../../simulator/cloud/models';
import type { World } from '../../../../simulator/world';
import { AUTH_ACTIONS, authActions } from '../../../account';
import { qiroHttpClient } from '../../../api/httpClients';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsActions } from '../../../app/settings';
import type { AppStore } from '../../../app/store';
import { ToastContext } from '../../../app/toasts';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import type { DeviceStatus } from '../../../domain/records/devices';
import type { Installation, SiteDevice } from '../../../domain/records/installations';
import type { Customer, UserInfo } from '../../../domain/records/people';
import { i18n } from '../../../i18n/i18n';
import { boardServices } from '../../../platform/boardServices';
import { openScreen } from '../../../testing/openScreen';
import { reachSimulatedBoard } from '../../../testing/simulatedBoard';
import { InstallationDetails } from './InstallationDetails';

// The tests find elements by their English text, so the language must be set before anything
// renders.
i18n.changeLanguage('en');

/**
 * Detection is the one part of the module that is replaced. The nested functions copy the shape of
 * a dispatched thunk, whose `unwrap` gives the result or rejects.
 */
const mockDetect = jest.fn();
jest.mock('../../../local/qiroKey', () => ({
  ...jest.requireActual('../../../local/qiroKey'),
  technicianQiroKeyAsync: { autodetectQiroKey: () => () => ({ unwrap: mockDetect }) },
}));

/**
 * Her id is what `localUserId: 5` refers to below, and her email is what a pending transfer is
 * matched with. She is a contact of the technician.
 */
const IDA = { id: 5, firstName: 'Ida', lastName: 'Lang', email: 'ida@example.com' };
const TECHNICIAN = { id: 1, roles: [{ id: 1 }], contacts: [IDA] };
const OWNER: Customer = { id: 7, firstName: 'Otto', email: 'otto@example.com' };
const SITE = 100;
const KEY = 'QIRO_KEY_1234';

/**
 * By default a device is a child of the gateway with id 11 and has no automation class or board
 * id.
 */
const device = (id: number, name: string, more: Partial<SiteDevice> = {}): SiteDevice => ({
  id,
  name,
  siteId: SITE,
  parentId: 11,
  rootId: 11,
  categoryId: 7,
  ...more,
});

/**
 * The null parent and root make this the top of the tree, above the three devices below it.
 */
const GATEWAY = device(11, 'Gateway', { categoryId: 1, parentId: null, rootId: null });
/**
 * The one device with an automation class and a board id, which a connection over the KEY needs.
 */
const GATE = device(12, 'Gate', { automationClass: 1, automationBoardId: 2 });
/**
 * Reported offline, but `open` loads a feature response for it, so it can be offered in read-only
 * mode.
 */
const DOOR = device(13, 'Door');
/**
 * Gets neither a status nor features, which leads to the message that read-only mode is
 * unavailable.
 */
const UNKNOWN = device(14, 'Hatch');

/**
 * The tree uses capitalised keys while the flat device list does not. Building the nodes from the
 * same constants keeps the ids in both in step.
 */
const nodeOf = ({ id, name, categoryId }: SiteDevice) => ({ Id: id, Name: name, CategoryId: categoryId });
const SITE_OF_CLOUD: Installation = {
  id: SITE,
  name: 'Yard',
  userId: TECHNICIAN.id,
  timezone: 'Europe/Rome',
  devices: [GATEWAY, GATE, DOOR, UNKNOWN],
  devicesTree: { Id: 0, Children: [{ ...nodeOf(GATEWAY), Children: [GATE, DOOR, UNKNOWN].map(nodeOf) }] },
};

const status = (id: number, online: boolean) => ({ id, online, configured: 0, state: {}, error: {} }) as DeviceStatus;
/**
 * Puts a response straight into the store as the fulfilled action of a request, without any
 * request being sent.
 */
const fulfil = (store: AppStore, key: keyof typeof INSTALLATION_ACTIONS, payload: unknown) =>
  store.dispatch({ type: `${INSTALLATION_ACTIONS[key]}/fulfilled`, payload });

/**
 * The adapter reads both switches at each request, so a test can cut the cloud off after the
 * screen has loaded. `silentPath` fails just the requests whose URL contains it.
 */
let isCloudSilent = false;
let silentPath = '';
const toasts: (string | undefined)[] = [];

/**
 * The screen expects its props from the main stack. Here the navigation object is the real one and
 * the route is made by hand, which is why the current route is called `Tested` as long as nothing
 * has been opened.
 */
const Opened = ({ impersonificationUser }: { impersonificationUser?: Customer }) => {
  const props = { navigation: useNavigation(), route: { params: { siteId: SITE, impersonificationUser } } };
  return <InstallationDetails {...(props as unknown as MainStackProps<MainStackScreen.INSTALLATION_DETAILS>)} />;
};

/**
 * An option passed as undefined falls back to its default, so table rows can leave out `ssid` or
 * `user`. The default user has the id that owns the installation.
 */
const open = async (
  changes: Partial<Installation> = {},
  { ssid = 'Office', impersonificationUser = undefined as Customer | undefined, user = TECHNICIAN as UserInfo } = {},
) => {
  // The array is shared by all tests, so toasts of an earlier test would otherwise be counted.
  toasts.length = 0;
  // Records the subtitle as the screen hands it over, which is why some expected toasts below are
  // translation keys and not English text.
  const toastContext = { open: ({ subtitle }: { subtitle?: string }) => toasts.push(subtitle), close: () => {} };
  const { store, navigation } = openScreen(
    <ToastContext.Provider value={toastContext as never}>
      <Opened impersonificationUser={impersonificationUser} />
    </ToastContext.Provider>,
  );
  await act(async () => {
    store.dispatch({ type: 'auth/fetch-user-info/fulfilled', payload: user });
    store.dispatch(settingsActions.setCurrentWifiSsid(ssid));
    store.dispatch(installationsActions.addInstallation({ ...SITE_OF_CLOUD, ...changes }));
    // Gateway and Door are offline and Gate is online. Hatch is left out on purpose.
    fulfil(store, 'FETCH_ALL_DEVICES_STATUS', [status(11, false), status(12, true), status(13, false)]);
    fulfil(store, 'FETCH_FEATURES', { id: DOOR.id, data: [] });
  });
  const route = () => navigation.getCurrentRoute();
  return { store, navigation, route };
};

/**
 * The async `act` also lets promises started by the press settle before the test goes on.
 */
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const pressIcon = (testId: string) => act(async () => void fireEvent.press(screen.getByTestId(testId)));
/**
 * Text hidden from accessibility is counted too, which the default query would skip.
 */
const shows = (text: string) => screen.queryAllByText(text, { includeHiddenElements: true }).length > 0;

// Resets the switches as well as the adapter, because a test that silences the cloud does not turn
// it on again.
beforeEach(() => {
  isCloudSilent = false;
  silentPath = '';
  qiroHttpClient.defaults.adapter = async (config) => {
    // Throwing makes the request fail without a response, as a lost connection does.
    if (isCloudSilent || (silentPath && config.url?.includes(silentPath))) throw new Error('timeout');
    // Status requests get a bare list and all others an envelope with an empty item list, so
    // background polling succeeds and adds no devices.
    const data = config.url?.includes('status') ? [] : { Success: true, Data: { Items: [] } };
    return { config, status: 200, statusText: '', headers: {}, data };
  };
});

// A row with `leadsTo` expects a new route. A row with `offers` expects the screen to stay and
// show that text.
test.each([
  { pressed: 'Gateway', of: 'a cloud installation opens its details', changes: {}, leadsTo: 'GatewayDetails' },
  {
    pressed: 'Gateway',
    of: 'a local installation opens its details',
    changes: { isLocal: true },
    leadsTo: 'GatewayDetails',
  },
  { pressed: 'Gate', of: 'a cloud installation opens its details', changes: {}, leadsTo: 'AutomationDetails' },
  {
    pressed: 'Gate',
    of: 'a local installation without the KEY asks how to proceed',
    changes: { isLocal: true },
    offers: 'Choose how to proceed',
  },
  {
    pressed: 'Gate',
    of: 'a cloud installation says that it is offline while on a KEY',
    changes: {},
    ssid: KEY,
    offers: 'Automation offline',
  },
  {
    pressed: 'Door',
    of: 'a cloud installation offers the read-only mode',
    changes: {},
    offers: 'Proceed in read-only mode',
  },
  {
    pressed: 'Hatch',
    of: 'a cloud installation says that read-only mode is unavailable',
    changes: {},
    offers: 'Read-only mode unavailable',
  },
])('a press on $pressed in $of', async ({ pressed, changes, ssid, leadsTo, offers }) => {
  const { route } = await open(changes, { ssid });
  await press(pressed);
  expect(route()?.name).toBe(leadsTo ?? 'Tested');
  if (offers) expect(shows(offers)).toBe(true);
});

describe('on the QIRO KEY of a local installation,', () => {
  let world: World;
  // A fresh world per test keeps a swapped board or a prepared answer from leaking into the next
  // one.
  beforeEach(() => {
    world = reachSimulatedBoard(boardOfModel(211)).world;
  });
  // Changes the board of the simulated host in place. Without a model id the board becomes
  // undefined, which means that nothing is plugged in.
  const plug = (modelId?: number) => Object.assign(world.phone.host ?? {}, { board: modelId && boardOfModel(modelId) });
  const openLocal = () => open({ isLocal: true }, { ssid: KEY });

  // Door has no automation class or board id, which is why both places in its expected message are
  // blank.
  test.each([
    { when: 'opens if its board answers', leadsTo: 'AutomationDetails', tells: [] },
    {
      when: 'shows an error if it has no board',
      pressed: 'Door',
      tells: ['Error: automationClass: , automationBoardId: '],
    },
    {
      when: 'shows an error if the board data are refused',
      // Applies to one call, so the real function is back for later connections.
      prepare: () => jest.spyOn(boardServices, 'setAutomationData').mockReturnValueOnce(false),
      tells: ['INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR_CONNECTION'],
    },
    {
      when: 'shows an error if nothing is plugged in',
      prepare: () => plug(),
      tells: ['INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_NO_CONNECTION'],
    },
    {
      when: 'shows an error if another board is plugged in',
      prepare: () => plug(210),
      tells: ['INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_MISMATCH'],
    },
    {
      when: 'shows an error if the board reports no state',
      prepare: () => world.boardLink.answerNextWith('getStatus', []),
      tells: ['INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR_CONNECTION'],
    },
  ])('an automation $when', async ({ pressed = 'Gate', prepare, leadsTo, tells }) => {
    const { route } = await openLocal();
    await press(pressed);
    // The fault is set up after the drawer has opened and before the connection starts, so it is
    // the connection that runs into it.
    prepare?.();
    await press('Connect to the device');
    // The outcome is known once the loader is gone; checking earlier could miss a late toast or
    // route.
    await waitFor(() => expect(screen.queryByTestId('loader')).toBeNull());
    expect(route()?.name).toBe(leadsTo ?? 'Tested');
    // Compares the whole list, so a second toast for the same failure would fail the test, as
    // would any toast on success.
    expect(toasts).toEqual(tells);
  });

  test('a board that answers after the user has left the installation opens no screen', async () => {
    const { navigation, route } = await openLocal();
    // Holds back the board's next `getState` answer until `release` is called, which leaves the
    // connection pending while the user moves away.
    const { release } = world.boardLink.holdNext('getState');
    await press('Gate');
    await press('Connect to the device');
    // Replaces the whole stack, so the installation screen is gone and not just covered when the
    // answer arrives.
    await act(async () => navigation.reset({ routes: [{ name: 'Notifications' }] }));
    release();
    await waitFor(() => expect(screen.queryByTestId('loader')).toBeNull());
    expect(route()?.name).toBe('Notifications');
  });

  const MODEL = { id: 210 };
  // Finding no board still opens the result page, with `autodetected` false. A rejection keeps the
  // user on the screen and shows its message.
  test.each([
    {
      found: 'opens the result page for a known board',
      detect: async () => MODEL,
      leadsTo: 'ResultStack',
      autodetected: true,
      tells: [],
    },
    {
      found: 'opens the result page without a board',
      detect: async () => undefined,
      leadsTo: 'ResultStack',
      autodetected: false,
      tells: [],
    },
    {
      found: 'shows a toast for an unknown board',
      detect: () => Promise.reject({ message: 'No model found', code: 0 }),
      leadsTo: 'Tested',
      tells: ['No model found'],
    },
  ])('the add button $found', async ({ detect, leadsTo, autodetected, tells }) => {
    const { route, navigation } = await openLocal();
    // Set after opening, so that the press on the add button is what consumes it.
    mockDetect.mockImplementationOnce(detect);
    await pressIcon('add');
    expect(route()?.name).toBe(leadsTo);
    // `Tested` was opened without route params, whereas the result page gets the installation id
    // nested under its own `params`.
    expect(route()?.params).toEqual(
      leadsTo === 'Tested'
        ? undefined
        : expect.objectContaining({ params: expect.objectContaining({ siteId: SITE, autodetected }) }),
    );
    // The result page replaces the installation's screen.
    expect(navigation.getRootState()?.routes).toHaveLength(1);
    expect(toasts).toEqual(tells);
  });
});

// An empty and an undefined time zone both count as missing. Local installations are not asked,
// nor are cloud ones while the phone is on the KEY.
test.each([
  { time: 'without a time zone', changes: { timezone: '' }, asks: true },
  { time: 'with a time zone', changes: {}, asks: false },
  { time: 'without a time zone, but local', changes: { timezone: undefined, isLocal: true }, asks: false },
  { time: 'without a time zone while offline', changes: { timezone: undefined }, ssid: KEY, asks: false },
])('an installation $time asks to set it at every visit: $asks', async ({ changes, ssid, asks }) => {
  const { navigation, route } = await open(changes, { ssid });
  expect(shows('Set time zone')).toBe(asks);
  if (!asks) return;

  await press('Set time zone');
  expect(route()).toMatchObject({ name: 'ModifyInstallation', params: { siteId: SITE } });
  // The question must not linger over the edit screen. Since the zone is still missing after going
  // back, it is asked again.
  expect(shows('Set time zone')).toBe(false);
  await act(async () => navigation.goBack());
  expect(shows('Set time zone')).toBe(true);
});

// The owner cases use a user without roles, and the others a user with role 1.
test.each([
  {
    of: 'a cloud installation',
    entries: ['Edit info', 'Transfer/Associate', 'Routines', 'Delete installation'],
    add: true,
  },
  { of: 'a cloud installation while offline', ssid: KEY, entries: ['Transfer/Associate'], add: false },
  {
    of: 'a local installation while offline',
    changes: { isLocal: true, localUserId: 5 },
    ssid: KEY,
    entries: ['Edit info', 'Edit associated customer', 'Delete installation'],
    add: true,
  },
  {
    of: 'an owner’s cloud installation',
    user: { id: OWNER.id },
    entries: ['Edit info', 'Request support', 'Request history', 'Routines', 'Delete installation'],
    add: true,
  },
  {
    of: 'an owner’s local installation',
    user: { id: OWNER.id },
    changes: { isLocal: true },
    entries: ['Edit info', 'Delete installation'],
    add: true,
  },
])('the menu of $of offers $entries', async ({ user, changes, ssid, entries, add }) => {
  // The installation is assigned to whichever user signs in, so the differences come from role,
  // connection and locality and not from ownership.
  await open({ ...changes, userId: (user ?? TECHNICIAN).id }, { ssid, user });
  expect(screen.queryByTestId('add') !== null).toBe(add);
  await pressIcon('more');
  // No row expects `Associate customer`, so its appearance would fail the test. The filter keeps
  // this order, which the expected entries have to follow whatever the order on screen.
  const all = ['Edit info', 'Transfer/Associate', 'Edit associated customer', 'Associate customer', 'Request support'];
  const usable = [...all, 'Request history', 'Routines', 'Delete installation'].filter((name) =>
    screen.queryByRole('button', { name, disabled: false }),
  );
  expect(usable).toEqual(entries);
});

test('failing polls show one toast until a poll succeeds, and the device states stay on screen', async () => {
  // Must come before `open`, so that the polling timers set on mounting are the fake ones.
  jest.useFakeTimers();
  const { store } = await open();
  // The store still holds the error of a mistyped password, although the user has signed in since.
  act(() => {
    // Leaves an old login error in the store, which must not be taken for the result of a poll.
    store.dispatch({ type: `${AUTH_ACTIONS.SEND_LOGIN_WITH_CREDENTIALS}/rejected`, payload: { code: 400 } });
    store.dispatch(authActions.setIsLoggedIn(true));
  });
  isCloudSilent = true;
  // Three steps of 5 seconds with a silent cloud give one toast and not three, while the last
  // known device state remains visible.
  for (let poll = 0; poll < 3; poll += 1) await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(toasts).toEqual(['NO_CONNECTION_TOAST']);
  expect(shows('Device disconnected')).toBe(true);

  // One successful round ends the first failure, so the next silent one may show a toast again.
  // The round after that adds none, which makes two in all.
  for (const isSilent of [false, true, true]) {
    isCloudSilent = isSilent;
    await act(() => jest.advanceTimersByTimeAsync(5000));
  }
  expect(toasts).toEqual(['NO_CONNECTION_TOAST', 'NO_CONNECTION_TOAST']);
  jest.useRealTimers();
});

test('repeatedly failing polls of the tasks alone show one toast', async () => {
  jest.useFakeTimers();
  await open();
  // The other polls keep succeeding. Their success must not count as a recovery of the tasks, or
  // each further failure in the 45 seconds would bring another toast.
  silentPath = '/tasks';
  await act(() => jest.advanceTimersByTimeAsync(45_000));
  expect(toasts).toEqual(['NO_CONNECTION_TOAST']);
  jest.useRealTimers();
});

// A closed request is announced until it has been seen. For a customer who is being helped, an
// open request is shown with a different text.
test.each([
  { request: 'an open request', ticket: { flagClosed: false, seen: false }, says: 'Support request in progress' },
  {
    request: 'a customer’s open request',
    ticket: { flagClosed: false, seen: true },
    helps: OWNER,
    says: 'Open support request',
  },
  { request: 'a closed request', ticket: { flagClosed: true, seen: false }, says: 'Request closed' },
  { request: 'a closed request already seen', ticket: { flagClosed: true, seen: true }, says: undefined },
  { request: 'a customer without a request', helps: OWNER, says: undefined },
])('the support banner for $request says "$says"', async ({ ticket, helps, says }) => {
  const { store, route } = await open({}, { impersonificationUser: helps });
  const tickets = ticket ? [{ id: 3, siteId: SITE, ...ticket }] : [];
  await act(async () => void store.dispatch({ type: 'tickets/fetch-tickets/fulfilled', payload: tickets }));
  const shown = ['Support request in progress', 'Open support request', 'Request closed'].filter(shows);
  // Comparing the whole list also ensures that two banners never show together.
  expect(shown).toEqual(says ? [says] : []);
  if (!says) return;

  await press(says);
  const params = { siteId: SITE, ticket: tickets[0], impersonificationUser: helps };
  expect(route()).toMatchObject({ name: 'TicketsStack', params: { screen: 'TicketDetail', params } });
});

test('two quick presses on the support request open it once', async () => {
  const { store, navigation } = await open();
  const tickets = [{ id: 3, siteId: SITE, flagClosed: false, seen: false }];
  await act(async () => void store.dispatch({ type: 'tickets/fetch-tickets/fulfilled', payload: tickets }));
  // The element is looked up once and kept, because the first press moves to another screen. The
  // second press then hits the same banner, as a fast double tap would.
  const banner = screen.getByText('Support request in progress');
  await act(async () => void fireEvent.press(banner));
  await act(async () => void fireEvent.press(banner));
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['Tested', 'TicketsStack']);
});

test.each([
  { who: 'the owner of an installation', id: 7, asks: true },
  { who: 'a user with whom an installation is shared', id: 8, asks: false },
])('$who is asked for a missing time zone: $asks', async ({ id, asks }) => {
  await open({ timezone: '', userId: 7 }, { user: { id } });
  expect(shows('Set time zone')).toBe(asks);
  // Shows that the installation did load, so a missing question is not just the result of an empty
  // screen.
  expect(shows('Gateway')).toBe(true);
});

test('routines that cannot be fetched show a toast, and never the routines of another installation', async () => {
  const { store, route } = await open();
  // Routines of installation 9 are already in the store. After the failed request for installation
  // 100 the list must be empty, or they would pass for its own.
  act(() => void fulfil(store, 'FETCH_SCENARIOS_LIST', [{ id: 1, name: 'Open the other gate', siteId: 9 }]));
  isCloudSilent = true;
  await pressIcon('more');
  await press('Routines');
  expect(route()?.name).toBe('ScenariosStack');
  expect(installationsSelectors.getScenariosList(store.getState())).toEqual([]);
  expect(toasts).toEqual(['NO_CONNECTION_TOAST']);
});

/**
 * The first name is Ida whatever the address, so the case with an unknown address shows that the
 * contact is found by email and not by name.
 */
const transfer = (invitedEmail: string) => ({ id: 1, siteId: SITE, accepted: false, firstName: 'Ida', invitedEmail });

test.each([
  {
    card: 'open the contact of the associated customer',
    changes: { localUserId: 5 },
    text: 'Ida Lang',
    screen: 'ContactAssociatetDetail',
  },
  { card: 'open the contact list without a customer', text: 'No customer associated', screen: 'ContactsList' },
  {
    card: 'open the contact of a pending transfer',
    transfers: [transfer('ida@example.com')],
    text: 'Transfer pending',
    screen: 'ContactAssociatetDetail',
  },
  {
    card: 'open nothing for a transfer to an unknown contact',
    transfers: [transfer('x@example.com')],
    text: 'Transfer pending',
  },
])('the user card and the menu entry $card', async ({ changes, transfers, text, screen: name }) => {
  const { store, route, navigation } = await open(changes);
  // Without transfers in the row an empty list is loaded, which is an answered request and not a
  // pending one.
  await act(async () => void fulfil(store, 'FETCH_PENDING_TRANSFER_SITES', transfers ?? []));
  // A row without a screen expects the press to change nothing.
  const leadsTo = name ? { name: 'ContactsStack', params: { screen: name } } : { name: 'Tested' };

  await press(text);
  expect(route()).toMatchObject(leadsTo);
  // Returns to the installation before trying the menu, but only if the card has opened something;
  // otherwise the installation is still the current route.
  if (name) await act(async () => navigation.goBack());
  await pressIcon('more');
  await press('Transfer/Associate');
  expect(route()).toMatchObject(leadsTo);
});
