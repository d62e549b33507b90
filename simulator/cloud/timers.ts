/*
 * Serves the timers and special days of a board, and sets its clock. Requests are checked in the
 * cloud's form, converted to the board's form and applied directly to the arrays of the
 * automation's board, so no state is kept here. Readings take the opposite way. Both kinds of
 * entry share the helpers for listing, replacing and clearing, and special days also have their
 * year converted.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { SPECIAL_DAY_PLACES, specialDaysInfo, store, TIMER_PLACES, timersInfo } from '../boardMemory';
import { removeFrom } from '../removeFrom';
import { sayIn } from '../texts';
import type { SpecialDay, Timer } from '../wire/timers';
import { needsBoard } from './access';
import { accepted, numeric, readBody, readQuery, refused } from './answers';

const hour = z.int().min(0).max(23);
const minute = z.int().min(0).max(59);
/**
 * Each part is checked on its own, so a window that ends before it starts, such as 22:30 to 6:00,
 * is admitted.
 */
const window = { StartHour: hour, StartMin: minute, EndHour: hour, EndMin: minute };

const newTimer = z.strictObject({ ...window, State: z.int(), Mode: z.int(), WeekMask: z.int().min(0).max(255) });
const newSpecialDay = z.strictObject({
  ...window,
  Mode: z.int().min(0).max(2),
  Year: z.int().min(0).max(99),
  Month: z.int().min(1).max(12),
  Day: z.int().min(1).max(31),
});
/**
 * Only added for replacing an entry. A new entry may not name a position, because `store` assigns
 * it.
 */
const placed = { Position: z.int().min(0) };

type Sent = { StartMin: number; EndMin: number };

// The cloud has shorter names for minutes than the board, and two-digit years.

const toBoard = <Entry extends Sent>({ StartMin, EndMin, ...entry }: Entry) => ({
  ...entry,
  StartMinute: StartMin,
  EndMinute: EndMin,
});

/**
 * The inverse of `toBoard`. All other fields, including the position, pass through unchanged.
 */
const toCloud = <Entry extends Timer | SpecialDay>({ StartMinute, EndMinute, ...entry }: Entry) => ({
  ...entry,
  StartMin: StartMinute,
  EndMin: EndMinute,
});

/**
 * The whole list is one page, so total, count and size are equal.
 */
const listed = (Items: object[]) =>
  accepted({ Meta: { Total: Items.length, Count: Items.length, Size: Items.length, From: 0 }, Items });

/** The cloud has forwarded the request. `Executed` tells whether the board has carried it out. */
const executed = (Executed: boolean) => accepted({ Executed });

/**
 * The entry is replaced as a whole and not merged, which is why the schemas for patching require
 * all fields. An unknown position changes nothing and is still an accepted request, with
 * `Executed: false`.
 */
const replace = <Entry extends { Position: number }>(held: Entry[], entry: Entry) => {
  const index = held.findIndex(({ Position }) => Position === entry.Position);
  if (index >= 0) held[index] = entry;
  return executed(index >= 0);
};

/** Position -1 means all entries. */
const clear = <Entry extends { Position: number }>(held: Entry[], position: number) => {
  const isMeant = ({ Position }: Entry) => position === -1 || Position === position;
  // Has to be determined before the removal, as the entry can't be found afterwards. Clearing all
  // entries counts as executed even if the list is already empty.
  const isKnown = position === -1 || held.some(isMeant);
  removeFrom(held, isMeant);
  return executed(isKnown);
};

const inLanguage = z.strictObject({
  language: z
    .string()
    .regex(/^[a-z]{2}-[a-z]{2}$/)
    .default('en-en'),
});
const atPosition = z.strictObject({ position: numeric });

/**
 * The middleware is registered first, so that it runs before the timer handlers, which rely on the
 * automation having a board. `setrtc` lies outside that path and therefore names `needsBoard`
 * itself.
 */
export const timerRoutes = () =>
  new Hono()
    .use('/automations/:automationId/timers/*', needsBoard)
    .get('/automations/:automationId/timers/info', (context) => {
      const { language } = readQuery(context, inLanguage);
      return accepted({ ...timersInfo(context.var.automation.board, sayIn(language)), Language: language });
    })
    .get('/automations/:automationId/timers', ({ var: { automation } }) => listed(automation.board.timers.map(toCloud)))
    .post('/automations/:automationId/timers', async (context) => {
      const sent = await readBody(context, newTimer);
      const { timers } = context.var.automation.board;
      // Checked before `store`, so a full board is refused without being changed.
      if (timers.length === TIMER_PLACES) return refused(126, 'no place left');
      return accepted({ Position: store<Timer>(timers, toBoard(sent)).Position });
    })
    .patch('/automations/:automationId/timers', async (context) => {
      const sent = await readBody(context, newTimer.extend(placed));
      return replace(context.var.automation.board.timers, toBoard(sent));
    })
    .delete('/automations/:automationId/timers', (context) =>
      clear(context.var.automation.board.timers, readQuery(context, atPosition).position),
    )
    .get('/automations/:automationId/timers/specialdays/info', (context) => {
      // The language is checked but has no effect on the answer.
      readQuery(context, inLanguage);
      return accepted(specialDaysInfo(context.var.automation.board));
    })
    .get('/automations/:automationId/timers/specialdays', ({ var: { automation } }) =>
      listed(automation.board.specialDays.map((day) => ({ ...toCloud(day), Year: day.Year - 2000 }))),
    )
    .post('/automations/:automationId/timers/specialdays', async (context) => {
      const sent = await readBody(context, newSpecialDay);
      const { specialDays } = context.var.automation.board;
      if (specialDays.length === SPECIAL_DAY_PLACES) return refused(126, 'no place left');
      // The year follows the spread in order to replace the two-digit one: 25 is stored as 2025,
      // and the listing subtracts 2000 again.
      const day = store<SpecialDay>(specialDays, { ...toBoard(sent), Year: sent.Year + 2000 });
      return accepted({ Position: day.Position });
    })
    .patch('/automations/:automationId/timers/specialdays', async (context) => {
      const sent = await readBody(context, newSpecialDay.extend(placed));
      // The year needs the same conversion as in a new entry, since the stored day is replaced
      // completely.
      return replace(context.var.automation.board.specialDays, { ...toBoard(sent), Year: sent.Year + 2000 });
    })
    .delete('/automations/:automationId/timers/specialdays', (context) =>
      clear(context.var.automation.board.specialDays, readQuery(context, atPosition).position),
    )
    .post('/automations/:automationId/setrtc', needsBoard, ({ var: { automation } }) => {
      automation.board.clockError = 0;
      return executed(true);
    });
