import { AppState } from 'react-native';
import { isAppBackground } from '../../platform/phone';
import { isTree } from './tree';

// A third of a frame, so that the app can respond to the user in the meantime.
const PORTION_MS = 5;

// The phone stores a text of this length in less than a millisecond.
export const PIECE_LENGTH = 100_000;

// A value of this length, such as the board users of a device, becomes a piece of its own. It is not stored again when
// only other values change.
const LONG_VALUE = 4000;

// Single devices and board users are below this depth.
const LIST_DEPTH = 4;

/** The JSON of long values. Only for frozen values from the store, because they never change. */
const longTexts = new WeakMap<object, string>();

const textOf = (value: unknown) => {
  if (typeof value !== 'object' || !value) return JSON.stringify(value) ?? 'null';
  const text = longTexts.get(value) ?? JSON.stringify(value);
  if (text.length >= LONG_VALUE && Object.isFrozen(value)) longTexts.set(value, text);
  return text;
};

let endRest = () => {};

/** Lets other work run. Does not wait in the background, where a phone may stop all timers. */
export const rest = () =>
  new Promise<void>((resolve) => {
    endRest = resolve;
    if (isAppBackground(AppState.currentState)) resolve();
    else setTimeout(resolve);
  });

AppState.addEventListener('change', () => endRest());

/**
 * The value as JSON, split into pieces. Writes in short portions with pauses: thousands of devices at once would delay
 * the response to the next press.
 */
export const writeJson = async (value: unknown): Promise<string[]> => {
  const pieces: string[] = [];
  let piece: string[] = [];
  let length = 0;
  let portionEnd = performance.now() + PORTION_MS;

  const endPiece = () => {
    if (piece.length) pieces.push(piece.length > 1 ? piece.join('') : piece[0]);
    piece = [];
    length = 0;
  };

  const add = (text: string) => {
    const isLong = text.length >= LONG_VALUE;
    if (isLong) endPiece();
    piece.push(text);
    length += text.length;
    if (isLong || length >= PIECE_LENGTH) endPiece();
  };

  const write = async (node: unknown, depth: number) => {
    if (performance.now() > portionEnd) {
      await rest();
      portionEnd = performance.now() + PORTION_MS;
    }
    if (depth === 0 || !(Array.isArray(node) || isTree(node))) return add(textOf(node));

    const isList = Array.isArray(node);
    const members = Object.entries(node).filter(([, member]) => isList || member !== undefined);
    add(isList ? '[' : '{');
    for (const [index, [name, member]] of members.entries()) {
      if (index > 0) add(',');
      if (!isList) add(`${JSON.stringify(name)}:`);
      await write(member, depth - 1);
    }
    add(isList ? ']' : '}');
  };

  await write(value, LIST_DEPTH);
  endPiece();
  return pieces;
};
