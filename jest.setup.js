jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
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
