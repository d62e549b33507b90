import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import type { Edge } from 'react-native-safe-area-context';
import { installationsActions } from '../../domain/installations';
import { Home } from '../../features/installations/home/Home';
import { Installations } from '../../features/installations/list/Installations';
import { Support } from '../../features/installations/webPages/Support';
import { WithoutInsets } from '../../ui';
import { QiroHub } from '../screens/QiroHub';
import { useAppDispatch } from '../storeHooks';
import { BottomTabBar } from './BottomTabBar';
import { CrashGuard } from './CrashGuard';
import type { BottomTabStackParams } from './routeParams';
import { BottomTabStackScreen } from './routes';
import { useScreenOptions } from './useScreenOptions';

const Tab = createBottomTabNavigator<BottomTabStackParams>();

// The support tab shows a slow web page, so it loads while the user is still on the first tab.
const LOADED_AT_ONCE = { lazy: false };

const BOTTOM: Edge[] = ['bottom'];

const AboveTabBar = ({ children }: { children: ReactNode }) => (
  <WithoutInsets edges={BOTTOM}>
    <CrashGuard>{children}</CrashGuard>
  </WithoutInsets>
);

/** The order of the tabs on screen is that of `BottomTabBar`. */
export const BottomTabStack = () => {
  const dispatch = useAppDispatch();
  const { screenOptions } = useScreenOptions();

  // On the tabs no automation is open, so the read-only mode ends, whichever way led here.
  useFocusEffect(useCallback(() => void dispatch(installationsActions.resetReadOnlyMode()), [dispatch]));

  return (
    <Tab.Navigator
      screenOptions={screenOptions}
      screenLayout={AboveTabBar}
      tabBar={({ state, navigation }) => <BottomTabBar state={state} navigation={navigation} />}
    >
      <Tab.Screen name={BottomTabStackScreen.HOME} getComponent={() => Home} />
      <Tab.Screen name={BottomTabStackScreen.SUPPORT} getComponent={() => Support} options={LOADED_AT_ONCE} />
      <Tab.Screen name={BottomTabStackScreen.QIRO_HUB} getComponent={() => QiroHub} />
      <Tab.Screen name={BottomTabStackScreen.INSTALLATIONS} getComponent={() => Installations} />
    </Tab.Navigator>
  );
};
