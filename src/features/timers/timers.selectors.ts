/*
 * Reads the timers part of the store. The selectors build on one another down to
 * `getCurrentState`, which is why `useHeldTimers` can hand them a state whose `timers` have been
 * swapped for an empty one.
 */
import type { RootState } from '../../app/store';
import type { TimersInfo } from '../../domain/records/timers';

type ControlItems = NonNullable<NonNullable<TimersInfo['ControlItem']>['Items']>;

/**
 * One shared array, because a new `[]` on each call would look like a change to `useSelector` and
 * cause needless renders.
 */
const NO_ITEMS: ControlItems = [];

export const getCurrentState = ({ timers }: RootState) => timers;
export const getTimersLoader = (state: RootState) => getCurrentState(state).loader ?? false;
export const getTimersError = (state: RootState) => getCurrentState(state).error;

/** The automation whose timers and special days are in the store */
export const getTimersAutomationId = (state: RootState) => getCurrentState(state).automationId;

export const getTimersInfo = (state: RootState) => getCurrentState(state).info;
export const getTimersInfoControlItems = (state: RootState) => getTimersInfo(state)?.ControlItem?.Items ?? NO_ITEMS;
/**
 * Undefined if no item has this `Value`, also while the information is not in the store.
 */
export const getTimerFunctionName = (state: RootState, mode?: number) =>
  getTimersInfoControlItems(state).find(({ Value }) => Value === mode)?.Description;
export const getTimerList = (state: RootState) => getCurrentState(state).timerList;
/**
 * Compares `Position` and not the index in the list, as the two may differ.
 */
export const getTimerByPosition = (state: RootState, position: number) =>
  getTimerList(state).find(({ Position }) => Position === position);

export const getSpecialDaysInfo = (state: RootState) => getCurrentState(state).specialDaysInfo;
export const getSpecialDayList = (state: RootState) => getCurrentState(state).specialDayList;
export const getSpecialDayByPosition = (state: RootState, position: number) =>
  getSpecialDayList(state).find(({ Position }) => Position === position);
