import { getBitAtBitValue, getBitAtPosition, resetBitAtBitPosition, setBitAtBitPosition } from '../../../domain/bits';
import { AutomationCommandsEnum, ControlItemEnum } from '../../../domain/enumerations/automations';
import type { BoardUserEntry, TransmitterInfo } from '../../../domain/records/boardUsers';

// A board user's function is stored in `mode`. On most boards, `mode` is the number of one function. On a board with a
// bitmask it is a set of outputs, and its bit k - 1 says that connected automation k gets the command in `autom…Cmd`.

export type ControlItem = TransmitterInfo['controlItem'];

const { AUTOM1_CMD1 } = AutomationCommandsEnum;
const COMMANDS_OF_AN_AUTOMATION = 4;
const COMMAND_FIELDS = ['autom1Cmd', 'autom2Cmd', 'autom3Cmd', 'autom4Cmd'] as const;

export const isBitmask = (control: ControlItem) => control?.type === ControlItemEnum.BITMASK;

const descriptionOf = (control: ControlItem, value?: number | null) =>
  control?.items?.find((item) => item.value === value)?.description;

export const outputsOf = (control: ControlItem) => control?.items?.filter(({ value }) => value < AUTOM1_CMD1) ?? [];

export const commandsFor = (control: ControlItem, bvqItemId: number) => {
  const first = AUTOM1_CMD1 + COMMANDS_OF_AN_AUTOMATION * (bvqItemId - 1);
  const items = isBitmask(control) ? (control?.items ?? []) : [];
  return items.filter(({ value }) => value >= first && value < first + COMMANDS_OF_AN_AUTOMATION);
};

export const functionText = (control: ControlItem, mode = -1) => {
  if (!isBitmask(control)) return descriptionOf(control, mode);
  const chosen = outputsOf(control).filter(({ value }) => mode > 0 && getBitAtBitValue(mode, value));
  return chosen.map(({ description }) => description).join(', ');
};

export const commandOf = (boardUser: BoardUserEntry | undefined, bvqItemId: number) =>
  boardUser?.[COMMAND_FIELDS[bvqItemId - 1]];

/** Undefined if the connected automation gets no command. */
export const commandText = (control: ControlItem, boardUser: BoardUserEntry | undefined, bvqItemId: number) =>
  isBitmask(control) && getBitAtPosition(boardUser?.mode ?? 0, bvqItemId - 1)
    ? descriptionOf(control, commandOf(boardUser, bvqItemId))
    : undefined;

/** Sets the command for a connected automation; 0 removes it. */
export const withCommand = <BoardUser extends BoardUserEntry>(
  boardUser: BoardUser,
  bvqItemId: number,
  command: number,
): BoardUser => {
  const changeBit = command ? setBitAtBitPosition : resetBitAtBitPosition;
  const mode = changeBit(Math.max(boardUser.mode ?? 0, 0), bvqItemId - 1);
  return { ...boardUser, mode, [COMMAND_FIELDS[bvqItemId - 1]]: command || null };
};

export const commandsOf = ({ autom1Cmd, autom2Cmd, autom3Cmd, autom4Cmd }: BoardUserEntry = {}) => ({
  autom1Cmd,
  autom2Cmd,
  autom3Cmd,
  autom4Cmd,
});

/** A command that was never set may be 0, null or undefined. */
export const haveSameCommands = (one: BoardUserEntry, other: BoardUserEntry) =>
  COMMAND_FIELDS.every((field) => (one[field] || 0) === (other[field] || 0));
