import type { RootState } from '../app/store';
import { type OperationContext, refuse } from './operation';

const SESSION_ENDED = { message: 'SESSION ENDED' };

const sessionOf = ({ fetch }: RootState) => fetch.session.signal;

/**
 * The context for an operation that waits for files or for its turn, which a logout does not cancel as it does requests.
 * Once the user has gone, its next use ends the operation: nothing of it reaches the store of whoever comes next.
 */
export const boundToSession = (context: OperationContext): OperationContext => {
  const session = sessionOf(context.getState());
  const requireSession = () => {
    if (session.aborted) refuse(SESSION_ENDED);
  };
  return {
    ...context,
    getState: () => {
      requireSession();
      return context.getState();
    },
    dispatch: ((action: Parameters<OperationContext['dispatch']>[0]) => {
      requireSession();
      return context.dispatch(action);
    }) as OperationContext['dispatch'],
  };
};

const lastInTurn = new WeakMap<AbortSignal, Promise<unknown>>();

/**
 * Whatever exchanges a local installation with the cloud, or changes its files, waits for the one before it. Side by side
 * they would send each other's old versions, and a download would delete a file that was just written.
 */
export const inTurn = <Result>(context: OperationContext, task: () => Promise<Result>) => {
  const session = sessionOf(context.getState());
  const result = (lastInTurn.get(session) ?? Promise.resolve()).then(task);
  lastInTurn.set(
    session,
    result.catch(() => {}),
  );
  return result;
};
