/*
 * Tests the notice list and the detail screen against a real store, with navigation and toasts
 * replaced by mocks. Notices enter the store through the action that a finished fetch dispatches,
 * so most tests need no API. The refresh test replaces the API call itself, and the last two look
 * at the props and HTML that reach the web view.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentType, createElement } from 'react';
import { Linking } from 'react-native';
import { genericApi } from '../../../api';
import { ToastContext } from '../../../app/toasts/ToastProvider';
import { installationsSelectors } from '../../../domain/installations';
import type { Notification } from '../../../domain/records/notices';
import { openScreen } from '../../../testing/openScreen';
import { NotificationDetail } from './NotificationDetail';
import { Notifications } from './Notifications';

/**
 * Neither notice has a date, so no age line appears in the rows. NEW has no read flag at all,
 * which is why an unread notice is expected to be undefined and not false.
 */
const OLD: Notification = { notificationId: 1, title: 'Spring check', read: true };
const NEW: Notification = { notificationId: 2, title: 'New dates', text: '<p>See <a href="#">them</a></p>' };

const navigation = { goBack: jest.fn(), navigate: jest.fn() };
const openToast = jest.fn();

/**
 * Renders either screen with the same props; the list ignores the route. The cast to never is
 * needed because the two screens expect different prop types.
 */
const open = (Tested: ComponentType<never>, notification = NEW) => {
  const { store } = openScreen(
    <ToastContext.Provider value={{ open: openToast, close: () => {} }}>
      {createElement(Tested, { navigation, route: { params: { notification } } } as never)}
    </ToastContext.Provider>,
  );
  // The action type is written out, so it must stay equal to that of the thunk. The void makes the
  // callback return nothing, which keeps act synchronous.
  const receive = (notices: Notification[]) =>
    act(() => void store.dispatch({ type: 'installation/get-notification/fulfilled', payload: notices }));
  return { receive, held: () => installationsSelectors.getNotifications(store.getState()) };
};

// The navigation and toast mocks are shared by the whole file, so their calls must be wiped before
// each test or the counts would add up.
beforeEach(() => jest.clearAllMocks());
// Puts back the real functions behind the spies on the console, the API and Linking.
afterEach(() => jest.restoreAllMocks());

test('the list begins with the latest notice, and a press on a notice opens it', () => {
  const { receive } = open(Notifications);
  expect(screen.getByText('There are currently no notifications to display')).toBeTruthy();

  // The store receives the oldest first, and the screen shows the reverse.
  receive([OLD, NEW]);
  expect(screen.getAllByText(/Spring|New/).map(({ props }) => props.children)).toEqual(['New dates', 'Spring check']);
  fireEvent.press(screen.getByText('New dates'));
  expect(navigation.navigate).toHaveBeenCalledWith('NotificationDetails', { notification: NEW });
});

// In the second row the API call resolves, but with success false. That must count as a failure:
// the earlier notice stays listed and one toast opens.
test.each([
  { answer: { success: true, data: [NEW] }, titles: ['New dates'], toasts: 0 },
  { answer: { success: false, data: [] }, titles: ['Spring check'], toasts: 1 },
])('a refresh with success $answer.success lists $titles, with $toasts toasts', async ({ answer, titles, toasts }) => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(genericApi, 'getNotifications').mockResolvedValue(answer as never);
  const { receive } = open(Notifications);
  receive([OLD]);

  // The refresh handler is called straight from the props, without simulating a pull gesture.
  // Awaiting it inside act lets the whole refresh finish, so the loader must be gone afterwards in
  // both cases.
  const { refreshControl } = screen.UNSAFE_getByProps({ showsVerticalScrollIndicator: false }).props;
  await act(() => refreshControl.props.onRefresh());
  expect(screen.getAllByText(/Spring|New/).map(({ props }) => props.children)).toEqual(titles);
  expect(openToast).toHaveBeenCalledTimes(toasts);
  expect(screen.queryByTestId('loader')).toBeNull();
});

test.each([
  { label: 'confirmed is marked as read', leave: () => fireEvent.press(screen.getByText('OK, got it')), read: true },
  { label: 'closed stays unread', leave: () => fireEvent.press(screen.getByTestId('close')), read: undefined },
])('a notice that is $label', ({ leave, read }) => {
  const { receive, held } = open(NotificationDetail);
  receive([OLD, NEW]);
  leave();
  // Index 1 is NEW, the notice that the detail screen was opened with.
  expect(held()?.[1].read).toBe(read);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a notice runs no scripts, and its links open outside the app', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  open(NotificationDetail);
  const { source, javaScriptEnabled, onShouldStartLoadWithRequest, onOpenWindow } = screen.UNSAFE_getByType(
    'WebView' as never,
  ).props;

  expect(source.html).toContain(`<body>${NEW.text}</body>`);
  expect(javaScriptEnabled).toBe(false);
  // iOS passes `isTopFrame`, Android does not.
  expect(onShouldStartLoadWithRequest({ url: 'about:blank', isTopFrame: true })).toBe(true);
  // A frame inside the page is refused without being opened elsewhere, so its address is missing
  // from the expected calls below.
  expect(onShouldStartLoadWithRequest({ url: 'https://example.com/frame', isTopFrame: false })).toBe(false);
  expect(onShouldStartLoadWithRequest({ url: 'https://example.com/iphone', isTopFrame: true })).toBe(false);
  // With no isTopFrame at all the request counts as a pressed link: refused in the view and opened
  // outside.
  expect(onShouldStartLoadWithRequest({ url: 'https://example.com/android' })).toBe(false);
  // Links that ask for a new window arrive through this separate handler and must end up in the
  // same place.
  onOpenWindow({ nativeEvent: { targetUrl: 'mailto:help@example.com' } });
  expect(openURL.mock.calls.flat()).toEqual([
    'https://example.com/iphone',
    'https://example.com/android',
    'mailto:help@example.com',
  ]);
});

test('a notice cannot redirect to another address by itself', () => {
  // Capitals and a missing pair of quotes are valid HTML too, so the tag must be removed in this
  // spelling as well.
  open(NotificationDetail, { ...NEW, text: '<META HTTP-EQUIV=refresh content="0;url=https://example.com">Soon' });
  expect(screen.UNSAFE_getByType('WebView' as never).props.source.html).not.toMatch(/http-equiv/i);
});
