import type { Clock } from './clock';
import type { Terminal } from './equipment';
import { CommandType, VirtualAutomationStateActiveValue } from './wire/automations';

// The terminals of gateways, from which the cloud makes virtual automations.

/** Has either an `InputId` or an `OutputId`; the rest is as a person finds it at first. */
export const createTerminal = (known: Partial<Terminal>): Terminal => ({
  InputId: 0,
  OutputId: 0,
  CommandType: known.OutputId ? CommandType.COMMAND_TYPE_TIMED_AND_STABLE : CommandType.COMMAND_TYPE_NONE,
  CommandDuration: 3,
  CommandLabelActivate: 'Switch on',
  CommandLabelDeactivate: 'Switch off',
  CommandLabelTimed: 'Pulse',
  StateActive: VirtualAutomationStateActiveValue.STATE_ACTIVE_NO,
  StateLabelActive: 'On',
  StateLabelInactive: 'Off',
  isActive: false,
  ...known,
});

const stateOf = ({ isActive, StateLabelActive, StateLabelInactive }: Terminal) =>
  isActive ? StateLabelActive : StateLabelInactive;

export const terminalStates = (terminals: Terminal[]) => ({
  Inputs: terminals
    .filter(({ InputId }) => InputId)
    .map((terminal) => ({ Id: terminal.InputId, State: stateOf(terminal) })),
  Outputs: terminals
    .filter(({ OutputId }) => OutputId)
    .map((terminal) => ({ Id: terminal.OutputId, State: stateOf(terminal) })),
});

enum Action {
  ACTIVATE = 1,
  DEACTIVATE = 2,
  PULSE = 3,
}

const isStable = (terminal: Terminal) => (terminal.CommandType & CommandType.COMMAND_TYPE_STABLE) !== 0;
const isTimed = (terminal: Terminal) => (terminal.CommandType & CommandType.COMMAND_TYPE_TIMED) !== 0;

/** The output's number comes first in the number of a command, then what it does there. */
export const terminalCommands = (terminals: Terminal[]) =>
  terminals.flatMap((terminal) =>
    [
      { action: Action.ACTIVATE, isOffered: isStable(terminal), Description: terminal.CommandLabelActivate },
      { action: Action.DEACTIVATE, isOffered: isStable(terminal), Description: terminal.CommandLabelDeactivate },
      { action: Action.PULSE, isOffered: isTimed(terminal), Description: terminal.CommandLabelTimed },
    ]
      .filter(({ isOffered }) => isOffered && terminal.OutputId)
      .map(({ action, Description }) => ({
        Id: terminal.OutputId * 10 + action,
        OutputId: terminal.OutputId,
        Description,
      })),
  );

/** Whether the virtual automation has this command. */
export const switchTerminal = (clock: Clock, terminals: Terminal[], command: number) => {
  const known = terminalCommands(terminals).find(({ Id }) => Id === command);
  const terminal = terminals.find(({ OutputId }) => OutputId === known?.OutputId);
  if (!terminal) return false;
  const action: Action = command % 10;
  terminal.isActive = action !== Action.DEACTIVATE;
  if (action === Action.PULSE) {
    clock.after(terminal.CommandDuration * 1000, () => {
      terminal.isActive = false;
    });
  }
  return true;
};
