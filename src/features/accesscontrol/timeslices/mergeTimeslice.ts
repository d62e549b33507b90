import { keepUnedited } from '../../../domain/keepUnedited';
import type { VykaTimesliceRequest } from '../../../domain/records/accessControl';

/** For a number whose bits each stand for something of its own, such as a weekday */
const keepUneditedBits = (edited: number, opened: number, held: number) => {
  const flipped = edited ^ opened;
  return (held & ~flipped) | (edited & flipped);
};

/** `keepUnedited` for a time slice or a special period */
export const mergeTimeslice = (
  form: VykaTimesliceRequest,
  opened: VykaTimesliceRequest,
  held: VykaTimesliceRequest,
): VykaTimesliceRequest => ({
  ...keepUnedited(form, opened, held, [['DtFrom', 'DtTo']]),
  Flags: keepUneditedBits(form.Flags, opened.Flags, held.Flags),
  Weekdays: keepUneditedBits(form.Weekdays, opened.Weekdays, held.Weekdays),
});
