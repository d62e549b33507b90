export const FILES = 'pavento-files';
/** The phone's secure store can be written even when the disk is full. */
const SECURE_STORE = 'pavento-secure';

/** Everything that the phone stores, in place of the browser's databases */
export const disk = {
  tables: new Map<string, Map<string, unknown>>(),
  /** Neither files nor the store can be written. */
  isFull: false,
  /** The time of the last refused write */
  refusedAt: 0,
  onFileAccess: (_path: string, _isChange: boolean) => {},
};

/** After a failed write, the store tries again five seconds later. */
export const isStoreSaved = () => !disk.isFull && Date.now() - disk.refusedAt > 6000;

export const tableOf = (name: string) => {
  const table = disk.tables.get(name) ?? new Map<string, unknown>();
  disk.tables.set(name, table);
  return table;
};

/** Each access takes a millisecond of the fake clock, so that the app can be killed between any two accesses. */
export const openBrowserDatabase = (name: string) => {
  const access = async <Result>(key: string, isChange: boolean, run: (table: Map<string, unknown>) => Result) => {
    await new Promise((resolve) => setTimeout(resolve, 1));
    if (name === FILES) disk.onFileAccess(key, isChange);
    return run(tableOf(name));
  };
  return {
    get: (key: string) => access(key, false, (table) => table.get(key)),
    keysStartingWith: (start: string) =>
      access(start, false, (table) => [...table.keys()].filter((key) => key.startsWith(start)).sort()),
    set: (key: string, value: unknown) =>
      access(key, true, (table) => {
        if (disk.isFull && name !== SECURE_STORE) {
          disk.refusedAt = Date.now();
          throw new Error('The disk is full');
        }
        table.set(key, value);
      }),
    delete: (key: string) => access(key, true, (table) => void table.delete(key)),
  };
};
