import { ResponseCodes } from '../../api/responseCodes';
import { keepUnedited } from '../../domain/keepUnedited';
import type { SpecialDay, Timer } from '../../domain/records/timers';
import { refuse } from '../../operations/operation';

// Fields of an entry that only make sense together
const WINDOW: (keyof Timer & keyof SpecialDay)[] = ['StartHour', 'StartMinute', 'EndHour', 'EndMinute'];
const DATE: (keyof SpecialDay)[] = ['Year', 'Month', 'Day'];

const atPosition = <Entry extends { Position: number }>(entries: Entry[] | undefined, { Position }: Entry) =>
  entries?.find((entry) => entry.Position === Position) ??
  // The timers' screens tell a failure by its code only.
  refuse({ message: 'NO DATA', code: ResponseCodes.RESP_CODE_NOT_FOUND });

/** The edited timer, with what others have changed since its form was opened. `now` is the list as it is now. */
export const mergeTimer = (edited: Timer, opened: Timer, now?: Timer[]) =>
  keepUnedited(edited, opened, atPosition(now, edited), [WINDOW]);

/** The same for a special day. */
export const mergeSpecialDay = (edited: SpecialDay, opened: SpecialDay, now?: SpecialDay[]) =>
  keepUnedited(edited, opened, atPosition(now, edited), [[...WINDOW, 'Mode'], DATE]);
