/** A phone starts the registered component itself. */
export const startInBrowser = (_app: { name: string; displayName: string }) => {};
