/*
 * Tests the tabs in two ways: inside real navigation, for their order, their routes and the end of
 * the read-only mode, and with a fake `navigation` object, for the exact event and the number of
 * jumps that a press causes.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { openScreen } from '../../testing/openScreen';
import { BottomTabBar } from './BottomTabBar';
import { BottomTabStack } from './BottomTabStack';
import { BottomTabStackScreen, MainStackScreen } from './routes';

/**
 * Finds a tab by its visible label, which can differ from its route name: the tab 'Tools' opens
 * the route 'QiroHub'.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

test('the tab bar has its own order, and Home is the first open tab', () => {
  const { navigation } = openScreen(<BottomTabStack />);
  // Each tab holds one text, so the pattern /./ finds its label and `children` is the translated
  // string.
  const names = screen.getAllByRole('tab').map((tab) => within(tab).getByText(/./).props.children);
  expect(names).toEqual(['Home', 'Installations', 'Support', 'Tools']);
  expect(navigation.getCurrentRoute()?.name).toBe('Home');
  press('Tools');
  expect(navigation.getCurrentRoute()?.name).toBe('QiroHub');
});

test('the read-only mode ends when the user leaves its automation for the support tab', () => {
  const { navigation, store } = openScreen(<BottomTabStack />);
  // Reads the store anew at each call, so the same helper serves before and after the navigation.
  const isReadOnly = () => installationsSelectors.isReadOnlyMode(store.getState());
  // The mode is set while the tabs are still in focus. Their focus effect does not run again until
  // the user comes back, so the mode survives the way to the automation.
  act(() => {
    store.dispatch(installationsActions.setReadOnlyMode(true));
    navigation.navigate(MainStackScreen.AUTOMATION_DETAILS, { deviceId: 1 });
  });
  expect(isReadOnly()).toBe(true);
  act(() => navigation.navigate('Tested', { screen: BottomTabStackScreen.SUPPORT }));
  expect(navigation.getCurrentRoute()?.name).toBe('Support');
  expect(isReadOnly()).toBe(false);
});

// `asked` lists the route keys that should receive a tabPress event. An empty list means that no
// event may go out at all.
test.each([
  { label: 'another tab', name: 'Support', defaultPrevented: false, asked: ['support'], jumps: 1 },
  { label: 'a tab while a screen prevents it', name: 'Support', defaultPrevented: true, asked: ['support'], jumps: 0 },
  { label: 'the tab on screen', name: 'Home', defaultPrevented: false, asked: [], jumps: 0 },
])('a press on $label opens $jumps tabs', ({ name, defaultPrevented, asked, jumps }) => {
  // `emit` returns what a screen's listener would have decided, so both outcomes can be tested
  // without such a screen.
  const navigation = { emit: jest.fn(() => ({ defaultPrevented })), dispatch: jest.fn() };
  const routes = [
    { key: 'home', name: 'Home' },
    { key: 'support', name: 'Support' },
  ];
  // Index 0 makes Home the current tab, which is why a press on Home in the last case does
  // nothing.
  openScreen(<BottomTabBar state={{ key: 'tabs', index: 0, routes } as never} navigation={navigation as never} />);
  press(name);
  expect(navigation.emit.mock.calls).toEqual(
    asked.map((target) => [{ type: 'tabPress', target, canPreventDefault: true }]),
  );
  expect(navigation.dispatch).toHaveBeenCalledTimes(jumps);
});
