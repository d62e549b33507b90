import { askSimulatedPhone } from './simulatedPhone';

const INTERVAL = 1000;

/** Reports each change. Returns the unsubscribe function. */
export const onReachabilityChange = (listener: (isReachable: boolean) => void) => {
  let told: boolean | undefined;
  let isOver = false;

  const check = async () => {
    const isReachable = await askSimulatedPhone<boolean>('internet').catch(() => false);
    if (isOver || isReachable === told) return;
    told = isReachable;
    listener(isReachable);
  };

  check();
  const timer = setInterval(check, INTERVAL);
  return () => {
    isOver = true;
    clearInterval(timer);
  };
};
