/*
 * Reads and changes the timers, special days and clock of an automation, either on its board
 * directly or through the cloud. Each thunk asks `roadWhileOnline` for the road before it sends
 * anything, then brings both kinds of answer into the same shape for the slice. In read-only mode
 * the reads return what the store holds and contact nobody. The changes return what the slice
 * needs to update its list without another read.
 */
import { devicesApi } from '../../api';
import { INCOMPLETE_ANSWER } from '../../api/answers';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import type { SpecialDay, SpecialDaysInfo, Timer, TimersInfo } from '../../domain/records/timers';
import { accepted, acceptedByBoard, operationsOf, refuse } from '../../operations/operation';
import { roadWhileOnline } from '../../operations/roadTo';
import { boardServices, type LibraryResult } from '../../platform/boardServices';
import { mergeSpecialDay, mergeTimer } from './mergeEntry';
import { TIMERS_ACTIONS } from './timers.actionTypes';
import { fromSpecialDayToSpecialDayRequest, fromTimerToTimerRequest, type New } from './timers.requests';

const operation = operationsOf('timers.thunks');

/**
 * The whole object reaches the slice as `meta.arg`, which uses `automationId` to decide whether
 * the change concerns the held lists.
 */
type Change<Payload> = { automationId: number; payload: Payload };
/**
 * With `opened`, the entry as it was when its form was opened, changes that others have made since are kept. Only the
 * cloud can bring them: on site, a board has no other user.
 */
type Edit<Entry> = Change<Entry> & { opened?: Entry };
/** `payload` is the position of the entry to remove. Without it all entries are removed. */
type Removal = { automationId: number; payload?: number };
/**
 * The position is given by the board or the cloud, not by the caller. The slice copes with an
 * answer that lacks it.
 */
type Added = { Position?: number } | undefined;

/**
 * An answer that was accepted but has no `Data` counts as a failure. Only null and undefined are
 * refused, so an empty object passes.
 */
const readFromBoard = <Data>(answer: LibraryResult<Data>): Data =>
  acceptedByBoard(answer).Data ?? refuse({ message: INCOMPLETE_ANSWER });

const languageOf = (state: RootState) => settingsSelectors.getAppLanguageCodeFormattedBE(state).toLowerCase();

export const getTimersInfo = operation<TimersInfo | undefined, number>(
  TIMERS_ACTIONS.GET_TIMERS_INFO,
  'getTimersInfo',
  async (automationId, { getState }) => {
    const state = getState();
    // May be undefined if nothing was read before. The slice finds the same value in its state and
    // changes no data.
    if (installationsSelectors.isReadOnlyMode(state)) return state.timers.info;
    if (roadWhileOnline(state, automationId) === 'board') return readFromBoard(await boardServices.getTimersInfo());
    return accepted(await devicesApi.getTimersInfo(automationId, languageOf(state))).data;
  },
);

export const getTimers = operation<Timer[], number>(
  TIMERS_ACTIONS.GET_TIMERS,
  'getTimers',
  async (automationId, { getState }) => {
    const state = getState();
    // This must be the stored array itself, not a copy. The slice recognises it by reference and
    // then keeps its `automationId`; a copy would be filed under the automation that was asked
    // for.
    if (installationsSelectors.isReadOnlyMode(state)) return state.timers.timerList;
    // An answer without a list of items means that there are no timers, on both roads.
    if (roadWhileOnline(state, automationId) === 'board')
      return readFromBoard(await boardServices.getTimers()).Items ?? [];
    return accepted(await devicesApi.getTimers(automationId)).data.items ?? [];
  },
);

export const addTimer = operation<Added, Change<New<Timer>>>(
  TIMERS_ACTIONS.ADD_TIMER,
  'addTimer',
  async ({ automationId, payload }, { getState }) => {
    if (roadWhileOnline(getState(), automationId) === 'board')
      return readFromBoard(await boardServices.addTimer(payload));
    // The cloud writes `position` in lower case. It is renamed so that both roads answer with
    // `Position`.
    return { Position: accepted(await devicesApi.addTimer(automationId, fromTimerToTimerRequest(payload))).position };
  },
);

export const modifyTimer = operation<Timer, Edit<Timer>>(
  TIMERS_ACTIONS.MODIFY_TIMER,
  'modifyTimer',
  async ({ automationId, payload, opened }, { getState }) => {
    // On the board, `opened` is not used: the entry is written as the form has it, and returned
    // for the store.
    if (roadWhileOnline(getState(), automationId) === 'board') {
      acceptedByBoard(await boardServices.modifyTimer(payload));
      return payload;
    }
    // A function, so that the list is fetched only when there is an `opened` entry to compare
    // with.
    const readTimers = async () => accepted(await devicesApi.getTimers(automationId)).data.items;
    // Three versions meet here: the form, the entry as it was opened, and the current list. The
    // list is read just before writing, to miss as few changes of others as possible.
    const timer = opened ? mergeTimer(payload, opened, await readTimers()) : payload;
    accepted(await devicesApi.editTimer(automationId, fromTimerToTimerRequest(timer)));
    // The merged timer, not `payload`, because the store must show what the cloud has accepted.
    return timer;
  },
);

