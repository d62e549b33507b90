/*
 * Tests the installations tab through what a user sees and presses. openTab renders it and fills
 * the store by dispatching the results of fetches that never ran; a test then presses a text and
 * checks the current route, the messages or the store. What a press on an installation does
 * depends on the role, the owner, the technician in charge and the support request, so these are
 * combined in tables. 'Tested' is the route on which the tab itself is rendered, so staying there
 * means that nothing opened.
 */
import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Profiler, useContext } from 'react';
import { authAsync } from '../../../account';
import { ticketsApi } from '../../../api';
import { settingsActions } from '../../../app/settings';
import { installationsActions } from '../../../domain/installations';
import { UserRole } from '../../../domain/people';
import type { DeviceStatus } from '../../../domain/records/devices';
import type { Installation } from '../../../domain/records/installations';
import type { Ticket } from '../../../domain/records/tickets';
import { installationsAsync } from '../../../operations/installations';
import * as localDataSync from '../../../operations/sync/LocalDataSyncProvider';
import { openScreen } from '../../../testing/openScreen';
import { ticketsAsync } from '../../support';
import { Installations } from './Installations';

// The list measures itself on a timer after it has rendered.
jest.useFakeTimers();

const TECHNICIAN = { id: 1, roles: [{ id: UserRole.TECHNICIAN }] };
const OWNER = { id: 2, roles: [{ id: UserRole.USER }] };
/**
 * Has the same id as OWNER and the villa's userId, so for the technician the villa is a customer's
 * installation.
 */
const CUSTOMER = { id: 2, firstName: 'Otto' };

/**
 * The villa belongs to user 2, the other two to the technician with id 1, and only the barn is
 * local.
 */
const villa: Installation = { id: 10, name: 'Villa', userId: 2, devices: [{ id: 11 }] };
const barn: Installation = { id: 20, name: 'Barn', userId: 1, isLocal: true };
const yard: Installation = { id: 30, name: 'Yard', userId: 1 };

/**
 * The Profiler calls it on each commit inside the tab, which lets the last test notice a
 * re-render.
 */
const drawn = jest.fn();

const Tab = () => (
  <Profiler id="tab" onRender={drawn}>
    <Installations navigation={useNavigation()} route={{ key: 'tab', name: 'Installations' as never }} />
  </Profiler>
);

interface Held {
  user?: typeof TECHNICIAN;
  installations?: Installation[];
  /** Null until they are fetched */
  tickets?: Ticket[] | null;
  customers?: (typeof CUSTOMER)[];
}

/**
 * By default a technician, all three installations and an empty but fetched list of tickets.
 */
const openTab = ({
  user = TECHNICIAN,
  installations = [villa, barn, yard],
  tickets = [],
  customers = [],
}: Held = {}) => {
  const { store, navigation } = openScreen(<Tab />);
  act(() => {
    store.dispatch(authAsync.fetchUserInfo.fulfilled(user, '', ''));
    store.dispatch(authAsync.fetchCustomers.fulfilled(customers, ''));
    // An empty array is truthy and so counts as fetched; only null skips this.
    if (tickets) store.dispatch(ticketsAsync.fetchTickets.fulfilled(tickets, ''));
    store.dispatch(installationsAsync.fetchDeviceModels.fulfilled({}, ''));
    for (const installation of installations) store.dispatch(installationsActions.addInstallation(installation));
  });
  return { store, navigation };
};

/**
 * Site 10 is the villa, so a ticket concerns that installation only.
 */
const ticket = (flagClosed: boolean): Ticket => ({ id: 1, siteId: 10, flagClosed });

