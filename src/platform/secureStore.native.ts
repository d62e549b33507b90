import * as ExpoSecureStore from 'expo-secure-store';
import type { SecureStore } from './secureStore.types';

// Readable while the phone is locked, and never moved to another phone by a backup.
const protection = { keychainAccessible: ExpoSecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

// The phone's secure store only allows letters, digits, ".", "-" and "_" in a key, but our keys contain e-mail
// addresses and SSIDs.
const permitted = (key: string) =>
  encodeURIComponent(key).replace(/[^\w.-]/g, (sign) => (sign === '%' ? '.' : `.${sign.charCodeAt(0).toString(16)}`));

export const secureStore: SecureStore = {
  getItem: async (key) => (await ExpoSecureStore.getItemAsync(permitted(key), protection)) ?? undefined,
  setItem: (key, value) => ExpoSecureStore.setItemAsync(permitted(key), value, protection),
  removeItem: (key) => ExpoSecureStore.deleteItemAsync(permitted(key), protection),
};
