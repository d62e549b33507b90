/*
 * Checks that useWayBack holds a screen back only for the user's ways of leaving it. Each row
 * builds an action with the source and target that tell these ways apart, and dispatches it on an
 * open screen. The screen must then either ask once and stay, or close without asking.
 */
import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import { MainStackScreen } from './routes';
import { useWayBack } from './useBackInterceptor';

const Asking = ({ ask }: { ask: () => void }) => {
  useWayBack(ask);
  return null;
};

// React Navigation sends these actions for the back key and for the swipe of an iPhone.
test.each<[string, (source: string, target?: string) => NavigationAction, boolean]>([
  ['the back key', () => CommonActions.goBack(), true],
  ['a swipe', (source, target) => ({ ...StackActions.pop(1), source, target }), true],
  ["the screen's own code", (source) => ({ ...CommonActions.goBack(), source }), false],
  ['a new stack', () => CommonActions.reset({ routes: [{ name: MainStackScreen.WEBVIEW }] }), false],
])('%s: the screen asks instead of closing only if the user goes back', (_way, leave, isAsked) => {
  const ask = jest.fn();
  const { navigation } = openScreen(<Asking ask={ask} />);
  // Puts a screen below the tested one, since going back needs somewhere to go.
  act(() => navigation.reset({ index: 1, routes: [{ name: MainStackScreen.NOTIFICATIONS }, { name: 'Tested' }] }));

  // The keys exist only after the reset, so they are read here.
  const source = navigation.getCurrentRoute()?.key ?? '';
  act(() => navigation.dispatch(leave(source, navigation.getRootState()?.key)));
  expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  expect(navigation.getCurrentRoute()?.name === 'Tested').toBe(isAsked);
});
