/**
 * Checks, with a fake MMKV and a fake secure store, that the storage keeps its key across app
 * starts, opens nothing while the secure store is locked, and takes another file once the key is
 * lost. Each `startApp` loads the storage module afresh, while `mockSecrets` outlives it as the
 * phone's store would.
 */
const mockOpened = jest.fn((_options: { id: string; encryptionKey: string }) => ({ getString: () => 'held' }));
const mockSecrets = { entry: undefined as string | undefined, isLocked: false };

jest.mock('react-native-mmkv', () => ({ createMMKV: mockOpened }));
jest.mock('./secureStore', () => ({
  secureStore: {
    getItem: async () => (mockSecrets.isLocked ? Promise.reject(new Error('Locked')) : mockSecrets.entry),
    setItem: async (_: string, entry: string) => Object.assign(mockSecrets, { entry }),
  },
}));

const startApp = () => {
  // Without this, `require` would return the loaded module, which still holds its opened storage.
  jest.resetModules();
  mockOpened.mockClear();
  const { keyValueStorage }: typeof import('./keyValueStorage') = require('./keyValueStorage');
  return async () => {
    await keyValueStorage.getString('AUTH');
    return mockOpened.mock.calls[0][0];
  };
};

test('the storage is opened only with its own encryption key, and a new key opens a new file', async () => {
  const first = await startApp()();
  expect(first.encryptionKey).toHaveLength(32);

  mockSecrets.isLocked = true;
  const read = startApp();
  await expect(read()).rejects.toThrow('Locked');
  expect(mockOpened).not.toHaveBeenCalled();
  mockSecrets.isLocked = false;
  // The same `read` runs again without a new start, so this passes only if the failed opening was
  // forgotten.
  expect(await read()).toEqual(first);

  mockSecrets.entry = undefined;
  expect((await startApp()()).id).not.toBe(first.id);
});