// The user with id 2 owns the villa. technicianId 1 puts the technician in charge of it; 3 is
// somebody else, so the installation is merely shared. impersonificationUser is the customer on
// whose behalf it opens, and an explicit undefined demands that none is passed. Empty params check
// only the site.
test.each([
  { who: 'an owner with an open request', user: OWNER, flagClosed: false, params: {} },
  { who: 'an owner with a closed request', user: OWNER, flagClosed: true, params: {} },
  {
    who: 'a technician who helps its owner',
    user: TECHNICIAN,
    flagClosed: false,
    params: { impersonificationUser: CUSTOMER },
  },
  { who: 'a technician who owns it', user: { ...TECHNICIAN, id: 2 }, flagClosed: false, params: {} },
  {
    who: 'a technician who owns it, after a closed request',
    user: { ...TECHNICIAN, id: 2 },
    flagClosed: true,
    params: {},
  },
  {
    who: 'a technician in charge of it, without a request',
    user: TECHNICIAN,
    technicianId: 1,
    params: { impersonificationUser: CUSTOMER },
  },
  {
    who: 'a technician with whom some of its devices are shared',
    user: TECHNICIAN,
    technicianId: 3,
    params: { impersonificationUser: undefined },
  },
  {
    who: 'a technician with whom some of its devices are shared after a closed request',
    user: TECHNICIAN,
    technicianId: 3,
    flagClosed: true,
    params: { impersonificationUser: undefined },
  },
])('a press opens the installation for $who', ({ user, technicianId, flagClosed, params }) => {
  // Without flagClosed there is no ticket at all, which differs from an open one.
  const tickets = flagClosed === undefined ? [] : [ticket(flagClosed)];
  const { navigation } = openTab({ user, installations: [{ ...villa, technicianId }], tickets, customers: [CUSTOMER] });
  fireEvent.press(screen.getByText('Villa'));
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'InstallationDetails',
    params: { siteId: 10, ...params },
  });
});

describe('before the support requests have been fetched,', () => {
  // The spy calls the real function until a test sets a result, and is removed after this group.
  const answer = jest.spyOn(ticketsApi, 'getTickets');
  afterAll(() => answer.mockRestore());

  test.each([
    { when: 'is refused for a closed request', requests: [ticket(true)], says: /You don’t currently have access/ },
    { when: 'opens it for an open request', requests: [ticket(false)], params: { impersonificationUser: { id: 2 } } },
    { when: 'does nothing if the requests cannot be fetched', says: undefined },
    { when: 'opens it while the phone is offline', isOffline: true, params: { impersonificationUser: { id: 2 } } },
  ])('a press on a customer’s installation $when', async ({ requests, isOffline = false, params, says }) => {
    // Rows without requests get a refusal. That includes the offline row, so it must open without
    // a successful answer.
    answer.mockResolvedValue({ success: !!requests, data: requests ?? [], errorMessage: 'refused' });
    const { navigation, store } = openTab({ installations: [{ ...villa, technicianId: 1 }], tickets: null });
    act(() => void store.dispatch(settingsActions.setIsOffline(isOffline)));
    // The async act waits for the request started by the press; without it the checks would run
    // before the answer has been handled.
    await act(async () => void fireEvent.press(screen.getByText('Villa')));
    expect(navigation.getCurrentRoute()).toMatchObject(
      params ? { name: 'InstallationDetails', params } : { name: 'Tested' },
    );
    // A failed fetch must not claim that the request is closed, so the message has to be absent
    // there too.
    expect(!!screen.queryByText(/You don’t currently have access/)).toBe(!!says);
  });
});

test.each([
  { customers: [CUSTOMER], leadsTo: 'OwnerDetail' },
  { customers: [], leadsTo: undefined },
])('a technician is refused after a closed request, with a link to the owner: $leadsTo', ({ customers, leadsTo }) => {
  // Only with the customer in the store can the drawer offer its link.
  const { navigation } = openTab({
    installations: [{ ...villa, technicianId: 1 }],
    tickets: [ticket(true)],
    customers,
  });
  fireEvent.press(screen.getByText('Villa'));
  expect(screen.getByText(/You don’t currently have access/)).toBeTruthy();
  expect(navigation.getCurrentRoute()?.name).toBe('Tested');

  const link = screen.queryByText('Administrator information');
  expect(!!link).toBe(!!leadsTo);
  // The row without a customer ends here, as there is nothing to press.
  if (!link) return;
  fireEvent.press(link);
  expect(navigation.getCurrentRoute()?.params).toEqual({
    screen: leadsTo,
    params: { customer: CUSTOMER, requestStatus: true },
  });
});

