import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { SpecialDay, SpecialDaysInfo, Timer, TimersInfo } from '../../domain/records/timers';
import { STORE_KEY } from '../../domain/storeKey';
import type { ThunkError } from '../../operations/returnError';
import { TIMERS_ACTIONS } from './timers.actionTypes';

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

export const NO_TIMERS: TimersSliceState = { timerList: [], specialDayList: [] };

/** The four reads, and where each one's answer is held. Changes leave the slice alone: who makes one reads again. */
const READS = [
  [TIMERS_ACTIONS.GET_TIMERS_INFO, 'info'],
  [TIMERS_ACTIONS.GET_TIMERS, 'timerList'],
  [TIMERS_ACTIONS.GET_TIMERS_SPECIAL_DAYS_INFO, 'specialDaysInfo'],
  [TIMERS_ACTIONS.GET_TIMERS_SPECIAL_DAYS, 'specialDayList'],
] as const;

export const timersSlice = createSlice({
  name: STORE_KEY.STATE_TIMERS,
  initialState: NO_TIMERS,
  reducers: {},
  extraReducers: (builder) => {
    for (const [type, field] of READS) {
      builder
        .addCase(`${type}/pending`, (state) => {
          state.loader = true;
        })
        .addCase<string, PayloadAction<unknown, string, { arg: number }>>(
          `${type}/fulfilled`,
          (state, { payload, meta }) => {
            const held = { ...original(state), loader: false, error: undefined };
            // In read-only mode the answer is what was held, and it stays its own automation's.
            if (payload === held[field]) return held;
            const kept = held.automationId === meta.arg ? held : NO_TIMERS;
            return { ...kept, loader: false, automationId: meta.arg, [field]: payload };
          },
        )
        .addCase<string, PayloadAction<ThunkError | undefined>>(`${type}/rejected`, (state, { payload }) => {
          state.loader = false;
          state.error = payload;
        });
    }
  },
});
