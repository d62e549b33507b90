import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Does a drawer's work once, as soon as the drawer is shown, and closes it at the end. The work outlasts a drawer that
 * the user has left; the sheet may show something else by then, and is left alone.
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
