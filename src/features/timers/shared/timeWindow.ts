/*
 * Converts between the four hour and minute fields of a stored entry and a window with a start and
 * an end, and checks such windows. Times are compared as minutes since midnight.
 */
import {
  ALLDAY_END_TIME,
  ALLDAY_START_TIME,
  DEFAULT_END_TIME,
  DEFAULT_START_TIME,
  type TimeOfDay,
} from '../../../domain/dates';
import type { Timer } from '../../../domain/records/timers';

export type TimeWindow = { start: TimeOfDay; end: TimeOfDay };

type WindowFields = Pick<Timer, 'StartHour' | 'StartMinute' | 'EndHour' | 'EndMinute'>;

export const DEFAULT_WINDOW: TimeWindow = { start: DEFAULT_START_TIME, end: DEFAULT_END_TIME };
export const ALL_DAY_WINDOW: TimeWindow = { start: ALLDAY_START_TIME, end: ALLDAY_END_TIME };

export const windowOf = ({ StartHour, StartMinute, EndHour, EndMinute }: WindowFields): TimeWindow => ({
  start: { h: StartHour, m: StartMinute },
  end: { h: EndHour, m: EndMinute },
});

export const toWindowFields = ({ start, end }: TimeWindow): WindowFields => ({
  StartHour: start.h,
  StartMinute: start.m,
  EndHour: end.h,
  EndMinute: end.m,
});

/**
 * 8:30 becomes 8 * 60 + 30 = 510, so that a single comparison covers hour and minute.
 */
const minutesOf = ({ h, m }: TimeOfDay) => h * 60 + m;

/**
 * Compares the times and not the objects, because `windowOf` builds a new object on each call,
 * which is not identical to `ALL_DAY_WINDOW`.
 */
export const isAllDayWindow = ({ start, end }: TimeWindow) =>
  minutesOf(start) === minutesOf(ALLDAY_START_TIME) && minutesOf(end) === minutesOf(ALLDAY_END_TIME);

/** A window never runs past midnight. */
export const isValidWindow = ({ start, end }: TimeWindow) => minutesOf(start) < minutesOf(end);
