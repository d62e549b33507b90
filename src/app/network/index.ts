export { useLocation } from './useLocation';
export { useNetwork } from './useNetwork';
export { AndroidWifiError, CommonWifiError, IosWifiError, WifiError } from './WifiError';
