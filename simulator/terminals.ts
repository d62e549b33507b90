import type { Clock } from './clock';
import type { Terminal } from './equipment';
import { CommandType, VirtualAutomationStateActiveValue } from './wire/automations';

// The terminals of gateways, from which the cloud creates virtual automations

/** Needs either an `InputId` or an `OutputId`. The other fields have the cloud's defaults. */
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

/** The number of a command is the number of the output, followed by the digit of the action. */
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

/** Switches a terminal. Returns whether the virtual automation has this command. */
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
