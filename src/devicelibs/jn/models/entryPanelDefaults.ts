export const DEFAULT_MOQ_ADDRESS = 1;
export const DEFAULT_AUX_RELAY_TIME = 1;
export const DEFAULT_DOOR_OPEN_TIME = 2;
export const DEFAULT_DOOR_STATUS_CONTACT = 1;
export const DEFAULT_DOOR_STATUS = 0;
export const DEFAULT_LED_INTENSITY = 2;
export const DEFAULT_INTERCOM_ENABLED = 0;
export const DEFAULT_CUSTOM_TONES = false;
export const DEFAULT_KEYBOARD_TONE = 1;
export const DEFAULT_DOOR_OPEN_TONE = 1;
export const DEFAULT_CALL_RING = 3;
export const DEFAULT_WIB2_CONFIGURATION = false;
export const DEFAULT_WIB2_RELAY_TIME = 1;
export const DEFAULT_CONVERSATION_TIME = 60;
export const DEFAULT_RING_TIME = 15;

// The limits that the panel accepts. `EntryPanel` does not enforce them.
export const MIN_CONVERSATION_TIME = 15;
export const MAX_CONVERSATION_TIME = 60;
export const MIN_RING_TIME = 5;
export const MAX_RING_TIME = 180;
export const MIN_DOOR_TIME = 1;
export const MAX_DOOR_TIME = 10;
export const RFID_TAGS_MAX = 150;

export const VIDEO_SENSOR_TYPE_STR_APTINA = 'ASX340AT';
export const VIDEO_SENSOR_TYPE_STR_PIXELPLUS = 'PCB030KA';
