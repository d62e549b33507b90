/** The phone apps carry their fonts in the package. */
export const loadFonts = () => {};
