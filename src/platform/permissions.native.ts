import { Camera } from 'expo-camera';
import {
  getForegroundPermissionsAsync,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { Alert } from 'react-native';
import { i18n } from '../i18n/i18n';
import { IS_ANDROID } from './phone';

const askForCamera = async () => {
  const { granted, canAskAgain } = await Camera.getCameraPermissionsAsync();
  return granted || (canAskAgain && (await Camera.requestCameraPermissionsAsync()).granted);
};

let cameraQuestion: Promise<boolean> | undefined;

/**
 * Whether the app may use the camera. Asks the user if the phone still allows it; simultaneous callers share one
 * question.
 */
export const checkCameraPermission = () => {
  cameraQuestion ??= askForCamera()
    .catch(() => false)
    .finally(() => {
      cameraQuestion = undefined;
    });
  return cameraQuestion;
};

/** Whichever button is pressed, the phone's own question follows. */
const explainLocation = () =>
  new Promise<void>((resolve) => {
    const onPress = () => resolve();
    Alert.alert(i18n.t('LOCATION_PERMISSION.TITLE'), i18n.t('LOCATION_PERMISSION.DESCRIPTION'), [
      { text: i18n.t('LOCATION_PERMISSION.DENY'), onPress },
      { text: i18n.t('LOCATION_PERMISSION.ALLOW'), onPress },
    ]);
  });

/**
 * Only the permission for the precise location reveals the name of the network, and Android 12 grants it only together
 * with the approximate one.
 */
const askAndroid = async () => {
  const { status, canAskAgain, android } = await getForegroundPermissionsAsync();
  if (android?.accuracy === 'fine') return 'granted';
  if (status === 'denied' && canAskAgain) await explainLocation();
  const answer = await requestForegroundPermissionsAsync();
  return answer.android?.accuracy === 'fine' ? 'granted' : 'denied';
};

/**
 * Asks for the location permission, despite its name: without it, the app can't read the name of the phone's Wi-Fi
 * network.
 */
export const getStatusGeolocationPermissionGranted = async (): Promise<string> => {
  if (IS_ANDROID) return askAndroid();
  const { status } = await requestForegroundPermissionsAsync();
  await requestBackgroundPermissionsAsync();
  return status;
};
