import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { CrashGuard } from './CrashGuard';
import { useScreenOptions } from './useScreenOptions';

const { Navigator } = createNativeStackNavigator();

interface StackNavigatorProps {
  overrideScreenOptions?: NativeStackNavigationOptions;
  children: ReactNode;
}

/**
 * The navigator of every stack. Its `navigate` returns to a screen that is already open, as the app's screens expect,
 * while `push` opens a screen a second time. A `push` from a covered screen is ignored, because it comes from a quick
 * double tap.
 */
export const StackNavigator = ({ overrideScreenOptions, children }: StackNavigatorProps) => {
  const { screenOptions } = useScreenOptions({ overrideScreenOptions });

  return (
    <Navigator
      screenOptions={screenOptions}
      screenLayout={({ navigation, children }) => <CrashGuard navigation={navigation}>{children}</CrashGuard>}
      UNSTABLE_router={({ getStateForAction }) => ({
        getStateForAction: (state, action, options) => {
          const covered = state.routes.slice(0, state.index);
          if (action.type === 'PUSH' && covered.some(({ key }) => key === action.source)) return state;
          return getStateForAction(
            state,
            action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
            options,
          );
        },
      })}
    >
      {children}
    </Navigator>
  );
};
