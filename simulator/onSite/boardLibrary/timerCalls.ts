/*
 * Lets a caller read and change the timers and the special days of the simulated board. Each entry
 * of the table pairs a schema with a handler that gets the checked data and the board. Both lists
 * share the helpers for adding, replacing and clearing, which work on the board's own arrays, so
 * the next read shows each change. A change that finds no entry or no room is answered with a
 * refusal.
 */
import { z } from 'zod';
import { SPECIAL_DAY_PLACES, specialDaysInfo, store, TIMER_PLACES, timersInfo } from '../../boardMemory';
import { removeFrom } from '../../removeFrom';
import { call, done, NOT_SUPPORTED, nothing, refusal } from './call';

const hour = z.int().min(0).max(23);
const minute = z.int().min(0).max(59);
const window = { StartHour: hour, StartMinute: minute, EndHour: hour, EndMinute: minute };

const timer = z.strictObject({ ...window, State: z.int(), Mode: z.int(), WeekMask: z.int().min(0).max(255) });
const specialDay = z.strictObject({
  ...window,
  Mode: z.int().min(0).max(2),
  Year: z.int().min(2000).max(4095),
  Month: z.int().min(1).max(12),
  Day: z.int().min(1).max(31),
});
const placed = { Position: z.int().min(0) };
const oneOrAll = z.strictObject({ position: z.int().min(0).optional() });

type Placed = { Position: number };

const NOTHING_THERE = refusal(64, 'nothing at this place');

/**
 * The sent entry carries no Position. The limit is tested before storing, so a list that already
 * holds `places` entries stays as it is.
 */
const add = <Entry extends Placed>(held: Entry[], places: number, entry: Omit<Entry, 'Position'>) =>
  held.length < places ? done(store(held, entry)) : refusal(126, 'no place left');

const replace = <Entry extends Placed>(held: Entry[], entry: Entry) => {
  const index = held.findIndex(({ Position }) => Position === entry.Position);
  if (index < 0) return NOTHING_THERE;
  held[index] = entry;
  return done();
};

/**
 * Without a position the whole list is emptied, which succeeds even if it was empty. Place 0 is
 * valid, so the tests compare with undefined and not for truth.
 */
const clear = (held: Placed[], position?: number) => {
  if (position !== undefined && !held.some(({ Position }) => Position === position)) return NOTHING_THERE;
  removeFrom(held, ({ Position }) => position === undefined || Position === position);
  return done();
};

export const TIMER_CALLS = {
  getTimersInfo: call(nothing, (_, { board, say }) => done(timersInfo(board, say))),
  getTimers: call(nothing, (_, { board }) => done({ Items: board.timers })),
  addTimer: call(timer, (sent, { board }) => add(board.timers, TIMER_PLACES, sent)),
  modifyTimer: call(timer.extend(placed), (sent, { board }) => replace(board.timers, sent)),
  removeTimers: call(oneOrAll, ({ position }, { board }) => clear(board.timers, position)),

  getTimersSpecialDaysInfo: call(nothing, (_, { board }) => done(specialDaysInfo(board))),
  getTimersSpecialDays: call(nothing, (_, { board }) => done({ Items: board.specialDays })),
  addTimersSpecialDay: call(specialDay, (sent, { board }) => add(board.specialDays, SPECIAL_DAY_PLACES, sent)),
  modifyTimersSpecialDay: call(specialDay.extend(placed), (sent, { board }) => replace(board.specialDays, sent)),
  removeTimersSpecialDays: call(oneOrAll, ({ position }, { board }) => clear(board.specialDays, position)),

  setCurrentClock: call(nothing, (_, { board }) => {
    if (!board.hasClock) return NOT_SUPPORTED;
    board.clockError = 0;
    return done();
  }),
};
