import { CodeBoardusersFromName } from '../enumerations/boardUsers';
import type { RadioControlButton, Transmitter } from '../records/boardUsers';

// A board keeps every code as 18 hexadecimal digits: for a button of a remote control its index and the remote's own
// 8 digits, for a transponder its 10 digits, for a keypad code one byte for each digit typed.

const KEYPAD_CODE_LENGTH = 18;

// The code is padded with 00 bytes, so the digit 0 is stored as 0A.
export const convertKeyPadDigit = (digit: string) => (digit === '0' ? '0A' : `0${digit}`);

/** The digits that were typed, from the code on the board. */
export const convertBackKeypadDigit = (boardCode: string) =>
  (boardCode.match(/../g) ?? [])
    .filter((byte) => byte !== '00')
    .map((byte) => (byte === '0A' ? '0' : byte[1]))
    .join('');

/** The cloud, the boards and the labels of remote controls write codes in capitals or in small letters. */
export const isSameCode = (one: { code?: string }, other: { code?: string }) =>
  one.code?.toUpperCase() === other.code?.toUpperCase();

/** Clears the two bits that tell the buttons of some remote controls apart. */
export const resetLessSignificantBits = (code: string) =>
  code.toUpperCase().replace(/.$/, (digit) => (Number.parseInt(digit, 16) & 0b1100).toString(16).toUpperCase());

const buttonCode = (index: number, code: string) => `0${index}00000000${code}`;

const keypadCode = (digits: string) =>
  [...digits].map(convertKeyPadDigit).join('').padStart(KEYPAD_CODE_LENGTH, '0').slice(-KEYPAD_CODE_LENGTH);

type Button = Partial<Pick<RadioControlButton, 'id'>>;

/**
 * The code of a new board user, or with `asGroup` one code for each button of a remote control. Undefined for types
 * that cannot be entered, and for a remote control whose buttons are all stored already.
 */
export function buildTransmitterCode(
  type: number,
  code: string,
  buttons: Button[],
  transmitters: Transmitter[] | undefined,
  asGroup: true,
): (string | undefined)[];
export function buildTransmitterCode(
  type: number,
  code: string,
  buttons?: Button[],
  transmitters?: Transmitter[],
  asGroup?: false,
): string | undefined;
export function buildTransmitterCode(
  type: number,
  code: string,
  buttons?: Button[],
  transmitters?: Transmitter[],
  asGroup = false,
) {
  const isRemote = type === CodeBoardusersFromName['Rolling code'];
  if (asGroup) return buttons?.map(({ id = 1 }) => (isRemote ? buttonCode(id - 1, code) : undefined));

  if (type === CodeBoardusersFromName.Keyboard) return keypadCode(code);
  if (!transmitters) return undefined;
  if (type === CodeBoardusersFromName.Transponder) return `00000000${code}`;
  if (!isRemote) return undefined;

  const stored = transmitters.filter((transmitter) => transmitter.code?.includes(code)).length;
  return stored === buttons?.length ? undefined : buttonCode(Math.max(stored - 1, 0), code);
}
