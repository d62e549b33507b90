import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { isSameMonth } from 'date-fns/isSameMonth';
import { isSameWeek } from 'date-fns/isSameWeek';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import type { TranslationKey } from '../../../i18n/resources';

const FROM_SUNDAY = { weekStartsOn: 0 } as const;

const ageOf = (day: Date, today: Date): TranslationKey => {
  const daysAgo = differenceInCalendarDays(today, day);
  if (daysAgo === 0) return 'NOTIFICATION_ITEM.TODAY';
  if (daysAgo === 1) return 'NOTIFICATION_ITEM.YESTERDAY';
  if (isSameWeek(day, today, FROM_SUNDAY)) return 'NOTIFICATION_ITEM.THIS_WEEK';
  if (isSameMonth(day, today)) return 'NOTIFICATION_ITEM.THIS_MONTH';
  return 'NOTIFICATION_ITEM.MORE_THAN_MONTH';
};

/** The text that tells how old a notice is, and the time of day to fill in. Undefined for an invalid date. */
export const noticeAge = (startAt: string, now = new Date()) => {
  if (typeof startAt !== 'string' || !isValid(parseISO(startAt))) return undefined;
  // The day is taken as written; only the time of day is converted to the phone's time zone.
  const [writtenDay] = startAt.split('T');
  return { key: ageOf(parseISO(writtenDay), now), time: format(parseISO(startAt), 'HH:mm') };
};
