import { openBrowserDatabase } from './browserDatabase';
import type { SecureStore } from './secureStore.types';

// A browser has no protected place; only simulated accounts are ever used there.
const database = openBrowserDatabase<string>('pavento-secure');

export const secureStore: SecureStore = {
  getItem: database.get,
  setItem: database.set,
  removeItem: database.delete,
};