test('a local installation does not open while its data are being synchronised', () => {
  const service = jest.spyOn(localDataSync, 'useLocalDataSyncCommands');
  // Keeps the real commands and replaces only isInProgress. useContext may be called here because
  // the mock runs in place of a hook, during render.
  service.mockImplementation(() => ({
    ...useContext(localDataSync.LocalDataSyncContext).commands,
    isInProgress: () => true,
  }));
  const { navigation } = openTab();
  fireEvent.press(screen.getByText('Barn'));
  expect(navigation.getCurrentRoute()?.name).toBe('Tested');
  // The yard isn't local and opens although isInProgress is true for it too.
  fireEvent.press(screen.getByText('Yard'));
  expect(navigation.getCurrentRoute()?.params).toMatchObject({ siteId: 30 });
  service.mockRestore();
});

test('a search shows the number of results, and never says "No installations"', () => {
  openTab();
  expect(screen.queryByText(/result/)).toBeNull();
  // All three names contain an "a", "BARN" shows that case doesn't matter, and "cellar" matches
  // nothing.
  for (const [text, result] of [
    ['a', '3 results'],
    ['BARN', '1 result'],
    ['cellar', '0 results'],
  ]) {
    fireEvent.changeText(screen.getByLabelText('Search'), text);
    expect(screen.getByText(result)).toBeTruthy();
  }
  expect(screen.queryByText('No installations')).toBeNull();
});

test('filters take effect only when they are applied, and can be cancelled', () => {
  const { store } = openTab();
  const openFilters = () => fireEvent.press(screen.getByTestId('filter-list'));
  openFilters();
  fireEvent.press(screen.getByText('Local'));
  // The count would appear with an active filter, so its absence shows that the choice is still
  // pending.
  expect(screen.queryByText('1 result')).toBeNull();
  fireEvent.press(screen.getByText('Apply'));
  expect(screen.getByText('1 result')).toBeTruthy();
  expect(screen.queryByText('Villa')).toBeNull();

  openFilters();
  fireEvent.press(screen.getByText('Cancel filters'));
  expect(screen.getByText('Villa')).toBeTruthy();
  // Cancelling removes the filters from the store instead of leaving an empty set.
  expect(store.getState().installations.filters).toBeUndefined();
});

test('an owner has no filter for the customer status', () => {
  openTab({ user: OWNER });
  fireEvent.press(screen.getByTestId('filter-list'));
  // Proves that the filters are open; otherwise the next check would pass for nothing.
  expect(screen.getByText('Type of connection')).toBeTruthy();
  expect(screen.queryByText('Customer status')).toBeNull();
});

test('the list does not change while the installations are being fetched', () => {
  const { store } = openTab({ installations: [villa] });
  act(() => {
    // The yard reaches the store between pending and fulfilled, and must stay hidden until the
    // fetch ends.
    store.dispatch(installationsAsync.fetchInstallations.pending('', true));
    store.dispatch(installationsActions.addInstallation(yard));
  });
  expect(screen.queryByText('Yard')).toBeNull();
  act(() => {
    store.dispatch(installationsAsync.fetchInstallations.fulfilled([villa, yard], '', true));
  });
  expect(screen.getByText('Yard')).toBeTruthy();
});

test('an empty list offers to add an installation, and says "No installations" unless a fetch is running', () => {
  const { store, navigation } = openTab({ installations: [] });
  act(() => {
    store.dispatch(installationsAsync.fetchInstallations.fulfilled([], '', true));
  });
  expect(screen.getByText('No installations')).toBeTruthy();
  act(() => {
    store.dispatch(installationsAsync.fetchInstallations.pending('', true));
  });
  // Only the message goes during a fetch; the button stays and works.
  expect(screen.queryByText('No installations')).toBeNull();
  fireEvent.press(screen.getByText('Add installation'));
  expect(navigation.getCurrentRoute()?.name).toBe('ChooseQiroKeyType');
});

test('a new device status does not re-render the list', () => {
  const { store } = openTab();
  // Forgets the renders caused by filling the store.
  drawn.mockClear();
  act(() => {
    const status = { id: 11, online: false, configured: 0, error: {} } as DeviceStatus;
    store.dispatch(installationsAsync.fetchAllStatesForAllInstallations.fulfilled([status], '', undefined));
  });
  // Makes sure that the status did arrive, without which the last check would prove nothing.
  expect(store.getState().installations.installationsDevicesStatus.allStatus[11]).toBeTruthy();
  expect(drawn).not.toHaveBeenCalled();
});
