import { BackHandler } from 'react-native';

/** The listener tells whether it took the key for itself. What it returns ends the listening. */
export const onBackKey = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

// iOS lets no app close itself: there nothing happens.
export const exitApp = () => BackHandler.exitApp();
