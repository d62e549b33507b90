import { AutomationCommandsEnum, CommandType } from '../enumerations/automations';

/** Resets and the like, which are confirmed before they are sent. */
export const isDangerousAutomationCommand = (command: number) =>
  command >= AutomationCommandsEnum.SW_RESET && command < AutomationCommandsEnum.OUT1;

export const isCommandTypeStable = (type?: CommandType) =>
  type === CommandType.COMMAND_TYPE_STABLE || type === CommandType.COMMAND_TYPE_TIMED_AND_STABLE;

export const isCommandTypeTimed = (type?: CommandType) =>
  type === CommandType.COMMAND_TYPE_TIMED || type === CommandType.COMMAND_TYPE_TIMED_AND_STABLE;

export const getCommandTypeFromToggle = (isTimed: boolean, isStable: boolean): CommandType => {
  if (isTimed && isStable) return CommandType.COMMAND_TYPE_TIMED_AND_STABLE;
  if (isTimed) return CommandType.COMMAND_TYPE_TIMED;
  return isStable ? CommandType.COMMAND_TYPE_STABLE : CommandType.COMMAND_TYPE_NONE;
};
