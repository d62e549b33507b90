import { useEffect, useState } from 'react';
import type { AutomationFeature } from '../../../domain/records/devices';
import { BVQDefines, boardServices } from '../../../platform/boardServices';

/** Whether the board has a clock, which timers need. Some boards have one only with an optional module. */
export const useBoardClock = (isToBeAsked: boolean, features?: AutomationFeature[]) => {
  const [hasClock, setHasClock] = useState(false);

  useEffect(() => {
    if (!isToBeAsked || !features) return;
    let isWanted = true;
    const ask = async () => {
      try {
        return !!(await boardServices.getState(BVQDefines.StateCategoryId.DATE_TIME)).Success;
      } catch {
        // A failed request does not mean that there is no clock.
        return true;
      }
    };
    ask().then((answer) => isWanted && setHasClock(answer));
    return () => {
      isWanted = false;
    };
  }, [isToBeAsked, features]);

  return !isToBeAsked || hasClock;
};
