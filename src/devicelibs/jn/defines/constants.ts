export const MAX_COMMAND_ITEMS_IN_QUEUE = 20;
/** Counts all attempts: with 1, a command is never sent again. */
export const DEFAULT_CMD_MAX_RETRIES_NUM = 1;

// In bytes
export const MACJ6_PKT_DATA_SIZE = 7;
export const MAX_BUFFER_SIZE = 1024;
export const FW_UPDATE_MAX_PKT_SIZE = 64;
export const RESOURCE_MAX_PKT_SIZE = 64;
export const RFID_TAG_BYTES_NUM = 5;

// In milliseconds
export const DEFAULT_CMD_DELAY = 300;
export const DEFAULT_CMD_TIMEOUT = 5000;
export const LONG_CMD_TIMEOUT = 8000;

/** The phone's address in the L3 layer */
export const L3_SRC_ADDR = 0xfe00;
/** The panel's address in the L3 layer */
export const L3_DST_ADDR = 0;
