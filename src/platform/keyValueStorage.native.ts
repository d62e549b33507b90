import { getRandomBytes } from 'expo-crypto';
import { createMMKV, type MMKV } from 'react-native-mmkv';
import type { KeyValueStorage } from './keyValueStorage.types';
import { secureStore } from './secureStore';

const ENTRY = 'keyValueStorage';
const SIGNS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

const randomText = (length: number) => Array.from(getRandomBytes(length), (byte) => SIGNS[byte % 64]).join('');

/**
 * MMKV empties a file that is opened with a wrong key. So each key has a file of its own: when the key is lost, as in a
 * backup restored on another phone, the old file stays as it is.
 */
const openEncrypted = async () => {
  let entry = await secureStore.getItem(ENTRY);
  if (!entry) {
    entry = `${randomText(8)}:${randomText(32)}`;
    await secureStore.setItem(ENTRY, entry);
  }
  const [file, encryptionKey] = entry.split(':');
  return createMMKV({ id: `pavento.${file}`, encryptionKey, encryptionType: 'AES-256' });
};

let opening: Promise<MMKV> | undefined;

// iOS locks the secure store until the phone is first unlocked after a restart: the next call tries again.
const open = () => {
  opening ??= openEncrypted().catch((failure) => {
    opening = undefined;
    throw failure;
  });
  return opening;
};

export const keyValueStorage: KeyValueStorage = {
  getString: async (key) => (await open()).getString(key),
  set: async (key, value) => (await open()).set(key, value),
  delete: async (key) => void (await open()).remove(key),
};
