/*
 * Keeps the values in a browser database, whose functions are handed over as they are, without a
 * wrapper.
 */
import { openBrowserDatabase } from './browserDatabase';
import type { KeyValueStorage } from './keyValueStorage.types';

const database = openBrowserDatabase<string>('pavento');

export const keyValueStorage: KeyValueStorage = { getString: database.get, set: database.set, delete: database.delete };
