import { format } from 'date-fns/format';
import { dateLocaleOf } from '../i18n/dateLocales';
import { i18n } from '../i18n/i18n';
import { DEFAULT_LANGUAGE, type Language } from '../i18n/languages';

export type TimeOfDay = { h: number; m: number };

export const DEFAULT_START_TIME: TimeOfDay = { h: 9, m: 0 };
export const DEFAULT_END_TIME: TimeOfDay = { h: 18, m: 0 };
export const ALLDAY_START_TIME: TimeOfDay = { h: 0, m: 0 };
export const ALLDAY_END_TIME: TimeOfDay = { h: 23, m: 59 };

/** The moment when the app was started */
export const getCurrentDay = new Date();

/** Reads dd/MM/yyyy; the time of day is that of the app's start. */
export const getFormattedDate = (text: string) => {
  const [day, month, year] = text.split('/').map(Number);
  const date = new Date(getCurrentDay);
  date.setFullYear(year, month - 1, day);
  return date;
};

/** Whether dd/MM/yyyy is the birth date of someone between 18 and 100; only the years are compared. */
export const checkisBirthDateValid = (text: string) => {
  const day = Number(text.slice(0, 2));
  const month = Number(text.slice(3, 5));
  const year = Number(text.slice(6, 10));
  const thisYear = getCurrentDay.getFullYear();
  // 2000 was a leap year, so 29 February passes whatever the year.
  const daysOfMonth = new Date(2000, month, 0).getDate();
  return month >= 1 && month <= 12 && day >= 1 && day <= daysOfMonth && year >= thisYear - 100 && year <= thisYear - 18;
};

/** The names of the weekdays from Monday on. */
export const getDaysOfWeek = (language: Language = DEFAULT_LANGUAGE, pattern = 'EEEEE') =>
  [1, 2, 3, 4, 5, 6, 7].map((day) => {
    // The first of January 2024 was a Monday.
    const name = format(new Date(2024, 0, day), pattern, { locale: dateLocaleOf(language) });
    return name.charAt(0).toUpperCase() + name.slice(1);
  });

/** The same date and time of day in UTC: 10:00 on the phone becomes 10:00 UTC. */
export const DateFromLocaleToUTC = (date: Date) =>
  new Date(
    Date.UTC(
      date.getFullYear(),
      date.getMonth(),
      date.getDate(),
      date.getHours(),
      date.getMinutes(),
      date.getSeconds(),
    ),
  );

/** Only drops the milliseconds: a `Date` is shown in the phone's time zone anyway. */
export const DateFromUTCToLocal = (date: Date) => new Date(Math.floor(date.getTime() / 1000) * 1000);

export const getFormattedLocaleDateAndTimeDate = (date: Date | number | string) => {
  const moment = new Date(date);
  return `${moment.toLocaleDateString()} - ${moment.toLocaleTimeString()}`;
};
export const getFormattedLocaleDateAndTimeStr = getFormattedLocaleDateAndTimeDate;

export const twoDigits = (number: number) => String(number).padStart(2, '0');

export const printSimpleTime = ({ h, m }: TimeOfDay) => `${twoDigits(h)}:${twoDigits(m)}`;

const printSpan = (start: TimeOfDay, end: TimeOfDay) => `${printSimpleTime(start)} - ${printSimpleTime(end)}`;
const ALL_DAY = printSpan(ALLDAY_START_TIME, ALLDAY_END_TIME);

export const printTimeDescription = (start: TimeOfDay, end: TimeOfDay) => {
  const span = printSpan(start, end);
  return span === ALL_DAY ? i18n.t('TIMER.ALL_DAY') : span;
};
