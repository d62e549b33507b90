/*
 * Opens WebViewScreen with different page parameters and checks the props that reach the native
 * web view, the busy indicator and the log. No page is really loaded: the tests call the view's
 * handlers or fire its events themselves, in the order a real load would. Spies replace the log
 * and the opening of links, and they are undone after each test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import * as phone from '../../platform/phone';
import { openScreen } from '../../testing/openScreen';
import { type WebPageParams, WebViewScreen } from './WebViewScreen';

/**
 * The query stands for a user's token, which must not appear in the log.
 */
const PAGE = { title: 'Help', link: 'https://example.com/help?token=secret#top' };

const open = (page: Partial<WebPageParams> = {}) =>
  openScreen(<WebViewScreen navigation={{ goBack: () => {} }} route={{ params: { ...PAGE, ...page } }} />);
/**
 * Finds the view anew on each call, because a reload replaces it and an older reference would be
 * out of date.
 */
const view = () => screen.UNSAFE_getByType('WebView' as never);
const isBusy = () => !!screen.queryByRole('progressbar');
const endLoad = (title: string) => fireEvent(view(), 'loadEnd', { nativeEvent: { title } });

const KEPT = {
  cacheEnabled: true,
  domStorageEnabled: true,
  sharedCookiesEnabled: true,
  thirdPartyCookiesEnabled: true,
};
const NOT_KEPT = {
  cacheEnabled: false,
  domStorageEnabled: false,
  sharedCookiesEnabled: false,
  thirdPartyCookiesEnabled: false,
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
// Also puts IS_ANDROID back, which would otherwise stay true for the tests that follow.
afterEach(() => jest.restoreAllMocks());

// Incognito turns off the cache and cookies of a plain page but not those of a PDF. The last row
// shows that a PDF wins over a video in the media settings, while isVideo still suppresses the
// busy indicator.
test.each([
  { page: {}, settings: { ...KEPT, incognito: false, allowsInlineMediaPlayback: true } },
  { page: { incognito: true }, settings: { ...NOT_KEPT, incognito: true } },
  { page: { incognito: true, isPdf: true }, settings: { ...KEPT, incognito: true, scalesPageToFit: true } },
  { page: { isVideo: true }, settings: { ...KEPT, allowsFullscreenVideo: true } },
  { page: { isPdf: true, isVideo: true }, settings: { ...KEPT, scalesPageToFit: true } },
])('a page with $page has the right cache, cookie and media settings', ({ page, settings }) => {
  open(page);
  expect(view().props).toMatchObject({ ...settings, source: { uri: PAGE.link } });
  expect(isBusy()).toBe(!page.isVideo);
});

// For an address that isn't a page, the handler returns false, which stops the view from loading
// it, and passes the unchanged address to Linking.
test.each([
  { url: 'https://example.com/contact', isPage: true },
  { url: 'about:srcdoc', isPage: true },
  { url: 'tel:+4922155500', isPage: false },
  { url: 'mailto:help@example.com?subject=Gate', isPage: false },
])('a link to $url stays in the view: $isPage', ({ url, isPage }) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
  open();
  expect(view().props.onShouldStartLoadWithRequest({ url })).toBe(isPage);
  expect(openURL.mock.calls).toEqual(isPage ? [] : [[url]]);
});

test('on iOS the progress bar disappears when the page has loaded, even without a title', () => {
  open();
  endLoad('');
  expect(isBusy()).toBe(false);
});

test('on Android a page that loads without a title is reloaded in a new view, at most five times', () => {
  jest.replaceProperty(phone, 'IS_ANDROID', true);
  open();
  const views = new Set();
  // The limit of 20 only ends the loop if the screen never stops reloading. The title is a single
  // space, which counts as empty after trimming.
  for (let loads = 0; loads < 20 && isBusy(); loads++) {
    views.add(view());
    endLoad(' ');
  }
  // One first view and five reloads make six. The sixth untitled load finds the limit reached and
  // hides the indicator.
  expect(views.size).toBe(6);
  expect(isBusy()).toBe(false);

  // A fresh screen starts counting from 0. A title on the second load ends the busy state before
  // the limit.
  open();
  endLoad('');
  endLoad('Help');
  expect(isBusy()).toBe(false);
});

// Only the prop can be checked here, as the native view carries out the behaviour.
test('on Android a link to a new window opens in the same view', () => {
  open();
  expect(view().props.setSupportMultipleWindows).toBe(false);
});

// The address appears in the error twice, as a field and within a sentence, so each text in it has
// to be cut. The numeric code must survive.
test('the log leaves out the query of an address', () => {
  open();
  fireEvent(view(), 'loadStart');
  fireEvent(view(), 'error', { nativeEvent: { code: -2, url: PAGE.link, description: `No answer of ${PAGE.link}` } });
  endLoad('Help');

  const written = jest.mocked(console.log).mock.calls.flat().join('\n');
  expect(written).toContain('Start loading: https://example.com/help');
  expect(written).toContain('"code":-2');
  expect(written).not.toContain('secret');
});
