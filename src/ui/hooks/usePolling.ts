import { useEffect, useEffectEvent } from 'react';

/** Runs the latest `step` every `interval` milliseconds while the component is mounted; never without an `interval`. */
export const usePolling = (step: () => void, interval?: number) => {
  const poll = useEffectEvent(step);

  useEffect(() => {
    if (!interval) return;
    const timer = setInterval(() => poll(), interval);
    return () => clearInterval(timer);
  }, [interval]);
};

/** Also runs `step` once when the component mounts, if there is an `interval` by then. */
export const usePollingFromStart = (step: () => void, interval?: number) => {
  const start = useEffectEvent(() => {
    if (interval) step();
  });

  useEffect(() => start(), []);
  usePolling(step, interval);
};
