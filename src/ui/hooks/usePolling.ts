import { useEffect, useEffectEvent } from 'react';

/** Runs the current step every so many milliseconds, as long as there is an interval and the screen is shown. */
export const usePolling = (step: () => void, interval?: number) => {
  const poll = useEffectEvent(step);

  useEffect(() => {
    if (!interval) return;
    const timer = setInterval(() => poll(), interval);
    return () => clearInterval(timer);
  }, [interval]);
};

/** Also runs the step when the screen opens, if there is an interval by then. */
export const usePollingFromStart = (step: () => void, interval?: number) => {
  const start = useEffectEvent(() => {
    if (interval) step();
  });

  useEffect(() => start(), []);
  usePolling(step, interval);
};
