/** The phone apps bundle their fonts. */
export const loadFonts = () => {};
