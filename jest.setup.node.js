require('fake-indexeddb/auto');

globalThis.__DEV__ = true;

// The app's own log goes there; many tests make things fail on purpose.
console.log = () => {};
