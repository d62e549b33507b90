import { createBoardUser, outputBit, type Refusal, refusalOf, store } from './boardMemory';
import { carryOut, isIO } from './boards';
import type { Clock } from './clock';
import type { Board, BoardUser } from './equipment';
import { AutomationCommandsEnum as Command } from './wire/automations';

// The signals that a board receives: a button of a remote control, a code typed on a keypad, a transponder at a reader

export type Signal = Pick<BoardUser, 'Code' | 'Type'> & Partial<Pick<BoardUser, 'TypeDescription'>>;

/** The first button of a remote control that is unknown to all boards */
export const NEW_REMOTE: Signal = { Type: 64, TypeDescription: 'VEX44DWL', Code: '00000000009C3F51E2' };

const listeners = new WeakMap<Board, (signal?: Signal) => void>();
const heldButtons = new WeakMap<Board, Signal>();

export const isListening = (board: Board) => listeners.has(board);

/** Keeps a button pressed until the board listens, which may be later. */
export const holdButton = (board: Board, signal = NEW_REMOTE) => {
  const listener = listeners.get(board);
  if (listener) listener(signal);
  else heldButtons.set(board, signal);
};

const commandsOf = (board: Board, { Mode, Autom1Cmd, Autom2Cmd, Autom3Cmd, Autom4Cmd }: BoardUser) =>
  isIO(board)
    ? [
        ...board.outputs.flatMap((_, index) => (Mode & outputBit(index) ? [Command.OUT1 + index] : [])),
        ...[Autom1Cmd, Autom2Cmd, Autom3Cmd, Autom4Cmd].flatMap((command, index) =>
          command && Mode & (1 << index) ? [command] : [],
        ),
      ]
    : [Mode];

/**
 * A board in learning mode stores the signal. Otherwise the board carries out the command of the board user with this
 * code. Returns which of these has happened.
 */
export const pressButton = (clock: Clock, board: Board, signal: Signal) => {
  if (isListening(board)) {
    holdButton(board, signal);
    return 'heard';
  }
  const known = board.boardUsers.find(({ Code }) => Code.toUpperCase() === signal.Code.toUpperCase());
  for (const command of known ? commandsOf(board, known) : []) carryOut(clock, board, command);
  return known ? 'obeyed' : 'ignored';
};

const listen = (clock: Clock, board: Board, seconds: number, abort: AbortSignal) =>
  new Promise<Signal | undefined>((resolve) => {
    const held = heldButtons.get(board);
    if (heldButtons.delete(board)) return resolve(held);

    const end = (signal?: Signal) => {
      callOff();
      if (listeners.get(board) === end) listeners.delete(board);
      resolve(signal);
    };
    listeners.get(board)?.();
    const callOff = clock.after(seconds * 1000, end);
    listeners.set(board, end);
    abort.addEventListener('abort', () => end());
  });

/** The board stores the next signal that it receives within `seconds`, unless the request is aborted. */
export const learn = async (
  clock: Clock,
  board: Board,
  { mode, seconds, signal }: { mode: number; seconds: number; signal: AbortSignal },
): Promise<BoardUser | Refusal> => {
  const heard = await listen(clock, board, seconds, signal);
  if (!heard) return { ErrorCode: 130, ErrorMessage: 'no transmitter heard' };
  return refusalOf(board, heard.Code) ?? store<BoardUser>(board.boardUsers, createBoardUser({ ...heard, Mode: mode }));
};
