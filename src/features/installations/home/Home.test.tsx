/*
 * Tests the home screen as a whole, with the store and navigation that `openScreen` provides.
 * Instead of answering requests, each test dispatches the actions that a finished request would
 * dispatch, then reads the texts on the screen, the current route, or the calls of the mocked
 * toast and `Linking`. The role and country given to `open` decide which sections and links
 * appear.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { ToastContext } from '../../../app/toasts/ToastProvider';
import { installationsActions } from '../../../domain/installations';
import { UserRole } from '../../../domain/people';
import type { Installation } from '../../../domain/records/installations';
import * as phone from '../../../platform/phone';
import { openScreen } from '../../../testing/openScreen';
import { Home } from './Home';

const openToast = jest.fn();

/**
 * Starts as a technician from Italy unless told otherwise. The cast to `number` widens the type of
 * the default, so that a test can pass another role.
 */
const open = ({ role = UserRole.TECHNICIAN as number, countryName = 'Italy' } = {}) => {
  const { store, navigation } = openScreen(
    <ToastContext.Provider value={{ open: openToast, close: () => {} }}>
      <Home />
    </ToastContext.Provider>,
  );
  // `act` lets React finish rendering before the next expectation, and `void` keeps the result of
  // the dispatch from being returned to it.
  const receive = (type: string, payload: unknown) => act(() => void store.dispatch({ type, payload }));
  receive('auth/fetch-user-info/fulfilled', { id: 1, roles: [{ id: role }], countryName });
  return { store, navigation, receive };
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation();
});
// Undoes the spies and also the replaced `IS_ANDROID`, which would otherwise leak into the next
// test.
afterEach(() => jest.restoreAllMocks());

test('the last six unread notices have a card, the latest first', () => {
  const { store, navigation, receive } = open();
  const notices = [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({ notificationId: id, title: `Notice ${id}` }));
  receive('installation/get-notification/fulfilled', notices);
  // Keeps only the last character of each title, which is enough because the ids have one digit.
  const cards = () => screen.queryAllByText(/^Notice/).map((text) => text.props.children.slice(-1));
  expect(cards()).toEqual(['8', '7', '6', '5', '4', '3']);

  act(() => void store.dispatch(installationsActions.setNotificationRead(7)));
  // Once notice 7 is read, it leaves the list and notice 2 moves up, so there are six cards again.
  expect(cards()).toEqual(['8', '6', '5', '4', '3', '2']);
  fireEvent.press(screen.getByText('Notice 6'));
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'NotificationDetails',
    params: { notification: notices[5] },
  });
});

test('failed firmware updates show one toast, and another only if an update fails after all had recovered', () => {
  const { receive } = open();
  // The position in the list becomes the device id, so the same position means the same device in
  // every poll.
  const poll = (...states: number[]) =>
    receive(
      'installation/fetch-all-devices-status/fulfilled',
      states.map((fwUpdate, id) => ({ id, fwUpdate })),
    );
  // Each row is one poll, and the result is the number of toasts so far. The first 4 brings a
  // toast, and the next two polls add none while that device still has 4. After `[0, 0]` the 6
  // counts as a new failure and brings the second toast.
  const told = [
    [-1, 0, 1, 2],
    [4, 0],
    [4, 0],
    [4, 3],
    [0, 0],
    [0, 6],
  ].map((states) => {
    poll(...states);
    return openToast.mock.calls.length;
  });
  expect(told).toEqual([0, 1, 1, 1, 1, 2]);
  expect(openToast).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'error', title: 'FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE' }),
  );
});

/**
 * Finds the texts that consist only of digits or a dash, in the order of the screen. Counts stay
 * numbers and the dash a string, as the expected lists have them.
 */
const numbers = () => screen.getAllByText(/^(\d+|-)$/).map((text) => text.props.children);

// The dash stands where no count is available yet. The technician's second value keeps it, since
// neither action of this test changes it.
test.each([
  { role: 'a technician', id: UserRole.TECHNICIAN, none: ['-', '-', 0, 0, 0], counted: [1, '-', 0, 1, 2] },
  { role: 'an owner', id: UserRole.USER, none: ['-', 0, 0], counted: [1, 1, 2] },
])('the dashboard of $role counts open requests and installations that are not deleted', ({ id, none, counted }) => {
  const { receive } = open({ role: id });
  expect(numbers()).toEqual(none);
  receive('tickets/fetch-tickets/fulfilled', [{ id: 1 }, { id: 2, flagClosed: true }]);
  // Installations 1 and 2 make the count of 2, the local installation 3 makes the count of 1, and
  // 4 is left out because it is deleted. Of the two tickets one is closed, hence the 1 in front.
  const installations: Partial<Installation>[] = [
    { id: 1 },
    { id: 2 },
    { id: 3, isLocal: true },
    { id: 4, isLocal: true, deletedOffline: true },
  ];
  receive('installations/fetch-installations/fulfilled', installations);
  expect(numbers()).toEqual(counted);
});

// Atlantis is no known country and shows the fallback links.
test.each([
  { countryName: 'Italy', spareParts: /country=it$/, training: /it\/learn$/, documentation: /it$/ },
  { countryName: 'Atlantis', spareParts: /country=uk$/, training: /ing\/learn$/, documentation: /en$/ },
])('the service cards open the websites for $countryName', ({ countryName, spareParts, training, documentation }) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { navigation } = open({ countryName });
  // The first two cards go to the browser and the last to the web screen, so `openURL` has two
  // calls and the route shows the documentation.
  for (const title of ['SPARE PARTS PORTAL', 'TRAINING', 'DOCUMENTATION']) fireEvent.press(screen.getByText(title));

  expect(openURL.mock.calls.flat()).toEqual([expect.stringMatching(spareParts), expect.stringMatching(training)]);
  expect(navigation.getCurrentRoute()?.params).toEqual({
    title: 'DOCUMENTATION',
    link: expect.stringMatching(documentation),
    incognito: false,
  });
});

test.each([
  { isAndroid: true, link: /\/gview\?embedded=true&url=http.*hyl.*pdf$/ },
  { isAndroid: false, link: /^http[^=]*hyl.pdf\?/ },
])('a manual opens in an online viewer on Android and directly on iOS (Android: $isAndroid)', ({ isAndroid, link }) => {
  // Replaced before the screen opens, so that the first render already sees the chosen platform.
  jest.replaceProperty(phone, 'IS_ANDROID', isAndroid);
  const { navigation } = open();
  fireEvent.press(screen.getByText('HYL gateway manual'));
  expect(navigation.getCurrentRoute()?.params).toMatchObject({ link: expect.stringMatching(link), isPdf: true });
});

test('help opens an incognito page with the access token for a technician, and a phone call for an owner', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { navigation, receive } = open();
  // The plus sign shows that the token is encoded: in a query string a bare `+` would be read as a
  // space, so the link must hold `a%2Bb`.
  receive('auth/send-login-with-credentials/fulfilled', { accessToken: 'a+b' });
  fireEvent.press(screen.getByText('QIRO can help you!'));
  expect(navigation.getCurrentRoute()?.params).toMatchObject({
    link: expect.stringContaining('&language=en-EN&token=a%2Bb&'),
    incognito: true,
  });

  // Renders a second screen, and `screen` refers to the latest one from here on.
  open({ role: UserRole.USER });
  expect(screen.queryByText('Manuals')).toBeNull();
  fireEvent.press(screen.getByText('Speak to an operator'));
  // `telprompt:` is the iOS scheme that asks before it dials; the number must be a plus sign
  // followed by digits only.
  expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/^telprompt:\+\d+$/));
});
