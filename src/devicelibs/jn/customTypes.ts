// Markers for diagnostic lines; they mean nothing in the protocol.
export const emojiGreenCheck = '\u2705';
export const emojiInfo = '\u2139\ufe0f';
