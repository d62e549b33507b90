import { BackHandler } from 'react-native';

/** The listener returns whether it has handled the key. Returns the unsubscribe function. */
export const onBackKey = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

// Does nothing on iOS, where an app can't close itself.
export const exitApp = () => BackHandler.exitApp();
