/*
 * Renders the complete navigation tree and drives it from outside: by store actions, by the
 * navigation object caught while rendering, and by a simulated back key. Results are read from the
 * current screen in the settings, the params of the current route, the tracking calls and the
 * rendered text. Each test calls `start` first, because it sets `app` and, through the render,
 * `mockNavigation`, on which the other helpers depend.
 */
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BackHandler, Text } from 'react-native';
import { authActions } from '../../account';
import { installationsActions } from '../../domain/installations';
import type { Contact } from '../../domain/records/people';
import { analytics } from '../../platform/analytics';
import { renderWithServices } from '../../testing/openScreen';
import { chooseEnvironment, QIRO_ENV } from '../environment';
import { DrawerTypes, settingsActions } from '../settings';
import { PrincipalNavigation } from './PrincipalNavigation';
import type { MainStackNavigation } from './routeParams';
import { MainStackScreen } from './routes';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with `mock`. This one object is shared by all tests and changing it renders
 * nothing, so `start` sets it before rendering.
 */
const mockApp = { isMaintenance: false, resetAppStates: () => {} };
let mockNavigation: MainStackNavigation & Pick<NavigationContainerRef<ParamListBase>, 'getCurrentRoute'>;

jest.mock('../providers/AppProvider', () => ({ useAppProvider: () => mockApp }));
jest.mock('../signedIn/usePrefetch', () => ({ useLatePrefetch: () => {} }));
jest.mock('./ConnectionHeader', () => ({
  HeadersProvider: ({ children }: { children: ReactNode }) => {
    // `HeadersProvider` lies inside the container but outside any navigator, so `useNavigation`
    // yields the container's own object. That one finds the deepest current route and stays valid
    // when login or maintenance replaces the stack.
    mockNavigation = jest.requireActual('@react-navigation/native').useNavigation();
    return children;
  },
}));
// Two empty pages in a real native stack stand for the login part. `SplashPage` comes first, so it
// is the initial route whenever nobody is logged in.
jest.mock('../../account/onboarding/OnboardingStack', () => {
  const { createNativeStackNavigator } = jest.requireActual('@react-navigation/native-stack');
  const { Navigator, Screen } = createNativeStackNavigator();
  return {
    OnboardingStack: () => (
      <Navigator>
        <Screen name="SplashPage">{() => null}</Screen>
        <Screen name="Login">{() => null}</Screen>
      </Navigator>
    ),
  };
});

let app: ReturnType<typeof renderWithServices>;
let backKeyListeners: Parameters<typeof BackHandler.addEventListener>[1][];

/**
 * As on a device, the listener added last is asked first and the first one that returns true ends
 * the round. `toReversed` copies the list, so a listener may remove itself during the loop.
 */
const pressBackKey = () => act(() => void backKeyListeners.toReversed().some((listener) => listener({} as never)));
/**
 * Reads what `followRoute` wrote to the store, not the rendered tree, so it changes only when the
 * name of the current route does.
 */
const shown = () => app.store.getState().settings.currentScreen;
const open = (...route: [MainStackScreen, object?]) => act(() => mockNavigation.navigate(...(route as [never])));

/**
 * The first render happens before any dispatch, so without maintenance the app passes through
 * `SplashPage` even if the test wants a logged-in user. The first-login flag is the opposite of
 * `isLoggedIn`: after a start without login it stays set, and a later login leads to the carousel
 * before `Home`.
 */
const start = ({ isLoggedIn = true, isMaintenance = false, environment = QIRO_ENV.PROD } = {}) => {
  mockApp.isMaintenance = isMaintenance;
  app = renderWithServices(<PrincipalNavigation />);
  act(() => {
    app.store.dispatch(chooseEnvironment[environment]());
    app.store.dispatch(authActions.setIsFirstLogin(!isLoggedIn));
    app.store.dispatch(authActions.setIsLoggedIn(isLoggedIn));
  });
};

// The tab bar renders once more shortly after it has appeared.
jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  backKeyListeners = [];
  // Collects the listeners in the order of their registration, which `pressBackKey` relies on.
  // `remove` has to work too, or closed covers and unmounted screens would go on answering the
  // key.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    backKeyListeners.push(listener);
    return { remove: () => backKeyListeners.splice(backKeyListeners.indexOf(listener), 1) };
  });
});
afterEach(() => jest.restoreAllMocks());

