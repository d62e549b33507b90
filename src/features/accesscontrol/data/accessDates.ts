import { format } from 'date-fns/format';
import { getBitAtPosition } from '../../../domain/bits';
import { getDaysOfWeek, type TimeOfDay } from '../../../domain/dates';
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
  // There is no 30 February.
  return date.getMonth() === month - 1 ? date : undefined;
};

export const getHourFromDateVYKAC = (text?: string): TimeOfDay | undefined => {
  const [, h, m] = /T(\d+):(\d+)/.exec(text ?? '') ?? [];
  return h ? { h: Number(h), m: Number(m) } : undefined;
};

const atTime = (day: Date, { h, m }: TimeOfDay) =>
  fromDateToVYKADateFormatString(new Date(day.getFullYear(), day.getMonth(), day.getDate(), h, m));

export const setHourToDateVYKAC = (text: string | undefined, time: TimeOfDay) => {
  const date = fromVYKADateFormatStringToDate(text);
  return date && atTime(date, time);
};

export const setDateToDateVYKAC = (text: string | undefined, day: Date) => {
  const time = fromVYKADateFormatStringToDate(text) && getHourFromDateVYKAC(text);
  return time && atTime(day, time);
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
