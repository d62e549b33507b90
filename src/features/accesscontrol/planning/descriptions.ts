/*
 * Turns time slices, special periods, keypad codes and tags into one line of text. A time slice
 * gives its days of the week and its hours, and other types give their access mode and period;
 * `printWindow` prints the dates and times of both.
 */
import { ALLDAY_END_TIME, ALLDAY_START_TIME } from '../../../domain/dates';
import { isEqual } from '../../../domain/installations/installations.equality';
import type { VykaKeypad, VykaTimeslice } from '../../../domain/records/accessControl';
import { i18n } from '../../../i18n/i18n';
import { TimesliceType } from '../data';
import {
  fromVYKADateFormatStringToUTC,
  getAccessModeLabel,
  getDaysOfWeekLabel,
  getHourFromDateVYKAC,
} from '../data/accessDates';

type Window = Pick<VykaTimeslice, 'DtFrom' | 'DtTo'>;

export const isAllDay = ({ DtFrom, DtTo }: Window) =>
  isEqual(getHourFromDateVYKAC(DtFrom), ALLDAY_START_TIME) && isEqual(getHourFromDateVYKAC(DtTo), ALLDAY_END_TIME);

/** In the format of the phone's locale, not of the app's language. Empty when an end is not a valid date. */
const printWindow = ({ DtFrom, DtTo }: Window, style: Intl.DateTimeFormatOptions) => {
  // An end that cannot be parsed drops out here, so two remaining ends mean that both are valid.
  // They hold their clock time as UTC, hence the `timeZone` below: in the phone's own zone the
  // hours could shift.
  const ends = [DtFrom, DtTo].flatMap((end) => fromVYKADateFormatStringToUTC(end) ?? []);
  return ends.length === 2
    ? ends.map((end) => end.toLocaleString(undefined, { ...style, timeZone: 'UTC' })).join(' - ')
    : '';
};

/** Two parts separated by "|". */
export const getTimesliceDescription = (timeslice: VykaTimeslice) => {
  if (timeslice.Type === TimesliceType.Timeslice) {
    const times = isAllDay(timeslice) ? i18n.t('TIMER.ALL_DAY') : printWindow(timeslice, { timeStyle: 'short' });
    return `${getDaysOfWeekLabel(timeslice.Weekdays)} | ${times}`;
  }
  const period = printWindow(timeslice, { dateStyle: 'short', timeStyle: 'short' });
  // Without a period the bar is left out too.
  return `${getAccessModeLabel(timeslice)} ${period && `| ${period}`}`;
};

export const withRuleName = (text: string, rule?: string) => `${text} (${i18n.t('VYKA_RULES.RULE_USED', { rule })})`;

/** The description of a keypad code or a tag */
export const getCodeDescription = ({ Code, RuleId, RuleName }: VykaKeypad) => {
  const code = i18n.t('VYKA_TAG.CODE', { num: Code });
  // A `RuleId` of 0 counts as no rule.
  return RuleId ? withRuleName(code, RuleName) : code;
};
