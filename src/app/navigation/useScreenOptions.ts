import { useMemo } from 'react';
import { useLoader } from '../../ui';
import { settingsSelectors } from '../settings';
import { useAppSelector } from '../storeHooks';
import { BackupConfigurationStackScreen } from './featureRoutes';
import { MainStackScreen } from './routes';

/** Every screen draws its own header. */
export const DEFAULT_NAVIGATOR_SCREEN_OPTIONS = { headerShown: false };

/** Screens that wait for a device and must not be left by a gesture or by the back key. */
export const blockGestureScreens: readonly string[] = [
  BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS,
  MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION,
];

/** The options of every navigator. Pass overrides that stay the same between renders. */
export const useScreenOptions = <Options extends object>({
  overrideScreenOptions,
}: {
  overrideScreenOptions?: Options;
} = {}) => {
  const { loader } = useLoader();
  const isBlocked = useAppSelector((state) =>
    blockGestureScreens.includes(settingsSelectors.getCurrentScreen(state) ?? ''),
  );
  const gestureEnabled = !loader && !isBlocked;

  return useMemo(
    () => ({
      screenOptions: { ...DEFAULT_NAVIGATOR_SCREEN_OPTIONS, gestureEnabled, ...overrideScreenOptions },
      blockGestureScreens,
    }),
    [gestureEnabled, overrideScreenOptions],
  );
};
