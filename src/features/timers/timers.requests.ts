/*
 * Turns timers and special days into the form used in requests, where the minutes are called
 * `StartMin` and `EndMin`.
 */
import type { SpecialDay, Timer } from '../../domain/records/timers';

/** A new entry has no `Position`: the board assigns one. */
export type New<Entry> = Omit<Entry, 'Position'>;

const withCloudMinutes = <Entry extends New<Timer> | New<SpecialDay>>({ StartMinute, EndMinute, ...entry }: Entry) => ({
  ...entry,
  StartMin: StartMinute,
  EndMin: EndMinute,
});

export const fromTimerToTimerRequest = <Entry extends New<Timer>>(timer: Entry) => withCloudMinutes(timer);

/**
 * Years from 2000 on are sent without the century: 2025 becomes 25, while 25 stays 25.
 */
export const fromSpecialDayToSpecialDayRequest = <Entry extends New<SpecialDay>>(day: Entry) =>
  withCloudMinutes({ ...day, Year: day.Year >= 2000 ? day.Year - 2000 : day.Year });
