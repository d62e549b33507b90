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
 * The navigator of every stack. Its `navigate` goes back to the screen of that name when one is open, as the app's
 * screens expect; `push` opens it once more, but not for the second tap of a quick finger: a screen that is covered
 * already pushes nothing.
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
