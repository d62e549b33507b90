import { openBrowserDatabase } from './browserDatabase';
import type { KeyValueStorage } from './keyValueStorage.types';

export const keyValueStorage: KeyValueStorage = openBrowserDatabase('pavento');