test('maintenance, login and logout each replace the whole app', () => {
  start({ isLoggedIn: false });
  expect(shown()).toBe('SplashPage');
  act(() => void app.store.dispatch(authActions.setIsLoggedIn(true)));
  expect(shown()).toBe('OnbordingCarousel');
  act(() => void app.store.dispatch(authActions.setIsFirstLogin(false)));
  expect(shown()).toBe('Home');
  act(() => void app.store.dispatch(authActions.logoutOffline()));
  expect(shown()).toBe('SplashPage');

  // `isLoggedIn` is true by default here, so this also shows that maintenance takes precedence
  // over the main stack.
  start({ isMaintenance: true });
  expect(shown()).toBe('MaintenanceScreen');
  expect(screen.getByText('Maintenance in progress')).toBeTruthy();
});

test.each([
  { environment: QIRO_ENV.PROD, label: 'production' },
  { environment: QIRO_ENV.STAGING, label: 'staging' },
  { environment: QIRO_ENV.DEV, label: 'develop' },
  { environment: QIRO_ENV.DEV2, label: 'develop2' },
])('each change of screen is reported once, from $environment as $label', ({ environment, label }) => {
  // The spy must exist before `start`, which already causes the first report. `SplashPage` is
  // reported before the environment is dispatched, so its label is the same in all four rows.
  const trackScreen = jest.spyOn(analytics, 'trackScreen');
  start({ environment });
  open(MainStackScreen.INSTALLATION_DETAILS, { siteId: 1 });
  // Only the params differ from the page before. `followRoute` compares names, so `siteId` 2 adds
  // no second `InstallationDetails` entry.
  open(MainStackScreen.INSTALLATION_DETAILS, { siteId: 2 });
  open(MainStackScreen.RESULTS_STACK, { screen: 'ModifyGroup', params: { deviceId: 1 } });

  expect(trackScreen.mock.calls).toEqual([
    ['SplashPage', 'no_data'],
    ['Home', label],
    ['InstallationDetails', label],
    ['ModifyGroup', label],
  ]);
});

const contact = { id: 302 } as Contact;
const uploaded = { id: 10_001, name: 'Mill' };

// `followed` holds the complete params expected after the upload: only the matching identifier
// changes. Site 70 becomes 10001 while site 302 stays, a contact page keeps its `siteId`, a
// template keeps its name `Draft` and does not take over `date`, and in a list 850 stays in its
// place beside the new 851.
test.each([
  {
    of: 'an installation',
    page: [MainStackScreen.INSTALLATION_DETAILS, { siteId: 70 }],
    upload: installationsActions.updateInstallationAndId({ previousId: 70, installation: uploaded }),
    followed: { siteId: 10_001 },
  },
  {
    of: 'another installation',
    page: [MainStackScreen.INSTALLATION_DETAILS, { siteId: 302 }],
    upload: installationsActions.updateInstallationAndId({ previousId: 70, installation: uploaded }),
    followed: { siteId: 302 },
  },
  {
    of: 'a contact',
    page: [MainStackScreen.CONTACTS_STACK, { screen: 'EditContact', params: { contactId: 1e12, siteId: 1 } }],
    upload: authActions.editOfflineContactById({ offlineId: 1e12, contact }),
    followed: { contactId: 302, siteId: 1 },
  },
  {
    of: 'a template',
    page: [
      MainStackScreen.BACKUP_CONFIGURATION_STACK,
      { screen: 'EditBackupConfiguration', params: { type: 'CONFIGURATION', template: { id: 1e12, name: 'Draft' } } },
    ],
    upload: authActions.editOfflineTemplateById({ offlineId: 1e12, template: { id: 851, date: 0 } }),
    followed: { type: 'CONFIGURATION', template: { id: 851, name: 'Draft' } },
  },
  {
    of: 'a template among others',
    page: [
      MainStackScreen.BACKUP_CONFIGURATION_STACK,
      {
        screen: 'RestoreBackupConfiguration',
        params: { type: 'CONFIGURATION', templates: [{ id: 850 }, { id: 1e12 }] },
      },
    ],
    upload: authActions.editOfflineTemplateById({ offlineId: 1e12, template: { id: 851, date: 0 } }),
    followed: { type: 'CONFIGURATION', templates: [{ id: 850 }, { id: 851 }] },
  },
])(
  'after an upload the page of $of has the right identifier, even below another page',
  ({ page, upload, followed }) => {
    start();
    open(...(page as [MainStackScreen, object]));
    // Covers the page, so the upload has to reach a route that is not the current one. The back
    // key then uncovers it for the check.
    open(MainStackScreen.NOTIFICATIONS);
    act(() => void app.store.dispatch(upload));
    pressBackKey();
    expect(mockNavigation.getCurrentRoute()?.params).toEqual(followed);
  },
);

