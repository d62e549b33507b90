/*
 * Gathers the thunks and screen names of timers and of special days into two records of the same
 * shape. Shared hooks take one of them as a parameter and so work for either kind without a
 * branch.
 */
import type { AsyncThunk } from '@reduxjs/toolkit';
import { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import type { OperationTypes } from '../../../operations/returnError';
import * as timersAsync from '../timers.thunks';

/**
 * Calling a `Read` only creates the thunk; reading starts when it is dispatched. The result is
 * `unknown` because the kinds read different data.
 */
type Read = (automationId: number) => ReturnType<AsyncThunk<unknown, number, OperationTypes>>;

/** Timers and special days are read, saved and removed alike, each with operations and screens of its own. */
export type EntryKind = {
  readInfo: Read;
  read: Read;
  /**
   * Typed after the timers' thunk, so the one for special days has to accept the same argument, in
   * which `payload` is the position to remove.
   */
  remove: typeof timersAsync.removeTimers;
  list: TimersStackScreen.TIMERS_LIST | TimersStackScreen.TIMER_SPECIAL_DAYS_LIST;
  detail: TimersStackScreen.TIMER_DETAIL | TimersStackScreen.TIMER_SPECIAL_DAYS_DETAIL;
  editor: TimersStackScreen.NEW_TIMER | TimersStackScreen.NEW_TIMER_SPECIAL_DAYS;
};

export const TIMERS: EntryKind = {
  readInfo: timersAsync.getTimersInfo,
  read: timersAsync.getTimers,
  remove: timersAsync.removeTimers,
  list: TimersStackScreen.TIMERS_LIST,
  detail: TimersStackScreen.TIMER_DETAIL,
  editor: TimersStackScreen.NEW_TIMER,
};

export const SPECIAL_DAYS: EntryKind = {
  readInfo: timersAsync.getTimersSpecialDaysInfo,
  read: timersAsync.getTimersSpecialDays,
  remove: timersAsync.removeTimersSpecialDays,
  list: TimersStackScreen.TIMER_SPECIAL_DAYS_LIST,
  detail: TimersStackScreen.TIMER_SPECIAL_DAYS_DETAIL,
  editor: TimersStackScreen.NEW_TIMER_SPECIAL_DAYS,
};
