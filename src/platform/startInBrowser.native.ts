/** A phone starts the registered component by itself. */
export const startInBrowser = (_app: { name: string; displayName: string }) => {};
