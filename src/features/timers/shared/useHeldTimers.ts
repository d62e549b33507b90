import type { RootState } from '../../../app/store';
import { useAppSelector } from '../../../app/storeHooks';
import { getTimersAutomationId } from '../timers.selectors';
import { NO_TIMERS } from '../timers.slice';

/**
 * Selects from the timers state of one automation. If the store has the entries of another automation, as in read-only
 * mode, the state is empty.
 */
export const useHeldTimers = <Selected>(automationId: number, select: (state: RootState) => Selected) =>
  useAppSelector((state) =>
    select(getTimersAutomationId(state) === automationId ? state : { ...state, timers: NO_TIMERS }),
  );
