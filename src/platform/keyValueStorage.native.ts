import { createMMKV } from 'react-native-mmkv';
import type { KeyValueStorage } from './keyValueStorage.types';

const mkv = createMMKV({ id: 'pavento' });

export const keyValueStorage: KeyValueStorage = {
  getString: async (key) => mkv.getString(key),
  set: async (key, value) => mkv.set(key, value),
  delete: async (key) => void mkv.remove(key),
};
