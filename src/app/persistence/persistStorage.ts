import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStore } from '../../platform/secureStore';
import { readInfoFromSecureStore, readQiroEnvFromSecureStore, SECURE_KEY } from '../environment/secureStoreFunctions';

/** Stands for the user name before anybody has signed in. */
const NOBODY = 'nobody';

/** Names whose data are held on this phone: the user who signed in last, in the environment in use. */
export const readOwner = async () => {
  const env = await readQiroEnvFromSecureStore();
  const username = await readInfoFromSecureStore(SECURE_KEY.LAST_USERNAME, env);
  return `${username || NOBODY}_${env}`;
};

/** The stored copies of one owner. */
export const persistStorage = (owner: string) => {
  const fullKey = (key: string) => `${key}_${owner}`;
  return {
    getItem: (key: string) => keyValueStorage.getString(fullKey(key)),
    setItem: (key: string, text: string) => keyValueStorage.set(fullKey(key), text),
    getSecret: (key: string) => secureStore.getItem(fullKey(key)),
    setSecret: (key: string, text: string) => secureStore.setItem(fullKey(key), text),
    removeSecret: (key: string) => secureStore.removeItem(fullKey(key)),
  };
};
