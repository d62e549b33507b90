process.env.EXPO_PUBLIC_WORLD = 'http://127.0.0.1:4600';

// The app writes its log to the console. Many tests cause failures on purpose, which would fill the output.
console.log = () => {};

jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
// The crash reporter starts a timer when it is loaded, which would keep the test's process running.
jest.mock('@sentry/react-native', () => ({ init: jest.fn(), captureException: jest.fn() }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('react-native-wifi-reborn', () => ({
  getCurrentWifiSSID: jest.fn(async () => 'wifi'),
  connectToProtectedWifiSSID: jest.fn(async () => {}),
}));
jest.mock('expo-secure-store', () => {
  const store = new Map();
  return {
    getItemAsync: async (key) => store.get(key) ?? null,
    setItemAsync: async (key, value) => void store.set(key, value),
    deleteItemAsync: async (key) => void store.delete(key),
  };
});
jest.mock('expo-crypto', () => ({ getRandomBytes: (count) => require('node:crypto').randomBytes(count) }));
jest.mock('react-native-tcp-socket', () => ({ createConnection: jest.fn() }));
jest.mock('react-native-udp', () => ({ createSocket: jest.fn() }));
