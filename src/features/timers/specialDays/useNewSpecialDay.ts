/*
 * Holds the draft of a special day for its editor and turns it into the record that is saved. The
 * draft starts from the stored day, or from defaults for a new one, and the screen alters it
 * through `change`. `save` dispatches an addition or a modification and hands it to
 * `useEntryChanges`, which reads the list again and moves on to the detail.
 */
import { useThunkDispatch } from '../../../app/storeHooks';
import type { SpecialDay } from '../../../domain/records/timers';
import { BVQDefines } from '../../../platform/boardServices';
import type { EditorParams } from '../routes';
import { SPECIAL_DAYS } from '../shared/entryKinds';
import {
  ALL_DAY_WINDOW,
  DEFAULT_WINDOW,
  isAllDayWindow,
  isValidWindow,
  toWindowFields,
  windowOf,
} from '../shared/timeWindow';
import { useDraft } from '../shared/useDraft';
import { useEntryChanges } from '../shared/useEntryChanges';
import { useHeldTimers } from '../shared/useHeldTimers';
import { getSpecialDayByPosition } from '../timers.selectors';
import { addTimersSpecialDay, modifyTimersSpecialDay } from '../timers.thunks';
import { dateOf } from './specialDayTexts';

const { DISABLED, CUSTOM } = BVQDefines.SpecialDaysMode;

/**
 * Saved with a day that is not custom, so that times left in the draft from an earlier choice of
 * mode are not stored.
 */
const NO_WINDOW = { start: { h: 0, m: 0 }, end: { h: 0, m: 0 } };

/**
 * The times of a day that is not custom are passed over. One saved with `NO_WINDOW` would
 * otherwise offer 0:00 to 0:00, an invalid window, as soon as the user chose the custom mode.
 */
const ownWindowOf = (stored?: SpecialDay) => (stored?.Mode === CUSTOM ? windowOf(stored) : DEFAULT_WINDOW);

const draftOf = (stored?: SpecialDay) => {
  // All day is recognised from the stored times, whatever the mode.
  const isAllDay = !!stored && isAllDayWindow(windowOf(stored));
  return {
    mode: stored?.Mode ?? DISABLED,
    date: stored ? dateOf(stored) : new Date(),
    window: isAllDay ? ALL_DAY_WINDOW : ownWindowOf(stored),
    isAllDay,
  };
};

export const useNewSpecialDay = ({ automationId, position }: EditorParams) => {
  const dispatch = useThunkDispatch();
  const { followAddition, followModification } = useEntryChanges(SPECIAL_DAYS, automationId);
  const stored = useHeldTimers(automationId, (state) =>
    position === undefined ? undefined : getSpecialDayByPosition(state, position),
  );
  const [draft, change] = useDraft(stored, draftOf);
  const { mode, date, window } = draft;
  const isCustom = mode === CUSTOM;

  // `getMonth` counts from 0, so 5 March gives 2 and is saved as 3, which `dateOf` reverses. The
  // local getters fit the local date that `dateOf` builds.
  const save = () => {
    const day = {
      ...toWindowFields(isCustom ? window : NO_WINDOW),
      Mode: mode,
      Year: date.getFullYear(),
      Month: date.getMonth() + 1,
      Day: date.getDate(),
    };
    if (position === undefined) return followAddition(dispatch(addTimersSpecialDay({ automationId, payload: day })));
    const payload = { ...day, Position: position };
    return followModification(dispatch(modifyTimersSpecialDay({ automationId, payload, opened: stored })), position);
  };

  return {
    ...draft,
    change,
    isCustom,
    // Picked times are not kept: switching on replaces them with the whole day, and switching off
    // takes the stored window of a custom day or else the default.
    setAllDay: (isAllDay: boolean) => change({ isAllDay, window: isAllDay ? ALL_DAY_WINDOW : ownWindowOf(stored) }),
    canSave: !isCustom || isValidWindow(window),
    save,
  };
};
