/**
 * Keeps values under text keys in one IndexedDB store, behind promises. The first call opens the
 * database, later calls share that connection, and each call runs in a transaction of its own.
 */
const STORE = 'entries';

const settled = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** A table in IndexedDB, which can hold far more than the browser's local storage. */
export const openBrowserDatabase = <Value>(name: string) => {
  let opened: Promise<IDBDatabase> | undefined;

  const table = async (mode: IDBTransactionMode) => {
    if (!opened) {
      const request = indexedDB.open(name, 1);
      // Runs only while the browser has no database of this name, as the version stays 1.
      request.onupgradeneeded = () => request.result.createObjectStore(STORE);
      opened = settled(request);
    }
    return (await opened).transaction(STORE, mode).objectStore(STORE);
  };

  return {
    get: async (key: string): Promise<Value | undefined> => settled((await table('readonly')).get(key)),
    // For "a/" the range takes in "a/b" and "a/b/c", but not "ab". The keys come in ascending
    // order.
    keysStartingWith: async (start: string) =>
      (await settled((await table('readonly')).getAllKeys(IDBKeyRange.bound(start, `${start}\uffff`)))).map(String),
    set: async (key: string, value: Value) => void (await settled((await table('readwrite')).put(value, key))),
    delete: async (key: string) => settled((await table('readwrite')).delete(key)),
  };
};
