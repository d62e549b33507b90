import { useRef } from 'react';

/** Runs work unless earlier work is still under way: two quick taps must not reach a board as two requests. */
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
