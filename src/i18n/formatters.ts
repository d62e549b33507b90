import { format } from 'date-fns/format';
import { dateLocaleOf } from './dateLocales';
import { DEFAULT_LANGUAGE, isSupported } from './languages';

// A missing value is not a date, although `new Date(null)` would give 1970.
const readDate = (value: unknown) =>
  value instanceof Date || typeof value === 'number' || typeof value === 'string' ? new Date(value) : undefined;

/** Formats the value of a placeholder that has a date pattern. A value that is not a date is returned as it is. */
export const formatters = (value: unknown, pattern = 'dd/MM/yyyy', language: string = DEFAULT_LANGUAGE): unknown => {
  const date = readDate(value);
  if (!date || Number.isNaN(date.getTime())) return value;
  return format(date, pattern, { locale: dateLocaleOf(isSupported(language) ? language : DEFAULT_LANGUAGE) });
};
