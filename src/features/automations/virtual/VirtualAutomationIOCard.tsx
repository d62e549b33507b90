/*
 * Shows one terminal as a row with its title and, where it has a lasting state, a coloured badge.
 * The title and the badge's props come from useTerminalHelper, which picks this terminal's state
 * out of the device status. A press hands the terminal back to the owner, which decides what to do
 * with it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { isCommandTypeStable } from '../../../domain/automations/commands';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { DeviceStatus, VirtualAutomationTerminal } from '../../../domain/records/devices';
import { Icon, Text, Touchable } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { ColoredButtonIOStatus } from './ColoredButtonIOStatus';
import { useTerminalHelper } from './useTerminalHelper';

interface VirtualAutomationIOCardProps {
  type: VirtualAutomationActionType;
  terminal: VirtualAutomationTerminal;
  /**
   * The status of the whole device, not of this terminal. Without it the badge has no text.
   */
  status?: DeviceStatus;
  /**
   * Blocks the press, dims the row and removes the arrow, so the row does not look as if it leads
   * somewhere.
   */
  disabled?: boolean;
  onPress: (terminal: VirtualAutomationTerminal) => void;
  /**
   * Applied last, so it can override the row's own style and the dimming.
   */
  customStyle?: StyleProp<ViewStyle>;
}

export const VirtualAutomationIOCard = ({
  type,
  terminal,
  status,
  disabled = false,
  onPress,
  customStyle,
}: VirtualAutomationIOCardProps) => {
  const { getTerminalTitle, getTerminalColoredButtonProps } = useTerminalHelper({ status });
  // An output with only a pulse command has no lasting state to show.
  const hasLastingState = type === VirtualAutomationActionType.INPUT || isCommandTypeStable(terminal.commandType);

  return (
    <Touchable
      disabled={disabled}
      onPress={() => onPress(terminal)}
      style={[screenStyles.row, disabled && screenStyles.disabled, customStyle]}
    >
      <Text type="TEXT_L7" customStyle={screenStyles.rowText}>
        {getTerminalTitle(type, terminal)}
      </Text>
      {hasLastingState && <ColoredButtonIOStatus {...getTerminalColoredButtonProps(type, terminal)} />}
      {!disabled && <Icon name="forward" color="black" />}
    </Touchable>
  );
};
