/*
 * Keeps the draft of the timer form and turns it into a timer to add or modify. Without a position
 * the draft starts from defaults, otherwise from the stored timer. The thunk's promise is handed
 * to `useEntryChanges`, which follows its outcome.
 */
import { useThunkDispatch } from '../../../app/storeHooks';
import type { Timer } from '../../../domain/records/timers';
import { BVQDefines } from '../../../platform/boardServices';
import type { EditorParams } from '../routes';
import { TIMERS } from '../shared/entryKinds';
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
import { getTimerByPosition, getTimersInfoControlItems } from '../timers.selectors';
import { addTimer, modifyTimer } from '../timers.thunks';

/**
 * Without a stored timer, no function is chosen and mask 0 means no repetition. The function
 * becomes text, to match the identifiers of the options.
 */
const draftOf = (stored?: Timer) => {
  const window = stored ? windowOf(stored) : DEFAULT_WINDOW;
  return {
    functionId: stored && String(stored.Mode),
    window,
    isAllDay: isAllDayWindow(window),
    weekMask: stored?.WeekMask ?? 0,
  };
};

export const useNewTimer = ({ automationId, position }: EditorParams) => {
  const dispatch = useThunkDispatch();
  const { followAddition, followModification } = useEntryChanges(TIMERS, automationId);
  const stored = useHeldTimers(automationId, (state) =>
    position === undefined ? undefined : getTimerByPosition(state, position),
  );
  const [draft, change] = useDraft(stored, draftOf);

  const functions = useHeldTimers(automationId, getTimersInfoControlItems).map(({ Value, Description }) => ({
    id: String(Value),
    description: Description,
  }));
  // Undefined also when the stored mode is not among the functions offered, or these are not
  // loaded. Saving is then impossible until one is chosen.
  const chosenFunction = functions.find(({ id }) => id === draft.functionId);
  // `draft.window` keeps the chosen times, for when "All day" is switched off again.
  const savedWindow = draft.isAllDay ? ALL_DAY_WINDOW : draft.window;

  const save = () => {
    if (!chosenFunction) return undefined;
    const timer = {
      ...toWindowFields(savedWindow),
      Mode: Number(chosenFunction.id),
      State: BVQDefines.TimersState.ACTIVE,
      WeekMask: draft.weekMask,
    };
    if (position === undefined) return followAddition(dispatch(addTimer({ automationId, payload: timer })));
    // The stored timer goes along as `opened`, so that the thunk can keep what others have changed
    // since.
    const payload = { ...timer, Position: position };
    return followModification(dispatch(modifyTimer({ automationId, payload, opened: stored })), position);
  };

  // The window that would be saved is checked, so invalid times hidden behind "All day" do not
  // block saving.
  return { ...draft, change, functions, chosenFunction, canSave: !!chosenFunction && isValidWindow(savedWindow), save };
};
