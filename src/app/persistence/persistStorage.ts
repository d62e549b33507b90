import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStore } from '../../platform/secureStore';
import { readInfoFromSecureStore, readQiroEnvFromSecureStore, SECURE_KEY } from '../environment/secureStoreFunctions';
import { PIECE_LENGTH, rest } from './writeJson';

/** Replaces the user name in keys before the first login, and after a logout and a restart. */
const NOBODY = 'nobody';

/** The owner of the stored data: the last logged-in user, in the current environment. */
export const readOwner = async () => {
  const env = await readQiroEnvFromSecureStore();
  const username = await readInfoFromSecureStore(SECURE_KEY.LAST_USERNAME, env);
  return `${username || NOBODY}_${env}`;
};

export const ownerWithoutUser = async () => `${NOBODY}_${await readQiroEnvFromSecureStore()}`;

/** Stored in place of a text that was split into pieces: the time of writing, and the slots of the pieces. */
const CONTENTS = /^pieces:\d+:([\d,]+)$/;

const slotsIn = (contents = '') => contents.match(CONTENTS)?.[1].split(',').map(Number) ?? [];

const slotKey = (key: string, slot: number) => `${key}_${slot}`;

/** What this run of the app last wrote for each key. Pieces that have not changed are not written again. */
const lastWritten = new Map<string, { contents: string; slotsByPiece: Map<string, number> }>();

const readText = async (key: string) => {
  const text = await keyValueStorage.getString(key);
  const pieces = slotsIn(text).map((slot) => keyValueStorage.getString(slotKey(key, slot)));
  return pieces.length ? (await Promise.all(pieces)).join('') : text;
};

/** Stores new pieces in the lowest slots that the old text does not use. Returns the slot of each piece. */
const writePieces = async (key: string, pieces: string[], held?: string) => {
  const last = lastWritten.get(key);
  const taken = new Set(slotsIn(held));
  const slotsByPiece = new Map<string, number>();
  let freeSlot = 0;
  let sinceRest = 0;

  for (const piece of new Set(pieces)) {
    const storedIn = last?.contents === held ? last?.slotsByPiece.get(piece) : undefined;
    while (taken.has(freeSlot)) freeSlot += 1;
    slotsByPiece.set(piece, storedIn ?? freeSlot);
    if (storedIn !== undefined) continue;

    taken.add(freeSlot);
    await keyValueStorage.set(slotKey(key, freeSlot), piece);
    sinceRest += piece.length;
    if (sinceRest < PIECE_LENGTH) continue;
    sinceRest = 0;
    await rest();
  }
  return slotsByPiece;
};

/** The old text stays readable until the new one is complete. */
const writeText = async (key: string, pieces: string[]) => {
  const held = await keyValueStorage.getString(key);
  const isLong = pieces.length > 1;
  const slotsByPiece = await writePieces(key, isLong ? pieces : [], held);
  const contents = isLong ? `pieces:${Date.now()}:${pieces.map((piece) => slotsByPiece.get(piece))}` : pieces[0];
  await keyValueStorage.set(key, contents);
  lastWritten.set(key, { contents, slotsByPiece });

  // Slots are emptied, not deleted: `removeText` finds them only as long as there is no gap.
  const inUse = new Set(slotsByPiece.values());
  const freed = slotsIn(held).filter((slot) => !inUse.has(slot));
  await Promise.all(freed.map((slot) => keyValueStorage.set(slotKey(key, slot), '')));
};

/** Also removes pieces that an interrupted write has left behind. */
const removeText = async (key: string) => {
  lastWritten.delete(key);
  await keyValueStorage.delete(key);
  for (let slot = 0; (await keyValueStorage.getString(slotKey(key, slot))) !== undefined; slot += 1) {
    await keyValueStorage.delete(slotKey(key, slot));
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
