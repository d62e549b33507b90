import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStore } from '../../platform/secureStore';
import { readInfoFromSecureStore, readQiroEnvFromSecureStore, SECURE_KEY } from '../environment/secureStoreFunctions';
import { rest } from './writeJson';

/** Stands for the user name before anybody has signed in. */
const NOBODY = 'nobody';

/** Names whose data are held on this phone: the user who signed in last, in the environment in use. */
export const readOwner = async () => {
  const env = await readQiroEnvFromSecureStore();
  const username = await readInfoFromSecureStore(SECURE_KEY.LAST_USERNAME, env);
  return `${username || NOBODY}_${env}`;
};

/** Stands in the place of a text that was too long for one entry: how many pieces it has, and in which of two sets. */
const CONTENTS = /^pieces:(\d+):([ab])$/;

const pieceKeys = (key: string, contents = '') => {
  const [, count = 0, set] = contents.match(CONTENTS) ?? [];
  return Array.from({ length: Number(count) }, (_, place) => `${key}_${set}${place}`);
};

const readText = async (key: string) => {
  const text = await keyValueStorage.getString(key);
  const keys = pieceKeys(key, text);
  return keys.length ? (await Promise.all(keys.map(keyValueStorage.getString))).join('') : text;
};

/** The old text stays whole until the new one is. */
const writeText = async (key: string, pieces: string[]) => {
  const held = await keyValueStorage.getString(key);
  const contents = `pieces:${pieces.length}:${held?.endsWith(':a') ? 'b' : 'a'}`;
  if (pieces.length > 1) {
    for (const [place, pieceKey] of pieceKeys(key, contents).entries()) {
      await keyValueStorage.set(pieceKey, pieces[place]);
      await rest();
    }
  }
  await keyValueStorage.set(key, pieces.length > 1 ? contents : pieces[0]);
  await Promise.all(pieceKeys(key, held).map(keyValueStorage.delete));
};

/** With the pieces that an interrupted write may have left in the other set. */
const removeText = async (key: string) => {
  await keyValueStorage.delete(key);
  for (const set of ['a', 'b']) {
    for (let place = 0; (await keyValueStorage.getString(`${key}_${set}${place}`)) !== undefined; place += 1) {
      await keyValueStorage.delete(`${key}_${set}${place}`);
    }
  }
};

/** The stored copies of one owner. */
export const persistStorage = (owner: string) => {
  const fullKey = (key: string) => `${key}_${owner}`;
  return {
    getItem: (key: string) => readText(fullKey(key)),
    setItem: (key: string, pieces: string[]) => writeText(fullKey(key), pieces),
    removeItem: (key: string) => removeText(fullKey(key)),
    getSecret: (key: string) => secureStore.getItem(fullKey(key)),
    setSecret: (key: string, text: string) => secureStore.setItem(fullKey(key), text),
    removeSecret: (key: string) => secureStore.removeItem(fullKey(key)),
  };
};
