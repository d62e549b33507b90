require('fake-indexeddb/auto');

globalThis.__DEV__ = true;

// The app writes its log to the console. Many tests cause failures on purpose, which would fill the output.
console.log = () => {};
