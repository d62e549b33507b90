import { askSimulatedPhone } from './simulatedPhone';

const INTERVAL = 1000;
const CHANGES = ['offline', 'online'];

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
  // A phone notices at once that its network is gone, and so does a browser. Tests in Node have no such events.
  for (const change of CHANGES) globalThis.addEventListener?.(change, check);
  return () => {
    isOver = true;
    clearInterval(timer);
    for (const change of CHANGES) globalThis.removeEventListener?.(change, check);
  };
};
