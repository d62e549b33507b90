import { setDateToDateVYKAC, setHourToDateVYKAC } from '../data/accessDates';
import type { WindowProps } from './WindowFields';

type Window = { DtFrom?: string; DtTo?: string };

/** Connects the fields of a window with its record. `onChange` gets undefined for an end that is not a valid date. */
export const windowPropsOf = (
  { DtFrom = '', DtTo = '' }: Window,
  onChange: (end: keyof Window, moment?: string) => void,
): WindowProps => ({
  dtFrom: DtFrom,
  dtTo: DtTo,
  onChangeStartDate: (day) => onChange('DtFrom', setDateToDateVYKAC(DtFrom, day)),
  onChangeEndDate: (day) => onChange('DtTo', setDateToDateVYKAC(DtTo, day)),
  onSetStartTime: (h, m) => onChange('DtFrom', setHourToDateVYKAC(DtFrom, { h, m })),
  onSetEndTime: (h, m) => onChange('DtTo', setHourToDateVYKAC(DtTo, { h, m })),
});
