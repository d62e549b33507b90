import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Starts a drawer's work once, as soon as the drawer is shown, and closes the drawer at the end. The work continues
 * when the user closes the drawer before. The sheet may show something else by then, so it is not closed.
 */
export const useDrawerWork = (work: () => Promise<unknown>, closeDrawer: () => void) => {
  const hasStarted = useRef(false);
  const isShown = useRef(false);

  const run = useEffectEvent(async () => {
    try {
      await work();
    } finally {
      if (isShown.current) closeDrawer();
    }
  });

  useEffect(() => {
    isShown.current = true;
    if (!hasStarted.current) run();
    hasStarted.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
};
