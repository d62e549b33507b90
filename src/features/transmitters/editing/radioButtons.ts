import { isSameCode } from '../../../domain/boardUsers/codes';
import { takeChannel } from '../../../domain/boardUsers/transmitterHelpers';
import { FIXED_CODES, RadioTypeButton, UserStates } from '../../../domain/enumerations/boardUsers';
import type { RadioControlButton, Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';

const layoutOf = (model: string): RadioTypeButton => {
  const { length } = model;
  if (length === 8) return RadioTypeButton.VEX_EIGHT_CHAR;
  if (length === 7 && model[3] === '_') return RadioTypeButton.VEX_SEVEN_CHAR;
  if ((length === 5 || length === 6) && model[3] === '0') return RadioTypeButton.LU0_FIVE_OR_SIX_CHAR;
  if (length === 5 && model[0] === 'T') return RadioTypeButton.QN_FIVE_CHAR;
  return RadioTypeButton.UNKNOWN;
};

/** The index of the digit in a model's name that is its number of buttons */
const COUNT_AT: Record<RadioTypeButton, number> = {
  [RadioTypeButton.QN_FIVE_CHAR]: 2,
  [RadioTypeButton.VEX_EIGHT_CHAR]: 4,
  [RadioTypeButton.LU0_FIVE_OR_SIX_CHAR]: 4,
  [RadioTypeButton.VEX_SEVEN_CHAR]: 6,
  [RadioTypeButton.UNKNOWN]: -1,
};

export const countButtons = (model: string) => Number(model.charAt(COUNT_AT[layoutOf(model)])) || 0;

/** Two codes may contain the same button number. The later one gets a free `id`, or editing one would change both. */
const storedButtons = ({ items }: TransmitterGroup) => {
  const numbers = items.map(({ code, type }) => takeChannel(code, type));
  const taken = new Set(numbers);
  return items.map((item, index): RadioControlButton => {
    let id = numbers[index];
    if (numbers.indexOf(id) !== index) {
      for (id = 1; taken.has(id); id += 1);
      taken.add(id);
    }
    return {
      id,
      activated: true,
      edited: false,
      name: item.name,
      code: item.code,
      mode: item.mode ?? -1,
      state: item.state ?? UserStates.STATE_ACTIVE,
      autom1Cmd: item.autom1Cmd ?? null,
      autom2Cmd: item.autom2Cmd ?? null,
      autom3Cmd: item.autom3Cmd ?? null,
      autom4Cmd: item.autom4Cmd ?? null,
      dateFrom: item.dateFrom ?? null,
      dateTo: item.dateTo ?? null,
    };
  });
};

/** The `id` of a board user among the buttons of its remote control. Undefined if its code contains no number. */
export const buttonNumberOf = ({ code, type }: Transmitter, group?: TransmitterGroup) => {
  if (!code || !type) return undefined;
  const stored = group && storedButtons(group).find((button) => isSameCode(button, { code }));
  return (stored?.id ?? takeChannel(code, type)) || undefined;
};

/**
 * The buttons of a stored remote control or, with `scannedModel`, of one whose label was scanned: then its first button
 * is active even if it is not stored yet. Undefined without either of them.
 */
export const buildButtons = (group?: TransmitterGroup, scannedModel?: string): RadioControlButton[] | undefined => {
  const reference = group?.items.find(({ code }) => code);
  if (!reference && scannedModel === undefined) return undefined;

  const stored = group ? storedButtons(group) : [];
  // For a fixed code, the app cannot compute the codes of buttons that are not stored.
  if (group && (!reference?.typeDescription || FIXED_CODES.includes(group.type))) return stored;

  const count = countButtons(reference?.typeDescription ?? scannedModel ?? '');
  const ofModel = Array.from(
    { length: count },
    (_, index) =>
      stored.find(({ id }) => id === index + 1) ?? {
        id: index + 1,
        activated: index === 0 && scannedModel !== undefined,
        edited: false,
        mode: -1,
        state: UserStates.STATE_ACTIVE,
      },
  );
  // A user has chosen the model, which may be wrong: buttons stored on the board are kept even if the model has fewer.
  return [...ofModel, ...stored.filter(({ id }) => id > count)];
};

export const isButtonComplete = ({ name, mode }: Pick<Transmitter, 'name' | 'mode'>) =>
  !!name && (mode === undefined || mode > 0);
