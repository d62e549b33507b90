/*
 * Offers the calls for an automation's timers, special days and clock, with the same set of
 * operations for both kinds of entry. Reads and additions have transformers that return content.
 * Edits, deletions and setting the clock share one that also requires the board to have carried
 * out the change. An entry is addressed by its position, which a caller learns from the lists or
 * from the answer to an addition.
 */
import type { SpecialDayRequest, TimerRequest } from '../../domain/records/timers';
import { type ApiClient, answeredBody } from '../answers';
import { QIRO_DEVICES_API } from '../paths';
import { transformerGenericWithExecutedResponse } from './generic.transformers';
import {
  transformerAddTimerResponse,
  transformerGetSpecialDaysResponse,
  transformerGetTimersInfoResponse,
  transformerGetTimersResponse,
} from './timers.transformers';

/**
 * The position is optional here, so that a complete entry can be passed to an addition as well.
 */
type New<Entry> = Omit<Entry, 'Position'> & { Position?: number };

/** The board chooses the position of a new entry, and the answer contains it. */
const withoutPosition = <Entry>({ Position, ...entry }: New<Entry>) => entry;

/** The timers, special days and clock of an automation. A deletion without a position removes them all. */
export const createAutomationTimersApi = ({ client }: ApiClient) => ({
  getTimersInfo: (automationId: number, language?: string) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_TIMERS_INFO(automationId, language)),
      transformerGetTimersInfoResponse,
    ),

  getTimers: (automationId: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.TIMERS(automationId)), transformerGetTimersResponse),

  // A position in `timer` is not sent. Use the one in the answer for later edits and deletions.
  addTimer: (automationId: number, timer: New<TimerRequest>) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.TIMERS(automationId), withoutPosition(timer)),
      transformerAddTimerResponse,
    ),

  // The whole timer is sent, and its `Position` tells which one to change. A position without a
  // timer gives `success: false`, not a rejection.
  editTimer: (automationId: number, timer: TimerRequest) =>
    answeredBody(client.patch(QIRO_DEVICES_API.TIMERS(automationId), timer), transformerGenericWithExecutedResponse),

  // Position 0 deletes one timer, but null or undefined deletes them all. A caller must therefore
  // make sure that a position is known before asking for a single deletion.
  deleteTimer: (automationId: number, position?: number | null) =>
    answeredBody(
      client.delete(QIRO_DEVICES_API.DELETE_TIMERS(automationId, position)),
      transformerGenericWithExecutedResponse,
    ),

  getSpecialDaysInfo: (automationId: number, language?: string) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_SPECIALDAYS_INFO(automationId, language)),
      transformerGetTimersInfoResponse,
    ),

  // Days that were read cannot be sent back as they are: they have `StartMinute` and the year
  // 2027, where a request needs `StartMin` and 27.
  getSpecialDays: (automationId: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.SPECIALDAYS(automationId)), transformerGetSpecialDaysResponse),

  addSpecialDay: (automationId: number, day: New<SpecialDayRequest>) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.SPECIALDAYS(automationId), withoutPosition(day)),
      transformerAddTimerResponse,
    ),

  editSpecialDay: (automationId: number, day: SpecialDayRequest) =>
    answeredBody(client.patch(QIRO_DEVICES_API.SPECIALDAYS(automationId), day), transformerGenericWithExecutedResponse),

  // As with timers, a missing position removes every special day.
  deleteSpecialDay: (automationId: number, position?: number | null) =>
    answeredBody(
      client.delete(QIRO_DEVICES_API.DELETE_SPECIALDAY(automationId, position)),
      transformerGenericWithExecutedResponse,
    ),

  /** The cloud sets the board's clock. */
  setCurrentClock: (automationId: number) =>
    answeredBody(client.post(QIRO_DEVICES_API.SET_RTC(automationId)), transformerGenericWithExecutedResponse),
});
