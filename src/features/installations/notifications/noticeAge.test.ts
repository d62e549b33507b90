/*
 * Checks which age label a notice gets and which time of day goes with it. The current moment is
 * passed in, so the results do not depend on the day the tests run.
 */
import { noticeAge } from './noticeAge';

/**
 * Months count from 0 here, so this is 15 January 2025, in local time.
 */
const WEDNESDAY = new Date(2025, 0, 15, 10, 30);
const SUNDAY = new Date(2025, 1, 2);
/**
 * The last minute of the week that began on Sunday 2 February, which shows that weeks run from
 * Sunday to Saturday.
 */
const SATURDAY = new Date(2025, 1, 8, 23, 59);

// The labels are tried from near to far. From Sunday 2 February, the 1st is YESTERDAY although it
// lies in another week and month, while 31 January, two days back, misses both the week and the
// month.
test.each([
  { startAt: '2025-01-15T08:05:00', now: WEDNESDAY, key: 'TODAY', time: '08:05' },
  { startAt: '2025-01-14T23:59:59.1234567', now: WEDNESDAY, key: 'YESTERDAY', time: '23:59' },
  { startAt: '2025-01-12T08:00:00', now: WEDNESDAY, key: 'THIS_WEEK' },
  { startAt: '2025-01-18T08:00:00', now: WEDNESDAY, key: 'THIS_WEEK' },
  { startAt: '2025-01-11T08:00:00', now: WEDNESDAY, key: 'THIS_MONTH' },
  { startAt: '2025-01-31T08:00:00', now: WEDNESDAY, key: 'THIS_MONTH' },
  { startAt: '2024-12-31T08:00:00', now: WEDNESDAY, key: 'MORE_THAN_MONTH' },
  { startAt: '2024-01-15T08:00:00', now: WEDNESDAY, key: 'MORE_THAN_MONTH' },
  { startAt: '2025-02-01T08:00:00', now: SUNDAY, key: 'YESTERDAY' },
  { startAt: '2025-01-31T08:00:00', now: SUNDAY, key: 'MORE_THAN_MONTH' },
  { startAt: '2025-02-02T08:00:00', now: SATURDAY, key: 'THIS_WEEK' },
])('a notice of $startAt is $key on $now', ({ startAt, now, key, time = '08:00' }) => {
  expect(noticeAge(startAt, now)).toEqual({ key: `NOTIFICATION_ITEM.${key}`, time });
});

// In every time zone, at least one of these moments falls on another day than the written one.
test.each(['2025-01-15T23:30:00Z', '2025-01-15T00:30:00+12:00', '2025-01-15T23:30:00-12:00'])(
  'a notice dated %s is from today, whatever its time zone',
  (startAt) => {
    expect(noticeAge(startAt, WEDNESDAY)?.key).toBe('NOTIFICATION_ITEM.TODAY');
  },
);
