import { Camera } from 'expo-camera';

export const checkCameraPermission = async () => (await Camera.requestCameraPermissionsAsync()).granted;

// The simulated phone tells its network to everybody.
export const getStatusGeolocationPermissionGranted = async (): Promise<string> => 'granted';
