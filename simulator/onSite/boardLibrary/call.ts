import { z } from 'zod';
import type { Clock } from '../../clock';
import type { Board, Device } from '../../equipment';
import type { Say } from '../../texts';

export type CallContext = {
  board: Board;
  /** The cloud's device for this board, if the board is also behind a gateway */
  device?: Device;
  clock: Clock;
  say: Say;
  /** Aborted when the app cancels the call */
  signal: AbortSignal;
};

/** The simulated board's side of a call of the board library */
export type BoardCall = { order: z.ZodType; run: (order: never, context: CallContext) => unknown };

export const call = <Order extends z.ZodType>(
  order: Order,
  run: (order: z.infer<Order>, context: CallContext) => unknown,
): BoardCall => ({ order, run });

/** The arguments of a call that takes none */
export const nothing = z.strictObject({});

export const done = (Data?: unknown) => ({ Success: true, Data });

export const refusal = (ErrorCode: number, ErrorMessage: string) => ({ Success: false, ErrorCode, ErrorMessage });

export const NOT_SUPPORTED = refusal(127, 'command not supported');
