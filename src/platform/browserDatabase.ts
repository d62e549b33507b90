const STORE = 'entries';

const settled = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const open = () => {
  const request = indexedDB.open('pavento', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  return settled(request);
};

const opened = open();

/** Texts in the browser's own database, which takes far more than its local storage does. */
export const browserStorage = (prefix = '') => {
  const table = async (mode: IDBTransactionMode) => (await opened).transaction(STORE, mode).objectStore(STORE);

  return {
    getString: async (key: string): Promise<string | undefined> => settled((await table('readonly')).get(prefix + key)),
    set: async (key: string, value: string) =>
      void (await settled((await table('readwrite')).put(value, prefix + key))),
    delete: async (key: string) => settled((await table('readwrite')).delete(prefix + key)),
  };
};
