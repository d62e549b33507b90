import type { RootState } from '../app/store';
import { type OperationContext, refuse } from './operation';

const SESSION_ENDED = { message: 'SESSION ENDED' };

const sessionOf = ({ fetch }: RootState) => fetch.session.signal;

/**
 * The context for an operation that waits for files or for `inTurn`: a logout cancels requests, but not such waiting.
 * After a logout the next use of this context ends the operation, so that it can't change the store of the next user.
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
 * Exchanges of local installations with the cloud, and changes of their files, run one after the other. Side by side
 * they would send outdated versions, and a download could delete a file that was just written.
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
