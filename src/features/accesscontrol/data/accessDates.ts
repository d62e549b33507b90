import { format } from 'date-fns/format';
import { getBitAtPosition } from '../../../domain/bits';
import { getDaysOfWeek, printSimpleTime, type TimeOfDay } from '../../../domain/dates';
import type { VykaTimeslice } from '../../../domain/records/accessControl';
import { testDateAndTimeFromVYKACRule } from '../../../domain/validation';
import { i18n } from '../../../i18n/i18n';
import { TimesliceFlagsBitMask } from './vyka.constants';

// An access-control gateway takes dates as texts in its local time, such as 2025-03-05T09:07.

export const fromDateToVYKADateFormatString = (date: Date) => format(date, "yyyy-MM-dd'T'HH:mm");

export const fromVYKADateFormatStringToDate = (text?: string) => {
  if (!text || !testDateAndTimeFromVYKACRule(text)) return undefined;
  const [year, month, day, hour, minute] = text.split(/\D/).map(Number);
  const date = new Date(year, month - 1, day, hour, minute);
  // `Date` turns 30 February into a day of March: refuse it.
  return date.getMonth() === month - 1 ? date : undefined;
};

export const getHourFromDateVYKAC = (text?: string): TimeOfDay | undefined => {
  const [, h, m] = /T(\d+):(\d+)/.exec(text ?? '') ?? [];
  return h ? { h: Number(h), m: Number(m) } : undefined;
};

// A local `Date` has no 02:30 on the day that the phone's clocks go forward, so days and times are kept apart.

/** The day of a text, as a `Date` at noon: that time exists on every day. */
export const getDayFromDateVYKAC = (text = '') =>
  fromVYKADateFormatStringToDate(text) && fromVYKADateFormatStringToDate(`${text.slice(0, 10)}T12:00`);

/** A `Date` whose day and time in UTC are those of the text, to be printed with `timeZone: 'UTC'`. */
export const fromVYKADateFormatStringToUTC = (text?: string) => {
  const day = getDayFromDateVYKAC(text);
  const time = getHourFromDateVYKAC(text);
  return day && time && new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), time.h, time.m));
};

export const atTime = (day: Date, time: TimeOfDay) => `${format(day, 'yyyy-MM-dd')}T${printSimpleTime(time)}`;

export const setHourToDateVYKAC = (text: string | undefined, time: TimeOfDay) => {
  const day = getDayFromDateVYKAC(text);
  return day && atTime(day, time);
};

export const setDateToDateVYKAC = (text: string | undefined, day: Date) => {
  const time = fromVYKADateFormatStringToDate(text) && getHourFromDateVYKAC(text);
  return time && atTime(day, time);
};

/** Gives the hour two digits, so that comparing two texts compares the moments. */
const sortable = (text: string) => fromVYKADateFormatStringToDate(text) && text.replace(/T(\d):/, 'T0$1:');

/** Also true when one end is missing. False when an end is not a valid date. */
export const isStartBeforeEnd = (dtFrom?: string, dtTo?: string) => {
  if (!dtFrom || !dtTo) return true;
  const [start, end] = [dtFrom, dtTo].map(sortable);
  return !!start && !!end && start < end;
};

/** The screens begin the week on Monday, the gateway on Sunday. */
export const indexConversion = (index: number) => (index + 1) % 7;

export const isSelectedDay = (index: number, weekdays: number) => getBitAtPosition(weekdays, indexConversion(index));

export const getDaysOfWeekLabel = (weekdays: number, pattern = 'E') => {
  const days = getDaysOfWeek(i18n.language, pattern).filter((_, index) => isSelectedDay(index, weekdays));
  return days.length === 7 ? i18n.t('TIMER.ALL_WEEK') : days.join(', ');
};

export const getAccessModeLabel = ({ Flags = 0 }: Partial<VykaTimeslice>) =>
  i18n.t(
    getBitAtPosition(Flags, TimesliceFlagsBitMask.BitEnable)
      ? 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ALLOW_ACCESS'
      : 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS.DENY_ACCESS',
  );