const openSheet = (locked: boolean) => act(() => app.services.sheet.open({ content: <Text>Sheet</Text>, locked }));

test('a sheet stays over the next screen, but not over the login', () => {
  start();
  openSheet(true);
  open(MainStackScreen.NOTIFICATIONS);
  expect(screen.getByText('Sheet')).toBeTruthy();
  // Opening a screen leaves `isLoggedIn` alone, but a logout changes it, and the effect cleanup in
  // `RootStack` then closes the sheet, even a locked one.
  act(() => void app.store.dispatch(authActions.logoutOffline()));
  expect(screen.queryByText('Sheet')).toBeNull();
});

test('a screen reader reaches nothing behind the global drawer', () => {
  start({ isMaintenance: true });
  const showDrawer = (drawerType: DrawerTypes) =>
    act(() => void app.store.dispatch(settingsActions.setDrawer({ drawerType })));
  // Queries skip elements hidden from accessibility, so the text is still rendered but not found
  // while `BehindDrawer` sets `aria-hidden`. The drawer is its sibling and stays reachable.
  const canReachScreen = () => !!screen.queryByText('Maintenance in progress');

  showDrawer(DrawerTypes.CANCEL_SELECT_WIFI_LIST);
  expect(canReachScreen()).toBe(false);
  expect(screen.getByText('Back to Wi-Fi list')).toBeTruthy();
  showDrawer(DrawerTypes.NO_SHOW);
  expect(canReachScreen()).toBe(true);
});

test.each([
  { cover: 'a sheet', open: () => openSheet(false) },
  {
    cover: 'the global drawer',
    open: () =>
      act(
        () => void app.store.dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.CANCEL_SELECT_WIFI_LIST })),
      ),
  },
])('the screens keep their native view when $cover opens', ({ open }) => {
  start({ isMaintenance: true });
  open();
  // The cover hides this text, so the query must ask for hidden elements. The loop climbs to the
  // nearest hidden ancestor, for the drawer the `View` of `BehindDrawer`; if there is none, `view`
  // ends as null and the expectation fails.
  let view = screen.getByText('Maintenance in progress', { includeHiddenElements: true }).parent;
  while (view && !view.props['aria-hidden']) view = view.parent;
  expect(view?.props.collapsable).toBe(false);
});

// Each row starts with `Notifications` above `Home`. `after` is the screen after one press and
// `afterTwo` after a second, which equals `after` if omitted. The second press tells a cover that
// closed from one that swallows the key, since both leave `Notifications` after the first.
describe('the back key', () => {
  test.each([
    { label: 'goes back', prepare: () => {}, after: 'Home' },
    {
      label: 'first closes the global drawer',
      prepare: () =>
        act(
          () => void app.store.dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.CANCEL_SELECT_WIFI_LIST })),
        ),
      after: 'Notifications',
      afterTwo: 'Home',
    },
    { label: 'first closes the sheet', prepare: () => openSheet(false), after: 'Notifications', afterTwo: 'Home' },
    {
      label: 'does nothing under a locked sheet',
      prepare: () => openSheet(true),
      after: 'Notifications',
      afterTwo: 'Notifications',
    },
    {
      label: 'does nothing under the busy overlay',
      prepare: () => act(() => app.services.loader.setLoader(true)),
      after: 'Notifications',
      afterTwo: 'Notifications',
    },
    {
      label: 'does nothing while a board waits for a transmitter',
      // This page itself blocks the key, so it remains the current screen instead of giving way to
      // `Notifications`.
      prepare: () => open(MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION, { deviceId: 1, transmitterType: 'keyboard' }),
      after: 'LocalTransmitterAssociation',
      afterTwo: 'LocalTransmitterAssociation',
    },
  ])('$label', async ({ prepare, after, afterTwo = after }) => {
    start();
    open(MainStackScreen.NOTIFICATIONS);
    // The asynchronous `act` lets updates and effects started by `prepare` settle, so that the
    // cover has registered its listener before the key is pressed.
    await act(async () => prepare());
    pressBackKey();
    expect(shown()).toBe(after);
    pressBackKey();
    expect(shown()).toBe(afterTwo);
  });
});
