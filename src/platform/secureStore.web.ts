import { openBrowserDatabase } from './browserDatabase';
import type { SecureStore } from './secureStore.types';

// A browser has no secure store; only simulated accounts are used there.
const database = openBrowserDatabase<string>('pavento-secure');

export const secureStore: SecureStore = {
  getItem: database.get,
  setItem: database.set,
  removeItem: database.delete,
};