export const removeTimers = operation<void, Removal>(
  TIMERS_ACTIONS.REMOVE_TIMERS,
  'removeTimers',
  async ({ automationId, payload }, { getState }) => {
    // An undefined position is handed on as it is and removes all timers, so callers must not lose
    // the position of a single one on the way.
    if (roadWhileOnline(getState(), automationId) === 'board')
      acceptedByBoard(await boardServices.removeTimers(payload));
    else accepted(await devicesApi.deleteTimer(automationId, payload));
  },
);

export const getTimersSpecialDaysInfo = operation<SpecialDaysInfo | undefined, number>(
  TIMERS_ACTIONS.GET_TIMERS_SPECIAL_DAYS_INFO,
  'getTimersSpecialDaysInfo',
  async (automationId, { getState }) => {
    const state = getState();
    if (installationsSelectors.isReadOnlyMode(state)) return state.timers.specialDaysInfo;
    if (roadWhileOnline(state, automationId) === 'board') {
      return readFromBoard(await boardServices.getTimersSpecialDaysInfo());
    }
    // Only these two fields go into the store, whatever else the cloud sends.
    const { Max, Used } = accepted(await devicesApi.getSpecialDaysInfo(automationId, languageOf(state))).data;
    return { Max, Used };
  },
);

export const getTimersSpecialDays = operation<SpecialDay[], number>(
  TIMERS_ACTIONS.GET_TIMERS_SPECIAL_DAYS,
  'getTimersSpecialDays',
  async (automationId, { getState }) => {
    const state = getState();
    // The stored array itself, for the same comparison by reference as with the timers.
    if (installationsSelectors.isReadOnlyMode(state)) return state.timers.specialDayList;
    if (roadWhileOnline(state, automationId) === 'board') {
      return readFromBoard(await boardServices.getTimersSpecialDays()).Items ?? [];
    }
    return accepted(await devicesApi.getSpecialDays(automationId)).data.items ?? [];
  },
);

export const addTimersSpecialDay = operation<Added, Change<New<SpecialDay>>>(
  TIMERS_ACTIONS.ADD_TIMERS_SPECIAL_DAY,
  'addTimersSpecialDay',
  async ({ automationId, payload }, { getState }) => {
    // The board takes the day as it is, while the cloud needs it turned into a request.
    if (roadWhileOnline(getState(), automationId) === 'board') {
      return readFromBoard(await boardServices.addTimersSpecialDay(payload));
    }
    const answer = await devicesApi.addSpecialDay(automationId, fromSpecialDayToSpecialDayRequest(payload));
    return { Position: accepted(answer).position };
  },
);

export const modifyTimersSpecialDay = operation<SpecialDay, Edit<SpecialDay>>(
  TIMERS_ACTIONS.MODIFY_TIMERS_SPECIAL_DAY,
  'modifyTimersSpecialDay',
  async ({ automationId, payload, opened }, { getState }) => {
    if (roadWhileOnline(getState(), automationId) === 'board') {
      acceptedByBoard(await boardServices.modifyTimersSpecialDay(payload));
      return payload;
    }
    const readDays = async () => accepted(await devicesApi.getSpecialDays(automationId)).data.items;
    // If the form was opened with day 29, left it unchanged, and the cloud now has day 28, then 28
    // is sent. The merge fails if the day has been deleted meanwhile.
    const day = opened ? mergeSpecialDay(payload, opened, await readDays()) : payload;
    accepted(await devicesApi.editSpecialDay(automationId, fromSpecialDayToSpecialDayRequest(day)));
    return day;
  },
);

export const removeTimersSpecialDays = operation<void, Removal>(
  TIMERS_ACTIONS.REMOVE_TIMERS_SPECIAL_DAYS,
  'removeTimersSpecialDays',
  async ({ automationId, payload }, { getState }) => {
    // As with the timers, no position means all special days.
    if (roadWhileOnline(getState(), automationId) === 'board')
      acceptedByBoard(await boardServices.removeTimersSpecialDays(payload));
    else accepted(await devicesApi.deleteSpecialDay(automationId, payload));
  },
);

/**
 * The slice has no case for this operation, so the stored lists stay as they are.
 */
export const setCurrentClock = operation<void, number>(
  TIMERS_ACTIONS.SET_CURRENT_CLOCK,
  'setCurrentClock',
  async (automationId, { getState }) => {
    if (roadWhileOnline(getState(), automationId) === 'board') acceptedByBoard(await boardServices.setCurrentClock());
    else accepted(await devicesApi.setCurrentClock(automationId));
  },
);
