import { printTimeDescription } from '../../../domain/dates';
import type { SpecialDay } from '../../../domain/records/timers';
import type { Translate } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { BVQDefines } from '../../../platform/boardServices';
import { windowOf } from '../shared/timeWindow';

const { DISABLED, ENABLED, CUSTOM } = BVQDefines.SpecialDaysMode;

const MODE_TEXTS: Partial<Record<number, TranslationKey>> = {
  [DISABLED]: 'TIMER.DISABLED',
  [ENABLED]: 'TIMER.ENABLED',
  [CUSTOM]: 'TIMER.CUSTOM',
};

/** A special day has no time zone: it is the same date wherever the phone is. */
export const dateOf = ({ Year, Month, Day }: SpecialDay) => new Date(Year, Month - 1, Day);

export const describeMode = (t: Translate, { Mode }: SpecialDay) => (MODE_TEXTS[Mode] ? t(MODE_TEXTS[Mode]) : '');

/** Only a custom day has times of its own. */
export const describeDateAndTime = (t: Translate, day: SpecialDay, dateFormat: TranslationKey) => {
  const date = t(dateFormat, { date: dateOf(day) });
  const { start, end } = windowOf(day);
  return day.Mode === CUSTOM ? `${date} | ${printTimeDescription(start, end)}` : date;
};
