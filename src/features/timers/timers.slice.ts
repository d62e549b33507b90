/*
 * Holds the timers and special days of one automation at a time, with the loading flag and error
 * of the reads. Each read is tied to the field it fills. An answer for another automation first
 * drops all that was held, so that entries of two automations never mix. Accepted additions, edits
 * and removals are applied to the held list directly, and only if they concern the held
 * automation. The reducers match thunks by the text of their action types and rely on what was
 * passed to the thunk in `meta.arg`.
 */
import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { installationsActions } from '../../domain/installations';
import type { SpecialDay, SpecialDaysInfo, Timer, TimersInfo } from '../../domain/records/timers';
import { STORE_KEY } from '../../domain/storeKey';
import type { ThunkError } from '../../operations/returnError';
import { TIMERS_ACTIONS } from './timers.actionTypes';

export type TimersSliceState = {
  loader?: boolean;
  error?: ThunkError;
  /** The automation that everything below was read from */
  automationId?: number;
  info?: TimersInfo;
  timerList: Timer[];
  specialDaysInfo?: SpecialDaysInfo;
  specialDayList: SpecialDay[];
};

/**
 * Also the base for the first answer of another automation. It has no `automationId`, so no change
 * matches it until a read has succeeded.
 */
export const NO_TIMERS: TimersSliceState = { timerList: [], specialDayList: [] };

/** The four read operations, and the field of the state that stores the answer of each. */
const READS = [
  [TIMERS_ACTIONS.GET_TIMERS_INFO, 'info'],
  [TIMERS_ACTIONS.GET_TIMERS, 'timerList'],
  [TIMERS_ACTIONS.GET_TIMERS_SPECIAL_DAYS_INFO, 'specialDaysInfo'],
  [TIMERS_ACTIONS.GET_TIMERS_SPECIAL_DAYS, 'specialDayList'],
] as const;

/** The operations whose change is stored as soon as the board has accepted it: reading the list afterwards may fail. */
const CHANGES = [
  [TIMERS_ACTIONS.ADD_TIMER, TIMERS_ACTIONS.MODIFY_TIMER, TIMERS_ACTIONS.REMOVE_TIMERS, 'timerList'],
  [
    TIMERS_ACTIONS.ADD_TIMERS_SPECIAL_DAY,
    TIMERS_ACTIONS.MODIFY_TIMERS_SPECIAL_DAY,
    TIMERS_ACTIONS.REMOVE_TIMERS_SPECIAL_DAYS,
    'specialDayList',
  ],
] as const;

type Entry = { Position: number };
/**
 * `payload` of the action is what the thunk returned, while `meta.arg.payload` is what it was
 * asked to do.
 */
type Accepted<Payload, Result = unknown> = PayloadAction<
  Result,
  string,
  { arg: { automationId: number; payload: Payload } }
>;

/**
 * `Position` is the key of an entry. With positions 0 and 1 held, an entry at 1 takes the place of
 * the old one, and an entry at 2 goes to the end.
 */
const withEntry = (list: Entry[], entry: Entry) => {
  const isHeld = list.some(({ Position }) => Position === entry.Position);
  return isHeld ? list.map((held) => (held.Position === entry.Position ? entry : held)) : [...list, entry];
};

export const timersSlice = createSlice({
  name: STORE_KEY.STATE_TIMERS,
  initialState: NO_TIMERS,
  reducers: {},
  extraReducers: (builder) => {
    // Without this, a change sent under the new identifier would no longer match the held entries
    // and would be ignored.
    builder.addCase(installationsActions.updateDeviceId, (state, { payload: { previousId, id } }) => {
      if (state.automationId === previousId) state.automationId = id;
    });

    for (const [type, field] of READS) {
      builder
        .addCase(`${type}/pending`, (state) => {
          // The old entries and the old error stay while a read is under way.
          state.loader = true;
        })
        .addCase<string, PayloadAction<unknown, string, { arg: number }>>(
          `${type}/fulfilled`,
          (state, { payload, meta }) => {
            // `original` gives the plain state behind the Immer draft. Reading a list through the
            // draft would give a proxy, which never equals the payload by reference.
            const held = { ...original(state), loader: false, error: undefined };
            // In read-only mode the payload is the stored list, which may be another automation's: keep `automationId`.
            if (payload === held[field]) return held;
            // If 5 is held and the timers of 9 arrive, the result has `automationId` 9, the new
            // timers and an empty `specialDayList`.
            const kept = held.automationId === meta.arg ? held : NO_TIMERS;
            return { ...kept, loader: false, automationId: meta.arg, [field]: payload };
          },
        )
        .addCase<string, PayloadAction<ThunkError | undefined>>(`${type}/rejected`, (state, { payload }) => {
          // Only flag and error change, so a failed read leaves the last good lists in place.
          state.loader = false;
          state.error = payload;
        });
    }

    for (const [add, modify, remove, field] of CHANGES) {
      // A change to an automation that is not held leaves the state alone, as the lists belong to
      // another one.
      const change = (state: TimersSliceState, { meta }: Accepted<unknown>, to: (list: Entry[]) => Entry[]) =>
        state.automationId === meta.arg.automationId ? { ...state, [field]: to(state[field]) } : state;

      builder
        .addCase<string, Accepted<object, Partial<Entry> | undefined>>(`${add}/fulfilled`, (state, action) => {
          // An addition can succeed without naming its place. The entry then has no key, so it is
          // not stored until the list is read.
          const Position = action.payload?.Position;
          if (Position === undefined) return state;
          return change(state, action, (list) => withEntry(list, { ...action.meta.arg.payload, Position }));
        })
        .addCase<string, Accepted<Entry, Entry>>(`${modify}/fulfilled`, (state, action) =>
          change(state, action, (list) => withEntry(list, action.payload)),
        )
        .addCase<string, Accepted<number | undefined>>(`${remove}/fulfilled`, (state, action) => {
          // Position 0 is a real entry, hence the comparison with undefined. Removing 0 from
          // positions 0 and 1 leaves 1, and removing undefined leaves nothing.
          const position = action.meta.arg.payload;
          return change(state, action, (list) =>
            list.filter((entry) => position !== undefined && entry.Position !== position),
          );
        });
    }
  },
});
