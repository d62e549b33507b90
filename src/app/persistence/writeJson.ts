import { AppState } from 'react-native';
import { isAppBackground } from '../../platform/phone';
import { isTree } from './tree';

// A third of a frame: the rest is left to whatever the user does meanwhile.
const PORTION_MS = 5;

// The phone stores a text of this length within a millisecond.
export const PIECE_LENGTH = 100_000;

// A value of this length, such as the board users of a device, ends its piece. A change before it then does not shift the
// pieces that follow, and they need not be stored again.
const LONG_VALUE = 4000;

// Below this depth stand single devices and board users.
const LIST_DEPTH = 4;

let endRest = () => {};

/** Lets everything else have its turn. In the background there is nothing else, and a phone may stop all timers there. */
export const rest = () =>
  new Promise<void>((resolve) => {
    endRest = resolve;
    if (isAppBackground(AppState.currentState)) resolve();
    else setTimeout(resolve);
  });

AppState.addEventListener('change', () => endRest());

/**
 * The value as JSON, in pieces that make one text together. It is written in portions: thousands of devices in one go
 * would hold up the next press.
 */
export const writeJson = async (value: unknown): Promise<string[]> => {
  const pieces: string[] = [];
  let piece: string[] = [];
  let length = 0;
  let portionEnd = performance.now() + PORTION_MS;

  const add = (text: string) => {
    piece.push(text);
    length += text.length;
    if (length < PIECE_LENGTH && text.length < LONG_VALUE) return;
    pieces.push(piece.join(''));
    piece = [];
    length = 0;
  };

  const write = async (node: unknown, depth: number) => {
    if (performance.now() > portionEnd) {
      await rest();
      portionEnd = performance.now() + PORTION_MS;
    }
    if (depth === 0 || !(Array.isArray(node) || isTree(node))) return add(JSON.stringify(node) ?? 'null');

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
  return piece.length ? [...pieces, piece.join('')] : pieces;
};
