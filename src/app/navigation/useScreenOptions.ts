import { useMemo } from 'react';
import { useLoader } from '../../ui';
import { settingsSelectors } from '../settings';
import { useAppSelector } from '../storeHooks';
import { BackupConfigurationStackScreen } from './featureRoutes';
import { MainStackScreen } from './routes';

/** Every screen has a header of its own. */
export const DEFAULT_NAVIGATOR_SCREEN_OPTIONS = { headerShown: false };

/** Screens that wait for a device. Neither a gesture nor the back key may close them. */
export const blockGestureScreens: readonly string[] = [
  BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS,
  MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION,
];

/** The options of every navigator. `overrideScreenOptions` must be the same object in every render. */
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
