import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { DeviceStatus, VirtualAutomationTerminal } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import type { ColoredButtonIOStatusProps } from './ColoredButtonIOStatus';
import { terminalNumber } from './terminals';

const { INPUT, OUTPUT } = VirtualAutomationActionType;

/** The title of a terminal, and the text and colour of its badge. */
export const useTerminalHelper = ({ status }: { status?: DeviceStatus } = {}) => {
  const { t } = useTranslation();

  const getTerminalTitle = (type: VirtualAutomationActionType, terminal: VirtualAutomationTerminal) => {
    const count = terminalNumber(type, terminal);
    if (type === INPUT) return t('AUTOMATION_DETAILS.VIRTUAL.INPUT', { count });
    return type === OUTPUT ? t('AUTOMATION_DETAILS.VIRTUAL.OUTPUT', { count }) : '';
  };

  /** The cloud reports a terminal's state as the text that the user gave to this state. */
  const getTerminalColoredButtonProps = (
    type: VirtualAutomationActionType,
    terminal: VirtualAutomationTerminal,
  ): Pick<ColoredButtonIOStatusProps, 'text' | 'variant'> => {
    const reported = type === INPUT ? status?.inputs : status?.outputs;
    const state = reported?.find(({ id }) => id === terminalNumber(type, terminal))?.state;
    return { text: state ?? '', variant: state === terminal.stateLabelInactive ? 'off' : 'on' };
  };

  return { getTerminalTitle, getTerminalColoredButtonProps };
};
