import type { MiddlewareHandler, Next } from 'hono';
import type { Clock } from '../clock';
import { refused } from './answers';

type Fault = (proceed: Next) => ReturnType<MiddlewareHandler>;

/** What goes wrong with the next request whose path holds a text. */
export const createFaults = (clock: Clock) => {
  const awaited: { path: string; times: number; fault: Fault }[] = [];
  const next = (path: string, fault: Fault, times = 1) => void awaited.push({ path, times, fault });

  const middleware: MiddlewareHandler = async ({ req }, proceed) => {
    const due = awaited.find(({ path }) => req.url.includes(path));
    if (!due) return proceed();
    due.times -= 1;
    if (due.times === 0) awaited.splice(awaited.indexOf(due), 1);
    return due.fault(proceed);
  };

  return {
    middleware,
    /** Refused with the cloud's own code, with the status of a success unless another is given. */
    refuseNext: (path: string, code: number, message?: string, status?: 200 | 400 | 409 | 500) =>
      next(path, async () => refused(code, message, status)),
    answerNextWith: (path: string, status: number, body = '', times = 1) =>
      next(path, async () => new Response(body, { status }), times),
    delayNext: (path: string, ms: number) =>
      next(path, async (proceed) => {
        await clock.wait(ms);
        await proceed();
      }),
    /** The cloud does at once what it is asked for, but its answer is long on the way. */
    delayAnswerTo: (path: string, ms: number) =>
      next(path, async (proceed) => {
        await proceed();
        await clock.wait(ms);
      }),
    /** The request is never answered. */
    ignoreNext: (path: string, times = 1) => next(path, () => new Promise(() => {}), times),
    /** Whether everything that was to go wrong has begun to. */
    haveMet: () => awaited.length === 0,
    clear: () => awaited.splice(0),
  };
};

export type Faults = ReturnType<typeof createFaults>;
