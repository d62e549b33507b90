import { useCallback, useEffect, useRef } from 'react';
import { error } from '../../../platform/logger';
import { useLatest } from '../../../ui';

interface RetryOptions {
  /** The total number of attempts */
  maxRetries?: number;
  cbMaxRetries?: () => void;
  /** Milliseconds to wait after each failure, also after the last one */
  delay?: number;
}

/** Repeats a function until it succeeds, `maxRetries` is reached, the retries are cancelled or the screen closes. */
export const useRetryFunction = <Arguments extends unknown[]>(
  run: (given: Arguments, attempt: number) => Promise<unknown>,
  { maxRetries = 3, cbMaxRetries, delay = 0 }: RetryOptions = {},
) => {
  // The retries go on over many renders and must call the functions of the latest one.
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
