import type { RootState } from '../../../app/store';
import { useAppSelector } from '../../../app/storeHooks';
import { getTimersAutomationId } from '../timers.selectors';
import { NO_TIMERS } from '../timers.slice';

/** Reads the timers state for one automation. What is held of another, as in read-only mode, reads as nothing. */
export const useHeldTimers = <Selected>(automationId: number, select: (state: RootState) => Selected) =>
  useAppSelector((state) =>
    select(getTimersAutomationId(state) === automationId ? state : { ...state, timers: NO_TIMERS }),
  );
