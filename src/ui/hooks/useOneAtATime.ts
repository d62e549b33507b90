import { useRef } from 'react';

/** Runs `work` unless earlier work is still running: two quick taps must not send two requests to a board. */
export const useOneAtATime = () => {
  const isRunning = useRef(false);

  return async (work: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await work();
    } finally {
      isRunning.current = false;
    }
  };
};
