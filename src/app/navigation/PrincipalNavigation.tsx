import {
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { onBackKey } from '../../platform/backKey';
import { info } from '../../platform/logger';
import { COLORS } from '../../ui';
import { BottomDrawerScreen } from '../drawer/GlobalDrawer';
import { envSelectors, QIRO_ENV } from '../environment';
import { settingsActions, settingsSelectors } from '../settings';
import { useAppSelector, useAppStore } from '../storeHooks';
import { HeadersProvider } from './ConnectionHeader';
import { HardwareBackKey } from './HardwareBackKey';
import { isAutomationOpen } from './isAutomationOpen';
import { RootStack } from './RootStack';
import { reportScreen } from './screenTracking';
import { useFollowedRecords } from './useFollowedRecords';

const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: COLORS.WHITE } };
const OWN_TITLE = { enabled: false };

// A coloured frame shows that the app works with another cloud than the users'.
const FRAMES: Partial<Record<QIRO_ENV, string>> = {
  [QIRO_ENV.STAGING]: COLORS.ENV_STAGING,
  [QIRO_ENV.DEV]: COLORS.ENV_DEV,
  [QIRO_ENV.DEV2]: COLORS.ENV_DEV2,
};

/** Everything behind the global drawer, which hides it from screen readers, too. */
const BehindDrawer = ({ frame, children }: { frame?: string; children: ReactNode }) => {
  const isCovered = useAppSelector(settingsSelectors.isDrawerVisible);

  return (
    // See `BottomSheetProvider` for the reason of `collapsable`.
    <View
      collapsable={false}
      aria-hidden={isCovered}
      style={[styles.screen, frame && { borderWidth: 2, borderColor: frame }]}
    >
      {children}
    </View>
  );
};

export const PrincipalNavigation = () => {
  const { dispatch, getState } = useAppStore();
  const environment = useAppSelector(envSelectors.getCurrentQiroEnv);
  const navigation = useNavigationContainerRef();
  const currentRoute = useRef<string>(undefined);
  const frame = FRAMES[environment];
  useFollowedRecords(navigation);

  // For browsers, where React Navigation does not listen to the back key. The listener that was added last is called
  // first, so a layout effect adds this one before all others.
  useLayoutEffect(
    () =>
      onBackKey(() => {
        const canGoBack = navigation.canGoBack();
        if (canGoBack) navigation.goBack();
        return canGoBack;
      }),
    [navigation],
  );

  // When the last screen of an automation closes, its board's password has to be entered again.
  const lockLeftAutomation = (state?: NavigationState) => {
    const unlockedId = installationsSelectors.getUnlockedAutomationId(getState());
    if (unlockedId !== undefined && !(state && isAutomationOpen(unlockedId, state)))
      dispatch(installationsActions.setUnlockedAutomation(undefined));
  };

  const followRoute = () => {
    const name = navigation.getCurrentRoute()?.name;
    if (!name || name === currentRoute.current) return;
    currentRoute.current = name;
    info({ file: 'principal.navigation', functionName: 'trackScreen', message: `currentRouteName: ${name}` });
    dispatch(settingsActions.setCurrentScreen(name));
    reportScreen(name, environment);
  };

  return (
    <>
      <NavigationContainer
        ref={navigation}
        theme={THEME}
        documentTitle={OWN_TITLE}
        onReady={followRoute}
        onStateChange={(state) => {
          lockLeftAutomation(state);
          followRoute();
        }}
      >
        <BehindDrawer frame={frame}>
          <HeadersProvider>
            <RootStack />
          </HeadersProvider>
        </BehindDrawer>
        <BottomDrawerScreen />
      </NavigationContainer>
      <HardwareBackKey currentRoute={currentRoute} />
    </>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
