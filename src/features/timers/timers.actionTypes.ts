/**
 * Names the actions of the timers feature in one place, under the common prefix `timers/`. `as
 * const` keeps the values as literal types, so the compiler can tell them apart.
 */
export const TIMERS_ACTIONS = {
  GET_TIMERS_INFO: 'timers/get-timers-info',
  ADD_TIMER: 'timers/add-timer',
  MODIFY_TIMER: 'timers/modify-timer',
  REMOVE_TIMERS: 'timers/remove-timers',
  GET_TIMERS: 'timers/get-timers',
  GET_TIMERS_SPECIAL_DAYS_INFO: 'timers/get-timers-special-days-info',
  ADD_TIMERS_SPECIAL_DAY: 'timers/add-timers-special-day',
  MODIFY_TIMERS_SPECIAL_DAY: 'timers/modify-timers-special-day',
  REMOVE_TIMERS_SPECIAL_DAYS: 'timers/remove-timers-special-days',
  GET_TIMERS_SPECIAL_DAYS: 'timers/get-timers-special-days',
  SET_CURRENT_CLOCK: 'timers/set-current-clock',
} as const;
