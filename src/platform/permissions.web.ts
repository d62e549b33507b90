import { askSimulatedPhone } from './simulatedPhone';

export const checkCameraPermission = () => askSimulatedPhone<boolean>('camera-permission').catch(() => false);

// The simulated phone reveals its network without a permission.
export const getStatusGeolocationPermissionGranted = async (): Promise<string> => 'granted';
