import { useCallback, useEffect, useRef } from 'react';
import { error } from '../../../platform/logger';
import { useLatest } from '../../../ui';

interface RetryOptions {
  /** Attempts in all */
  maxRetries?: number;
  cbMaxRetries?: () => void;
  /** Milliseconds after each failure, the last one too */
  delay?: number;
}

/** Runs a function until it succeeds, the attempts are used up, they are cancelled, or the screen closes. */
export const useRetryFunction = <Arguments extends unknown[]>(
  run: (given: Arguments, attempt: number) => Promise<unknown>,
  { maxRetries = 3, cbMaxRetries, delay = 0 }: RetryOptions = {},
) => {
  // A sequence outlasts many renders, and calls what the last one gave.
  const latest = useLatest({ run, maxRetries, cbMaxRetries, delay });

  const running = useRef<{ timer?: ReturnType<typeof setTimeout> }>(undefined);

  const cancelRetries = useCallback(() => {
    clearTimeout(running.current?.timer);
    running.current = undefined;
  }, []);
  useEffect(() => cancelRetries, [cancelRetries]);

  const retryFunction = useCallback(
    (...given: Arguments) => {
      cancelRetries();
      const sequence: NonNullable<typeof running.current> = {};
      running.current = sequence;

      const giveUp = () => {
        const message = `Max retries reached: ${latest.current.maxRetries}`;
        error({ file: 'use-retry-function', functionName: 'useRetryFunction', message });
        latest.current.cbMaxRetries?.();
      };

      const makeAttempt = async (attempt: number) => {
        try {
          await latest.current.run(given, attempt);
        } catch {
          if (running.current !== sequence) return;
          const goOn = attempt < latest.current.maxRetries ? () => makeAttempt(attempt + 1) : giveUp;
          sequence.timer = setTimeout(goOn, latest.current.delay);
        }
      };
      makeAttempt(1);
    },
    [cancelRetries],
  );

  return { retryFunction, cancelRetries };
};
