/** In displayed units. */
export type SliderRange = { minimumValue: number; maximumValue: number; step: number };

/** Removes rounding errors of binary fractions: three tenths are 0.3, not 0.30000000000000004. */
export const tidy = (value: number) => Number(value.toPrecision(12));

export const clamp = (value: number, { minimumValue, maximumValue }: SliderRange) =>
  tidy(Math.max(minimumValue, Math.min(value, maximumValue)));

/** Without thousands separators: the user edits this text, and "1.000" would be read as 1. */
export const formatValue = (value: number) => value.toLocaleString(undefined, { useGrouping: false });

export const parseTyped = (text: string) => Number.parseFloat(text.replace(',', '.'));

/** The valid number for a typed text: within the range, and rounded down to an integer unless it is on a step. */
export const typedValue = (text: string, range: SliderRange) => {
  const typed = parseTyped(text);
  if (Number.isNaN(typed)) return range.minimumValue;
  if (typed <= range.minimumValue || typed >= range.maximumValue) return clamp(typed, range);
  const isOnStep = range.step > 0 && Number.isInteger(tidy(typed / range.step));
  return clamp(isOnStep ? typed : Math.floor(typed), range);
};

/** The position of a value on the track, from 0 to 1. */
export const shareOfValue = (value: number, range: SliderRange) => {
  const span = range.maximumValue - range.minimumValue;
  return span > 0 ? (clamp(value, range) - range.minimumValue) / span : 0;
};

/** The value of the step nearest to a position on the track, from 0 to 1. */
export const valueAtShare = (share: number, range: SliderRange) => {
  const { minimumValue, maximumValue, step } = range;
  if (share >= 1) return maximumValue;
  const distance = share * (maximumValue - minimumValue);
  return clamp(minimumValue + (step > 0 ? Math.round(distance / step) * step : distance), range);
};
