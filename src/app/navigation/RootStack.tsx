import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { authSelectors } from '../../account';
import { OnboardingStack } from '../../account/onboarding/OnboardingStack';
import { useBottomSheet } from '../../ui';
import { useAppProvider } from '../providers/AppProvider';
import { MaintenanceScreen } from '../screens/MaintenanceScreen';
import { useAppSelector } from '../storeHooks';
import { useCloseAllToasts } from '../toasts';
import type { RootStackParams } from './routeParams';
import { RootStackScreen } from './routes';
import { StackNavigator } from './StackNavigator';
import { MainStack } from './signedInStack';

const { Screen } = createNativeStackNavigator<RootStackParams>();

const SLIDE_IN = { animationTypeForReplace: 'push' } as const;

/** Shows one of the app's three parts: login, main stack or maintenance. A change replaces the whole part. */
export const RootStack = () => {
  const { isMaintenance } = useAppProvider();
  const isLoggedIn = useAppSelector(authSelectors.getUserLoggedIn);
  const { close } = useBottomSheet();

  // The bottom sheet lies above all parts, but its content belongs to the part that is being replaced.
  const closeSheet = useEffectEvent(close);
  // biome-ignore lint/correctness/useExhaustiveDependencies: they tell the parts apart
  useEffect(() => () => closeSheet(), [isMaintenance, isLoggedIn]);

  const closeAllToasts = useCloseAllToasts();
  useEffect(() => (isLoggedIn ? closeAllToasts : undefined), [isLoggedIn, closeAllToasts]);

  const route = () => {
    if (isMaintenance)
      return <Screen name={RootStackScreen.MAINTENANCE_SCREEN} getComponent={() => MaintenanceScreen} />;
    if (isLoggedIn) return <Screen name={RootStackScreen.MAIN_STACK} getComponent={() => MainStack} />;
    return <Screen name={RootStackScreen.ONBOARDING_STACK} getComponent={() => OnboardingStack} />;
  };

  return <StackNavigator overrideScreenOptions={SLIDE_IN}>{route()}</StackNavigator>;
};
