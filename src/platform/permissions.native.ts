import { Camera } from 'expo-camera';
import { requestBackgroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { PermissionsAndroid } from 'react-native';
import { IS_ANDROID } from './phone';

/** Whether the camera may be used; the user is asked when they still can be. */
export const checkCameraPermission = async () => {
  const { granted, canAskAgain } = await Camera.getCameraPermissionsAsync();
  return granted || (canAskAgain && (await Camera.requestCameraPermissionsAsync()).granted);
};

/** Asks for the location permission, despite its name: without it no phone tells the name of its Wi-Fi network. */
export const getStatusGeolocationPermissionGranted = async (): Promise<string> => {
  if (IS_ANDROID) {
    return PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION, {
      title: 'Location permission is required for WiFi connections',
      message: 'This app needs location permission as this is required  to scan for wifi networks.',
      buttonNegative: 'DENY',
      buttonPositive: 'ALLOW',
    });
  }
  const { status } = await requestForegroundPermissionsAsync();
  await requestBackgroundPermissionsAsync();
  return status;
};
