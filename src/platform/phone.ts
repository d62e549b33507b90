/*
 * Tells which platform the app runs on, how large its display is and what a change of app state
 * means. Platform and sizes are read once, when the module loads, while the state checks depend
 * only on their arguments.
 */
import { type AppStateStatus, Dimensions, Platform } from 'react-native';

export const IS_ANDROID = Platform.OS === 'android';
export const IS_IOS = Platform.OS === 'ios';
export const IS_WEB = Platform.OS === 'web';

// The sizes when the app started: rotating the phone doesn't change them.
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = Dimensions.get('screen');
export const { height: WINDOW_HEIGHT } = Dimensions.get('window');

export const isAppActive = (state: AppStateStatus) => state === 'active';
export const isAppBackground = (state: AppStateStatus) => state === 'background';
export const isAppInactive = (state: AppStateStatus) => state === 'inactive';
/**
 * From `background` or `inactive` to `active` gives true; from `active` to `active`, or from
 * `background` to `inactive`, gives false.
 */
export const isAppComingToForeground = (previous: AppStateStatus, current: AppStateStatus) =>
  (isAppBackground(previous) || isAppInactive(previous)) && isAppActive(current);
