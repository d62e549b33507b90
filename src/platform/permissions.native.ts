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

/** Whether the camera may be used; the user is asked when they still can be, once for all who want to know. */
export const checkCameraPermission = () => {
  cameraQuestion ??= askForCamera()
    .catch(() => false)
    .finally(() => {
      cameraQuestion = undefined;
    });
  return cameraQuestion;
};

/** Whatever is pressed, the phone's own question follows. */
const explainLocation = () =>
  new Promise<void>((resolve) => {
    const onPress = () => resolve();
    Alert.alert(i18n.t('LOCATION_PERMISSION.TITLE'), i18n.t('LOCATION_PERMISSION.DESCRIPTION'), [
      { text: i18n.t('LOCATION_PERMISSION.DENY'), onPress },
      { text: i18n.t('LOCATION_PERMISSION.ALLOW'), onPress },
    ]);
  });

/** Only the precise location tells the name of the network, and Android 12 grants it only along with the approximate. */
const askAndroid = async () => {
  const { status, canAskAgain, android } = await getForegroundPermissionsAsync();
  if (android?.accuracy === 'fine') return 'granted';
  if (status === 'denied' && canAskAgain) await explainLocation();
  const answer = await requestForegroundPermissionsAsync();
  return answer.android?.accuracy === 'fine' ? 'granted' : 'denied';
};

/** Asks for the location permission, despite its name: without it no phone tells the name of its Wi-Fi network. */
export const getStatusGeolocationPermissionGranted = async (): Promise<string> => {
  if (IS_ANDROID) return askAndroid();
  const { status } = await requestForegroundPermissionsAsync();
  await requestBackgroundPermissionsAsync();
  return status;
};
