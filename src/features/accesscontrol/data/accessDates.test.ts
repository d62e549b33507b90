/*
 * Checks how the date helpers convert between the gateway's texts and local `Date` objects, and
 * how weekdays and access flags are labelled. Invalid texts are expected to give undefined, not a
 * shifted date. One table of texts runs through three helpers, so that reading and changing agree
 * on what is valid.
 */
import { i18n } from '../../../i18n/i18n';
import {
  fromDateToVYKADateFormatString,
  fromVYKADateFormatStringToDate,
  getAccessModeLabel,
  getDaysOfWeekLabel,
  getHourFromDateVYKAC,
  indexConversion,
  isStartBeforeEnd,
  setDateToDateVYKAC,
  setHourToDateVYKAC,
} from './accessDates';

// The expected labels are English; returning the promise makes the tests wait for the language.
beforeAll(() => i18n.changeLanguage('en'));

test('a date is written in local time without its seconds', () => {
  expect(fromDateToVYKADateFormatString(new Date(2025, 2, 5, 9, 7, 45))).toBe('2025-03-05T09:07');
});

test.each([
  { text: '2025-03-05T09:07', date: new Date(2025, 2, 5, 9, 7) },
  { text: '2025-03-05T9:07', date: new Date(2025, 2, 5, 9, 7) },
  { text: '2024-02-29T23:59', date: new Date(2024, 1, 29, 23, 59) },
  { text: '2025-02-29T09:07' },
  { text: '2025-13-05T09:07' },
  { text: '2025-03-05T24:00' },
  { text: '2025-03-05T09:07:00' },
  { text: '' },
])('a date is read and changed only if it is valid: "$text"', ({ text, date }) => {
  expect(fromVYKADateFormatStringToDate(text)).toEqual(date);
  // In rows without a `date` this expects undefined.
  expect(setHourToDateVYKAC(text, { h: 18, m: 5 })).toBe(date && `${text.slice(0, 10)}T18:05`);

  const day = new Date(2025, 3, 10, 12, 30);
  // Taken from the rewritten date, because the result has a two-digit hour: `2025-03-05T9:07`
  // becomes `2025-04-10T09:07`.
  const time = date && fromDateToVYKADateFormatString(date).slice(10);
  expect(setDateToDateVYKAC(text, day)).toBe(date && `2025-04-10${time}`);
  // The helper must not change the `Date` it is given.
  expect(day).toEqual(new Date(2025, 3, 10, 12, 30));
});

test.each([
  { text: '2025-03-05T09:07', time: { h: 9, m: 7 } },
  { text: '2025-03-05T18:30:59', time: { h: 18, m: 30 } },
  { text: '', time: undefined },
])('the time of "$text" is $time', ({ text, time }) => {
  expect(getHourFromDateVYKAC(text)).toEqual(time);
});

test('the week of the screens begins on Monday', () => {
  // Position 6 is Sunday and wraps round to bit 0: (6 + 1) % 7 = 0.
  expect([0, 5, 6].map(indexConversion)).toEqual([1, 6, 0]);
});

test.each([
  { weekdays: 0b1111111, label: 'All week' },
  { weekdays: 0b0000110, label: 'Mon, Tue' },
  { weekdays: 0b1000001, label: 'Sat, Sun' },
  { weekdays: 0, label: '' },
])('the weekday bits $weekdays read "$label"', ({ weekdays, label }) => {
  expect(getDaysOfWeekLabel(weekdays)).toBe(label);
});

// Bit 0 alone decides: 0b1000 has another bit set and still denies.
test.each([
  { Flags: 0b1001, label: 'Access allowed' },
  { Flags: 0b1000, label: 'Access denied' },
  { Flags: undefined, label: 'Access denied' },
])('the flags $Flags mean "$label"', ({ Flags, label }) => {
  expect(getAccessModeLabel({ Flags })).toBe(label);
});

// Compared as plain texts, `T9:59` would come after `T10:00`.
test.each([
  { from: '2025-03-05T9:59', to: '2025-03-05T10:00', isValid: true },
  { from: '2025-03-05T10:00', to: '2025-03-05T10:00', isValid: false },
  { from: '2025-03-06T08:00', to: '2025-03-05T10:00', isValid: false },
  { from: '2025-02-30T08:00', to: '2025-03-05T10:00', isValid: false },
  { from: '', to: '2025-03-05T10:00', isValid: true },
])('a window from "$from" to "$to" is valid: $isValid', ({ from, to, isValid }) => {
  expect(isStartBeforeEnd(from, to)).toBe(isValid);
});
