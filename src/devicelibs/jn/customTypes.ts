// Markers in log messages, not part of the protocol
export const emojiGreenCheck = '\u2705';
export const emojiInfo = '\u2139\ufe0f';
