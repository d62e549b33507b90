import { isCommandTypeStable, isCommandTypeTimed } from '../../../domain/automations/commands';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { VirtualAutomationTerminal } from '../../../domain/records/devices';

const { INPUT, OUTPUT } = VirtualAutomationActionType;

/** Zero or undefined for a terminal of the other type */
export const terminalNumber = (type: VirtualAutomationActionType, { inputId, outputId }: VirtualAutomationTerminal) => {
  if (type === INPUT) return inputId;
  return type === OUTPUT ? outputId : undefined;
};

/** Whether all texts and values that the terminal's type and commands need are filled in. */
export const isTerminalComplete = (type: VirtualAutomationActionType, terminal: VirtualAutomationTerminal) => {
  const hasStateLabels = !!terminal.stateLabelActive && !!terminal.stateLabelInactive;
  if (type !== OUTPUT) return type === INPUT && hasStateLabels;

  const hasPulse = !!terminal.commandLabelTimed && !!terminal.commandDuration;
  const hasSwitch = hasStateLabels && !!terminal.commandLabelActivate && !!terminal.commandLabelDeactivate;
  return (
    (hasPulse || !isCommandTypeTimed(terminal.commandType)) && (hasSwitch || !isCommandTypeStable(terminal.commandType))
  );
};
