import { isCommandTypeStable, isCommandTypeTimed } from '../../../domain/automations/commands';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { DeviceStatus, VirtualAutomationTerminal } from '../../../domain/records/devices';
import type { Translate } from '../../../i18n/i18n';
import type { ColoredButtonIOStatusProps } from './ColoredButtonIOStatus';

const { INPUT, OUTPUT } = VirtualAutomationActionType;

/** Zero or absent for a terminal of the other kind */
export const terminalNumber = (type: VirtualAutomationActionType, { inputId, outputId }: VirtualAutomationTerminal) => {
  if (type === INPUT) return inputId;
  return type === OUTPUT ? outputId : undefined;
};

export const getTerminalTitle = (
  t: Translate,
  type: VirtualAutomationActionType,
  terminal: VirtualAutomationTerminal,
) => {
  const count = terminalNumber(type, terminal);
  if (type === INPUT) return t('AUTOMATION_DETAILS.VIRTUAL.INPUT', { count });
  return type === OUTPUT ? t('AUTOMATION_DETAILS.VIRTUAL.OUTPUT', { count }) : '';
};

/** The cloud reports a state as the terminal's own text for it. */
export const getTerminalColoredButtonProps = (
  type: VirtualAutomationActionType,
  terminal: VirtualAutomationTerminal,
  status?: DeviceStatus,
): Pick<ColoredButtonIOStatusProps, 'text' | 'variant'> => {
  const reported = type === INPUT ? status?.inputs : status?.outputs;
  const state = reported?.find(({ id }) => id === terminalNumber(type, terminal))?.state;
  return { text: state ?? '', variant: state === terminal.stateLabelInactive ? 'off' : 'on' };
};

/** Whether all that the terminal's kind and commands need is filled in. */
export const isTerminalComplete = (type: VirtualAutomationActionType, terminal: VirtualAutomationTerminal) => {
  const hasStateLabels = !!terminal.stateLabelActive && !!terminal.stateLabelInactive;
  if (type !== OUTPUT) return type === INPUT && hasStateLabels;

  const hasPulse = !!terminal.commandLabelTimed && !!terminal.commandDuration;
  const hasSwitch = hasStateLabels && !!terminal.commandLabelActivate && !!terminal.commandLabelDeactivate;
  return (
    (hasPulse || !isCommandTypeTimed(terminal.commandType)) && (hasSwitch || !isCommandTypeStable(terminal.commandType))
  );
};
