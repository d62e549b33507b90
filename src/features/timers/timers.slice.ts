import { createSlice } from '@reduxjs/toolkit';
import type { SpecialDay, SpecialDaysInfo, Timer, TimersInfo } from '../../domain/records/timers';
import { STORE_KEY } from '../../domain/storeKey';
import type { ThunkError } from '../../operations/returnError';

export type TimersSliceState = {
  loader?: boolean;
  error?: ThunkError;
  /** The automation that everything below was read from */
  automationId?: number;
  info?: TimersInfo;
  timerList: Timer[];
  specialDaysInfo?: SpecialDaysInfo;
  specialDayList: SpecialDay[];
};

const initialState: TimersSliceState = { timerList: [], specialDayList: [] };

export const timersSlice = createSlice({ name: STORE_KEY.STATE_TIMERS, initialState, reducers: {} });
