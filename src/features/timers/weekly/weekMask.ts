import { getDaysOfWeek } from '../../../domain/dates';
import { i18n } from '../../../i18n/i18n';

/** Bits 0 to 6 of a week mask are Monday to Sunday, bit 7 the special days. */
export const SPECIAL_DAYS_BIT = 7;

export const hasDay = (weekMask: number, bit: number) => (weekMask & (1 << bit)) !== 0;

export const toggleDay = (weekMask: number, bit: number) => weekMask ^ (1 << bit);

/** Empty for a timer that does not repeat. */
export const getWeekLabel = (weekMask: number, pattern: 'E' | 'EEEE' = 'E', withoutSpecialDays = false) => {
  const days = getDaysOfWeek(i18n.language, pattern).filter((_, day) => hasDay(weekMask, day));
  const week = days.length === 7 ? i18n.t('TIMER.ALL_WEEK') : days.join(', ');
  const special = !withoutSpecialDays && hasDay(weekMask, SPECIAL_DAYS_BIT) && i18n.t('TIMER.SPECIALS');
  return [week, special].filter(Boolean).join(' + ');
};
