import { BVQDefines } from './library';

// A board user's state word has its state in the low byte and its flags in the high one.

const { BoardUserStateByteMSBBits: Flag, BoardUsersState } = BVQDefines;

const setStateMSBBit = (word: number, bit: number) => word | (1 << (bit + 8));
const unsetStateMSBBit = (word: number, bit: number) => word & ~(1 << (bit + 8));
const checkStateMSBBit = (word: number, bit: number) => ((word >> (bit + 8)) & 1) === 1;
const setStateLSB = (word: number, state: number) => (word & 0xff00) | (state & 0xff);

export const isLestra = (word: number) => checkStateMSBBit(word, Flag.LESTRA_USER);
export const setLestra = (word: number) => setStateMSBBit(word, Flag.LESTRA_USER);
export const unsetLestra = (word: number) => unsetStateMSBBit(word, Flag.LESTRA_USER);

export const isTemporary = (word: number) => checkStateMSBBit(word, Flag.TEMPORARY_USER);
export const setTemporary = (word: number) => setStateMSBBit(word, Flag.TEMPORARY_USER);
export const unsetTemporary = (word: number) => unsetStateMSBBit(word, Flag.TEMPORARY_USER);

export const isLestraOrTemporary = (word: number) => isLestra(word) || isTemporary(word);

export const hasGroups = (word: number) => checkStateMSBBit(word, Flag.USER_HAS_GROUPS);
export const setUserHasGroups = (word: number) => setStateMSBBit(word, Flag.USER_HAS_GROUPS);
export const unsetUserHasGroups = (word: number) => unsetStateMSBBit(word, Flag.USER_HAS_GROUPS);

export const hasConnectedAutomationsCommandsAvailable = (word: number) =>
  checkStateMSBBit(word, Flag.CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE);
export const setHasConnectedAutomationsCommandsAvailable = (word: number) =>
  setStateMSBBit(word, Flag.CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE);
export const unsetHasConnectedAutomationsCommandsAvailable = (word: number) =>
  unsetStateMSBBit(word, Flag.CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE);

/** Unlike the functions that change a flag, this clears all bits above the two bytes. */
export const setActive = (word: number) => setStateLSB(word, BoardUsersState.ACTIVE);

/** The size of the board user's record on the board, in bytes. */
export const expectedDataSize = (word: number) =>
  BVQDefines.SINGLE_BU_PKG_LEN +
  (isLestraOrTemporary(word) ? BVQDefines.EXTENDED_BU_PKG_LEN_TEMPORARY_USER : 0) +
  (hasConnectedAutomationsCommandsAvailable(word)
    ? BVQDefines.EXTENDED_BU_PKG_LEN_CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE
    : 0);

// A board packs a time into 32 bits: 12 for the year, 4 for the month, 5 for the day, 5 for the hour, 6 for the minute.

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** As in 2024-03-05 07:09:00 */
export const bvqTimestampToString = (packed: number) => {
  const year = (packed >> 20) & 0xfff;
  const month = twoDigits((packed >> 16) & 0x0f);
  const day = twoDigits((packed >> 11) & 0x1f);
  const hour = twoDigits((packed >> 6) & 0x1f);
  const minute = twoDigits(packed & 0x3f);
  return `${year}-${month}-${day} ${hour}:${minute}:00`;
};

const leadingNumbers = (text: string, separator: string) =>
  text.split(separator).map((part) => Number.parseInt(part, 10) || 0);

/** Returns -1 for a text without a whole date and time. Timestamps from the year 2048 on are negative too. */
export const stringTimestampToBvq = (text?: string | null) => {
  const [dateText, timeText] = text?.split(' ') ?? [];
  if (timeText === undefined) return -1;
  const date = leadingNumbers(dateText, '-');
  const time = leadingNumbers(timeText, ':');
  if (date.length < 3 || time.length < 2) return -1;

  const [year, month, day] = date;
  const [hour, minute] = time;
  return (
    (minute & 0x3f) | ((hour & 0x1f) << 6) | ((day & 0x1f) << 11) | ((month & 0x0f) << 16) | ((year & 0xfff) << 20)
  );
};
