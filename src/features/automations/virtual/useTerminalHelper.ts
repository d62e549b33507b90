import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { DeviceStatus, VirtualAutomationTerminal } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import type { ColoredButtonIOStatusProps } from './ColoredButtonIOStatus';
import { terminalNumber } from './terminals';

const { INPUT, OUTPUT } = VirtualAutomationActionType;

/** What a terminal is called, and what its badge shows. */
export const useTerminalHelper = ({ status }: { status?: DeviceStatus } = {}) => {
  const { t } = useTranslation();

  const getTerminalTitle = (type: VirtualAutomationActionType, terminal: VirtualAutomationTerminal) => {
    const count = terminalNumber(type, terminal);
    if (type === INPUT) return t('AUTOMATION_DETAILS.VIRTUAL.INPUT', { count });
    return type === OUTPUT ? t('AUTOMATION_DETAILS.VIRTUAL.OUTPUT', { count }) : '';
  };

  /** The cloud reports a state as the terminal's own text for it. */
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
