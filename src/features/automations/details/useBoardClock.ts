import { useEffect, useState } from 'react';
import type { AutomationFeature } from '../../../domain/records/devices';
import { BVQDefines, boardServices } from '../../../platform/boardServices';

/** Timers need a clock, which some boards get only with an optional module. Asks again with each list of features. */
export const useBoardClock = (isToBeAsked: boolean, features?: AutomationFeature[]) => {
  const [hasClock, setHasClock] = useState(false);

  useEffect(() => {
    if (!isToBeAsked || !features) return;
    let isWanted = true;
    const ask = async () => {
      try {
        return !!(await boardServices.getState(BVQDefines.StateCategoryId.DATE_TIME)).Success;
      } catch {
        // No answer says nothing of the clock.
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
