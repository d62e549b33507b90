import { z } from 'zod';
import type { Clock } from '../../clock';
import type { Board, Device } from '../../equipment';
import type { Say } from '../../texts';

export type CallContext = {
  board: Board;
  /** What the cloud knows the board as, if it is behind a gateway too */
  device?: Device;
  clock: Clock;
  say: Say;
  /** Aborted when the app has given the call up */
  signal: AbortSignal;
};

/** A call of the board library, as a board carries it out. */
export type BoardCall = { order: z.ZodType; run: (order: never, context: CallContext) => unknown };

export const call = <Order extends z.ZodType>(
  order: Order,
  run: (order: z.infer<Order>, context: CallContext) => unknown,
): BoardCall => ({ order, run });

/** The order of a call that takes no arguments */
export const nothing = z.strictObject({});

export const done = (Data?: unknown) => ({ Success: true, Data });

export const refusal = (ErrorCode: number, ErrorMessage: string) => ({ Success: false, ErrorCode, ErrorMessage });

export const NOT_SUPPORTED = refusal(127, 'command not supported');
