import { askSimulatedPhone } from './simulatedPhone';

export const checkCameraPermission = () => askSimulatedPhone<boolean>('camera-permission').catch(() => false);

// The simulated phone tells its network to everybody.
export const getStatusGeolocationPermissionGranted = async (): Promise<string> => 'granted';
