import type { Context, MiddlewareHandler, Next } from 'hono';
import type { Clock } from '../clock';
import { refused } from './answers';

type Fault = (proceed: Next, context: Context) => ReturnType<MiddlewareHandler>;

/** Replaces the value of each field in an answer. `undefined` removes the field. */
export type Damage = (name: string, value: unknown) => unknown;

/** Faults for the next requests whose path contains a given text */
export const createFaults = (clock: Clock) => {
  const awaited: { path: string; times: number; fault: Fault }[] = [];
  const next = (path: string, fault: Fault, times = 1) => void awaited.push({ path, times, fault });

  let damage: Damage | undefined;

  const damaging: MiddlewareHandler = async (context, proceed) => {
    await proceed();
    const { req, res } = context;
    if (!damage || req.path.includes('/oauth/') || !res.headers.get('Content-Type')?.includes('json')) return;
    context.res = Response.json(JSON.parse(await res.text(), damage), { status: res.status });
  };

  const middleware: MiddlewareHandler = async (context, proceed) => {
    const due = awaited.find(({ path }) => context.req.url.includes(path));
    if (!due) return proceed();
    due.times -= 1;
    if (due.times === 0) awaited.splice(awaited.indexOf(due), 1);
    return due.fault(proceed, context);
  };

  return {
    middleware,
    damaging,
    /** Damages every answer from now on, except those about tokens. Without an argument, this ends. */
    damageAnswers: (from?: Damage) => {
      damage = from;
    },
    /** Refuses the next request with an error code of the cloud, and with the status of a success by default. */
    refuseNext: (path: string, code: number, message?: string, status?: 200 | 400 | 409 | 500) =>
      next(path, async () => refused(code, message, status)),
    answerNextWith: (path: string, status: number, body = '', times = 1) =>
      next(path, async () => new Response(body, { status }), times),
    delayNext: (path: string, ms: number) =>
      next(path, async (proceed) => {
        await clock.wait(ms);
        await proceed();
      }),
    /** The cloud carries out the request at once, but its answer arrives late. */
    delayAnswerTo: (path: string, ms: number) =>
      next(path, async (proceed) => {
        await proceed();
        await clock.wait(ms);
      }),
    /** The cloud carries out the request, but the phone only gets a proxy's timeout error. */
    loseAnswerTo: (path: string) =>
      next(path, async (proceed, context) => {
        await proceed();
        context.res = new Response('', { status: 504 });
      }),
    /** The cloud carries out the request, and says no more than "OK". */
    answerPlainlyTo: (path: string) =>
      next(path, async (proceed, context) => {
        await proceed();
        context.res = new Response('OK');
      }),
    /** The request is never answered. */
    ignoreNext: (path: string, times = 1) => next(path, () => new Promise(() => {}), times),
    /** Whether every planned fault has begun */
    haveMet: () => awaited.length === 0,
    clear: () => awaited.splice(0),
  };
};
