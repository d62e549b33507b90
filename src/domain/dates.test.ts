/*
 * Checks the reading of typed dates, the conversions between local time and UTC, and the texts for
 * weekdays and time spans. Expected years are counted from the current one, so the cases don't
 * age.
 */
import { i18n } from '../i18n/i18n';
import {
  checkisBirthDateValid,
  DateFromLocaleToUTC,
  DateFromUTCToLocal,
  getCurrentDay,
  getDaysOfWeek,
  getFormattedDate,
  printTimeDescription,
} from './dates';

const thisYear = getCurrentDay.getFullYear();

test.each([
  { text: `31/12/${thisYear - 18}`, isValid: true },
  { text: `31/12/${thisYear - 17}`, isValid: false },
  { text: `01/01/${thisYear - 101}`, isValid: false },
  { text: '29/02/1981', isValid: true },
  { text: '30/02/1980', isValid: false },
  { text: '31/09/1980', isValid: false },
  { text: '00/01/1980', isValid: false },
  { text: '15/13/1980', isValid: false },
  { text: '1', isValid: false },
  { text: '12/0', isValid: false },
])('the birth date $text is accepted: $isValid', ({ text, isValid }) => {
  // Texts that are too short need no case of their own: the slices past the end of "1" are empty,
  // `Number('')` is 0, and month 0 is out of range.
  expect(checkisBirthDateValid(text)).toBe(isValid);
});

test('a typed date gets the time of day at which the app started', () => {
  const date = getFormattedDate('31/08/1980');
  // Months count from 0, so 7 is August.
  expect([date.getDate(), date.getMonth(), date.getFullYear()]).toEqual([31, 7, 1980]);
  expect(date.getMilliseconds()).toBe(getCurrentDay.getMilliseconds());
  // Without a year, `setFullYear` receives undefined and the whole date becomes invalid.
  expect(getFormattedDate('31/08').getTime()).toBeNaN();
});

test('a picked day is the same day in UTC', () => {
  const picked = new Date(2024, 4, 10, 8, 30, 15, 500);
  // Holds in whatever time zone the test runs, because the local fields are copied into UTC one by
  // one. The 500 milliseconds are lost, as they are not passed on.
  expect(DateFromLocaleToUTC(picked).toISOString()).toBe('2024-05-10T08:30:15.000Z');
  expect(DateFromUTCToLocal(picked)).toEqual(new Date(2024, 4, 10, 8, 30, 15));
});

test('weeks begin on Monday in every language', () => {
  expect(getDaysOfWeek('en', 'E')).toEqual(['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']);
  // Without arguments the names are single letters in the default language, so two weekdays share
  // the letter M.
  expect(getDaysOfWeek()).toEqual(['L', 'M', 'M', 'G', 'V', 'S', 'D']);
});

test('a time span of the whole day is written as "All day"', () => {
  // The text is looked up at the time of the call, so the language has to be set first.
  i18n.changeLanguage('en');
  expect(printTimeDescription({ h: 0, m: 0 }, { h: 23, m: 59 })).toBe('All day');
  expect(printTimeDescription({ h: 0, m: 0 }, { h: 9, m: 5 })).toBe('00:00 - 09:05');
});
